namespace Game;

/// <summary>A gear's card that is an item's tile.</summary>
public sealed class GearItemUI : GearInfo
{
    protected override void UpdateGearInfo() => (((ItemTile)Object).Icon.Key, ((ItemTile)Object).Rarity) = (Data!.UiIconPath, (int)Data.Rarity);
}
