namespace Game;

public static class ResourceRewardDataExtensions
{
    /// <param name="rawData">"id|value" pieces with semicolons between them; without a value it is 1.</param>
    public static RewardPack ToRewardPack(string? rawData, int packId)
    {
        var rewards = new List<ResourceRewardData>();
        if (string.IsNullOrEmpty(rawData)) return new(packId, rewards);

        foreach (var piece in rawData.Split(';'))
        {
            var parts = piece.Split('|');
            var id = TypeConverter.ParseInt(parts[0]);
            var value = parts.Length > 1 ? TypeConverter.ParseInt(parts[1]) : 1;
            if (id > 0) rewards.Add(new(id, value));
        }
        return new(packId, rewards);
    }

    public static void Reward(this IEnumerable<ResourceRewardData> rewards, string source)
    {
        foreach (var reward in rewards) reward.Reward(source);
    }

    public static void Reward(this IEnumerable<ResourceRewardData> rewards, int excludeId, string source)
    {
        foreach (var reward in rewards)
            if (reward.Id != excludeId) reward.Reward(source);
    }

    /// <summary>New rewards, rounded down, that know whether they were raised.</summary>
    public static List<ResourceRewardData> ApplyMultiplier(this IEnumerable<ResourceRewardData> rewards, float multiplier) =>
        rewards.Select(reward => reward.Multiply(multiplier, markUp: true)).ToList();

    /// <summary>All rewards in one pack with the id of the first.</summary>
    public static RewardPack Merge(this IEnumerable<RewardPack>? packs)
    {
        var all = packs?.ToList() ?? [];
        return new(all.Count > 0 ? all[0].Id : 0, all.SelectMany(pack => pack.Rewards).ToList());
    }

    /// <summary>Changes the list: one reward for each resource, in the order in which they first came.</summary>
    public static void StackSameId(this List<ResourceRewardData> rewards)
    {
        var stacked = rewards.GroupBy(reward => reward.Id)
            .Select(same => new ResourceRewardData(same.Key, (int)Math.Clamp(same.Sum(reward => (long)reward.Value), int.MinValue, int.MaxValue), same.Any(reward => reward.IsUp))).ToList();
        rewards.Clear();
        rewards.AddRange(stacked);
    }

    /// <summary>For sorting: the higher rarity first.</summary>
    public static int SortByRarity(ResourceRewardData x, ResourceRewardData y) => RarityOf(y).CompareTo(RarityOf(x));

    // What the tables no longer know is nothing special.
    static Rarity RarityOf(ResourceRewardData reward) => Database.GetResource<ResourceEntityHasVisual>(reward.Id)?.Rarity ?? 0;
}
