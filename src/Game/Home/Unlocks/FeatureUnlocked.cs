/*
 * Announces a single opened feature, with a lock that bursts to show the feature's icon.
 * Everything is built and the show started in the constructor, as there is nothing to load first.
 * Leave looks up the feature's button, flies the icon to it if it can be seen, and makes the
 * button visible at the end.
 */
namespace Game;

/// <summary>A part of the home opens: its picture breaks out of a lock, and flies to its button.</summary>
sealed class FeatureUnlocked : Announcement
{
    const float IconSize = 130, Above = 120;

    readonly Image _lock = new("locked", 300) { Y = Above }, _icon;
    readonly Label _name, _text;
    readonly Button _close;
    readonly string _feature;

    public FeatureUnlocked(PopupData popup) : this(popup, new("UNLOCK/Feature_Go", Tone.Green) { Y = -560, Size = new(488, 170), Radius = 46 }) { }

    FeatureUnlocked(PopupData popup, Button close) : base(nameof(FeatureUnlocked), Light, close)
    {
        (_feature, _close) = (popup.FeatureName, close);
        // Text keys have no spaces: a feature called "Some Part" reads UNLOCK/SomePart and
        // UNLOCK/SomePart_Text. The name with its spaces is kept for finding the button.
        var name = popup.FeatureName.Replace(" ", "");
        _icon = new(popup.Icon, IconSize) { Y = Above, IsLifted = true, Alpha = 0 };
        _name = new($"UNLOCK/{name}", Style.Title with { Size = 92, Lower = Palette.Hex("FFD35A") }) { Y = -200, Alpha = 0, Wraps = false };
        _text = new($"UNLOCK/{name}_Text", Style.Caption with { Size = 42, Leading = 1.15f }) { Y = -330, Alpha = 0, Width = 760 };
        // The lock is added after the icon and covers it until it bursts.
        foreach (var part in (UiObject[])[_icon, _lock, _name, _text, close]) Add(part);
        DefaultSoundConfig.PlaySound("UI_LevelUp");
        // The icon overshoots to 3.4 times its size and settles at 2.6, which makes 338 units out
        // of 130.
        Play(new Sequence()
            .Append(Tween.Fade(Veil, 1, .15f))
            .Append(Tween.ShakeRotation(_lock, 14, .35f, vibrato: 20, randomness: 10, fadeOut: false))
            .Append(Tween.Call(0, () => _lock.Key = "unlocked"))
            .Append(Tween.PunchScale(_lock, .2f, .14f))
            .Append(Tween.Fade(_lock, 0, .1f)).Join(Tween.Scale(_lock, 1.6f, .1f)).Join(Tween.Fade(_icon, 1, .08f)).Join(Tween.Scale(_icon, 3.4f, .14f).Ease(Ease.OutQuad))
            .Append(Tween.Scale(_icon, 2.6f, .12f).Ease(Ease.InQuad))
            .Append(Tween.Fade(_name, 1, .15f)).Join(Tween.Fade(_text, 1, .15f)));
    }

    protected override Tween Leave()
    {
        var way = new Sequence().Append(Tween.Fade(Veil, 0, .3f)).Join(Tween.Fade(_name, 0, .15f)).Join(Tween.Fade(_text, 0, .15f)).Join(Tween.Fade(_close, 0, .15f));
        var button = FeatureUI.Find(_feature);
        // Without a button, or with one that is hidden along with its parents, the icon has
        // nowhere to fly and fades where it is.
        if (button is { TargetGraphic.ActiveInHierarchy: true })
        {
            // Through a point beside the straight line.
            var (from, to) = (_icon.Position, _icon.Position + ToLocal(button.TargetGraphic.Middle) - ToLocal(_icon.Middle));
            // From (0, 120) to (400, -600) the middle is (200, -240), and the path bends through
            // (290, -240). A target to the left, or straight above or below, bends it to the left.
            var beside = (from + to) / 2 + new Vector2(to.X > from.X ? 90 : -90, 0);
            way.Join(Tween.Path(_icon, [beside, to], .45f).Ease(Ease.InOutSine)).Join(Tween.Scale(_icon, 1, .45f))
                .Append(Tween.Scale(_icon, 1.25f, .1f).Ease(Ease.OutQuad)).Append(Tween.Scale(_icon, 1, .1f).Ease(Ease.InQuad));
        }
        // The button is shown after the icon has faded, so the flight ends before the real one
        // takes over. This also happens when there was no flight.
        way.Append(Tween.Fade(_icon, 0, .12f)).Unscaled().OnDone(() => button?.SetVisible(true));
        return way;
    }

    static void Light(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.9f), Palette.Hex("4B1F7A").Fade(.92f), Palette.Night.Fade(.95f))) c.DrawRect(box, dark);
        // The canvas counts downwards and the layout upwards, so subtracting the offset puts the
        // light behind the icon.
        c.Glow(box.MidX, box.MidY - Above, 620, Palette.Hex("FFB870"), overDark: true);
        c.Rays(box.MidX, box.MidY - Above, 1100, SKColors.White.Fade(.14f), 18);
    }
}
