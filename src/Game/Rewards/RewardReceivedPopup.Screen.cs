/*
 * Builds the screen for received rewards and divides its height between the hero and the prizes.
 * Build creates the component, has Layout stack hero, panel and claim button in one centred
 * column, and puts the light on the veil behind them. OnUpdate calls Fit when the screen height
 * differs from the one last measured, and Fit sizes the prizes, then the hero, then moves the
 * light to the hero's middle.
 */
namespace Game;

// The screen: the hero cheers behind the ribbon of a panel with the prizes.
public sealed partial class RewardReceivedPopup
{
    const float HeroHeight = 500, LeastHeroHeight = 300, ButtonHeight = 156, PanelWidth = 860;
    // Above the hero and below the button, and what the panel needs beside the prizes.
    const float ScreenEdge = 70, PanelRest = 290;

    readonly RewardPrizes _rewardItemContainer = new();
    readonly Label _subtitle = new("REWARD/IntoTheBag", Style.Quiet with { Size = 42 });
    readonly UiObject _hero = new("Hero") { Width = PanelWidth, Height = HeroHeight };
    readonly Column _content = new("Content", 0) { Anchor = Anchor.Center };
    readonly UiObject _light = new("Light") { Anchor = Anchor.Stretch, Overhang = 0 };
    readonly Stage _stage = new() { Anchor = Anchor.Bottom, Position = new(-40, 20) };
    float _screenHeight;

    internal static SceneObject Build()
    {
        var popup = new RewardReceivedPopup();
        var claim = new Button("REWARD/Claim", Tone.Green) { Size = new(430, ButtonHeight), Radius = 44, Sound = "UI_ButtonClick2", OnClick = popup.HidePopup };
        var screen = new Popup(nameof(UINameType.Modal_RewardReceivePopup), popup.Layout(claim)) { CloseButton = claim, ClosesOutside = true, OpenSound = "UI_Reward_Appear", Components = [popup] };
        // It stands still while the rest pops in: to scale so much light would take long.
        screen.Veil.Add(popup._light);
        return screen;
    }

    UiObject Layout(Button claim)
    {
        var panel = new Column("Panel", 14)
        {
            Look = static (c, box) => c.Panel(box, 52), TakesHits = true, Width = PanelWidth, Padding = new(20, 100, 20, 40),
            Children =
            [
                _subtitle,
                _rewardItemContainer,
                new Ribbon("REWARD/Title", Tone.Coral, Style.Title with { Size = 76 }) { IgnoresLayout = true, Anchor = Anchor.Top, Pivot = Anchor.Center, Y = -12, Size = new(800, 136) },
            ],
        };
        _hero.Add(_stage);
        foreach (var actor in (SceneObject[])[Confetti(-4.5f), Confetti(0), Confetti(4.5f), CheeringHero()]) _stage.Add(actor);
        // The hero must stay the topmost child, since Fit works out the place of the light from
        // that. The column has no spacing of its own, so the gap below the panel is a child too.
        _content.Add(_hero);
        _content.Add(panel);
        _content.Add(new UiObject("Gap") { Height = 50 });
        _content.Add(claim);
        return _content;
    }

    // The prizes go first: when they need the room, the hero is smaller, and at last they scroll.
    void Fit()
    {
        _screenHeight = Engine.Current.Screen.Height;
        // What prizes and hero share: a screen of 1920 leaves 1920 - 140 - 156 - 290 = 1334.
        var room = _screenHeight - 2 * ScreenEdge - ButtonHeight - PanelRest;
        // Holding back the hero's least height caps the prizes at 1034 in that example. Prizes of
        // 400 leave the hero its full 500, prizes of 1000 leave 334, and prizes of 1200 are cut to
        // 1034 and scroll beside a hero of 300.
        _rewardItemContainer.Fit(room - LeastHeroHeight);
        _hero.Height = Math.Min(HeroHeight, room - _rewardItemContainer.Height);
        // The figures on the stage don't follow the height of their box by themselves, so they are
        // scaled by the same ratio: 334 / 500 gives .668.
        _stage.Scale = new(_hero.Height / HeroHeight);
        // The distance from the middle of the column to the middle of the hero at its top: a
        // column of 1400 with a hero of 500 gives 450.
        var above = (_content.Height - _hero.Height) / 2;
        // The drawing captures this distance, so it has to be set again at each fit.
        _light.Look = (c, box) => Light(c, new(box.MidX, box.MidY - above));
    }

    protected override void OnUpdate()
    {
        // _screenHeight is 0 at first, so the first update does the first fit.
        if (_screenHeight != Engine.Current.Screen.Height) Fit();
    }

    static SceneObject Confetti(float x) => new("Confetti") { Position = new(x, 2), Components = [new Particles("Confetti") { IsUnscaled = true, Order = -1 }] };

    static SceneObject CheeringHero()
    {
        // An arm or body that isn't found in the picture just stays still. The movements are
        // unscaled, like the confetti, so they go on when game time is slowed or stopped.
        var hero = Figure.Build(Heroes.Picture("-cheer"), 5);
        if (hero.Find("body/arm") is { } arm) Tween.Rotate(arm, arm.Rotation + 9, .32f).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Unscaled();
        if (hero.Find("body") is { } body) Tween.Scale(body, new Vector2(.99f, 1.02f), .6f).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Unscaled();
        return hero;
    }

    /// <summary>
    /// Painted from back to front: a wide warm glow, the rays, then a bright core. Both glows fade
    /// to nothing at the radius of their circle, so no edge shows.
    /// </summary>
    static void Light(SKCanvas c, SKPoint middle)
    {
        using (var warm = Paints.Radial(middle, 820, Palette.Gold.Fade(.85f), Palette.CoralLight.Fade(.3f), Palette.CoralLight.Fade(0))) c.DrawCircle(middle, 820, warm);
        c.Rays(middle.X, middle.Y, 1250, Palette.TitleOnCoral.Fade(.2f));
        using var bright = Paints.Radial(middle, 380, Palette.TitleOnGreen, Palette.GoldLight.Fade(.5f), Palette.GoldLight.Fade(0));
        c.DrawCircle(middle, 380, bright);
    }
}
