/*
 * Throws a projectile along an arc to a point fixed at launch and hits whatever lies in its blast
 * on landing; the flight itself raises no hits. UpdateData sets the bounce budget and throws,
 * Throw draws the landing point and peak and leaves the motion to Fly, and Impact raises the hits,
 * then ends or throws again at another unit. The base UpdateData must come first, because the
 * throw and the blast size both read _options.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Flies in a high arc, hits all around where it lands, and may jump on to the next.</summary>
public class BombStyle : FlyingStyle
{
    int _bounceCount;
    Team _targetTeam = Team.TeamB;
    Unit? _lastestUnitTarget;

    public float Speed { get; init; } = 7;
    public float MinDuration { get; init; } = 2;
    /// <summary>From and to which height it flies.</summary>
    public Vector2 PeakHeight { get; init; } = new(2, 3);
    public EaseOrAnimationCurve TweenCurve { get; init; } = Ease.Linear;
    /// <summary>By how much it may miss to the side.</summary>
    public Vector2 RandomX { get; init; }
    public BombMark? Mark { get; private set; }
    /// <summary>It lands.</summary>
    public Action? OnImpact { get; set; }

    public static SceneObject Build() => Build("Bomb", new BombStyle { Speed = 16, MinDuration = .75f, PeakHeight = new(2.6f, 3.2f), TweenCurve = new Curve(new CurveKey(0, 0, 0, 1.3f), new CurveKey(1, 1, 1.2f)) });

    public static Vector2 Parabola(Vector2 start, Vector2 end, float height, float t) => Helper.Parabola(start, end, height, t);

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        // The cast drops fractions: 1 bounce from the data and a stat of 1.9 give 2, which means
        // three landings.
        _bounceCount = options.Data.Bounce + (int)options.ShooterOptions.GetStatValue(StatName.MaxBounce);
        ThrowAt(options.LiveTarget as Unit);
    }

    public virtual void Throw(Vector2 end)
    {
        var start = Object.WorldPosition;
        end.X += Rng.Range(RandomX.X, RandomX.Y);
        var peak = Rng.Range(PeakHeight.X, PeakHeight.Y);
        // A rough length, not the true arc: up and down the peak plus the distance across and in
        // height. Peak 3 and 8 across make 14, or .875 s at speed 16 and scale 1; a drop on the
        // spot makes 6, or .375 s, which MinDuration lifts to .75.
        var way = 2 * peak + MathF.Abs(end.X - start.X) + MathF.Abs(end.Y - start.Y);
        var duration = MathF.Max(MinDuration, way / (Speed * _options.Data.ProjectileSpeedScale));
        Mark?.Aim(end, BlastWidth, duration);
        Fly(duration, TweenCurve, t => Object.WorldPosition = Parabola(start, end, peak, t), Impact);
    }

    public void Impact()
    {
        // Held because a hit handler may start a new flight with other events; the comparison
        // below then stops this one from ending or bouncing it.
        var flight = _events;
        foreach (var collider in InBlast())
            if (collider.Object.Get<IEffectTarget>() is { } target) flight?.OnHitEvent?.Invoke(target);
        OnImpact?.Invoke();
        Mark?.Land(Object.WorldPosition, BlastWidth);
        // A hit may have ended the fight, and this flight with it.
        if (flight != _events || !Enabled) return;
        if (--_bounceCount < 0) End();
        else BounceOn();
    }

    protected static SceneObject Build(string name, BombStyle style)
    {
        var view = ProjectileView.Build(out var picture, trail: "Way");
        var bomb = ProjectileTemplates.Build(name, new() { View = view }, picture, style);
        style.Mark = BombMark.Add(bomb);
        return bomb;
    }

    float BlastWidth => _options.Data.ProjectileColliderSize.X * Object.Scale.X;

    List<Collider> InBlast()
    {
        var (data, scale) = (_options.Data, Object.Scale.X);
        var centre = Object.WorldPosition + data.ProjectileColliderOffset * scale;
        // The size's X is a diameter, so the circle takes half of it.
        return data.ProjectileColliderType.Equals("Box", StringComparison.OrdinalIgnoreCase)
            ? Triggers.InBox(centre, data.ProjectileColliderSize * scale, Object.WorldRotation, _options.TargetLayerMask)
            : Triggers.InCircle(centre, data.ProjectileColliderSize.X * scale / 2, _options.TargetLayerMask);
    }

    void ThrowAt(Unit? unit)
    {
        if (!unit.Exists())
        {
            Throw(_options.TargetPosition);
            return;
        }
        (_lastestUnitTarget, _targetTeam) = (unit, unit.team);
        Throw(unit.Object.WorldPosition);
    }

    void BounceOn()
    {
        var units = ListUnits.GetByTeam(_targetTeam).Units;
        Unit? next = null;
        var count = 0;
        // The nth candidate replaces the pick with a chance of 1 in n, so one pass gives all the
        // same odds. The last victim is left out unless it is the only unit listed; with no pick,
        // the bomb goes to the options' target position.
        foreach (var unit in units)
            if (unit.Exists() && (units.Count == 1 || unit != _lastestUnitTarget) && Rng.Range(0, ++count) == 0) next = unit;
        ThrowAt(next);
    }
}
