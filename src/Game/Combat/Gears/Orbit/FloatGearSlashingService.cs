/*
 * Swings a gear through a victim and brings it home, as one sequence on the transform. Play notes
 * place, scale and angle, works out the angles from the direction, and hands the sequence to the
 * base class, which runs it in fixed steps. The three callbacks mark the strike's start, its end
 * and the way back. A stop half-way leads to Restore.
 */
namespace Game.Combat;

public sealed class FloatGearSlashingService(SceneObject transform, FloatGearSlashingProfile profile) : FloatGearTweenService
{
    const float LowestEndAngle = -35, TurnBackDuration = .2f;

    /// <summary>
    /// Read anew by each Play, and valid only for the swing that began there.
    /// </summary>
    Vector2 _place, _scale;
    float _angle;

    public void Play(float distance, Vector2 direction, float slashUpRadius, float slashDownRadius, float forwardRadius, float timeScale, Action? onStartSlash, Action? onStopSlash, Action? onStartBack)
    {
        // Must come before the place and scale are read: a swing still under way is put back
        // first, or its half-way place would become the new home.
        Stop();
        (_place, _scale, _angle) = (transform.WorldPosition, transform.Scale, transform.Rotation);
        var rest = _angle;
        var reach = direction * MathF.Max(distance, profile.MinDistanceByRange);
        // Degrees from the x axis, 0 to 180, with above and below counted alike. A direction of
        // almost no length counts as 0, as dividing by it would give no number.
        var across = direction.LengthSquared() < 1e-15f ? 0 : MathF.Acos(Math.Clamp(direction.X / direction.Length(), -1, 1)) * 180 / MathF.PI;
        // From 60 with a recoil of 120 it would be 180, which a range of 100 to 160 cuts to 160.
        // The range's X must not exceed its Y, or Clamp throws.
        var back = Math.Clamp(rest + profile.RecoilAngle, profile.RecoilAnglerRange.X, profile.RecoilAnglerRange.Y);
        // X and Y move as two tweens, so that their different eases bend the strike into a curve.
        // The end angle is at most -35: straight ahead gives 0 - 90 = -90, straight up 90 - 90 = 0
        // and so -35.
        Play(new Sequence()
            .Append(Turn(back, profile.RecoilAngleDuration).Ease(Ease.OutCubic))
            .Join(Tween.MoveWorld(transform, _place + reach + new Vector2(0, slashUpRadius), profile.ToSwingPositionDuration))
            .Join(Tween.Scale(transform, _scale * forwardRadius, profile.ToSwingPositionDuration))
            .Wait(profile.SlashStartDelay)
            .Then(() => onStartSlash?.Invoke())
            .Append(MoveX(_place.X + reach.X + forwardRadius).Ease(profile.SlashXTween))
            .Join(MoveY(_place.Y + reach.Y - slashDownRadius).Ease(profile.SlashYEase))
            .Join(Turn(MathF.Min(across + profile.EndSlashAngle, LowestEndAngle), profile.SlashDuration).Ease(profile.SlashRotationEase))
            .Then(() => onStopSlash?.Invoke())
            .Wait(profile.SlashEndDelay)
            .Then(() => onStartBack?.Invoke())
            .Append(Tween.MoveWorld(transform, _place, profile.BackDuration))
            .Join(Tween.Scale(transform, _scale, profile.BackDuration))
            .Append(Turn(rest, TurnBackDuration).Ease(Ease.OutCubic))
            .Speed(profile.TimeScale * timeScale), transform);
    }

    protected override void Restore()
    {
        (transform.WorldPosition, transform.Scale) = (_place, _scale);
        transform.Rotation = _angle;
    }

    /// <summary>
    /// Tweens the plain number in _angle, so 160 to -35 sweeps down through 195 degrees instead of
    /// taking the shorter way round.
    /// </summary>
    Tween Turn(float to, float duration) => Tween.To(this, static it => it._angle, static (it, angle) => it.Turned(angle), to, duration);
    Tween MoveX(float to) => Tween.To(transform, static o => o.WorldPosition.X, static (o, x) => o.WorldPosition = new(x, o.WorldPosition.Y), to, profile.SlashDuration);
    Tween MoveY(float to) => Tween.To(transform, static o => o.WorldPosition.Y, static (o, y) => o.WorldPosition = new(o.WorldPosition.X, y), to, profile.SlashDuration);

    void Turned(float angle) => transform.Rotation = _angle = angle;
}
