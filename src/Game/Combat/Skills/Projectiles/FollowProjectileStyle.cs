/*
 * Steers a projectile from one monster to the next and towards a point beside its caster while
 * none is in the field. In each fixed step it checks its prey, draws a new one if needed, advances
 * the turn and moves along its facing. OnHit drops the current prey and spends Pierce, which ends
 * the flight when it runs out. While it flies, the gear's range stat carries an extra modifier,
 * which must come off again when the flight ends or the component is disabled.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Hunts one monster after the other, and comes back while there is none.</summary>
public sealed class FollowProjectileStyle : ProjectileBehaviour
{
    // How fast it turns for home, in shares of the way a second.
    const float HomewardTurn = 10;

    /// <summary>
    /// One instance for all uses, so that the very modifier that was added can be removed.
    /// </summary>
    readonly StatModifier _extendRange;
    Unit? _currentTarget;
    Stat? _rangeExtended;
    /// <summary>
    /// An infinite _turnTime means that no turn is under way; choosing prey sets it to 0.
    /// </summary>
    float _moveMultiplier = 1, _rotationLerpToTarget, _turnSeconds, _turnTime = float.PositiveInfinity;

    public FollowProjectileStyle() => _extendRange = new(99, ModificationType.Flat, 0, this, false);

    public float Speed { get; init; } = 5.5f;
    /// <summary>From and to which time a turn towards a new victim takes.</summary>
    public Vector2 RotateToNewTargetDuration { get; init; } = new(.4f, .7f);
    public Curve RotateDurationCurve { get; init; } = new(new CurveKey(0, 0, 0, 0), new CurveKey(1, 1, 2));
    public float Acceleration { get; init; } = 1;
    public float OwnerReturnOffset { get; init; } = 2;
    public required ProjectileHitBox HitBox { get; init; }
    public required ProjectileController Controller { get; init; }

    public int Pierce { get; private set; }

    float SpeedScale => _options.Data.ProjectileSpeedScale;

    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture, trail: "Buzz", staysUpright: true);
        var (controller, hitBox) = (new ProjectileController { View = view }, new ProjectileHitBox { UseOnStay = true, InvincibleDuration = .6f });
        var style = new FollowProjectileStyle { Controller = controller, HitBox = hitBox };
        hitBox.OnHitEvent += style.OnHit;
        return ProjectileTemplates.Build("Follow", controller, picture, style, hitBox);
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        var (data, shooter) = (options.Data, options.ShooterOptions);
        // The larger sum counts, not both together: pierce 1 + 1 and bounce 3 + 0 give 3, so the
        // fourth creature hit ends it.
        Pierce = Math.Max(data.Pierce + (int)shooter.GetStatValue(StatName.MaxPierce), data.Bounce + (int)shooter.GetStatValue(StatName.MaxBounce));
        _currentTarget = options.LiveTarget as Unit;
        // Whoever it chases may be farther away than its gear reaches.
        if (shooter.Gear is null) return;
        // Takes the modifier off the stat of an earlier use first, or reuse would leave it there
        // or add it twice.
        ForgetRange();
        _rangeExtended = shooter.Gear.StatHolder.Get(StatName.Range);
        _rangeExtended.AddModifier(_extendRange);
        // OnDisable calls this too; whichever comes second finds no stat and does nothing.
        events.OnEndEvent += ForgetRange;
    }

    public override void End()
    {
        HitBox.IsActive = false;
        base.End();
    }

    public void OnHit(SceneObject target)
    {
        // Forgotten before the hit is raised, so that the next step draws anew. The draw may name
        // the same monster again.
        if (_currentTarget.Exists() && target == _currentTarget.Object) _currentTarget = null;
        RaiseHit(target);
        // A wall costs no pierce.
        if (target.Get<Wall>() is null && --Pierce < 0) End();
    }

    protected override void OnFixedUpdate()
    {
        if (!HitBox.IsActive) return;
        // The field is searched only when the current prey is gone, dead or inactive, so it does
        // not switch between living monsters.
        if (!IsPrey(_currentTarget) && FindPrey() is { } next)
        {
            _currentTarget = next;
            Controller.Target = next.GetTargetPoint();
            (_turnTime, _turnSeconds) = (0, Rng.Range(RotateToNewTargetDuration.X, RotateToNewTargetDuration.Y));
        }
        else if (!IsPrey(_currentTarget)) _currentTarget = null;
        if (_turnTime < _turnSeconds)
        {
            _turnTime += Time.FixedStep * SpeedScale;
            // The share of the turn made in each step: .25 s into a turn of .5 s reads the curve
            // at .5. After the turn it keeps its last value, so it stays on the target.
            _rotationLerpToTarget = RotateDurationCurve.At(Math.Min(1, _turnTime / _turnSeconds));
        }
        _moveMultiplier = Math.Clamp(_moveMultiplier + Time.FixedStep * Acceleration * SpeedScale, 0, 1);
        // The aiming point can vanish before the unit does; the unit's own position then serves.
        if (_currentTarget is not null) TurnTo((Controller.Target.Exists() ? Controller.Target : _currentTarget.Object).WorldPosition, Math.Clamp(_rotationLerpToTarget, 0, 1));
        else if (_options.LiveCaster is { } home) TurnTo(home.Object.ToWorld(new(OwnerReturnOffset, 0)), Math.Clamp(HomewardTurn * Time.FixedStep, 0, 1));
        Object.WorldPosition += Facing * (Speed * Time.FixedStep * _moveMultiplier * SpeedScale);
    }

    protected override void OnDisable() => ForgetRange();

    static bool IsPrey([NotNullWhen(true)] Unit? unit) => unit.Exists() && unit.Object.ActiveInHierarchy && unit.health.IsAlive();

    static Unit? FindPrey()
    {
        var (field, found, count) = (Globals.GameplayScreen, (Unit?)null, 0);
        foreach (var unit in ListUnits.GetByTeam(Team.TeamB).Units)
        {
            if (!IsPrey(unit)) continue;
            var at = unit.Object.WorldPosition;
            // Monsters outside the visible field are passed over. The lower bounds belong to the
            // field, the upper ones do not.
            if (at.X < field.X || at.Y < field.Y || at.X >= field.X + field.Width || at.Y >= field.Y + field.Height) continue;
            if (Rng.Range(0, ++count) == 0) found = unit;
        }
        return found;
    }

    void TurnTo(Vector2 point, float part)
    {
        var way = point - Object.WorldPosition;
        if (way.Length() < .00001f) return;
        var facing = Vector2.Lerp(Facing, Vector2.Normalize(way), part);
        // Opposite directions can cancel out: facing (1, 0) and a target at (-1, 0) with part .5
        // give zero, which has no angle, so the old rotation stays.
        if (facing.Length() > .00001f) Object.WorldRotation = MathF.Atan2(facing.Y, facing.X) * 180 / MathF.PI;
    }

    void ForgetRange()
    {
        _rangeExtended?.RemoveModifier(_extendRange);
        _rangeExtended = null;
    }
}
