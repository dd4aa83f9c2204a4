namespace Game.Combat.SkillSystem;

/// <summary>Where the things stand by which an effect is placed.</summary>
public record struct VFXServiceData
{
    public SceneObject? Caster;
    public SceneObject? Muzzle;
    public SceneObject? Target;
    public SceneObject? Projectile;
    public Sprite? ProjectileSprite;
}
