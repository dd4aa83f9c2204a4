namespace Game.Data;

/// <summary>A row of MonsterClassConfig: its fields are the columns.</summary>
public sealed class ExcelMonsterClassData
{
    public int ID;
    public string Name = "";
    public float HP_Scale;
    public float Atk_Scale;
    public float Res_Scale;
    public float Atk_Interval_scale;
    public float Step_Speed_Modifier;
}
