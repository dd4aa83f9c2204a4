namespace Game.EquipmentSystem;

/// <summary>A piece of equipment as a small card: its picture on the plate of its rarity, and what sets it apart from its family.</summary>
public sealed class EquipmentInfoGeneralUI : Component, IInfoPopup
{
    bool _manualAssign;

    /// <summary>Whether a tap may tell more at all.</summary>
    public bool _canShowInfoPopup { get; init; } = true;
    public required ItemTile _backgroundImage { get; init; }
    /// <summary>The level that the player has brought this part of the uniform to.</summary>
    public Label? _levelText { get; init; }
    /// <summary>The step inside the rarity.</summary>
    public Label? _rarityLevelText { get; init; }
    public UiObject? _tierIconImage { get; init; }

    public EquipmentData? Data { get; private set; }

    /// <summary>Makes a tile such a card. Without a level, which says nothing about an item that is yet to be won.</summary>
    public static void AddTo(ItemTile tile)
    {
        var step = new Label("", Style.Caption) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(18, -16) };
        var tier = new Label("S", Style.Caption with { Color = Palette.GoldLight }) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-18, -16), Components = [ExplainTier()] };
        tile.Add(step);
        tile.Add(tier);
        tile.Add(new EquipmentInfoGeneralUI { _backgroundImage = tile, _rarityLevelText = step, _tierIconImage = tier });
    }

    /// <summary>For the "S".</summary>
    public static HoverHint ExplainTier() => new("INVENTORY/Explain_S");

    public void UpdateInfo(EquipmentData data)
    {
        Data = data;
        (_backgroundImage.Icon.Key, _backgroundImage.Rarity) = (data.IconName, (int)data.Rarity);
        if (_levelText is not null) _levelText.SetValue(0, Globals.PlayerInfo.GetEquipmentLevel(data) + 1);
        if (_rarityLevelText is not null)
        {
            _rarityLevelText.Active = data.RarityLevel > 0;
            _rarityLevelText.Text = $"+{data.RarityLevel}";
        }
        if (_tierIconImage is not null) _tierIconImage.Active = data.Tier > 0;
    }

    public void ShowInfoPopup()
    {
        if (_canShowInfoPopup && !_manualAssign && Data is not null) ItemInfoPopupHolder.Show(Data, 1, Object);
    }

    public void DisableShowInfoPopup() => _manualAssign = true;
    public void EnableShowInfoPopup() => _manualAssign = false;

    protected override void OnStart() => _backgroundImage.OnClick += ShowInfoPopup;
}
