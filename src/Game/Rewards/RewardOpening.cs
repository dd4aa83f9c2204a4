namespace Game;

/// <summary>
/// Opens the packs and bundles of one list, until plain rewards are left. Takes no time, unless a bundle lets the player
/// choose.
/// </summary>
/// <param name="onOpened">Called when the last one is open.</param>
sealed class RewardOpening(Action<RewardOpening>? onOpened = null)
{
    static readonly RewardBundleRewardingService Bundles = new();
    static readonly RewardPackRewardingService Packs = new();

    readonly List<ResourceRewardData> _rewards = [];
    int _closed;

    public bool IsOpen => _closed <= 0;
    /// <summary>The player has left a choice open.</summary>
    public bool IsAbandoned { get; private set; }

    public void Open(List<ItemDefine> items)
    {
        _closed = items.Count;
        foreach (var item in items)
        {
            try
            {
                if (!Bundles.TryClaim(item, Add, Abandon) && !Packs.TryClaim(item, Add)) Add([new(item.Id, item.Amount, item.IsUp)]);
            }
            catch (Exception error)
            {
                // One faulty item must not hold up all rewards to come.
                Log.Error(error, $"Reward {item}");
                Add([]);
            }
        }
    }

    /// <summary>What came out, each resource once, the rarest first.</summary>
    public List<ResourceRewardData> Sum()
    {
        _rewards.StackSameId();
        return [.. _rewards.Order(Comparer<ResourceRewardData>.Create(ResourceRewardDataExtensions.SortByRarity))];
    }

    void Add(List<ResourceRewardData> rewards)
    {
        _rewards.AddRange(rewards);
        Count();
    }

    void Abandon()
    {
        IsAbandoned = true;
        Count();
    }

    void Count()
    {
        if (--_closed == 0) onOpened?.Invoke(this);
    }
}
