namespace Game.Combat.SkillSystem;

/// <summary>A style that follows a way known from the start. Its flight ends with it: nothing lands as somebody else's projectile.</summary>
public abstract class FlyingStyle : ProjectileBehaviour
{
    Tween? _flight;

    protected bool IsFlying => _flight is { IsAlive: true };

    /// <param name="move">Gets the eased part of the way, which may overshoot.</param>
    protected void Fly(float duration, EaseOrAnimationCurve ease, Action<float> move, Action arrived)
    {
        _flight?.Kill();
        _flight = Tween.Value(0, 1, duration, move).SetEase(ease).OnFixedSteps().Link(this).OnDone(arrived);
    }

    protected void StopFlight() => _flight?.Kill();

    protected override void OnDisable() => StopFlight();
}
