namespace Game;

/// <summary>A parcel that is opened by taps: each may let it grow or rise to the next tier. Then its cards find their gears.</summary>
public sealed class GearCardStarBreakUI : Component
{
    static readonly (string Name, Tone Tone)[] Tiers = [("STARBREAK/Epic", Tone.Rarity(3)), ("STARBREAK/Legend", Tone.Gold), ("STARBREAK/Mythic", Tone.Coral)];

    readonly UiObject _stage = new("Parcel") { Anchor = Anchor.Center, Size = new(1080, 1500) };
    readonly UiObject _orb;
    readonly Label _valueText = new("", Style.Button with { Size = 130 }) { Rect = new(0, 250, 1080, 160), Wraps = false };
    readonly Label _tierText = new("", Style.Title with { Size = 76, Lower = null }) { Rect = new(0, 130, 1080, 100), Wraps = false };
    readonly Label _hint = new("STARBREAK/Tap", Style.Caption with { Size = 46 }) { Rect = new(0, 1290, 1080, 70) };
    readonly Row _chances = new("Chances", 26) { Rect = new(0, 1190, 1080, 70) };
    readonly List<UiObject> _chanceItems = [];
    (string Name, Tone Tone) _tier = Tiers[0];
    bool _tapped, _isOpen;

    GearCardStarBreakUI()
    {
        _orb = new("Orb", (c, box) =>
        {
            if (_isOpen) JumbleBox.DrawOpen(c, box.MidX, 190, _tier.Tone);
            else JumbleBox.DrawClosed(c, box.MidX, 190, _tier.Tone);
        })
        { Rect = new(140, 600, 800, 520), Overhang = 900 };
        foreach (var part in (UiObject[])[_tierText, _valueText, _orb, _chances, _hint]) _stage.Add(part);
    }

    /// <summary>It is gone.</summary>
    public event Action? OnClosedEvent;

    public static GameScreen Build()
    {
        var screen = new GearCardStarBreakUI();
        var veil = new Panel("Veil", Veil) { Anchor = Anchor.Stretch };
        veil.GetOrAdd<PointerEvents>().Clicked += _ => screen._tapped = true;
        var orb = screen._orb;
        orb.TakesHits = true;
        orb.GetOrAdd<PointerEvents>().Clicked += _ => screen._tapped = true;
        return new(nameof(UINameType.Modal_StarBreaking)) { Components = [screen], Children = [veil, screen._stage] };
    }

    public void UpdateInfo(StarBreakResult result, List<GearCardStarBreakRewardItem> rewards, bool skipAnimation = false)
    {
        for (var i = 0; i < result.BreakResults.Count; i++)
        {
            var chance = new UiObject("Chance", static (c, box) => c.Block(box, Tone.Gold, box.Width / 2, 5, 4, shadow: false)) { Size = new(56) };
            _chanceItems.Add(chance);
            _chances.Add(chance);
        }
        ShowTier(result.Ids[0]);
        _valueText.Text = Cards(result.Values[0]);
        Run(() => Replay(result, rewards, skipAnimation));
    }

    protected override void OnCreate() => Ui.Back += OnBack;

    protected override void OnDestroy()
    {
        Ui.Back -= OnBack;
        OnClosedEvent?.Invoke();
    }

    void OnBack() => _tapped = true;

    async Task Replay(StarBreakResult result, List<GearCardStarBreakRewardItem> rewards, bool skipAnimation)
    {
        var tier = 0;
        for (var tap = 0; tap < result.BreakResults.Count; tap++)
        {
            if (!skipAnimation) await Tap();
            _chanceItems[tap].Alpha = .3f;
            switch (result.BreakResults[tap])
            {
                case BreakResultType.SizeUpgrade: Say($"+{result.Values[tap + 1] - result.Values[tap]}", Palette.GreenLight, skipAnimation); break;
                case BreakResultType.TierUpgrade:
                    ShowTier(result.Ids[++tier]);
                    Say("STARBREAK/Up", Palette.GoldLight, skipAnimation);
                    break;
                case BreakResultType.TierUpgradeDouble: Say("STARBREAK/Double", Palette.GoldLight, skipAnimation); break;
                default: Say("STARBREAK/Fail", Palette.Lilac, skipAnimation); break;
            }
            _valueText.Text = Cards(result.Values[tap + 1]);
            if (skipAnimation) continue;
            DefaultSoundConfig.PlaySound(result.BreakResults[tap] == BreakResultType.Fail ? "UI_ButtonClick_Negative" : "UI_Equipment_Upgrade_Available");
            _ = Tween.PunchRotation(_orb, result.BreakResults[tap] == BreakResultType.Fail ? 4 : 10, .4f).Unscaled();
            await Frame.RealSeconds(.35);
        }
        if (!skipAnimation) await Tap();
        _isOpen = true;
        _orb.Redraw();
        DefaultSoundConfig.PlaySound("UI_Chest_Open");
        _hint.Active = _chances.Active = false;
        await Frame.RealSeconds(.7);
        ShowResults(rewards);
    }

    async Task Tap()
    {
        _tapped = false;
        await Frame.Until(() => _tapped);
        _tapped = false;
    }

    void ShowTier(int id)
    {
        _tier = Tiers[Math.Clamp(id, 1, Tiers.Length) - 1];
        _tierText.Text = _tier.Name;
        _orb.Redraw();
    }

    void Say(string text, SKColor color, bool isSkipped)
    {
        if (isSkipped) return;
        var words = new Label(text, Style.Button with { Size = 92, Color = color }) { Rect = new(0, 470, 1080, 130), Wraps = false };
        _stage.Add(words);
        Tween.MoveY(words, words.Y + 130, .9f).Ease(Ease.OutQuad).Unscaled().OnDone(words.Destroy);
    }

    /// <summary>Each gear's bar fills by what it got.</summary>
    void ShowResults(List<GearCardStarBreakRewardItem> rewards)
    {
        var card = new PopupCard("STARBREAK/Cards") { Spacing = 18 };
        foreach (var item in rewards) card.Add(Line(item));
        if (rewards.Count == 0) card.Add(new Label("STARBREAK/Nobody", Style.Quiet with { Size = 38 }) { Width = 720 });
        var close = new Button("REWARD/Claim", Tone.Green) { Name = "Close", Size = new(430, 140), Radius = 42, OnClick = () => UINagivator.Instance?.Close(this) };
        card.Add(close);
        var screen = (GameScreen)Object;
        screen.CloseButton = close;
        screen.Add(card);
        _stage.Active = false;
        card.Scale = new(.8f);
        Tween.Scale(card, 1, .26f).Ease(Ease.OutBack).Unscaled();
    }

    static UiObject Line(GearCardStarBreakRewardItem item)
    {
        var (from, to) = (item.ValueFrom / (float)Math.Max(1, item.ValueMax), (item.ValueFrom + item.RewardAmount) / (float)Math.Max(1, item.ValueMax));
        var bar = new ProgressBar(to >= 1 ? Tone.Green : Tone.Sky, from)
        {
            Rect = new(136, 56, 440, 40), Children = [new Label($"{item.ValueFrom + item.RewardAmount}/{item.ValueMax}", Style.Caption with { Size = 30 }) { Anchor = Anchor.Stretch, Margin = new(0, -4, 0, -2), Wraps = false }],
        };
        bar.Value = to;
        var line = new UiObject("Gear", Style.Well)
        {
            Size = new(768, 112),
            Children =
            [
                new Image(item.IconName, 92) { Anchor = Anchor.Left, X = 24 }, new Label(item.GearName, Style.Body with { Size = 34, Align = SKTextAlign.Left }) { Rect = new(136, 8, 440, 46), Wraps = false }, bar,
                new Label($"+{item.RewardAmount}", Style.Heading with { Size = 52, Color = Palette.GreenDeep, Align = SKTextAlign.Right }) { Anchor = Anchor.Right, X = to >= 1 ? -84 : -28, Width = 130 },
            ],
        };
        if (to >= 1) line.Add(new UiObject("Rise", Style.Rise) { Anchor = Anchor.Right, X = -18, Size = new(54) });
        return line;
    }

    static string Cards(int count) => Texts.Get("STARBREAK/Count", count);

    static void Veil(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Fill(Palette.Night.Fade(.9f))) c.DrawRect(box, dark);
        c.Rays(box.MidX, box.MidY, 1200, Palette.GoldLight.Fade(.12f), 16);
    }
}
