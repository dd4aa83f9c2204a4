/*
 * Stabs along a direction and returns, as one sequence that the base class runs in fixed steps.
 * Play notes where the gear stands, steps back while turning to the target, then pushes through,
 * with callbacks round the strike and before the return.
 */
namespace Game.Combat;

public sealed class FloatGearThrustService(SceneObject transform, FloatGearThrustProfile profile) : FloatGearTweenService
{
    Vector2 _place, _scale;
    float _rotation;

    public void Play(float distance, Vector2 direction, float timeScale, Action? onStartSlash, Action? onStopSlash, Action? onStartBack)
    {
        // Puts a running stab back first, so that the values read next are those of rest.
        Stop();
        (_place, _scale, _rotation) = (transform.WorldPosition, transform.Scale, transform.WorldRotation);
        var end = _place + direction * MathF.Max(distance, profile.MinDistanceByRange);
        var sequence = new Sequence().Append(Tween.MoveWorld(transform, _place - direction * profile.Recoil, profile.RecoilDuration).Ease(profile.RecoilEase));
        // Without a direction there is no angle to turn to. Otherwise the turn takes half the step
        // back, so it aims well before the strike.
        if (direction != Vector2.Zero) sequence.Join(Tween.RotateShort(transform, LocalAngle(direction), profile.RecoilDuration / 2).Ease(profile.RecoilEase));
        Play(sequence
            .Wait(profile.DelayAttack)
            .Then(() => onStartSlash?.Invoke())
            .Append(Tween.MoveWorld(transform, end, profile.AttackDuration).Ease(profile.AttackEase))
            .Then(() => onStopSlash?.Invoke())
            .Wait(profile.HitFrameDuration)
            .Then(() => onStartBack?.Invoke())
            .Append(Tween.MoveWorld(transform, _place, profile.BackDuration).Ease(profile.BackEase))
            .Speed(profile.TimeScale * timeScale), transform);
    }

    /// <summary>
    /// Reached only by a stop half-way; a stab that runs out returns to its place but keeps its
    /// direction.
    /// </summary>
    protected override void Restore()
    {
        (transform.WorldPosition, transform.Scale) = (_place, _scale);
        transform.WorldRotation = _rotation;
    }

    /// <summary>
    /// Takes off the parent's turn: straight up is 90 in the world, but 56 under a parent turned by
    /// 34.
    /// </summary>
    float LocalAngle(Vector2 direction) => MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI - (transform.WorldRotation - transform.Rotation);
}
