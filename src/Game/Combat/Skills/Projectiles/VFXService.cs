/*
 * Places copies of one effect and keeps track of them until they are stopped. CreateVfx fixes the
 * wanted position, rotation and scale in a Request, and passes it to Create at once or after the
 * delay and the loading of the prefab. Create takes the effect from the pool if that is ready for
 * the path, or else spawns a copy, and marks it with a VfxLease. StopVfx relies on that lease to
 * end only what this service still holds.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Shows one of a skill's effects where it belongs, as often as it is asked.</summary>
/// <param name="prefab">None: nothing is shown.</param>
/// <param name="parentProjectile">It moves with the projectile.</param>
/// <param name="autoDestroy">It goes when it has played.</param>
public sealed class VFXService(PrefabAddressable? prefab, VfxPosition position, Vector2 offset, VfxRotation rotation, float delayAppear, bool parentProjectile, bool autoDestroy) : SafeDisposeable
{
    readonly List<VfxLease> _activeVfxs = [];
    CancellationTokenSource? _cancellation;

    public VFXServiceData Data { get; set; } = new();

    public Vector2 GetVfxPosition() => Data.GetPosition(position) + offset;
    public float GetRotation() => rotation == VfxRotation.AlignToProjectileDirection ? Data.Projectile?.Rotation ?? 0 : 0;

    public void CreateVfx(Action<SceneObject>? onCreated = null)
    {
        if (prefab is null || !PrefabAddressable.IsValidPath(prefab.Path)) return;
        var parent = parentProjectile ? Data.Projectile : null;
        var request = new Request(parent, GetVfxPosition(), GetRotation(), Data.Projectile?.WorldScale.X ?? 1, Data.ProjectileSprite, onCreated);
        // A pooled effect does not need the prefab of this service, so it can be shown at once
        // even while that is loading.
        if (delayAppear <= 0 && (prefab.Prefab is not null || IsPooled))
        {
            Create(request);
            return;
        }
        var token = (_cancellation ??= new()).Token;
        Frame.Run(async () =>
        {
            if (delayAppear > 0) await Frame.Seconds(delayAppear, token);
            if (prefab.Prefab is null && !IsPooled) await Frame.Until(() => prefab.Prefab is not null || !prefab.Exists(), token);
            if (!prefab.Exists()) return;
            // What is attached must appear where the projectile is by now. Anything else stays
            // where it was asked for: a hit effect delayed by .033 seconds still shows at the
            // place of the hit.
            Create(parentProjectile ? request with { Position = GetVfxPosition() } : request);
        });
    }

    /// <summary>Ends what still plays, and what was about to.</summary>
    public void StopVfx()
    {
        foreach (var lease in _activeVfxs)
        {
            // A pooled effect that was switched off has lost its holder and may by now play for
            // another service, which must not be disturbed.
            if (!lease.Exists() || lease.Holder != this) continue;
            // Switched off, it is free for others; nobody else would use a copy.
            if (lease.IsPooled) lease.Object.Active = false;
            else lease.Object.Destroy();
        }
        _activeVfxs.Clear();
        DoDispose();
    }

    protected override void DoDispose()
    {
        // Leaves the effects that already play. With the source set to null the next CreateVfx
        // makes a new one, so the service can be used again after StopVfx.
        _cancellation?.Cancel();
        _cancellation = null;
    }

    bool IsPooled => IEffectPool.Current is { } pool && pool.IsReady(prefab!.Path);

    void Create(Request request)
    {
        // The projectile may have ended during the wait, and its trail would then be left without
        // a parent.
        if (parentProjectile && !request.Parent.Exists()) return;
        // Read once, so that the way the effect was obtained and the flag on its lease agree.
        // StopVfx decides by that flag whether to switch off or destroy.
        var isPooled = IsPooled;
        var vfx = isPooled ? IEffectPool.Current!.Get(prefab!.Path, request.Scale) : prefab!.SpawnInstance(request.Parent, request.Scale);
        if (!vfx.Exists()) return;
        if (isPooled && request.Parent is not null) vfx.SetParent(request.Parent, keepWorld: false);
        (vfx.WorldPosition, vfx.Rotation) = (request.Position, request.Rotation);
        if (request.Sprite is not null) vfx.Get<ProjectileSpriteSetter>()?.SetSprite(request.Sprite);
        if (!isPooled && autoDestroy) DestroyWhenPlayed(vfx);
        var lease = vfx.GetOrAdd<VfxLease>();
        (lease.Holder, lease.IsPooled) = (this, isPooled);
        // What has gone by itself needs no place here.
        _activeVfxs.RemoveAll(static old => !old.Exists() || old.Holder is null);
        _activeVfxs.Add(lease);
        request.OnCreated?.Invoke(vfx);
    }

    static void DestroyWhenPlayed(SceneObject vfx)
    {
        // An AutoDestroy is left to do its work. Otherwise the length of the playing clip decides,
        // or the end of particles that would do nothing themselves when they stop.
        if (vfx.Get<AutoDestroy>() is not null) return;
        if (vfx.Get<Animator>() is { Playing: { } clip }) vfx.Destroy(clip.Length);
        else if (vfx.GetInChildren<Particles>() is { AtEnd: ParticleEnd.Nothing } particles) particles.Stopped += vfx.Destroy;
    }

    readonly record struct Request(SceneObject? Parent, Vector2 Position, float Rotation, float Scale, Sprite? Sprite, Action<SceneObject>? OnCreated);
}
