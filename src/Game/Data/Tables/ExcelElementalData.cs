namespace Game.Data;

/// <summary>A row of ElementalModConfig: its fields are the columns.</summary>
public sealed class ExcelElementalData
{
    public string Type = "";
    public float Physical;
    public float Fire;
    public float Plant;
    public float Electric;
    public float Ice;
}
