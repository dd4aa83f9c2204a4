/*
 * Replays an opening that was already drawn, and then lists the cards each gear got. Build makes
 * the screen, and UpdateInfo fills in the starting state and starts Replay, which steps through
 * the results one tap at a time and ends in ShowResults. Taps on the veil, taps on the orb and the
 * back action all just set _tapped, which Tap waits for. Nothing is drawn by chance or granted
 * here; closing the screen raises OnClosedEvent, on which the manager relies to show the next
 * parcel.
 */
namespace Game;

/// <summary>A parcel that is opened by taps: each may let it grow or rise to the next tier. Then its cards find their gears.</summary>
public sealed class GearCardStarBreakUI : Component
{
    /// <summary>
    /// Indexed by pack id minus one, so the order must follow the ids.
    /// </summary>
    static readonly string[] Tiers = ["STARBREAK/Epic", "STARBREAK/Legend", "STARBREAK/Mythic"];

    const float FillDelay = .35f, CardsPerSecond = 60;

    readonly UiObject _stage = new("Parcel") { Anchor = Anchor.Center, Size = new(1080, 1500) };
    readonly UiObject _orb;
    readonly Label _valueText = new("", Style.Button with { Size = 130 }) { Rect = new(0, 250, 1080, 160), Wraps = false };
    readonly Label _tierText = new("", Style.Title with { Size = 76, Lower = null }) { Rect = new(0, 130, 1080, 100), Wraps = false };
    readonly Label _hint = new("STARBREAK/Tap", Style.Caption with { Size = 46 }) { Rect = new(0, 1290, 1080, 70) };
    readonly Row _chances = new("Chances", 26) { Rect = new(0, 1190, 1080, 70) };
    readonly List<UiObject> _chanceItems = [];
    Tone _tone = Tone.Gold;
    /// <summary>
    /// _tapped is a request that Tap consumes; _isOpen goes from false to true once and switches
    /// how the orb is drawn.
    /// </summary>
    bool _tapped, _isOpen;

    GearCardStarBreakUI()
    {
        // The callback reads _isOpen and _tone while drawing, so whoever changes either has to
        // call Redraw afterwards.
        _orb = new("Orb", (c, box) =>
        {
            if (_isOpen) JumbleBox.DrawOpen(c, box.MidX, 190, _tone);
            else JumbleBox.DrawClosed(c, box.MidX, 190, _tone);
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
        // The orb takes hits itself, so it needs the same handler as the veil.
        orb.TakesHits = true;
        orb.GetOrAdd<PointerEvents>().Clicked += _ => screen._tapped = true;
        return new(nameof(UINameType.Modal_StarBreaking)) { Components = [screen], Children = [veil, screen._stage] };
    }

    /// <summary>
    /// Meant to be called once per screen: it adds chance marks without clearing old ones, and
    /// Replay finds them by the index of the tap. The result must hold at least one id and one
    /// value.
    /// </summary>
    public void UpdateInfo(StarBreakResult result, List<GearCardStarBreakRewardItem> rewards, bool skipAnimation = false)
    {
        for (var i = 0; i < result.BreakResults.Count; i++)
        {
            var chance = new UiObject("Chance", static (c, box) => c.Block(box, Tone.Gold, box.Width / 2, 5, 4, shadow: false)) { Size = new(56) };
            _chanceItems.Add(chance);
            _chances.Add(chance);
        }
        ShowTier(result.Ids[0], 0);
        _valueText.Text = Cards(result.Values[0]);
        Run(() => Replay(result, rewards, skipAnimation));
    }

    protected override void OnCreate() => Ui.Back += OnBack;

    protected override void OnDestroy()
    {
        Ui.Back -= OnBack;
        // Raised on destruction rather than by the button, so the manager's busy flag is cleared
        // however the screen goes away.
        OnClosedEvent?.Invoke();
    }

    void OnBack() => _tapped = true;

    /// <summary>
    /// Values has one entry more than BreakResults: Values[tap] is the count before a tap and
    /// Values[tap + 1] the one after. Ids grows only on a real rise, so it has its own index. For
    /// size, tier, fail, double, the tier index ends at 1 and doubles at 1. With skipAnimation the
    /// loop runs through without waiting, and only the final state is seen.
    /// </summary>
    async Task Replay(StarBreakResult result, List<GearCardStarBreakRewardItem> rewards, bool skipAnimation)
    {
        var (tier, doubles) = (0, 0);
        for (var tap = 0; tap < result.BreakResults.Count; tap++)
        {
            if (!skipAnimation) await Tap();
            _chanceItems[tap].Alpha = .3f;
            switch (result.BreakResults[tap])
            {
                case BreakResultType.SizeUpgrade: Say($"+{result.Values[tap + 1] - result.Values[tap]}", Palette.GreenLight, skipAnimation); break;
                case BreakResultType.TierUpgrade:
                    ShowTier(result.Ids[++tier], doubles);
                    Say("STARBREAK/Up", Palette.GoldLight, skipAnimation);
                    break;
                case BreakResultType.TierUpgradeDouble:
                    // The tier stays the same here; only the look changes with the number of
                    // doublings.
                    ShowTier(result.Ids[tier], ++doubles);
                    Say("STARBREAK/Double", Palette.GoldLight, skipAnimation);
                    break;
                default: Say("STARBREAK/Fail", Palette.Lilac, skipAnimation); break;
            }
            _valueText.Text = Cards(result.Values[tap + 1]);
            if (skipAnimation) continue;
            DefaultSoundConfig.PlaySound(result.BreakResults[tap] == BreakResultType.Fail ? "UI_ButtonClick_Negative" : "UI_Equipment_Upgrade_Available");
            _ = Tween.PunchRotation(_orb, result.BreakResults[tap] == BreakResultType.Fail ? 4 : 10, .4f).Unscaled();
            await Frame.RealSeconds(.35);
        }
        // One more tap, after the last result, opens the parcel.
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
        // Cleared first to drop taps made during the pause after the last result, and again
        // afterwards so that one tap counts only once.
        _tapped = false;
        await Frame.Until(() => _tapped);
        _tapped = false;
    }

    /// <param name="doubles">How often it has doubled: it gets hotter each time.</param>
    void ShowTier(int id, int doubles)
    {
        // Id 1 gives the first name and id 3 the last; ids outside that range take the nearest
        // one.
        _tierText.Text = Tiers[Math.Clamp(id, 1, Tiers.Length) - 1];
        // Without a profile the previous tone and text colours stay.
        if (StarBreakMaterialProfile.Default.GetProfileAtIndex(id, doubles) is { } look)
        {
            _tone = look.StarBreakBackgroundMaterial;
            foreach (var text in (ReadOnlySpan<Label>)[_tierText, _valueText]) text.TextStyle = text.TextStyle with { Color = look.StarBreakTextMaterial.Light, Lower = look.StarBreakTextMaterial.Deep };
        }
        _orb.Redraw();
    }

    void Say(string text, SKColor color, bool isSkipped)
    {
        if (isSkipped) return;
        var words = new Label(text, Style.Button with { Size = 92, Color = color }) { Rect = new(0, 470, 1080, 130), Wraps = false };
        _stage.Add(words);
        // The label removes itself when its move is done, so quick results may overlap for a
        // while.
        Tween.MoveY(words, words.Y + 130, .9f).Ease(Ease.OutQuad).Unscaled().OnDone(words.Destroy);
    }

    /// <summary>Each gear's bar fills by what it got.</summary>
    void ShowResults(List<GearCardStarBreakRewardItem> rewards)
    {
        var card = new PopupCard("STARBREAK/Cards") { Spacing = 18 };
        foreach (var item in rewards) card.Add(Line(item));
        // The list is empty when the player has met no gear that could get cards.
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
        // At least 1, so that a gear that needs no cards doesn't lead to a division by zero. As a
        // float it also keeps the division in Fill from being cut to whole numbers.
        var needed = Math.Max(1f, item.ValueMax);
        var count = new Label("", Style.Caption with { Size = 30 }) { Anchor = Anchor.Stretch, Margin = new(0, -4, 0, -2), Wraps = false };
        // The colour follows the final count from the start: 7 owned and 5 gained of 10 needed is
        // green before the bar moves.
        var bar = new ProgressBar(item.ValueFrom + item.RewardAmount >= needed ? Tone.Green : Tone.Sky) { Rect = new(136, 56, 440, 40), Children = [count] };
        var rise = new UiObject("Rise", Style.Rise) { Anchor = Anchor.Right, X = -18, Size = new(54), Scale = Vector2.Zero };
        var line = new UiObject("Gear", Style.Well)
        {
            Size = new(768, 112),
            Children =
            [
                new Image(item.IconName, 92) { Anchor = Anchor.Left, X = 24 }, new Label(item.GearName, Style.Body with { Size = 34, Align = SKTextAlign.Left }) { Rect = new(136, 8, 440, 46), Wraps = false }, bar,
                new Label($"+{item.RewardAmount}", Style.Heading with { Size = 52, Color = Palette.GreenDeep, Align = SKTextAlign.Right }) { Anchor = Anchor.Right, X = -84, Width = 130 }, rise,
            ],
        };
        // Shows the old count during the delay, before the tween makes its first call.
        Fill(0);
        // The time grows with the cards within limits: 30 take .5 seconds, 10 are held up to .4
        // and 120 are held down to 1.2.
        new Sequence().Wait(FillDelay).Append(Tween.Value(0, 1, Math.Clamp(item.RewardAmount / CardsPerSecond, .4f, 1.2f), Fill)).OnDone(() =>
        {
            if (item.ValueFrom + item.RewardAmount >= needed) Tween.Scale(rise, 1, .2f).Ease(Ease.OutBack);
        }).Link(line);
        return line;

        void Fill(float part)
        {
            // Rounded so that the text counts in whole cards. The share can exceed 1, as 12 of 10
            // gives 1.2.
            var cards = item.ValueFrom + (int)MathF.Round(part * item.RewardAmount);
            (bar.Shown, count.Text) = (cards / needed, $"{LargeNumberFormatterFloat.Format(cards)}/{LargeNumberFormatterFloat.Format(item.ValueMax)}");
        }
    }

    static string Cards(int count) => Texts.Get("STARBREAK/Count", count);

    static void Veil(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Fill(Palette.Night.Fade(.9f))) c.DrawRect(box, dark);
        c.Rays(box.MidX, box.MidY, 1200, Palette.GoldLight.Fade(.12f), 16);
    }
}
