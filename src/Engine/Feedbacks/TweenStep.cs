using System.Numerics;

namespace Toybox;

/// <summary>Any tween as a step: knocks, shakes, moves. Stopping it brings it to its end, so that nothing stays crooked.</summary>
public sealed class TweenStep(Func<FeedbackPlayer, float, Tween> make) : FeedbackStep
{
    Tween? _tween;

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity)
    {
        _tween?.Complete();
        _tween = make(player, intensity);
        if (player.IsUnscaled) _tween.Unscaled();
    }

    public override void Stop(FeedbackPlayer player) => _tween?.Complete();

    public static TweenStep PunchScale(float by, float duration) => new((player, strength) => Tween.PunchScale(player.Object, by * strength, duration)) { Duration = duration };
    public static TweenStep Shake(float by, float duration) => new((player, strength) => Tween.ShakePosition(player.Object, new(by * strength), duration)) { Duration = duration };
}
