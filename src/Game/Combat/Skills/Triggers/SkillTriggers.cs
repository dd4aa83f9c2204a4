namespace Game.Combat.SkillSystem;

/// <summary>What can set a skill off, by the first word of its row's passive options. Every trigger registers its own.</summary>
public static class SkillTriggers
{
    static readonly Dictionary<string, Func<SimpleSkill, ISkillComponent?>> Kinds = [];

    static SkillTriggers() => Engine.Changed += Kinds.Clear;

    /// <param name="keyword">In lower case.</param>
    /// <param name="create">Null when the trigger has had its effect and leaves nothing behind.</param>
    public static void Register(string keyword, Func<SimpleSkill, ISkillComponent?> create) => Kinds[keyword] = create;

    public static bool Has(string keyword) => Kinds.ContainsKey(keyword);

    /// <summary>The trigger of a skill's row; null for one without.</summary>
    public static ISkillComponent? Create(SimpleSkill skill) => Kinds.TryGetValue(skill.Data.PassiveOptions.GetString(0).ToLowerInvariant(), out var create) ? create(skill) : null;
}
