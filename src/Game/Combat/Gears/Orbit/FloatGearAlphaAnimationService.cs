namespace Game.Combat;

/// <summary>It fades and comes back, as a gear does that has just thrown itself.</summary>
public sealed class FloatGearAlphaAnimationService(SpriteRenderer renderer, FloatGearAlphaAnimationProfile profile) : FloatGearTweenService
{
    float _alpha;

    public void Play(float duration)
    {
        // One that is still faded must not take that for its look.
        Stop();
        _alpha = renderer.Opacity;
        Play(new Sequence().Append(Fade(profile.Alpha)).Wait(duration).Append(Fade(_alpha)), renderer.Object);
    }

    protected override void Restore() => renderer.Opacity = _alpha;

    Tween Fade(float to) => Tween.To(renderer, static r => r.Opacity, static (r, alpha) => r.Opacity = alpha, to, profile.FadeDuration);
}
