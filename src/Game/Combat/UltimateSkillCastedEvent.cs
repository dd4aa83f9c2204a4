namespace Game.Combat;

/// <summary>A skill is about to stop the world for its cast.</summary>
public readonly record struct UltimateSkillCastedEvent(SimpleSkill Skill)
{
    static UltimateSkillCastedEvent() => Engine.Changed += static () => Triggered = null;

    public static event Action<UltimateSkillCastedEvent>? Triggered;

    public static void Trigger(SimpleSkill skill) => Triggered?.Invoke(new(skill));
}
