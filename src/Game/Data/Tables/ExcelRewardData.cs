namespace Game.Data;

/// <summary>A row of RewardConfig: its fields are the columns.</summary>
public sealed class ExcelRewardData
{
    public int ID;
    public string Chances = "";
    public string ReceivedNumber = "";
    public int[] Reward = [];
}
