using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>Lights up whoever holds the feedback, as a hit does, and lets the colour fade.</summary>
public sealed class FlashStep(SKColor colour) : FeedbackStep
{
    Tween? _tween;

    public FlashStep() : this(SKColors.White.Fade(.8f)) => Duration = .15f;

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity)
    {
        _tween?.Complete();
        // A figure flashes as a whole, a lone sprite by itself.
        var group = player.Object.GetInParents<DrawGroup>() ?? player.Object.GetInChildren<DrawGroup>();
        var sprite = group is null ? player.Object.GetInChildren<SpriteRenderer>() : null;
        if (group is null && sprite is null) return;
        _tween = Tween.Value(Math.Min(1, colour.Alpha / 255f * intensity), 0, Duration, alpha =>
        {
            if (group is not null) group.Overlay = colour.Fade(alpha);
            else sprite!.Overlay = colour.Fade(alpha);
        }).Link(player);
        if (player.IsUnscaled) _tween.Unscaled();
    }

    public override void Stop(FeedbackPlayer player) => _tween?.Complete();
}
