namespace Game;

/// <summary>
/// A reward table: with a chance it gives some of its rewards, or all. Packs of the tables are shared, so nobody changes one.
/// </summary>
public class RewardPack(int id, List<ResourceRewardData> rewards)
{
    /// <summary>An empty pack.</summary>
    public RewardPack(int id) : this(id, new List<ResourceRewardData>())
    {
    }

    /// <param name="rawData">Resource, amount, resource, amount ... Pairs with a 0 are left out.</param>
    public RewardPack(int id, int[]? rawData) : this(id)
    {
        for (var i = 0; i + 1 < rawData?.Length; i += 2)
            if (rawData[i] != 0 && rawData[i + 1] != 0) Rewards.Add(new(rawData[i], rawData[i + 1]));
    }

    public int Id { get; } = id;
    public List<ResourceRewardData> Rewards { get; } = rewards;
    public float Chances { get; init; } = 1;
    /// <summary>How many rewards it gives; below 0 all of them.</summary>
    public int ReceivedNumber { get; init; } = -1;

    /// <summary>Draws and grants.</summary>
    public List<ResourceRewardData> Reward(string source)
    {
        var granted = Draw(source);
        if (granted.Count > 0) IResourceProfile.Current.InvokeRewardReceivedEvent(this);
        return granted.Select(reward => new ResourceRewardData(reward)).ToList();
    }

    /// <summary>Draws and grants; the rewards handed on carry no mark of a raised amount.</summary>
    public List<ResourceRewardData> Reward(string source, Action<List<ResourceRewardData>>? onClaim)
    {
        var granted = Reward(source).Select(reward => new ResourceRewardData(reward.Id, reward.Value)).ToList();
        onClaim?.Invoke(granted);
        return granted;
    }

    /// <summary>Draws without granting.</summary>
    public List<ResourceRewardData> GetReward() => Draw(grantFrom: null);

    public RewardPack Clone(float multiplier) => With(Rewards.Select(reward => reward.Multiply(multiplier, markUp: false)).ToList());

    /// <summary>Like <see cref="Clone"/>, but the rewards know whether they were raised.</summary>
    public RewardPack ApplyMultiplier(float multiplier) => With(Rewards.ApplyMultiplier(multiplier));

    /// <summary>One reward for each resource, in the order in which they first came.</summary>
    public RewardPack StackSameId()
    {
        var rewards = Rewards.Select(static reward => new ResourceRewardData(reward.Id, reward.Value)).ToList();
        rewards.StackSameId();
        return With(rewards);
    }

    RewardPack With(List<ResourceRewardData> rewards) => new(Id, rewards) { Chances = Chances, ReceivedNumber = ReceivedNumber };

    // Nothing comes twice before everything has come once.
    List<ResourceRewardData> Draw(string? grantFrom)
    {
        var drawn = new List<ResourceRewardData>();
        if (ReceivedNumber == 0 || Rewards.Count == 0 || !Helper.Roll01(Chances)) return drawn;

        var number = ReceivedNumber < 0 ? Rewards.Count : ReceivedNumber;
        var pool = new List<ResourceRewardData>();
        while (drawn.Count < number)
        {
            if (pool.Count == 0) pool.AddRange(Rewards);
            var index = Rng.Range(0, pool.Count);
            var reward = pool[index];
            pool.RemoveAt(index);
            if (grantFrom != null) reward.Reward(grantFrom);
            drawn.Add(reward);
        }
        return drawn;
    }
}
