/*
 * Shows one gear in a popup with a tab for upgrades and one for rewards, and carries out both
 * upgrades and claims. Build makes the screen, and UpdateInfo then has to hand it a gear, before
 * which Refresh does nothing. Refresh draws progress, open tab, buttons and badges anew from the
 * player's data. It runs right after a tab change, an upgrade or a claim of everything; resource
 * changes and single claims only set _dirty, which OnLateUpdate turns into one Refresh.
 */
namespace Game;

/// <summary>A gear's popup at home: how strong it is, what the next level costs, and what it has earned by fighting.</summary>
public sealed class GearUIUpgradePopup : Component
{
    public const string ScreenName = "Page_GearUpgradeInfoPopup";
    const float CardWidth = 944, CardHeight = 1300;

    static readonly Look Pill = static (c, box) => c.Block(box, Tone.Plum, box.Height / 2, 6);

    readonly UiObject _body = new("Body") { Anchor = Anchor.Center, Size = new(1080, CardHeight + 240) };
    readonly TabStrip _tabs = new(new("GEARVIEW/Upgrade"), new("GEARVIEW/Rewards")) { Rect = new(30, 658, CardWidth - 60, 92) };
    /// <summary>
    /// Refresh empties and refills both. The page lies on the card, while the buttons belong to the
    /// body, because they stand below the card's lower edge.
    /// </summary>
    readonly UiObject _page = new("Page") { Anchor = Anchor.Stretch }, _buttons = new("Buttons") { Anchor = Anchor.Stretch };
    readonly Row _progress = new("Progress", 18) { Rect = new(162, 398, 620, 84), Look = Pill, Padding = new(0, 0, 0, 6) };
    GearData? _gearData;

    public event Action? OnUpgradedEvent;
    public Action? OnClosed { get; set; }

    public static GameScreen Build()
    {
        var popup = new GearUIUpgradePopup();
        var close = new CloseButton(static () => UINagivator.Instance?.PopPage()) { Rect = new(958, -46, CloseButton.Side, CloseButton.Side) };
        popup._body.Add(close);
        popup._tabs.Chosen += _ => popup.Refresh();
        return new Popup(ScreenName, popup._body) { CloseButton = close, ClosesOutside = true, Components = [popup] };
    }

    /// <summary>
    /// To be called once for each popup: it adds a card and a ribbon and takes no earlier ones
    /// away.
    /// </summary>
    public void UpdateInfo(GearData gear)
    {
        _gearData = gear;
        var tags = new Row(12) { Rect = new(60, 500, CardWidth - 120, 48) };
        foreach (var chip in GearTagConfig.ChipsOf(gear)) tags.Add(chip);
        var card = new Panel("Card", Style.Sheet)
        {
            Rect = new(68, 0, CardWidth, CardHeight),
            Children =
            [
                new GearPreview(gear) { Rect = new(16, 16, CardWidth - 32, 424) }, _progress, tags,
                new Label("", Style.Body with { Size = 34 }) { Rect = new(60, 552, CardWidth - 120, 90) }.Tell(gear.LocalizedDescription),
                _tabs, _page,
            ],
        };
        _body.Add(card);
        // Puts the card before the close button, which Build has added already, so that it doesn't
        // cover the button.
        card.SiblingIndex = 0;
        _body.Add(new Ribbon(gear.LocalizedName) { Rect = new(220, -50, 640, 112) });
        _body.Add(_buttons);
        // Opens on the rewards if there is something to claim and nothing to upgrade; otherwise
        // the upgrade tab stays.
        if (!CanUpgrade(gear) && HasEarned(gear)) _tabs.Current = 1;
        Refresh();
    }

    public void Refresh()
    {
        if (_gearData is not { } gear) return;
        ShowProgress(gear);
        foreach (var old in _page.Children.Concat(_buttons.Children).ToArray()) old.Destroy();
        if (_tabs.Current == 0) ShowUpgrade(gear);
        else ShowRewards(gear);
        _tabs.SetBadge(0, CanUpgrade(gear));
        _tabs.SetBadge(1, HasEarned(gear));
    }

    static bool CanUpgrade(GearData gear) => Globals.PlayerInfo.IsEquippedGear(gear.Id) && !gear.IsMaxUpgraded() && gear.IsUpgradeable();
    static bool HasEarned(GearData gear) => gear.IsMasteryClaimable() || gear.IsCollectionClaimable();

    public void OnUpgradeButtonClicked() => Upgrade(atMost: 1);
    /// <summary>
    /// The number is no real limit: Upgrade goes on until GearUpgrading.Upgrade refuses.
    /// </summary>
    public void OnQuickUpgradeButtonClicked() => Upgrade(atMost: int.MaxValue);

    /// <summary>Leads to where the first missing thing can be found.</summary>
    public void OnNotEnoughUpgradeButtonClicked()
    {
        DefaultSoundConfig.PlaySound("UI_Equipment_Upgrade_NonAvailable");
        var price = _gearData!.GetGearUpgradeData();
        // The cards are appended, so they are looked at after the other costs. Whatever has no
        // visual entry or no known source is skipped in favour of the next missing thing.
        foreach (var missing in price.UpgradeRequires.Append(price.CardRequired).Where(static cost => !cost.IsEnough))
        {
            if (Database.GetResource<ResourceEntityHasVisual>(missing.Id) is not { } resource || Globals.GetCurrencyObtainSources(missing.Id) is not { Count: > 0 } sources) continue;
            CurrencyObtainInfo.Show(resource, sources);
            return;
        }
        // Reached only when nothing that is missing has a source to show.
        ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1.5f);
    }

    protected override void OnStart() => Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;

    protected override void OnDestroy()
    {
        Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;
        // Called from here and not from the close button, so that a press outside the popup
        // reports its closing too.
        OnClosed?.Invoke();
    }

    bool _dirty;
    /// <summary>
    /// One upgrade may change several resources. Setting a flag gathers all changes of a frame into
    /// a single redraw.
    /// </summary>
    void OnResourceChanged(OwnedResourceEntity resource, int change) => _dirty = true;

    protected override void OnLateUpdate()
    {
        if (!_dirty) return;
        // Cleared before the redraw, so that a change raised during it is kept for the next frame.
        _dirty = false;
        Refresh();
    }

    void Upgrade(int atMost)
    {
        // Counts the levels gained. The limit is tested before each purchase, so with a limit of 1
        // a second one isn't even tried.
        var levels = 0;
        while (levels < atMost && GearUpgrading.Upgrade(_gearData!)) levels++;
        // Nothing was bought, so there is no sound, no event and no animation.
        if (levels == 0) return;
        DefaultSoundConfig.PlaySound("UI_Equipment_Upgrade_Available");
        // Has to come before the animation below: it destroys the old page, and the Power box
        // looked up afterwards must be the new one.
        Refresh();
        OnUpgradedEvent?.Invoke();
        UpgradeAnimation.Play((UiObject)_body.Find("Card/Preview")!);
        // Only the upgrade tab has a Power box.
        if (_page.Find("Power") is not UiObject power) return;
        power.Scale = new(1.12f);
        Tween.Scale(power, 1, .3f).Ease(Ease.OutBack);
    }

    void ShowProgress(GearData gear)
    {
        foreach (var old in _progress.Children.ToArray()) old.Destroy();
        var (cards, isMax) = (gear.GetGearUpgradeData().CardRequired, gear.IsMaxUpgraded());
        var isReady = !isMax && cards.IsEnough;
        _progress.Add(new Label(Texts.Get("GENERIC/Level", Globals.PlayerInfo.GetGearUpgradeLevel(gear.UpgradeID)), Style.Number with { Size = 44, Color = Palette.GoldLight }));
        _progress.Add(new Image("label", 66));
        // Follows the same rule as the bar on the shelf in GearUIItem, and the two should be
        // changed together: full at the top level or when no cards are asked for, otherwise owned
        // by required.
        _progress.Add(new ProgressBar(isReady || isMax ? Tone.Green : Tone.Sky, isMax || cards.Value == 0 ? 1 : (float)cards.Owned.Value / cards.Value)
        {
            Size = new(300, 42), Children = [new Label(isMax ? Texts.Get("GEARVIEW/Max") : $"{cards.Owned.Value}/{cards.Value}", Style.Caption with { Color = isReady || isMax ? SKColors.White : Palette.CoralLight }) { Anchor = Anchor.Stretch, Margin = new(0, -4, 0, -2), Wraps = false }],
        });
        if (isReady) _progress.Add(new UiObject("Rise", Style.Rise) { Size = new(54) });
    }

    void ShowUpgrade(GearData gear)
    {
        var (now, isMax) = (gear.GetGearUpgradeData(), gear.IsMaxUpgraded());
        var change = new Row("Change", 26) { Anchor = Anchor.Right, X = -40, Children = [new Label(Percent(now), Style.Heading with { Size = isMax ? 78 : 58 })] };
        if (!isMax)
        {
            change.Add(new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX, box.MidY, size: 38)) { Size = new(44) });
            // The next level's data is asked for only below the top level. The larger size moves
            // from the present value to the coming one.
            change.Add(new Label(Percent(gear.GetGearUpgradeData(now.Level + 1)), Style.Heading with { Size = 78, Color = Palette.GreenDeep }));
        }
        // A passive skill counts only with a cooldown, as its cooldown is shown below. GearPreview
        // is less strict and takes the first passive one.
        var skill = gear.ActiveSkillData ?? gear.PassiveSkillData.FirstOrDefault(static skill => skill.Cooldown > 0);
        var effect = skill?.EffectDatas.FirstOrDefault(static effect => EffectFactory.IsDamage(effect.Type) || EffectFactory.IsHeal(effect.Type) || EffectFactory.IsShield(effect.Type));
        // A gear that only helps is sorted out first, and one without a matching effect reads as
        // damage. The search above lets only damage, heal and shield through, so what is neither
        // of the first two is a shield.
        var (icon, name) = gear.OnlyHelps() ? ("glowing-star", "GEARVIEW/Help") : effect is null || EffectFactory.IsDamage(effect.Type) ? ("crossed-swords", "GEARVIEW/Damage") : EffectFactory.IsHeal(effect.Type) ? ("red-heart", "GEARVIEW/Healing") : ("shield", "GEARVIEW/Shield");
        _page.Add(new UiObject("Power", Style.Well) { Rect = new(40, 784, CardWidth - 80, 150), Children = [new Image(icon, 96) { Anchor = Anchor.Left, X = 34 }, new Label(name, Style.Quiet with { Size = 38 }) { Anchor = Anchor.Left, X = 154 }, change] });
        // The longer of the two times is shown: a cooldown of 1.5 with a minimum of 2 reads 2.
        if (skill is not null) _page.Add(Fact("stopwatch", Texts.Get("GEARVIEW/Every", Math.Max(skill.Cooldown, skill.MinCooldown).ToString("0.#", Globals.Numbers)), 958));
        // Without a skill this fact moves up into the free place at 958; otherwise it stands below
        // the first, 100 for its height and 10 for the gap.
        if (gear.SynercyDescription != "") _page.Add(Fact(gear.SynercyPreview, gear.SynercyDescription, skill is null ? 958 : 1068));

        // For a gear that fails this test the page ends with its facts, without costs or buttons.
        if (!Globals.PlayerInfo.IsEquippedGear(gear.Id)) return;
        if (isMax)
        {
            _buttons.Add(new Button("GEARVIEW/Max", Tone.Slate, Style.Button with { Size = 84 }) { Name = "Max", Rect = new(233, CardHeight + 94, 614, 170), Radius = 42, Interactable = false });
            return;
        }
        _page.Add(Costs(now.UpgradeRequires));
        var canPay = now.IsUpgradable();
        // Both buttons can be clicked even when grey: the click then leads to a source of what is
        // missing.
        _buttons.Add(new Button(canPay ? Tone.Gold : Tone.Slate)
        {
            Name = "Quick", Rect = new(68, CardHeight + 94, 300, 170), Radius = 42, OnClick = canPay ? OnQuickUpgradeButtonClicked : OnNotEnoughUpgradeButtonClicked,
            Children = [new Label("GEARVIEW/Quick", Style.Button with { Size = 64 }) { Y = 24 }, new Label("GEARVIEW/Quick_Text", Style.Caption with { Size = 34 }) { Y = -36 }],
        });
        // The button's own sound is off because the handlers play theirs, one for a bought level
        // and one for a missing resource.
        _buttons.Add(new Button("INVENTORY/Upgrade", canPay ? Tone.Green : Tone.Slate, Style.Button with { Size = 84 }) { Name = "Upgrade", Rect = new(398, CardHeight + 94, 614, 170), Radius = 42, OnClick = canPay ? OnUpgradeButtonClicked : OnNotEnoughUpgradeButtonClicked, Sound = null });
    }

    void ShowRewards(GearData gear)
    {
        _page.Add(new GearUIMastery(gear) { Rect = new(40, 788, CardWidth - 80, 230) });
        var tiles = new Row(12) { Anchor = Anchor.Bottom };
        var line = GearUpgrading.LineOf(gear);
        foreach (var member in line)
        {
            var item = new GearUICollectionItem(member, line) { Size = new(162) };
            // Only sets the flag, because the event comes from a tile in the middle of its Claim,
            // and a Refresh would destroy that tile.
            item.OnClaimedEvent += () => _dirty = true;
            tiles.Add(item);
        }
        _page.Add(new UiObject("Collection") { Rect = new(40, 1032, CardWidth - 80, 226), Children = [new Label("GEARVIEW/Collection", Style.Heading with { Size = 42, Align = SKTextAlign.Left }) { Rect = new(8, 0, 400, 52) }, tiles] });
        var canClaim = HasEarned(gear);
        _buttons.Add(new Button("GEARVIEW/Claim", canClaim ? Tone.Green : Tone.Slate, Style.Button with { Size = 84 })
        {
            Name = "Claim", Rect = new(233, CardHeight + 94, 614, 170), Radius = 42, Interactable = canClaim,
            OnClick = () =>
            {
                if (GearUpgrading.ClaimAll(gear)) Refresh();
            },
        });
    }

    /// <summary>A share of 0.1 reads 110 %.</summary>
    static string Percent(GearUpgradeData level) => level.StatModifiers is [var stat, ..] ? (1 + stat.Value).ToString("0%", Globals.Numbers) : "";

    static UiObject Fact(string icon, string text, float y) => new("Fact")
    {
        Rect = new(40, y, CardWidth - 80, 100),
        Children = [new Image(icon, 70) { Anchor = Anchor.Left, X = 47 }, new Label(text, Style.Body with { Size = 36, Align = SKTextAlign.Left }) { Anchor = Anchor.Stretch, Margin = new(154, 0, 20, 0) }],
    };

    static Row Costs(List<ResourceRequireData> costs)
    {
        var row = new Row("Costs", 60) { Rect = new(162, 1250, 620, 84), Look = Pill, Align = Anchor.Center, Padding = new(0, 0, 0, 6) };
        // Entries with the Id 0 are left out. The price in cards is kept apart in CardRequired and
        // shown by ShowProgress.
        foreach (var cost in costs.Where(static cost => cost.Id != 0)) row.Add(new GearCurrencyView(cost));
        return row;
    }
}
