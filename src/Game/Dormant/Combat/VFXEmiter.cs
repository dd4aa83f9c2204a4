namespace Game.Combat.SkillSystem;

/// <summary>Shows the same effect at every hit. The effect goes by itself.</summary>
public sealed class VFXEmiter : ProjectileBehaviour
{
    /// <summary>It appears at the weapon instead of the projectile.</summary>
    public bool IsMelee { get; init; }
    public required Func<SceneObject> HitVfxPrefab { get; init; }
    public Vector2 HitVfxOffset { get; init; }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        events.OnHitEvent += Show;
    }

    void Show(IEffectTarget? hit)
    {
        if ((IsMelee ? _options.ShooterOptions.Muzzle : Object) is not { } reference || !reference.Exists()) return;
        var vfx = HitVfxPrefab();
        vfx.Rotation = reference.WorldRotation;
        vfx.Position = reference.WorldPosition + Vector2.Transform(HitVfxOffset, Matrix3x2.CreateRotation(reference.WorldRotation * MathF.PI / 180));
        Scenes.Active.Root.Add(vfx);
    }
}
