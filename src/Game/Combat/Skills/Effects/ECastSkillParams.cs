namespace Game.Combat.SkillSystem;

public record struct ECastSkillParams
{
    public Unit? Caster;
    public IEffectGear? Gear;
    public SceneObject? Muzzle;
    public SkillData? Skill;
    public float Duration;
    /// <summary>It aims at what the calling skill hit.</summary>
    public bool UseTargetOfParent;
}
