/*
 * Turns the events of a flight into visual effects. UpdateData makes one VFXService for each
 * effect that has a prefab, hooks them to the hit and end events, and plays the trail and the
 * appearance at once. All services share one VFXServiceData, so whoever is hit becomes the target
 * by which later effects are placed. Wall hits have an effect of their own, whose prefab is set up
 * in OnCreate because its path belongs to the component and not to the skill.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Shows a projectile's effects: how it appears, what it leaves behind, and where it hits.</summary>
public sealed class VFXEmiterBullet : ProjectileBehaviour
{
    VFXService? _appearVfxService, _hitVfxService, _hitAttachVfxService, _hitWallVfxService, _trailVfxService;
    VFXServiceData? _data;
    PrefabAddressable? _wallHitVfxLoader;

    public bool AutoCreateTrailVfx { get; init; } = true;
    public Vector2 TrailVfxOffset { get; init; }
    /// <summary>Key of what is seen where it meets a wall.</summary>
    public string WallHitVfxPath { get; init; } = "";
    public bool AutoAssignHitVfxOnHitEvent { get; init; } = true;
    public float DelayHitVfx { get; init; } = .033f;

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        var (data, shooter) = (options.Data, options.ShooterOptions);
        _data = new()
        {
            Caster = options.Skill.Owner.Exists() ? options.Skill.Owner.Object : null, Muzzle = shooter.Muzzle, Projectile = Object,
            Target = options.LiveTarget?.Object, ProjectileSprite = options.Skill.GetProjectileSpriteOfSkill(),
        };
        _appearVfxService = Make(shooter.AppearVFXPrefab, data.ProjectileAppearVfxPositionType, data.ProjectileAppearVfxPositionOffset, 0, false, true);
        _hitVfxService = Make(shooter.HitVFXPrefab, data.ProjectileImpactVfxPositionType, data.ProjectileImpactVfxPositionOffset, DelayHitVfx, false, true);
        // Neither this effect nor the trail removes itself after playing: this one is handed a
        // duration when it is attached, and the trail is stopped by the end event.
        _hitAttachVfxService = Make(shooter.HitAttachVFXPrefab, VfxPosition.Target, Vector2.Zero, 0, false, false);
        _hitWallVfxService = Make(_wallHitVfxLoader, VfxPosition.Projectile, data.ProjectileImpactVfxPositionOffset, DelayHitVfx, false, true);
        _trailVfxService = Make(shooter.TrailVFXPrefab, VfxPosition.Projectile, TrailVfxOffset, 0, true, false);
        if (AutoCreateTrailVfx) PlayTrailVfx();
        if (AutoAssignHitVfxOnHitEvent)
        {
            // One handler serves both services, because PlayHitVfx chooses between them by what
            // was hit. It is therefore added if either exists.
            if (_hitVfxService is not null || _hitWallVfxService is not null) events.OnHitEvent += PlayHitVfx;
            if (_hitAttachVfxService is not null) events.OnHitEvent += PlayHitAttachVfx;
        }
        if (_trailVfxService is not null) events.OnEndEvent += StopTrailVfx;
        _appearVfxService?.CreateVfx();
    }

    public void PlayTrailVfx() => _trailVfxService?.CreateVfx();
    public void StopTrailVfx() => _trailVfxService?.StopVfx();
    public void PlayHitVfx() => _hitVfxService?.CreateVfx();

    /// <summary>Where its hits are shown, and areas begin.</summary>
    /// <param name="hit">Often somebody else than it was aimed at. Its later effects belong to them, too.</param>
    public Vector2 GetImpactPosition(IEffectTarget? hit)
    {
        // Before the first UpdateData there is no data to place anything by, so the projectile's
        // own position has to do.
        if (_data is null) return Object.WorldPosition;
        // A wall, null or somebody already gone leaves the earlier target in place.
        if (hit is Component component and not Wall && component.Exists()) _data.Target = component.Object;
        return _data.GetPosition(_options.Data.ProjectileImpactVfxPositionType) + _options.Data.ProjectileImpactVfxPositionOffset;
    }

    protected override void OnCreate()
    {
        if (WallHitVfxPath == "") return;
        _wallHitVfxLoader = Object.Add<PrefabAddressable>();
        _wallHitVfxLoader.SetPrefab(WallHitVfxPath);
    }

    protected override void OnDestroy()
    {
        StopTrailVfx();
        // Disposing a service calls off what still waits for its delay, but leaves what already
        // plays. Only the trail is stopped outright, as it would otherwise go on without its
        // projectile.
        foreach (var service in (ReadOnlySpan<VFXService?>)[_appearVfxService, _hitVfxService, _hitAttachVfxService, _hitWallVfxService, _trailVfxService]) service?.Dispose();
    }

    // Most skills name no effects of this kind: their flights need no services.
    VFXService? Make(PrefabAddressable? prefab, VfxPosition position, Vector2 offset, float delay, bool attached, bool autoDestroy) =>
        prefab is null ? null : new(prefab, position, offset, VfxRotation.None, delay, attached, autoDestroy) { Data = _data! };

    void PlayHitVfx(IEffectTarget? hit)
    {
        if (hit is Wall)
        {
            _hitWallVfxService?.CreateVfx();
            return;
        }
        if (hit is INotHitVfxEffectTarget) return;
        // Must come before CreateVfx, which reads the position at the call and not after the
        // delay.
        if (hit is Component component && component.Exists()) _data!.Target = component.Object;
        _hitVfxService?.CreateVfx();
    }

    void PlayHitAttachVfx(IEffectTarget? hit)
    {
        // Walls and the dead have nothing to hang an effect on, and on an inactive object it would
        // not be seen.
        if (hit is INotHitVfxEffectTarget || hit is not Component component || !component.Exists() || !component.Object.ActiveInHierarchy) return;
        var duration = _options.Data.GetEffectsDuration();
        _data!.Target = component.Object;
        _hitAttachVfxService!.CreateVfx(vfx =>
        {
            // Creation may have waited for the prefab to load, and the target may have gone
            // meanwhile.
            if (!component.Exists())
            {
                vfx.Destroy();
                return;
            }
            vfx.SetParent(component.GetTargetPoint());
            vfx.Position = Vector2.Zero;
            vfx.GetOrAdd<HitAttachVfxHandler>().Initialize(component.Object, duration);
        });
    }
}
