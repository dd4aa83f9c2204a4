namespace Game;

/// <summary>What a day of the login calendar holds.</summary>
public sealed class DailyRewardSO
{
    /// <summary>From 1.</summary>
    public int dayCondition;
    public List<Reward> reward = [];

    public sealed class Reward
    {
        public int itemID;
        public int amount;
    }

    public List<ResourceRewardData> Rewards => reward.ConvertAll(static find => new ResourceRewardData(find.itemID, find.amount));
}
