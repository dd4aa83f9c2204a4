/*
 * Announces one or several opened features in a single show. One feature gets a large centred
 * layout, more of them get a row each on a plate, with a headline above. The constructor turns
 * each popup into a set of parts, staggers their openings and starts the show. Leave sends the
 * icons to their buttons together and reveals the buttons when all have finished.
 */
namespace Game;

/// <summary>Parts of the home open: their pictures break out of their locks, and fly to their buttons.</summary>
sealed class FeaturesUnlocked : Announcement
{
    /// <summary>So many find room.</summary>
    public const int Most = 4;
    const float IconSize = 130, Above = 120, RowHeight = 264, RowIconX = -330, RowTextX = 122, RowTextWidth = 620, PlateWidth = 960, Later = .12f;

    /// <summary>
    /// The parts of one feature, kept together for the way in and the way out. The constructor
    /// takes them apart by position, so their order matters there.
    /// </summary>
    sealed record News(string Feature, Image Lock, Image Icon, Label Name, Label Text);

    readonly List<News> _news;
    readonly Button _close;

    public FeaturesUnlocked(IReadOnlyList<PopupData> popups) : this(popups, new("UNLOCK/Feature_Go", Tone.Green) { Size = new(488, 170), Radius = 46 }) { }

    FeaturesUnlocked(IReadOnlyList<PopupData> popups, Button close) : base(nameof(FeaturesUnlocked), Light, close)
    {
        _close = close;
        var isOne = popups.Count == 1;
        // Rows are centred on Above, the first on top: three of them stand at 384, 120 and -144,
        // two at 252 and -12.
        _news = [.. popups.Select((popup, i) => isOne ? Alone(popup) : Row(popup, Above + RowHeight * ((popups.Count - 1) / 2f - i)))];
        foreach (var news in _news)
            foreach (var part in (UiObject[])[news.Icon, news.Lock, news.Name, news.Text]) Add(part);
        // The plates belong to the veil, so they fade in and out with it and lie beneath the icons
        // and texts.
        if (!isOne)
            foreach (var news in _news) Veil.Add(new UiObject("Plate", Style.Sheet) { Y = news.Icon.Y, Size = new(PlateWidth, RowHeight - 34) });
        // The button keeps 140 units below the lower edge of the rows: with three rows it stands
        // at 120 - 396 - 140 = -416. The headline follows the upper edge in the same way, at 626.
        close.Y = isOne ? -560 : Above - RowHeight * popups.Count / 2f - 140;
        Add(close);
        if (!isOne) Headline(Above + RowHeight * popups.Count / 2f + 110);
        DefaultSoundConfig.PlaySound("UI_LevelUp");
        // The peak and the final scale of the icon. In a row 1.4 makes 182 units, about the size
        // of the lock it replaces.
        var (large, full) = isOne ? (3.4f, 2.6f) : (1.9f, 1.4f);
        var show = new Sequence().Append(Tween.Fade(Veil, 1, .15f));
        for (var i = 0; i < _news.Count; i++)
        {
            // These variables are new in each round, so the call that swaps the picture reaches
            // its own lock and not the last one.
            var (_, padlock, icon, name, text) = _news[i];
            var opens = new Sequence()
                .Append(Tween.ShakeRotation(padlock, 14, .35f, vibrato: 20, randomness: 10, fadeOut: false))
                .Append(Tween.Call(0, () => padlock.Key = "unlocked"))
                .Append(Tween.PunchScale(padlock, .2f, .14f))
                .Append(Tween.Fade(padlock, 0, .1f)).Join(Tween.Scale(padlock, 1.6f, .1f)).Join(Tween.Fade(icon, 1, .08f)).Join(Tween.Scale(icon, large, .14f).Ease(Ease.OutQuad))
                .Append(Tween.Scale(icon, full, .12f).Ease(Ease.InQuad))
                .Append(Tween.Fade(name, 1, .15f)).Join(Tween.Fade(text, 1, .15f));
            // The first opening waits for the veil. The others join it with a growing delay, so
            // the third starts .24 seconds after the first and they overlap.
            if (i == 0) show.Append(opens);
            else show.Join(opens.Delay(i * Later));
        }
        Play(show);
    }

    protected override Tween Leave()
    {
        var way = new Sequence().Append(Tween.Fade(Veil, 0, .3f)).Join(Tween.Fade(_close, 0, .15f));
        foreach (var news in _news)
        {
            way.Join(Tween.Fade(news.Name, 0, .15f)).Join(Tween.Fade(news.Text, 0, .15f));
            // Each feature is decided by itself: an icon with a visible button flies, and one
            // without fades on the spot while the others are under way.
            if (FeatureUI.Find(news.Feature) is { TargetGraphic.ActiveInHierarchy: true } button) way.Join(Fly(news.Icon, button));
            else way.Join(Tween.Fade(news.Icon, 0, .12f));
        }
        return way.Unscaled().OnDone(() =>
        {
            // The buttons are looked up again here, so those that were hidden or missing when the
            // flights began are included if they can be found now.
            foreach (var news in _news) FeatureUI.Find(news.Feature)?.SetVisible(true);
        });
    }

    /// <summary>Through a point beside the straight line.</summary>
    Sequence Fly(Image icon, FeatureUI button)
    {
        // The difference of the two middles in local space is added to the position, which works
        // for a centred icon and for one in a row alike.
        var (from, to) = (icon.Position, icon.Position + ToLocal(button.TargetGraphic.Middle) - ToLocal(icon.Middle));
        // The bend is 90 units to the side on which the target lies; a target straight above or
        // below counts as left.
        var beside = (from + to) / 2 + new Vector2(to.X > from.X ? 90 : -90, 0);
        return new Sequence()
            .Append(Tween.Path(icon, [beside, to], .45f).Ease(Ease.InOutSine)).Join(Tween.Scale(icon, 1, .45f))
            .Append(Tween.Scale(icon, 1.25f, .1f).Ease(Ease.OutQuad)).Append(Tween.Scale(icon, 1, .1f).Ease(Ease.InQuad))
            .Append(Tween.Fade(icon, 0, .12f));
    }

    /// <summary>
    /// The lock and the icon share a place, and the icon starts invisible, so the burst seems to
    /// set it free.
    /// </summary>
    static News Alone(PopupData popup) => new(popup.FeatureName,
        new("locked", 300) { Y = Above },
        new(popup.Icon, IconSize) { Y = Above, IsLifted = true, Alpha = 0 },
        new(NameOf(popup), Style.Title with { Size = 92, Lower = Palette.Hex("FFD35A") }) { Y = -200, Alpha = 0, Wraps = false },
        new(NameOf(popup) + "_Text", Style.Caption with { Size = 42, Leading = 1.15f }) { Y = -330, Alpha = 0, Width = 760 });

    /// <summary>
    /// Everything is placed relative to the row's middle, the name 50 above it and the text 42
    /// below, so that moving a row takes its parts along.
    /// </summary>
    static News Row(PopupData popup, float y) => new(popup.FeatureName,
        new("locked", 180) { Position = new(RowIconX, y) },
        new(popup.Icon, IconSize) { Position = new(RowIconX, y), IsLifted = true, Alpha = 0 },
        new(NameOf(popup), Style.Heading with { Size = 58 }) { Position = new(RowTextX, y + 50), Width = RowTextWidth, TextAlign = SKTextAlign.Left, Alpha = 0, Wraps = false },
        new(Texts.BreakFirst(NameOf(popup) + "_Text"), Style.Body with { Size = 36, Leading = 1.15f }) { Position = new(RowTextX, y - 42), Size = new(RowTextWidth, 96), SmallestSize = 28, Vertical = VerticalAlign.Top, TextAlign = SKTextAlign.Left, Alpha = 0 });

    /// <summary>
    /// The key of the name is also the stem of the key for the text, so both have to exist for a
    /// feature without its spaces.
    /// </summary>
    static string NameOf(PopupData popup) => $"UNLOCK/{popup.FeatureName.Replace(" ", "")}";

    static void Light(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Vertical(0, box.Height, Palette.Night.Fade(.94f), Palette.Hex("2B1750").Fade(.95f), Palette.Night.Fade(.97f))) c.DrawRect(box, dark);
        // The light is centred on Above, as the rows are; the sign is turned because the canvas
        // counts downwards.
        c.Glow(box.MidX, box.MidY - Above, 620, Palette.Hex("FFB870").Fade(.6f), overDark: true);
        c.Rays(box.MidX, box.MidY - Above, 1100, SKColors.White.Fade(.07f), 18);
    }
}
