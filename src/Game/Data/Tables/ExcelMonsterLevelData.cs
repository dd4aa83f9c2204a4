namespace Game.Data;

/// <summary>A row of MonsterLevelConfig: its fields are the columns.</summary>
public sealed class ExcelMonsterLevelData
{
    public int Level;
    public float HP;
    public float Atk;
    public float Resistance;
    public float Atk_interval;
}
