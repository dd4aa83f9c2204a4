namespace Game.Data;

/// <summary>A row of EventDungeonConfig: its fields are the columns.</summary>
public sealed class ExcelEventDungeonConfig
{
    public int ID;
    public int Dungeon_Level;
    public int Level_ID;
    public int Reward_ID;
    public int Hero_Buff_ID;
    public int Monster_Buff_ID;
}
