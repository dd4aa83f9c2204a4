/*
 * Plays a timed effect of arrows, light bars and stars on the object it belongs to. OnCreate adds
 * the parts once; OnEnable builds a fresh sequence over them each time, and OnDisable stops it.
 * Rise and Fade place the single tweens on that shared sequence, so it must exist before they are
 * called. Play puts a quicker version over any element and removes it when it ends.
 */
namespace Game;

/// <summary>Something has grown: arrows rise, light follows, stars end it. It plays whenever its object is shown.</summary>
public sealed class UpgradeAnimation : Component
{
    const int Arrows = 5;

    static readonly Look Arrow = static (c, box) => c.Rise(box.MidX, box.MidY, box.Width);

    /// <summary>
    /// The five stand 150 apart, from -300 to 300, with every other one smaller and offset by 70.
    /// </summary>
    readonly UiObject[] arrows = [.. Enumerable.Range(0, Arrows).Select(static i => new UiObject("Arrow", Arrow)
    {
        Anchor = Anchor.Center, Position = new((i - (Arrows - 1) / 2f) * 150, i % 2 * 70 - 40), Size = new(i % 2 == 0 ? 92 : 70),
    })];
    readonly UiObject strives = new("Light", Light) { Anchor = Anchor.Stretch }, stars = new("Stars")
    {
        Anchor = Anchor.Stretch,
        Children = [new Image("glowing-star", 96) { Anchor = Anchor.Left, X = 90, Y = 50 }, new Image("glowing-star", 70) { Anchor = Anchor.Center, Y = 120 }, new Image("glowing-star", 96) { Anchor = Anchor.Right, X = -90, Y = 40 }],
    };
    Sequence? sequence;

    public float arrowMoveDistance { get; init; } = 100;
    public float arrowMoveDuration { get; init; } = 1;
    public float arrowFadeDuration { get; init; } = 1;
    public float arrowFadeDelayBetween { get; init; } = .2f;
    /// <summary>How the light and the stars rise, come and go.</summary>
    public float followMoveDistance { get; init; } = 100;
    public float followMoveDuration { get; init; } = 1;
    public float followFadeInDuration { get; init; } = 1;
    public float followFadeOutDuration { get; init; } = .3f;
    public float followFadeOutDelay { get; init; } = .5f;
    public float startDelay { get; init; } = .5f;
    public float strivesDelay { get; init; } = .8f;
    /// <summary>
    /// Counted from the start of the light, not of the whole: by default the light comes at 1.3
    /// seconds and the stars at 2.1.
    /// </summary>
    public float starsDelay { get; init; } = .8f;

    /// <summary>Plays once over an element, at once.</summary>
    public static void Play(UiObject over)
    {
        // Removes one that is still playing, so that repeated calls don't stack effects on the
        // element.
        over.Find(nameof(UpgradeAnimation))?.Destroy();
        // With these values the light starts at .25 and the stars at .5; their move of 1 second is
        // the last to end, at 1.5.
        var effect = new UpgradeAnimation { startDelay = 0, strivesDelay = .25f, starsDelay = .25f, arrowFadeDuration = .5f, arrowFadeDelayBetween = .08f, followFadeInDuration = .35f, followFadeOutDelay = .2f };
        over.Add(new UiObject(nameof(UpgradeAnimation)) { Anchor = Anchor.Stretch, BlocksHits = false, Components = [effect] });
        // The sequence is made in OnEnable, so this works only after the object was added and has
        // been enabled.
        effect.sequence!.OnDone(effect.Object.Destroy);
    }

    protected override void OnCreate()
    {
        Object.Add(strives);
        foreach (var arrow in arrows) Object.Add(arrow);
        Object.Add(stars);
    }

    protected override void OnEnable()
    {
        // The old sequence must stop first, or two would move and fade the same parts.
        sequence?.Kill();
        sequence = new();
        sequence.Link(this).Unscaled();
        for (var i = 0; i < arrows.Length; i++)
        {
            // All arrows move together; only their fades are staggered, by arrowFadeDelayBetween.
            Rise(arrows[i], startDelay, arrowMoveDistance, arrowMoveDuration);
            Fade(arrows[i], startDelay + i * arrowFadeDelayBetween, arrowFadeDuration, 0, arrowFadeDuration);
        }
        Follow(strives, startDelay + strivesDelay);
        Follow(stars, startDelay + strivesDelay + starsDelay);
    }

    protected override void OnDisable() => sequence?.Kill();

    void Follow(UiObject what, float at)
    {
        Rise(what, at, followMoveDistance, followMoveDuration);
        Fade(what, at, followFadeInDuration, followFadeOutDelay, followFadeOutDuration);
    }

    void Rise(UiObject what, float at, float distance, float duration)
    {
        // The current Y is taken as the resting place when the sequence is built, not when the
        // step begins. OnEnd sets it back exactly, so that the next play doesn't start from a
        // shifted place.
        var place = what.Y;
        sequence!.Insert(at, Tween.Value(place - distance, place, duration, y => what.Y = y).Ease(Ease.OutCubic).OnEnd(() => what.Y = place));
    }

    void Fade(UiObject what, float at, float come, float stay, float go)
    {
        // Hidden right away, since the first tween may start much later.
        what.Alpha = 0;
        // The way out begins once coming and staying are over: the default light starts at 1.3, is
        // full at 2.3, and fades from 2.8 to 3.1.
        sequence!.Insert(at, Tween.Fade(what, 1, come)).Insert(at + come + stay, Tween.Fade(what, 0, go));
    }

    static void Light(SKCanvas canvas, SKRect box)
    {
        using var glow = Paints.Vertical(box.Top, box.Height, Palette.GoldLight.Fade(0), Palette.GoldLight.Fade(.55f), Palette.GoldLight.Fade(0));
        // Four bars at 14, 34, 54 and 74 percent of the width, 34 and 56 wide in turn.
        for (var i = 0; i < 4; i++) canvas.DrawRoundRect(SKRect.Create(box.Left + box.Width * (.14f + .2f * i), box.Top, 34 + 22 * (i % 2), box.Height), 20, 20, glow);
    }
}
