namespace Game.Combat.SkillSystem;

/// <summary>What all hits of a skill share.</summary>
public class EffectShareData
{
    public Unit? Caster { get; set; }
    /// <summary>Whose stats scale the effects.</summary>
    public IEffectGear? Gear { get; set; }
    public Component? Skill { get; set; }
    public bool IsMelee { get; set; }
    /// <summary>Of what carries the current hit, in degrees.</summary>
    public float Angle { get; set; }
    /// <summary>The projectile that carried the latest hit.</summary>
    public SceneObject? ProjectileObject { get; set; }
}
