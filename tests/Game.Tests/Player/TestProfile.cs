
/*
 * Stands in for the player's profile in tests by keeping resources in memory and listing what it
 * was given.
 */
namespace Game.Tests.Player;

/// <summary>A profile that notes what it is given.</summary>
public sealed class TestProfile : IResourceProfile
{
    readonly Dictionary<int, OwnedResourceEntity> _owned = [];

    /// <summary>
    /// The newest instance replaces the current profile for all code that asks for it.
    /// </summary>
    public TestProfile() => IResourceProfile.Current = this;

    public List<(int Id, int Amount)> Received { get; } = [];
    public int PacksReceived { get; private set; }
    public NonBehaviourStatHolder Stats { get; } = new();

    /// <summary>
    /// An unknown id gets an entry at once, so later calls return the same object.
    /// </summary>
    public OwnedResourceEntity GetResource(int id) => _owned.TryGetValue(id, out var owned) ? owned : _owned[id] = new(id);

    public void ReceiveResource(int id, int amount, string source)
    {
        Received.Add((id, amount));
        GetResource(id).Value += amount;
    }

    public void ReceiveManyItems(int itemId, int number, string source) => Received.Add((itemId, number));
    public void InvokeRewardReceivedEvent(RewardPack pack) => PacksReceived++;
    public Stat GetStat(StatName statName) => Stats.Get(statName);
}
