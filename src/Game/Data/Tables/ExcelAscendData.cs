namespace Game.Data;

/// <summary>A row of AscendConfig: its fields are the columns.</summary>
public sealed class ExcelAscendData
{
    public int ID;
    public int Fragment_ID;
    public int Fragment_num;
    public int Cost_ID_1;
    public int Cost_num_1;
    public int Cost_ID_2;
    public int Cost_num_2;
}
