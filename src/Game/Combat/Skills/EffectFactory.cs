namespace Game.Combat.SkillSystem;

/// <summary>Makes effects by the key of their row. Every effect registers its own.</summary>
public static class EffectFactory
{
    static readonly Dictionary<string, (Func<EffectCreationParams, IEffect> Create, int DurationParameter, EffectKind Kind)> Kinds = new(StringComparer.OrdinalIgnoreCase);

    static EffectFactory() => Engine.Changed += Kinds.Clear;

    /// <param name="durationParameter">Which of the row's parameters says how long the effect lasts; below 0 none.</param>
    public static void Register(string key, Func<EffectCreationParams, IEffect> create, int durationParameter = -1, EffectKind kind = EffectKind.Other) =>
        Kinds[key] = (create, durationParameter, kind);

    public static bool Has(string key) => Kinds.ContainsKey(key);

    /// <returns>Null when there is no such effect.</returns>
    public static IEffect? CreateEffect(EffectCreationParams param) => Kinds.TryGetValue(param.EffectData.Type, out var kind) ? kind.Create(param) : null;

    /// <summary>In seconds; 0 for what happens at once.</summary>
    public static float GetDuration(EffectData effect) =>
        Kinds.TryGetValue(effect.Type, out var kind) && kind.DurationParameter >= 0 ? effect.Params.GetFloat(kind.DurationParameter) : 0;

    public static bool IsDamage(string type) => KindOf(type) == EffectKind.Damage;
    public static bool IsHeal(string type) => KindOf(type) == EffectKind.Healing;
    public static bool IsShield(string type) => KindOf(type) == EffectKind.Shield;
    public static bool IsResourceGain(string type) => KindOf(type) == EffectKind.Gold;

    static EffectKind KindOf(string type) => Kinds.TryGetValue(type, out var kind) ? kind.Kind : EffectKind.Other;
}
