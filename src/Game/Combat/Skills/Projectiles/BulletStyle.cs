/*
 * Moves a projectile forward step by step, steering it towards a target while Follow lasts and
 * turning it to a new way after a hit that bounces. UpdateData resets all state for each flight;
 * OnFixedUpdate then runs a due bounce, finds a target if needed, steers and moves, in that order.
 * OnHit spends the Pierce, Follow and Bounce budgets and only schedules the bounce, which DoBounce
 * carries out in a later step. _isEnded blocks further steps and hits once the budget is gone.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Flies straight on, or after its target, through so many victims, and from one to the next.</summary>
public sealed class BulletStyle : ProjectileBehaviour
{
    /// <summary>
    /// Seconds it flies on after a hit before it turns.
    /// </summary>
    const float BounceDelay = .05f;

    enum HitTarget { Creature, Wall }

    HitTarget _hitTargetType;
    Unit? _currentTarget;
    SceneObject? _currentTargetTransformPoint, _bouncesFrom;
    Team _targetTeam;
    Vector2 _lastTargetDirection;
    /// <summary>
    /// _startTime drives the speed and _homingTime the steering; an infinite _bounceTime means that
    /// no bounce is due.
    /// </summary>
    double _startTime, _homingTime, _bounceTime = double.PositiveInfinity;
    bool _inBouncing, _bounceCreature, _bounceWall, _isEnded;

    public float MaxSpeed { get; init; } = 10;
    public float StartSpeed { get; init; } = 10;
    public float TimeToReachMaxSpeed { get; init; } = .5f;
    public Ease SpeedTweenEase { get; init; } = Ease.InQuad;
    /// <summary>Degrees per second by which it can turn, by the seconds since it began to.</summary>
    public Curve AngularSpeedCurve { get; init; } = new((0, 180), (1, 720));
    public float DelayAngular { get; init; } = .2f;
    public float BounceWallRandomAngle { get; init; } = 7;
    public required ProjectileHitBox HitBox { get; init; }
    public required ProjectileController Controller { get; init; }

    public int Pierce { get; private set; }
    public int Bounce { get; private set; }
    public int Follow { get; private set; }

    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture, tail: 1.5f);
        var (controller, hitBox) = (new ProjectileController { View = view }, new ProjectileHitBox { IsSwept = true });
        var style = new BulletStyle { Controller = controller, HitBox = hitBox };
        hitBox.OnHitEvent += style.OnHit;
        return ProjectileTemplates.Build("Bullet", controller, picture, style, hitBox);
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        _currentTarget = options.LiveTarget as Unit;
        // What was sent at nobody finds itself a foe.
        _targetTeam = _currentTarget?.team ?? (options.Skill.Owner.team == Team.TeamA ? Team.TeamB : Team.TeamA);
        _currentTargetTransformPoint = _currentTarget?.GetTargetPoint() ?? Controller.Target;
        _startTime = _homingTime = Time.Now;
        _bounceTime = double.PositiveInfinity;
        _isEnded = _inBouncing = false;
        _lastTargetDirection = Vector2.Zero;
        var data = options.Data;
        Pierce = data.Pierce + (int)options.ShooterOptions.GetStatValue(StatName.MaxPierce);
        Bounce = data.Bounce + (int)options.ShooterOptions.GetStatValue(StatName.MaxBounce);
        Follow = data.Follow;
        (_bounceCreature, _bounceWall) = (data.MonsterBounce, data.WallBounce);
        // A bounce also costs a pierce, so there must be at least as many. Pierce 0 and Bounce 3
        // become 3 and 3: three hits bounce and the fourth ends it.
        Pierce = Math.Max(Pierce, Bounce);
    }

    public override void End()
    {
        HitBox.IsActive = false;
        base.End();
    }

    /// <summary>It picks up speed anew.</summary>
    public void TweenVelocity() => _startTime = Time.Now;

    protected override void OnFixedUpdate()
    {
        if (_isEnded) return;
        if (Time.Now >= _bounceTime) DoBounce();
        if (Follow >= 1)
        {
            // A dead target may still have its object, so its health is asked as well.
            if (!_currentTargetTransformPoint.Exists() || (_currentTarget.Exists() && !_currentTarget.health.IsAlive())) FindNext();
            if (!Steer()) return;
        }
        Object.WorldPosition += Facing * (Speed() * _options.Data.ProjectileSpeedScale * Time.FixedStep);
    }

    public void OnHit(SceneObject target)
    {
        if (_isEnded) return;
        RaiseHit(target);
        // What it hit may have ended the flight, and a new one may have begun.
        if (!Enabled || !Object.ActiveInHierarchy) return;
        _hitTargetType = target.Get<Wall>() is null ? HitTarget.Creature : HitTarget.Wall;
        var isWall = _hitTargetType == HitTarget.Wall;
        // Without a bounce left a wall stops it, however much Pierce remains: 0 drops to -1 just
        // below.
        if (isWall && Bounce <= 0) Pierce = 0;
        Pierce--;
        // Creatures use up the homing, walls do not; below 1 it flies straight.
        if (!isWall) Follow--;
        if (Pierce < 0)
        {
            _isEnded = true;
            End();
            return;
        }
        if (Bounce <= 0 || !(isWall ? _bounceWall : _bounceCreature)) return;
        // A target with this mark bounces it without using up a bounce, though the pierce is
        // already spent.
        if (target.Get<INotCountBounceOnHit>() is null) Bounce--;
        (_bouncesFrom, _bounceTime) = (target, Time.Now + BounceDelay);
    }

    protected override void OnDisable() => _options.TargetPositionOffset = Vector2.Zero;

    static float Angle(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;

    float Speed()
    {
        // With StartSpeed 4 and MaxSpeed 10, half the time gives .25 under InQuad, so 5.5. A time
        // of 0 means full speed at once and avoids dividing by zero.
        var part = TimeToReachMaxSpeed > 0 ? Math.Clamp((float)(Time.Now - _startTime) / TimeToReachMaxSpeed, 0, 1) : 1;
        return StartSpeed + (MaxSpeed - StartSpeed) * SpeedTweenEase.At(part);
    }

    void FindNext()
    {
        if (PickTarget(null) is not { } next) return;
        _currentTarget = next;
        _currentTargetTransformPoint = next.GetTargetPoint();
        // Dated back by the delay, so that the turn towards a replacement need not wait for it
        // again.
        _homingTime = Time.Now - DelayAngular;
    }

    /// <returns>False when it has just bounced away from its target: it flies on from the next step.</returns>
    bool Steer()
    {
        var since = (float)(Time.Now - _homingTime);
        // True here means fly straight on: the delay is not over, or there is nobody alive to
        // steer at.
        if (since <= DelayAngular || !_currentTargetTransformPoint.Exists() || !_currentTarget.Exists() || !_currentTarget.health.IsAlive()) return true;
        var way = _currentTargetTransformPoint.WorldPosition - Object.WorldPosition;
        way = way.Length() < .00001f ? Vector2.Zero : Vector2.Normalize(way);
        // A negative product means the target now lies more than 90 degrees off the last
        // direction. Clearing the flag limits this skipped step to one for each bounce.
        if (_inBouncing && Vector2.Dot(way, _lastTargetDirection) < 0)
        {
            _inBouncing = false;
            return false;
        }
        _lastTargetDirection = way;
        // The remainder picks the shorter way round: from -170 to 170 degrees it gives -20, not
        // 340.
        var turn = MathF.IEEERemainder(Angle(way) - Object.WorldRotation, 360);
        // The allowed turn grows with the time spent homing. At 180 degrees a second, a step of
        // .02 s allows 3.6 degrees.
        var most = AngularSpeedCurve.At(since) * Time.FixedStep;
        Object.WorldRotation += Math.Clamp(turn, -most, most);
        return true;
    }

    void DoBounce()
    {
        // Disarmed first, so that one hit gives one bounce.
        _bounceTime = double.PositiveInfinity;
        var from = _bouncesFrom.Exists() ? _bouncesFrom : null;
        var wall = from?.Get<Wall>();
        if (wall is null)
        {
            _currentTarget = PickTarget(from);
            // The options, the controller and this style must name the same target; with nobody
            // found, all are cleared.
            _options.Target = _currentTarget;
            Controller.Target = _currentTarget?.GetTargetPoint();
            _currentTargetTransformPoint = Controller.Target;
            if (_currentTarget is not null)
            {
                var way = _currentTargetTransformPoint!.WorldPosition - Object.WorldPosition;
                Face(way.Length() < .00001f ? Facing : Vector2.Normalize(way));
                // Only a bounce to another unit gets a full life time again; one mirrored off a
                // surface keeps the time it has left.
                Controller.ResetLifeTime();
                return;
            }
            // Neither a next target nor anything to bounce off: it keeps its way.
            if (from is null) return;
        }
        var facing = Facing;
        var normal = wall is not null ? Turn(wall.Normal, Rng.Range(-BounceWallRandomAngle, BounceWallRandomAngle)) : NormalOf(from!, facing);
        // Mirrors the way on the surface: facing (1, 0) against normal (-1, 0) gives (-1, 0).
        Face(facing - 2 * Vector2.Dot(facing, normal) * normal);
    }

    void Face(Vector2 way)
    {
        (_inBouncing, _lastTargetDirection) = (true, way);
        Object.WorldRotation = Angle(way);
    }

    Vector2 NormalOf(SceneObject hit, Vector2 facing)
    {
        var at = Object.WorldPosition;
        // Looks one unit ahead, on the layer of what was hit. Without a usable surface the way
        // from its centre serves as the normal, or straight back if both are at the same point.
        if (Triggers.Cast(at, at + facing, 1 << hit.Layer) is { } surface && surface.Normal != Vector2.Zero) return surface.Normal;
        var away = at - hit.WorldPosition;
        return away == Vector2.Zero ? -facing : Vector2.Normalize(away);
    }

    static Vector2 Turn(Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(degrees * MathF.PI / 180));

    /// <summary>Somebody by chance, rather one whom nothing on its way will kill.</summary>
    Unit? PickTarget(SceneObject? except)
    {
        // Two draws in one pass, each with equal odds. The second counts only until somebody with
        // simulated health above 0 turns up, and is used if nobody does.
        Unit? safe = null, any = null;
        int safes = 0, anys = 0;
        foreach (var unit in ListUnits.GetByTeam(_targetTeam).Units)
        {
            if (!unit.Exists() || unit.Object == except) continue;
            if (unit.health.GetSimulationHp() > 0)
            {
                if (Rng.Range(0, ++safes) == 0) safe = unit;
            }
            else if (safe is null && Rng.Range(0, ++anys) == 0) any = unit;
        }
        return safe ?? any;
    }
}
