namespace Game.Data;

/// <summary>A row of CombatRecycleValueConfig: its fields are the columns.</summary>
public sealed class ExcelCombatRecycleValueData
{
    public int Level;
    public float Value;
}
