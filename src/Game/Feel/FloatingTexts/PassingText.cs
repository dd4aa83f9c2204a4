/*
 * Enabling starts a rise and a delayed fade; the fade's end switches the object off, which kills
 * its tweens.
 */
namespace Game;

/// <summary>Lets a text rise a little, fade, and go.</summary>
public sealed class PassingText : Component
{
    const float FadeTime = .25f;

    WorldText? _text;

    /// <summary>Seconds until it fades.</summary>
    public float Stay { get; init; } = .8f;
    /// <summary>World units.</summary>
    public float Rise { get; init; }

    protected override void OnEnable()
    {
        var text = _text = Object.Require<WorldText>();
        text.Opacity = 1;
        // The rise spans the whole showing: by default 1.05 seconds, of which the fade takes the
        // last .25.
        if (Rise != 0) Tween.MoveY(Object, Rise, Stay + FadeTime).Relative().Ease(Ease.OutCubic);
        Tween.To(text, static t => t.Opacity, static (t, opacity) => t.Opacity = opacity, 0, FadeTime).Ease(Ease.InQuad).Delay(Stay).OnDone(() => Object.Active = false);
    }

    protected override void OnDisable()
    {
        Tween.Kill(Object);
        Tween.Kill(_text!);
    }
}
