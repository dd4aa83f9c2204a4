/*
 * Throws a projectile along a bent path to the position that was aimed at when it set out. The hit
 * box reports whom it meets on the way through OnHit, which ends the flight early only if EndOnHit
 * is set. Otherwise Land reports a hit on nobody and ends it.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Flies in a low curve to where its target stood, and hits whom it meets on the way.</summary>
public sealed class ThrowStyle : FlyingStyle
{
    // Where the curve bends, as a part of the way.
    const float Bend = .6f;

    public float SpeedInSecond { get; init; } = .2f;
    public float YForceMin { get; init; } = 1.25f;
    public float YForceMax { get; init; } = 2;
    public Ease Ease { get; init; } = Ease.Linear;
    public bool EndOnHit { get; init; }
    public required ProjectileHitBox HitBox { get; init; }

    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture, trail: "Way");
        var hitBox = new ProjectileHitBox { IsSwept = true, InvincibleDuration = 1 };
        var style = new ThrowStyle { HitBox = hitBox, SpeedInSecond = .13f };
        hitBox.OnHitEvent += style.OnHit;
        return ProjectileTemplates.Build("Throw", new() { View = view }, picture, hitBox, style);
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        var (start, end) = (Object.WorldPosition, options.TargetPosition);
        var distance = Vector2.Distance(start, end);
        // From (0, 0) to (10, 0) the control point lies at x = 6 and 1.25 to 2 high. Halfway in
        // time the projectile is then at x = 5.5, only .625 to 1 high, as the curve reaches half
        // of the control point's height.
        var control = new Vector2(start.X + (end.X >= start.X ? Bend : -Bend) * distance, MathF.Max(start.Y, end.Y) + Rng.Range(YForceMin, YForceMax));
        Fly(distance * SpeedInSecond, Ease, t =>
        {
            t = Math.Clamp(t, 0, 1);
            Object.WorldPosition = Vector2.Lerp(Vector2.Lerp(start, control, t), Vector2.Lerp(control, end, t), t);
        }, Land);
    }

    public void OnHit(SceneObject target)
    {
        RaiseHit(target);
        // Asked after the hit is raised, since a handler may already have ended the flight.
        if (!EndOnHit || !IsFlying) return;
        StopFlight();
        HitBox.IsActive = false;
        End();
    }

    void Land()
    {
        HitBox.IsActive = false;
        // A hit handler may put other events in place. The comparison keeps this landing from
        // ending a flight that is no longer its own.
        var flight = _events;
        flight?.OnHitEvent?.Invoke(null);
        if (flight == _events) End();
    }
}
