namespace Game.Data;

/// <summary>A row of CurrencyConfig: its fields are the columns.</summary>
public sealed class ExcelCurrencyData
{
    public int Id;
    public string NameKey = "";
    public string DescKey = "";
    public string Icon = "";
    public int Limit;
    public int Default;
    public int AutoRefillTime;
    public int RefillValue;
    public string Rarity = "";
    public bool DisplayOwned;
}
