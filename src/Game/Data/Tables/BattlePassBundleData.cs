/*
 * Carries one battle pass row from TableText into BattlePassRawDatas.
 */
namespace Game.Data;

/// <summary>A row of BattlePassConfig: its fields are the columns.</summary>
public struct BattlePassBundleData
{
    public bool Is_Luxury;
    public int Pass_ID;
    public bool Unlock_Banner;
    public string Banner = "";
    public string Pass_Name = "";
    public string Description = "";
    public int Buy_Shop_ID;
    public int Luxury_Buy_Shop_ID;
    public string Extra_Reward_Description = "";
    public string Extra_Reward_Max_Description = "";
    /// <summary>
    /// A long column takes values above 2147483647, which would fail the table in an int column.
    /// </summary>
    public long Start_Time;
    public long End_Time;
    public int Chapter_Unlock;
    public int Duration;
    public string TrackingName = "";
    public int End_Mail_ID;

    public BattlePassBundleData() { }
}
