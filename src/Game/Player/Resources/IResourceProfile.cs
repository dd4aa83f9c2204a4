namespace Game;

/// <summary>The player's profile as costs and rewards see it: everything that is gained or spent goes through here.</summary>
public interface IResourceProfile
{
    static IResourceProfile? _current;

    static IResourceProfile() => Engine.Changed += static () => _current = null;

    /// <summary>The profile that plays. Set once it is loaded.</summary>
    static IResourceProfile Current
    {
        get => _current ?? throw new InvalidOperationException("No profile is loaded yet.");
        set => _current = value;
    }

    OwnedResourceEntity GetResource(int id);
    /// <param name="amount">Below 0 to spend; never takes more than there is.</param>
    /// <param name="source">Where it comes from, for the statistics.</param>
    void ReceiveResource(int id, int amount, string source);
    void ReceiveManyItems(int itemId, int number, string source);
    void InvokeRewardReceivedEvent(RewardPack pack);
    Stat GetStat(StatName statName);
}
