/*
 * Keeps a burning stream at an anchor and hits what its hit box touches for as long as it is
 * enabled. UpdateData picks the anchors and, if the muzzle is too far back, moves it forward
 * before calling Kindle; otherwise it calls Kindle at once. Kindle shows the flame and sets
 * _burnsFrom, and OnFixedUpdate switches the collider on when that time comes. OnDisable hides the
 * stream and sends a moved muzzle back.
 */
namespace Game.Combat.SkillSystem;

/// <summary>A stream that stays with its gear, follows the target and burns all in its way.</summary>
public sealed class FlamethrowerStyle : ProjectileBehaviour
{
    // A gear that hovers farther back comes forward first, to this far before its owner: nobody breathes fire over her face.
    const float FirePoint = 1;
    // Nobody burns before there is a flame.
    const float Kindling = .06f;

    SceneObject? _positionAnchor, _rotationAnchor, _backMuzzle;
    Vector2 _positionOffset, _muzzleInitialPosition;
    FloatGearAnimator? _cachedAnimator;
    /// <summary>
    /// Infinite while there is nothing to switch on: before the flame shows, and again once the
    /// collider is on.
    /// </summary>
    double _burnsFrom;

    public required SceneObject StreamVfx { get; init; }
    public required ProjectileHitBox HitBox { get; init; }
    public required ProjectileController Controller { get; init; }
    public float MoveToFirePointDuration { get; init; } = .2f;
    public bool MoveToBetterPosition { get; init; }

    public static SceneObject Build()
    {
        var stream = BeamLooks.Flames();
        stream.Active = false;
        // The collider must not come on by itself, or it would hit before the flame shows.
        var (controller, hitBox) = (new ProjectileController(), new ProjectileHitBox { UseOnStay = true, InvincibleDuration = .25f, AutoEnableCollider = false });
        var style = new FlamethrowerStyle { StreamVfx = stream, HitBox = hitBox, Controller = controller, MoveToBetterPosition = true };
        hitBox.OnHitEvent += style.Hit;
        return new("Flamethrower") { Components = [controller, new VFXEmiterBullet(), hitBox, style], Children = [stream] };
    }

    public SceneObject? GetRotationAnchor() => _rotationAnchor;

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        var (data, shooter) = (options.Data, options.ShooterOptions);
        var (caster, target, muzzle) = (options.LiveCaster?.Object, options.LiveTarget?.Object, shooter.Muzzle);
        _positionAnchor = data.ProjectileStartPositionType switch { ProjectilePositionAnchor.Target => target, ProjectilePositionAnchor.Muzzle => muzzle, _ => caster };
        _positionOffset = data.ProjectileStartPositionOffset;
        _rotationAnchor = data.ProjectileStartRotationType switch
        {
            ProjectileAngleAnchor.Target or ProjectileAngleAnchor.TowardTarget => target,
            ProjectileAngleAnchor.Muzzle => muzzle,
            _ => caster,
        };
        (_backMuzzle, _burnsFrom) = (null, double.PositiveInfinity);
        // With the caster at X 3, a muzzle at 3.4 moves to 4 and keeps its height, while one at
        // 4.2 stays. A null _backMuzzle later tells OnDisable that there is nothing to put back.
        if (MoveToBetterPosition && data.ProjectileStartPositionType == ProjectilePositionAnchor.Muzzle && shooter.Gear is not null && muzzle.Exists() && caster.Exists() && muzzle.WorldPosition.X < caster.WorldPosition.X + FirePoint)
        {
            (_backMuzzle, _muzzleInitialPosition) = (muzzle, muzzle.WorldPosition);
            // The time spent moving is added to the end, so that it is not taken from the burning.
            Controller.EndTime += MoveToFirePointDuration;
            Tween.MoveWorld(muzzle, new(caster.WorldPosition.X + FirePoint, muzzle.WorldPosition.Y), MoveToFirePointDuration).OnFixedSteps().Link(this).OnDone(Kindle);
        }
        else Kindle();
        _cachedAnimator = muzzle?.Get<FloatGearAnimator>();
        // The animation is optional; the stream is already set up by now.
        if (_cachedAnimator is null) return;
        _cachedAnimator.Gear = shooter.Gear;
        _cachedAnimator.PlayEmptyAnimation(Controller.MaxLifeTime);
    }

    public void Hit(SceneObject target) => RaiseHit(target);

    protected override void OnFixedUpdate()
    {
        // Follows the anchor in each step; once that is gone, the stream stays at its last place.
        // The offset is added in world axes and does not turn with the gear.
        if (_positionAnchor.Exists()) Object.WorldPosition = _positionAnchor.WorldPosition + _positionOffset;
        if (_rotationAnchor.Exists()) Controller.UpdateStartAngle();
        if (Time.Now < _burnsFrom) return;
        _burnsFrom = double.PositiveInfinity;
        HitBox.EnableCollider(true);
    }

    void Kindle()
    {
        StreamVfx.Active = true;
        _burnsFrom = Time.Now + Kindling;
    }

    protected override void OnDisable()
    {
        StreamVfx.Active = false;
        // Goes back to the world position noted at the start, not to one relative to the caster.
        // Unlike the move forward it is not linked to this component, which is just being
        // disabled.
        if (_backMuzzle.Exists()) Tween.MoveWorld(_backMuzzle, _muzzleInitialPosition, MoveToFirePointDuration).OnFixedSteps();
        if (_cachedAnimator.Exists()) _cachedAnimator.Stop();
        (_backMuzzle, _cachedAnimator) = (null, null);
    }
}
