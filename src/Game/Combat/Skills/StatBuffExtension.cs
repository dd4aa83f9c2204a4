namespace Game.Combat.SkillSystem;

public static class StatBuffExtension
{
    /// <summary>It comes from a skill that is marked as a buff.</summary>
    public static bool IsBuff(this StatModifier modifier) => modifier.Source is IHasEffectTags source && source.Tags.Contains("buff");
}
