/*
 * Tints a list of sprites through their Overlay, switching between a transparent white and Color.
 * Flick starts the task Flicker, and _isFlickering turns further calls away until the first colour
 * is back.
 */
namespace Game.Combat;

/// <summary>Lets sprites flicker in a colour.</summary>
public class FlickWall : Component
{
    static readonly SKColor Plain = SKColors.White.Fade(0);

    bool _isFlickering;

    public float Duration { get; init; } = .1f;
    public SKColor Color { get; init; } = SKColors.White.Fade(.6f);
    public IReadOnlyList<SpriteRenderer> SpriteRenderers { get; init; } = [];

    public void Flick()
    {
        if (_isFlickering) return;
        Show(Plain);
        Run(() => Flicker(Plain, Color, Duration, Duration));
    }

    /// <param name="flickerSpeed">Real seconds for each colour.</param>
    /// <param name="flickerDuration">Of the whole, in game time.</param>
    protected virtual async Task Flicker(SKColor initialColor, SKColor flickerColor, float flickerSpeed, float flickerDuration)
    {
        // Equal colours would show no change, so this leaves before the flag is set.
        if (initialColor == flickerColor) return;
        _isFlickering = true;
        // The end is checked only between whole pairs of colours, so the last pair runs to its
        // finish: with .1 for both values and game time at normal speed, one pair of about .2
        // seconds is shown. While game time stands still, the flicker goes on.
        for (var end = Time.Now + flickerDuration; Time.Now < end;)
        {
            Show(flickerColor);
            await Frame.RealSeconds(flickerSpeed);
            Show(initialColor);
            await Frame.RealSeconds(flickerSpeed);
        }
        Show(initialColor);
        _isFlickering = false;
    }

    void Show(SKColor colour)
    {
        foreach (var renderer in SpriteRenderers) renderer.Overlay = colour;
    }
}
