namespace Game;

/// <summary>One resource with an amount. Which parts it has is up to the screen: a tile, or just an icon with a number.</summary>
public sealed class CurrencyView : Component
{
    /// <summary>The plate whose rim tells the rarity.</summary>
    public ItemTile? RarityImg { get; init; }
    public Image? Icon { get; init; }
    public Label? ValueTxt { get; init; }
    public string ValueFormat { get; init; } = "x{0}";
    /// <summary>A mark for special occasions, such as the first loot of a dungeon.</summary>
    public UiObject? fpTag { get; init; }

    public ResourceEntityHasVisual? Data { get; private set; }
    public int Value { get; private set; }

    /// <summary>A tile with the amount on its lower edge. A tap tells more.</summary>
    public static ItemTile Build(float size = 176, string valueFormat = "{0}") => (ItemTile)SceneObject.Build(() =>
    {
        var tile = new ItemTile { Name = nameof(CurrencyView), Size = new(size) };
        tile.Add(new CurrencyView { RarityImg = tile, Icon = tile.Icon, ValueTxt = tile.Caption, ValueFormat = valueFormat });
        tile.Add(new ShowResourceInfoPopupButton());
        return tile;
    });

    public void UpdateInfo(int resId, int value) => UpdateInfo(Database.GetResource<ResourceEntityHasVisual>(resId), value);

    /// <param name="value">Below 0 shows none.</param>
    public void UpdateInfo(ResourceEntityHasVisual? data, int value)
    {
        if (data is null)
        {
            Log.Error("CurrencyView: Data is null");
            return;
        }
        Data = data;
        if (RarityImg is not null) RarityImg.Rarity = (int)data.Rarity;
        if (Icon is not null) Icon.Key = data.IconName;
        SetValue(value);
    }

    public void SetValue(int value)
    {
        Value = value;
        if (ValueTxt is null) return;
        ValueTxt.Active = value >= 0;
        if (value >= 0) ValueTxt.Text = Texts.Compose(() => string.Format(CultureInfo.InvariantCulture, ValueFormat, LargeNumberFormatterFloat.Format(value)));
    }

    public void ShowFpTag(bool value)
    {
        if (fpTag is not null) fpTag.Active = value;
    }
}
