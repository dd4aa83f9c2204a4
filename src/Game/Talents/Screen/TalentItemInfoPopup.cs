/*
 * Fills a card from the chosen badge and offers one of three things in the same place: the learn
 * button, the goto button or a line of text. UpdateInfo takes the badge and moves the selection
 * mark to it. The card learns nothing itself: Upgrade raises OnTalentUpgradedEvent, and the
 * listener pays, refreshes the badges and calls UpdateInfo again.
 */
namespace Game.Talent;

/// <summary>What the chosen talent does, and the button that learns it.</summary>
public sealed class TalentItemInfoPopup : Panel
{
    readonly Label _nameTxt = new("", Style.Heading with { Align = SKTextAlign.Left }) { Rect = new(48, 36, 540, 64) };
    readonly Label _descTxt = new("", Style.Body with { Size = 36, Align = SKTextAlign.Left }) { Rect = new(48, 106, 540, 110) };
    readonly Label _requireLevelUnlockText = new("", Style.Quiet with { Size = 40 }) { Rect = new(616, 40, 352, 160) };
    readonly Row _price = new(8) { Y = -38 };
    readonly Label _word = new("TALENTVIEW/Learn", Style.Button with { Size = 72, Lower = Palette.TitleOnGreen }) { Y = 32 };
    readonly Button _upgradeBtn = new(Tone.Green) { Name = "Learn", Rect = new(616, 40, 352, 160), Radius = 42 };
    readonly Button _gotoBtn = new("TALENTVIEW/Goto", Tone.Sky) { Name = "Goto", Rect = new(616, 40, 352, 160), Radius = 42 };

    public TalentItemInfoPopup() : base("Info", Style.Sheet)
    {
        (Anchor, Margin, Height, Y) = (Anchor.StretchBottom, new(36, 0), 250, 230);
        _upgradeBtn.Add(_word);
        _upgradeBtn.Add(_price);
        _upgradeBtn.OnClick = Upgrade;
        _gotoBtn.OnClick = () =>
        {
            // The event follows only if the provider reports success; the button shows only after
            // UpdateInfo has set CurrentItem.
            if (TalentGlobal.DataProvider.GoToEventDungeon(Texts.Get("TALENTVIEW/Button_Goto_Toast"))) OnGotoEvent?.Invoke(CurrentItem!);
        };
        foreach (var part in (UiObject[])[_nameTxt, _descTxt, _requireLevelUnlockText, _upgradeBtn, _gotoBtn]) Add(part);
    }

    public event Action<TalentItem>? OnTalentUpgradedEvent, OnGotoEvent;

    public TalentItem? CurrentItem { get; private set; }

    public void UpdateInfo(TalentItem item)
    {
        // The old badge is released before the new one is marked, so choosing the same badge twice
        // leaves it selected.
        CurrentItem?.SetSelectionState(false);
        CurrentItem = item;
        item.SetSelectionState(true);
        var talent = item.Data;
        _nameTxt.Text = talent.LocalizedName;
        // First what is useful, then how things feel about it.
        _descTxt.Text = Texts.BreakFirst(talent.LocalizedDescription);
        var (isNext, isReached, isEnough) = (talent.IsCurrent, talent.ReachedRequireLevel, talent.UpgradeCostEnoughed);
        // Only a special talent that is due but too dear leads to the dungeons. A normal one in
        // that state keeps the learn button in slate, and a tap on it ends in Upgrade's toast.
        _gotoBtn.Active = isNext && isReached && !isEnough && talent is TalentDataSpecial;
        _upgradeBtn.Active = isNext && isReached && !_gotoBtn.Active;
        _upgradeBtn.Tone = isEnough ? Tone.Green : Tone.Slate;
        ShowPrice(talent, isEnough);
        _requireLevelUnlockText.Active = !_upgradeBtn.Active && !_gotoBtn.Active;
        // The order of the tests matters, since a learnt talent has usually reached its chapter
        // too. Then comes one whose turn is still to come, and last one whose chapter is not
        // reached: RequireLevel 5 is shown as 4.
        _requireLevelUnlockText.Text = talent.IsUpgraded ? Texts.Get("TALENTVIEW/Learnt") : isReached ? Texts.Get("TALENTVIEW/Later") : Texts.Get("TALENTVIEW/Title_Requirement_2", talent.RequireLevel - 1);
    }

    public void Upgrade()
    {
        // Asks again at the tap, because the resources may have changed since the card was filled.
        if (CurrentItem is not { } item) return;
        if (item.IsUpgradeable()) OnTalentUpgradedEvent?.Invoke(item);
        else
        {
            DefaultSoundConfig.PlaySound("UI_ButtonClick_Negative");
            ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1.5f);
        }
    }

    void ShowPrice(TalentData talent, bool isEnough)
    {
        // Loops over a copy, so that the row's own list may change while its children are
        // destroyed.
        foreach (var old in _price.Children.ToArray()) old.Destroy();
        foreach (var cost in talent.UpgradeCosts)
        {
            _price.Add(new Image(TalentGlobal.DataProvider.GetCostIcon(cost.Id), 50));
            _price.Add(new Label(TalentGlobal.DataProvider.FormatNumberText(cost.Value), Style.Cost with { Size = 44, Color = isEnough ? SKColors.White : Palette.CoralLight }));
        }
    }
}
