namespace Game.EquipmentSystem;

/// <summary>An owned piece of equipment on its tile, with the level that its part has reached.</summary>
public sealed class Item : ItemTile
{
    readonly UiObject _rise = new("Better", Style.Rise) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-8, -8), Active = false };
    readonly Badge _empty = new() { Active = false };
    readonly Label _step = new("", Style.Caption) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(22, -20) };
    readonly Label _tier = new("S", Style.Caption with { Color = Palette.GoldLight }) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-24, -26), Components = [EquipmentInfoGeneralUI.ExplainTier()] };

    public Item()
    {
        foreach (var part in (UiObject[])[_step, _tier, _rise, _empty]) Add(part);
        OnClick = ShowInfoPopup;
    }

    public EquipmentData? Data { get; private set; }
    public OwnedItemEntity? Owned { get; private set; }

    public void UpdateInfo(EquipmentData data, OwnedItemEntity owned)
    {
        (Data, Owned, Name) = (data, owned, data.IconName);
        (Icon.Key, Rarity) = (data.IconName, (int)data.Rarity);
        Caption.Text = Texts.Get("GENERIC/Level", Globals.PlayerInfo.GetEquipmentLevel(data) + 1);
        _step.Active = data.RarityLevel > 0;
        _step.Text = $"+{data.RarityLevel}";
        _tier.Active = data.Tier > 0;
        _rise.Size = new(Size.X * .28f);
        SetNotification(false, false);
    }

    /// <param name="isSwap">It would take the place of something worse; otherwise its place is empty.</param>
    public void SetNotification(bool show, bool isSwap)
    {
        (_rise.Active, _empty.Active) = (show && isSwap, show && !isSwap);
        // The mark takes its corner.
        _tier.Y = show ? -_rise.Size.Y - 20 : -26;
    }

    /// <summary>Whether the next level of what is worn can be paid.</summary>
    public bool CanUpgrade() => Globals.PlayerInfo.IsEquipmentUpgradeable(Data);

    public void ShowInfoPopup()
    {
        if (Data is not null) InfoPopup.Show(Data, Owned);
    }

    public void PlayEquipFeedback()
    {
        DefaultSoundConfig.PlaySound("Sound_Gear_Place_Metal");
        Tween.Kill(this);
        Scale = new(1.25f);
        Tween.Scale(this, 1, .3f).Ease(Ease.OutBack);
    }
}
