namespace Game.Data;

/// <summary>A row of RewardBundleConfig: its fields are the columns.</summary>
public sealed class ExcelRewardBundleData
{
    public int Id;
    public string Icon = "";
    public string Name = "";
    public string Desc = "";
    public string Rarity = "";
    public string ClaimLogic = "";
    public string[] REWARD = [];
    public float[] WEIGHT = [];
}
