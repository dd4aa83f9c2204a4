/*
 * Shows one selected hero on a card, with a price if not owned or two ways to grow if owned, above
 * a line of tiles to choose from. The card is never patched: Refresh destroys its children and
 * builds them anew from Heroes.All and the selected index. Taps on tiles change that index, and
 * the big buttons run a trade from Heroes; after a success both end in Refresh. The flag for a
 * fresh hire lives from the purchase to the next drawing of the hero.
 */
namespace Game.EquipmentSystem;

/// <summary>Who carries the Bag: four heroes, what each is good at, and how they grow.</summary>
public sealed class HeroesPanel : Component
{
    public const string ScreenName = "Page_Heroes";
    const float Width = 980, Card = 212;

    readonly UiObject _card = new("Card", Style.Sheet) { Size = new(Width, 1500), TakesHits = true };
    /// <summary>
    /// The selection is a position in Heroes.All, not a hero, so it stays with the family when its
    /// rank rises. The line limit caps both stats and costs, and is without effect until
    /// TestAutoSize sets it to 1.
    /// </summary>
    int _selecting, _mostLines = int.MaxValue;
    /// <summary>
    /// Set by a successful unlock and cleared by Show, so the cheering lasts for one drawing.
    /// </summary>
    bool _isHired;

    public static GameScreen Build()
    {
        var panel = new HeroesPanel();
        var close = new CloseButton(static () => UINagivator.Instance?.PopPage()) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, 32) };
        var content = new UiObject("Heroes") { Size = new(Width, 1500), Children = [panel._card, new Ribbon("HEROES/Title") { Rect = new(190, -66, 600, 116) }, close] };
        return new Popup(ScreenName, content) { CloseButton = close, ClosesOutside = true, Components = [panel] };
    }

    protected override void OnEnable()
    {
        // Without the null check, a player who wears nobody would match the first hero not owned,
        // as null equals null. When nobody matches, FindIndex gives -1 and the first hero is
        // selected.
        _selecting = Math.Max(0, Heroes.All().FindIndex(static hero => hero.Owned is not null && hero.Owned == Heroes.Worn));
        Refresh();
    }

    /// <summary>For testers: how the card looks while there is a single stat and a single price.</summary>
    public void TestAutoSize()
    {
        _mostLines = 1;
        Refresh();
    }

    /// <summary>
    /// Owned heroes and prices are read afresh here, so call it after whatever changes them.
    /// </summary>
    void Refresh()
    {
        // The loop walks a copy, because the list of children may change while they are destroyed.
        foreach (var old in _card.Children.ToArray()) old.Destroy();
        var heroes = Heroes.All();
        var (data, owned) = heroes[_selecting];
        var rarity = (int)data.Rarity;
        _card.Add(new UiObject("Shine", Wallpaper.Shine(rarity)) { Rect = new(16, 16, Width - 32, 500), Children = [Show(data)] });
        _card.Add(new Chip(Texts.Upper($"EQMGENERIC/Rarity_{data.Rarity}"), Tone.Rarity(rarity)) { Anchor = Anchor.TopLeft, Position = new(50, -80) });
        _card.Add(new Label(data.NameKey, Style.Heading with { Size = 64 }) { Rect = new(40, 526, Width - 80, 80) });
        // A hero not owned is described by its own rank alone; an owned one by all that its ranks
        // and training give so far.
        _card.Add(new Label(owned is null ? data.AscendSkillDescription : Heroes.GiftsOf(data), Style.Body with { Size = 40 }) { Rect = new(60, 600, Width - 120, 60) });
        if (owned is null) ShowPrice(data);
        else ShowGrowth(data, owned);
        for (var i = 0; i < heroes.Count; i++) _card.Add(Choice(i, heroes[i].Data, heroes[i].Owned));
    }

    /// <summary>Everybody shows themselves with a hop, and who has just been hired is glad of it.</summary>
    Stage Show(EquipmentData data)
    {
        // Only the pose at ease blinks. The flag is read twice here and then dropped, so choosing
        // another hero afterwards brings no confetti.
        var hero = _isHired ? Actor.Build(data.IconName + "-cheer", 420, 0, 24) : Blinking.Begin(Actor.Build(data.IconName, 400, 0, 24));
        var stage = new Stage("Hero") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [hero] };
        if (_isHired) stage.Add(new SceneObject("Confetti") { Position = new(0, 1), Components = [new Particles("Confetti") { Order = -1 }] });
        Tween.Jump(hero, hero.Position, .4f, 1, .3f).Unscaled();
        _isHired = false;
        return stage;
    }

    /// <summary>A tap on an owned hero wears them.</summary>
    Button Choice(int index, EquipmentData data, OwnedItemEntity? owned)
    {
        // The null check keeps heroes not owned from counting as worn while nobody is.
        var isWorn = owned is not null && owned == Heroes.Worn;
        // Tiles stand 230 apart: the fourth, at index 3, begins at 728 and ends at 940, which
        // leaves 40 of the card's 980.
        var choice = new ItemTile(data.IconName, (int)data.Rarity, data.NameKey)
        {
            Name = $"Hero{index}", Rect = new(38 + index * (Card + 18), 1240, Card, Card), Alpha = owned is null ? .7f : 1,
            OnClick = () =>
            {
                // The index is a parameter and not the loop's variable, so each tile keeps its
                // own. A hero not owned gets selected and shown, but not worn.
                _selecting = index;
                if (owned is not null) Heroes.Wear(owned);
                Refresh();
            },
        };
        if (index == _selecting) choice.Add(new UiObject("Chosen", static (c, box) =>
        {
            using var ring = Paints.Stroke(Palette.Gold, 14);
            c.DrawRoundRect(box.Grow(8), 46, 46, ring);
        })
        { Anchor = Anchor.Stretch, Overhang = 60 });
        if (isWorn) choice.Add(new UiObject("Worn", Style.Done) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-12, -12), Size = new(54) });
        else if (owned is null) choice.Add(new Image("locked", 56) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-14, -14) });
        return choice;
    }

    void ShowPrice(EquipmentData data)
    {
        // A hero that can't be bought shows neither price nor button.
        if (Heroes.PriceOf(data) is not { } price) return;
        var costs = new Row("Price", 40) { Rect = new(190, 780, 600, 84), Look = static (c, box) => c.Block(box, Tone.Plum, box.Height / 2, 6), Padding = new(0, 0, 0, 6) };
        foreach (var cost in price) costs.Add(new GearCurrencyView(cost));
        _card.Add(costs);
        // The assignment is also the result that Big gets. The flag is thus set before Big calls
        // Refresh, and the new picture cheers.
        _card.Add(Big("HEROES/Unlock", price.IsEnough(), new(233, 900, 514, 160), () => _isHired = Once(Heroes.Unlock(data))));
    }

    void ShowGrowth(EquipmentData data, OwnedItemEntity owned)
    {
        var level = Globals.PlayerInfo.GetEquipmentLevelData(data);
        // The level above the present one, or null where the table has none.
        var next = data.UpgradeData?.Get(Globals.PlayerInfo.GetEquipmentLevel(data) + 1);
        // Any of the three ends the upgrades: no level data, the hero's highest level, or no entry
        // for the next level. Below, a false isMax therefore guarantees that both level and next
        // exist.
        var isMax = level is null || level.Level >= data.HighestLevel || next is null;
        var stats = new Row("Stats", 24);
        stats.Add(new Button(Texts.Get("GENERIC/Level", level?.Level ?? 1), Tone.Sky, Style.Button with { Size = 44 }) { Name = "Levels", Size = new(150, 80), Radius = 26, OnClick = () => HeroLevels.Show(data) });
        foreach (var stat in level?.StatModifiers.Take(_mostLines) ?? [])
        {
            stats.Add(new Image(stat.Stat.Icon, 64));
            stats.Add(new Label(string.Create(Globals.Numbers, $"+{stat.Value:#,0.#}"), Style.Heading with { Size = 46 }));
            // Stats are matched by id and not by position. One that the next level lacks is shown
            // without arrow or second figure.
            if (isMax || next!.StatModifiers.Find(other => other.StatId == stat.StatId) is not { } better) continue;
            stats.Add(new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX, box.MidY, size: 28)) { Size = new(34) });
            stats.Add(new Label(string.Create(Globals.Numbers, $"+{better.Value:#,0.#}"), Style.Heading with { Size = 46, Color = Palette.GreenDeep }));
        }
        // Long figures get smaller before they leave their place.
        stats.Scale = new(Math.Min(1, (Width - 120) / stats.PreferredSize.X));
        _card.Add(new UiObject("Well", Style.Well) { Rect = new(40, 672, Width - 80, 100), Children = [stats] });
        // Without level data the comparison is false, so no lesson is promised. Otherwise it is
        // the first match in the order of the data, as nothing sorts by level here.
        var special = Heroes.SpecialsOf(data).FirstOrDefault(special => special.LevelUnlock > level?.Level);
        var lesson = special is null ? "" : Texts.Get("HEROES/Gives", Texts.Get("GENERIC/Level", special.LevelUnlock), Heroes.LessonOf(data, special));
        var rise = data.Next is { } higher ? Texts.Get("HEROES/Gives", Texts.Get($"EQMGENERIC/Rarity_{higher.Rarity}"), higher.LocalizedAscendSkillDescription) : "";
        // A null price tells Way that the end is reached. Upgrade goes without Once, so that
        // OneTrade.Done is reported for hiring and ascending but not for levels.
        _card.Add(Way("HEROES/Upgrade", lesson, isMax ? null : level!.UpgradeRequires, new(40, 792, 440, 416), () => Heroes.Upgrade(owned)));
        _card.Add(Way("HEROES/Ascend", rise, Heroes.AscendOf(data)?.AscendRequires, new(500, 792, 440, 416), () => Once(Heroes.Ascend(owned))));
    }

    /// <summary>One way to grow, with its price and what it leads to. At its end only a word is left.</summary>
    UiObject Way(string name, string goal, IReadOnlyList<ResourceRequireData>? price, UiRect place, Func<bool> pay)
    {
        var way = new UiObject(name, Style.Well) { Rect = place };
        // The goal is dropped together with the price, so a text passed along with a null price
        // isn't seen.
        if (price is null)
        {
            way.Add(new Label("HEROES/Max", Style.Quiet with { Size = 44 }) { MaxWidth = 400 });
            return way;
        }
        way.Add(new Label(goal, Style.Body with { Size = 32 }) { Rect = new(20, 14, 400, 92) });
        var lines = new Column("Costs", 8) { Rect = new(20, 112, 400, 132), Align = Anchor.Center };
        foreach (var cost in price.Take(_mostLines))
        {
            var line = new Row("Cost", 14) { Size = new(400, 62), Look = static (c, box) => c.Block(box, Tone.Plum, box.Height / 2, 5, shadow: false), Padding = new(0, 0, 0, 4) };
            line.Add(new GearCurrencyView(cost));
            lines.Add(line);
        }
        way.Add(lines);
        way.Add(Big(name, price.IsEnough(), new(40, 274, 360, 124), pay));
        return way;
    }

    /// <summary>The next rank costs much more, and its button comes at once.</summary>
    static bool Once(bool isDone)
    {
        // The result passes through unchanged, which lets this wrap a trade inside the function
        // that pays. A failed trade isn't reported.
        if (isDone) OneTrade.Done();
        return isDone;
    }

    /// <summary>
    /// The colour only tells whether the price could be paid when the card was drawn. A slate
    /// button still takes taps, and the trade itself decides again. The usual sound is off because
    /// the outcome picks one.
    /// </summary>
    Button Big(string text, bool canPay, UiRect place, Func<bool> pay) => new(text, canPay ? Tone.Green : Tone.Slate, Style.Button with { Size = 56 })
    {
        Rect = place, Radius = 40, Sound = null,
        OnClick = () => OneTrade.Try(() =>
        {
            // The trade runs first, since sound, refresh and toast depend on its result. A success
            // rebuilds the card, this button included; a failure leaves it as it is.
            var isDone = pay();
            DefaultSoundConfig.PlaySound(isDone ? "UI_Equipment_Upgrade_Available" : "UI_Equipment_Upgrade_NonAvailable");
            if (isDone) Refresh();
            else ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1.5f);
        }),
    };
}
