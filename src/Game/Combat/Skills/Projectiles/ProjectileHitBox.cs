/*
 * Turns contacts of the object's colliders into hits. UpdateData readies it for a flight with
 * mask, shapes and a fresh collider list. Each contact then goes through Meet, which drops it if
 * the box is inactive, the layer is wrong or the target was hit just now, and otherwise calls Hit,
 * which subclasses can extend. Outside a flight the shapes are off, as OnCreate and OnDisable see
 * to.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Makes hits of what the shapes on a projectile meet.</summary>
public class ProjectileHitBox : ProjectileBehaviour, ITriggerListener
{
    readonly InvincibleManager _invincibleManager = new();
    readonly List<Collider> _colliders = [];

    public int TargetLayerMask { get; set; }
    /// <summary>For how long somebody who was hit can't be hit again by the same projectile.</summary>
    public float InvincibleDuration { get; set; }
    /// <summary>Styles that have ended switch it off.</summary>
    public new bool IsActive { get; set; }
    /// <summary>What stays inside is hit again and again.</summary>
    public bool UseOnStay { get; init; }
    /// <summary>Keeps the template's shapes, whatever the skill says.</summary>
    public bool IgnoreConfigHitbox { get; init; }
    /// <summary>Otherwise a style switches the shapes on when it strikes.</summary>
    public bool AutoEnableCollider { get; init; } = true;
    /// <summary>For what moves so fast that it would pass through.</summary>
    public bool IsSwept { get; init; }

    public Action<SceneObject>? OnHitEvent { get; set; }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        // Unless the skill ignores walls, their layer's bit is added. The shift binds tighter than
        // the bar, so a mask of 8 and a layer number of 2 would give 8 | 4 = 12.
        TargetLayerMask = options.Data.IgnoreHitWall ? options.TargetLayerMask : options.TargetLayerMask | 1 << Layers.IgnoreRaycast;
        if (!IgnoreConfigHitbox) BuildCollider(options.Data);
        // BuildCollider may have replaced a shape, so the list is emptied and EnableCollider
        // gathers it anew. The mask has to be set by then, because it is written to the colliders
        // there.
        _colliders.Clear();
        EnableCollider(AutoEnableCollider);
        IsActive = true;
        _invincibleManager.Clear(all: false);
    }

    public virtual void Hit(SceneObject target) => OnHitEvent?.Invoke(target);

    public void EnableCollider(bool enable)
    {
        if (_colliders.Count == 0) _colliders.AddRange(Object.GetAllInChildren<Collider>(includeInactive: true));
        // Backwards, so that removing a destroyed collider doesn't skip the next one.
        for (var i = _colliders.Count - 1; i >= 0; i--)
        {
            var collider = _colliders[i];
            if (!collider.Exists())
            {
                _colliders.RemoveAt(i);
                continue;
            }
            collider.Mask = TargetLayerMask;
            collider.IsSwept = IsSwept;
            collider.Enabled = enable;
        }
    }

    /// <summary>
    /// Layer 3 has the bit 8, so a mask of 12 includes it and a mask of 4 doesn't.
    /// </summary>
    public bool IsTarget(SceneObject target) => (1 << target.Layer & TargetLayerMask) != 0;
    public bool IsInvincible(SceneObject target) => _invincibleManager.Has(target);

    void ITriggerListener.OnTriggerEnter(Collider other) => Meet(other.Object);

    void ITriggerListener.OnTriggerStay(Collider other)
    {
        // With UseOnStay, InvincibleDuration sets the rhythm: at .5, whoever stays inside is hit
        // about twice a second.
        if (UseOnStay) Meet(other.Object);
    }

    protected override void OnCreate() => EnableCollider(false);
    protected override void OnDisable() => EnableCollider(false);

    void Meet(SceneObject target)
    {
        if (!IsActive || !IsTarget(target) || IsInvincible(target)) return;
        // Noted before the hit, so that contacts caused by the hit itself are already refused.
        // With a duration of 0 nobody is noted and every contact counts.
        if (InvincibleDuration > 0) _invincibleManager.Add(target, InvincibleDuration);
        Hit(target);
    }

    void BuildCollider(SkillData data)
    {
        // Any type other than box or circle leaves the template's shapes as they are.
        if (data.ProjectileColliderType.Equals("Box", StringComparison.OrdinalIgnoreCase))
        {
            var box = Shape<BoxCollider>();
            (box.Offset, box.Size) = (data.ProjectileColliderOffset, data.ProjectileColliderSize);
        }
        else if (data.ProjectileColliderType.Equals("Circle", StringComparison.OrdinalIgnoreCase))
        {
            // X of the size is the radius, not the diameter, and Y isn't used.
            var circle = Shape<CircleCollider>();
            (circle.Offset, circle.Radius) = (data.ProjectileColliderOffset, data.ProjectileColliderSize.X);
        }
    }

    T Shape<T>() where T : Collider, new()
    {
        // A shape of the right kind is kept and only gets new measures; one of another kind makes
        // way for a new one.
        var old = Object.Get<Collider>();
        if (old is T fitting) return fitting;
        old?.Destroy();
        return Object.Add<T>();
    }
}
