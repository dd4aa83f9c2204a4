namespace Game.Combat.SkillSystem;

/// <summary>Where the things stand by which an effect is placed. The services of one emitter share it.</summary>
public sealed class VFXServiceData
{
    public SceneObject? Caster { get; set; }
    public SceneObject? Muzzle { get; set; }
    public SceneObject? Target { get; set; }
    public SceneObject? Projectile { get; set; }
    public Sprite? ProjectileSprite { get; set; }

    /// <returns>Far out of sight when it should be at a target that is gone.</returns>
    public Vector2 GetPosition(VfxPosition position) => position switch
    {
        VfxPosition.Muzzle => Muzzle?.WorldPosition ?? Vector2.Zero,
        VfxPosition.Projectile => Projectile?.WorldPosition ?? Vector2.Zero,
        VfxPosition.Caster => Caster?.WorldPosition ?? Vector2.Zero,
        VfxPosition.Target => Target.Exists() ? (Target.Get<TargetPoint>()?.Point ?? Target).WorldPosition : new(9999),
        _ => Vector2.Zero,
    };
}
