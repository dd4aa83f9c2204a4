namespace Game.Data;

/// <summary>A row of GeneralPackConfig: its fields are the columns.</summary>
public struct GeneralPackData
{
    public int ID;
    public string Name = "";
    public string Description = "";
    public int Unlock_Chapter;
    public int Duration;
    public string Feature = "";
    public int GroupID;

    public GeneralPackData() { }
}
