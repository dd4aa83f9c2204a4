namespace Game.Data;

/// <summary>A row of RerollPriceConfig: its fields are the columns.</summary>
public sealed class ExcelRerollPriceData
{
    public string[] data = [];
}
