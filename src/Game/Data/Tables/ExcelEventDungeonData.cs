/*
 * Carries one row of DungeonConfig into DungeonRawDatas; EventDungeonConfig has its own row type,
 * ExcelEventDungeonConfig.
 */
namespace Game.Data;

/// <summary>A row of DungeonConfig: its fields are the columns.</summary>
public partial struct ExcelEventDungeonData
{
    public int Dungeon_ID;
    public int Dungeon_Type;
    public int Unlock_Chapter_ID;
    public string Display_Name = "";
    public int Dungeon_Level;
    public int Dungeon_Level_ID;
    public int Reward_ID;
    public string Buff_Description = "";
    public string Bag_ID = "";
    public string InGameBackground = "";
    public string First_Loot_Reward = "";

    /// <summary>
    /// The field initializers require this constructor; a default value skips it and has null
    /// strings.
    /// </summary>
    public ExcelEventDungeonData() { }
}
