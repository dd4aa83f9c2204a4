/*
 * Builds the trait shop's screen in code and holds the helpers with which the rest of the class
 * changes it. The constructor creates and wires everything once; later visits only switch, move
 * and refill the same elements. There are two layers: _peekCanvasGroup with all that is seen, and
 * over it _tapToFinish, which catches presses while the cards roll. A roll places the cards first,
 * and the title and buttons follow when all of them lie open.
 */
namespace Game.Combat;

// What the player sees of it.
public partial class RewardPhaseTraitShop
{
    const int OfferSize = 3;
    /// <summary>
    /// CardsMiddle sets both the row of cards and the centre of the glow behind them, so the two
    /// move together.
    /// </summary>
    const float CardsMiddle = 806, CardGap = 24, TitleTop = 206;
    static readonly SKColor Dusk = Palette.Hex("2B1750"), Violet = Palette.Hex("4B1F7A"), Depth = Palette.Hex("2A1245");

    /// <summary>
    /// One source for all the cards; OnDisable stops it, so no loop outlives the visit.
    /// </summary>
    readonly AudioSource _loopAudioSource = new();
    readonly UiObject _ground = new("Ground") { Anchor = Anchor.Stretch };
    readonly Group _peekCanvasGroup = new("All");
    readonly UiObject _title = new("Title") { Rect = new(180, TitleTop, 720, 128) };
    readonly UiObject _textBuffCount = new("Count", Style.Pill) { Rect = new(410, 366, 260, 56) };
    readonly Label _textBuffCountLabel = new("BATTLEBUFF/Pick", Style.Number with { Size = 34, Color = Palette.GoldLight }) { Anchor = Anchor.Stretch, Margin = new(0, 0, 0, 8), Wraps = false };
    /// <summary>
    /// Covers the whole screen, so it may be active only during the roll: Display switches it on,
    /// WaitThenShowButtons off. Left on, it would catch the presses meant for the cards.
    /// </summary>
    readonly UiObject _tapToFinish = new("TapToFinish") { Anchor = Anchor.Stretch, TakesHits = true, Active = false };
    readonly Stage _fireworkVfx = new("Firework") { Rect = new(0, 0, Screen.Width, RunLayout.DesignHeight), Pivot = Anchor.Bottom, Active = false, BlocksHits = false };
    readonly UiObject _cards = new("Cards") { Rect = new(0, CardsMiddle - TraitCard.CardHeight / 2, Screen.Width, TraitCard.CardHeight) };
    readonly BagFabric _bag = new() { Rect = new((Screen.Width - BagFabric.Across) / 2, BagFabric.ClosedTop, BagFabric.Across, 716) };
    readonly OwnedTraits _owned = new() { Anchor = Anchor.Top, Y = -104 };
    readonly Pill _gemBar = PlayerCurrencyView.Build(ResourceId.Gems);
    readonly UiObject _reviewButtons = new("Review") { Anchor = Anchor.Stretch };

    public TraitShopRerollView RerollView { get; }
    public IReadOnlyList<TraitItem> Items { get; }

    /// <summary>An element for a scene's canvas. It is active while the shop is open.</summary>
    public static UiObject Build()
    {
        var shop = new RewardPhaseTraitShop();
        return new Group("TraitShop")
        {
            Active = false,
            Components = [shop],
            Children =
            [
                shop._peekCanvasGroup,
                shop._tapToFinish,
            ],
        };
    }

    RewardPhaseTraitShop()
    {
        _gemBar.Rect = new(860, 34, 192, 66);
        _gemBar.SortingOrder = 2;
        var buttons = TraitShopRerollView.Build(_gemBar);
        RerollView = buttons.Require<TraitShopRerollView>();
        RerollView.OnReroll += Reroll;
        // Both ways take all open cards; the flag only decides whether TakeAllCount or
        // TakeAllByAdsCount grows, and each has its own limit.
        RerollView.OnTakeAll += () => GetAllBuffs(byAdvert: false);
        RerollView.OnTakeAllByAds += () => GetAllBuffs(byAdvert: true);
        RerollView.IsFinishAnimation = IsFinishAnimation;
        // The cards are built once and used again for each offer; Display hides those that a
        // smaller offer doesn't need. Record is called before the trait acts, OnTaken saves
        // afterwards.
        for (var i = 0; i < OfferSize; i++) _cards.Add(TraitItem.Build(Record, OnTaken, _loopAudioSource));
        Items = [.. _cards.Children.Select(static place => place.Require<TraitItem>())];
        foreach (var item in Items) item.TriggerLegendVFXAction = () => _fireworkVfx.Active = true;
        // Four bursts at x -4.2, -1.4, 1.4 and 4.2, in turn at height 15 and 16, each with its own
        // seed so that they don't look alike.
        for (var i = 0; i < 4; i++) _fireworkVfx.Add(new SceneObject("Burst") { Position = new(-4.2f + 2.8f * i, 15 + i % 2), Components = [new Particles("Confetti") { Seed = i }] });
        _textBuffCount.Add(_textBuffCountLabel);
        _bag.Add(_owned);
        _reviewButtons.Add(PeekButton());
        _reviewButtons.Add(SkipSwitch());
        _peekCanvasGroup.Add(new Panel("Veil") { Anchor = Anchor.Stretch, Children = [_ground] });
        _peekCanvasGroup.Add(new RunDesign { Above = [_gemBar], Below = [_bag, new HandleLabel("BATTLEBUFF/Yours", BagFabric.ClosedTop), _fireworkVfx, _title, _textBuffCount, _cards, buttons, _reviewButtons] });
        _tapToFinish.GetOrAdd<PointerEvents>().Pressed += _ => FinishAnimation();
    }

    /// <summary>Gems take the place of the run's gold, while they can be spent.</summary>
    void ShowPurse()
    {
        // The gold is hidden only while the gem bar is active and the shop is open, so this must
        // run again after either changes. Without a scene or a gold bar nothing happens.
        if (Object.Scene?.Root.GetInChildren<GoldBar>(includeInactive: true)?.Object is UiObject gold) gold.Alpha = _gemBar.Active && Object.Active ? 0 : 1;
    }

    public void FadeOutUI() => _peekCanvasGroup.HideWithTween(.2f);
    public void FadeInUI() => _peekCanvasGroup.ShowWithTween(.2f);

    /// <summary>The cards of an offer stand side by side, whatever their number is.</summary>
    void PlaceCards(int count)
    {
        // Half of what the cards and the gaps between them leave free. Three cards have two gaps,
        // 48 in all; a single card has none and stands in the middle. The count must not exceed
        // Items, which the offer keeps by asking for OfferSize at most.
        var left = (Screen.Width - count * TraitCard.CardWidth - (count - 1) * CardGap) / 2;
        for (var i = 0; i < count; i++)
            ((UiObject)Items[i].Object).Rect = new(left + i * (TraitCard.CardWidth + CardGap), 0, TraitCard.CardWidth, TraitCard.CardHeight);
    }

    /// <summary>Only now the rarity is told: before, the cards are still climbing.</summary>
    void ShowTitle(Rarity rarity)
    {
        var tone = Tone.Rarity((int)rarity);
        // A reroll comes here again, so the old ribbon has to go first. The loop walks a copy, as
        // destroying changes the children.
        foreach (var old in _title.Children.ToArray()) old.Destroy();
        _title.Add(new Ribbon("BATTLEBUFF/Title", tone, Style.Title with { Size = 78, Lower = tone.Light.Mix(SKColors.White, .5f) }) { Anchor = Anchor.Stretch });
        _title.Active = true;
        _title.Scale = Vector2.Zero;
        Tween.Scale(_title, 1, .15f).Ease(Ease.OutBack);
        Light(tone);
    }

    /// <summary>
    /// Replaces the painter of the ground; the tone is captured until the next call. Appear begins
    /// with plum, and ShowTitle changes to the tone of the rarity.
    /// </summary>
    void Light(Tone tone) => _ground.Look = (c, box) =>
    {
        using (var dim = Paints.Vertical(0, box.Height, Dusk.Fade(.72f), Violet.Fade(.86f), Depth.Fade(.92f))) c.DrawRect(box, dim);
        // Converts the design height of the cards to this box, so the glow stays behind them in
        // taller windows.
        var y = RunDesign.Lower(CardsMiddle, box.Height);
        using (var glow = Paints.Radial(new(box.MidX, y), 820, tone.Light.Fade(.6f), tone.Body.Fade(.25f), tone.Body.Fade(0))) c.DrawRect(box, glow);
        c.Rays(box.MidX, y, 1300, SKColors.White.Fade(.09f), 20);
    };

    /// <summary>Held, it lets the player look into the Bag. It stands where its like stands in a fight.</summary>
    Button PeekButton()
    {
        var button = new Button(Tone.Sky) { Name = "Peek", Rect = new(934, 1492, 84, 84), Radius = 28, Children = [new Image("backpack", 60) { Y = 4 }] };
        var events = button.GetOrAdd<PointerEvents>();
        // Both events are needed: pressing fades the shop out, and only the release brings it
        // back.
        events.Pressed += _ => Peek(true);
        events.Released += _ => Peek(false);
        return button;
    }

    /// <summary>
    /// The handler casts its object to Toggle, so it has to sit on the switch itself and not on the
    /// row.
    /// </summary>
    static Row SkipSwitch() => new("Skip", 14)
    {
        Rect = new(36, 1386, 700, 84), Align = Anchor.Left,
        Children = [new Switch { Components = [new BuffRollSkipHandler()] }, new Label("BATTLEBUFF/Skip", Style.Caption)],
    };
}
