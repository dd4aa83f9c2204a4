namespace Game.Data;

/// <summary>A row of ChainPackConfig: its fields are the columns.</summary>
public sealed class ExcelChainPackData
{
    public int GroupID;
    public int Level;
    public string Reward = "";
    public bool Is_Iap;
    public int Shop_ID;
}
