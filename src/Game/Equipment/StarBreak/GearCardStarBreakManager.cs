/*
 * Turns parcel currencies into gear cards as soon as the player's balance of one rises. OnAwake
 * maps each such currency to its pack and listens to the player's resources; OnResourceChanged
 * then draws the outcome, grants the cards, takes the parcels back and queues what is to be shown.
 * OnUpdate pushes one queued opening at a time and waits until its screen has closed. The queue
 * holds only what was already granted, so showing it changes no balance.
 */
namespace Game;

/// <summary>
/// Opens parcels as soon as the player gets them, however that happens: the cards are granted at once, and shown when
/// nothing else is.
/// </summary>
public sealed class GearCardStarBreakManager : Singleton<GearCardStarBreakManager>
{
    const int CrackCount = 4, MinRewardCount = 8, MaxRewardCount = 10;

    readonly record struct PresentData(StarBreakResult Result, List<GearCardStarBreakRewardItem> Rewards, bool SkipAnimation);

    readonly Dictionary<int, StarBreakPackData> _currencyMap = [];
    readonly Queue<PresentData> _openQueues = [];
    bool _isOpenning;

    static GearCardStarBreakManager() => Engine.Changed += static () => SkipNextAnimations = false;

    /// <summary>The next ones are shown in short.</summary>
    public static bool SkipNextAnimations { get; set; }

    public bool HasStarInReward(IEnumerable<ResourceRewardData> rewards) => rewards.Any(reward => IsStarReward(reward.Id));
    public bool IsStarReward(int id) => _currencyMap.ContainsKey(id);
    public StarBreakPackData? GetCorrespondStarBreakData(int currencyId) => _currencyMap.GetValueOrDefault(currencyId);

    protected override void OnAwake()
    {
        // The map must be filled before OnResourceChanged can run, since that ignores currencies
        // it doesn't find here.
        foreach (var pack in Database.AllStarBreakPacks.Values) _currencyMap[pack.LinkCurrencyId] = pack;
        var player = Globals.PlayerInfo;
        player.OnResourceChangedEvent += OnResourceChanged;
        // Those that were bought when nobody opened them.
        foreach (var (currency, _) in _currencyMap)
            if (player.GetOwnedResourceValue(currency) is > 0 and var left) OnResourceChanged(player.GetResource(currency), left);
    }

    protected override void OnDestroy()
    {
        if (Globals.IsProfileLoaded) Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;
    }

    protected override void OnUpdate()
    {
        if (_isOpenning || _openQueues.Count == 0 || RewardReceivedPopup.VisibleCount > 0 || LoadingScreen.InLoading || !Globals.IsHomeNow() || UINagivator.Instance is not { } navigator) return;
        // Only peeked, so that an opening that can't be pushed stays first in line for a later
        // frame.
        var next = _openQueues.Peek();
        if (!navigator.Push<GearCardStarBreakUI>(UINameType.Modal_StarBreaking, 0, screen =>
        {
            screen.OnClosedEvent += () => _isOpenning = false;
            screen.UpdateInfo(next.Result, next.Rewards, next.SkipAnimation);
        })) return;
        _isOpenning = true;
        _openQueues.Dequeue();
        // Entries took their own copy of the flag when they were queued, so this reset touches
        // later parcels only.
        if (_openQueues.Count == 0) SkipNextAnimations = false;
    }

    void OnResourceChanged(OwnedResourceEntity resource, int change)
    {
        // The withdrawal below lowers this same currency, so a drop must not count as a parcel.
        if (change <= 0 || !_currencyMap.TryGetValue(resource.ResourceId, out var pack)) return;
        // Three parcels gained at once make one opening with tripled cards, not three openings.
        var result = StarBreakingManager.Preroll(pack, CrackCount, Database.AllStarBreakPacks, change);
        var rewards = Distribute(result.FinalValue);
        Globals.PlayerInfo.ReceiveResource(resource, -change, "starbreak");
        _openQueues.Enqueue(new(result, rewards, SkipNextAnimations));
    }

    /// <summary>Gives the cards to gears that the player has met, by chance.</summary>
    static List<GearCardStarBreakRewardItem> Distribute(int total)
    {
        var player = Globals.PlayerInfo;
        var candidates = player.GetAppearedGearsLv1();
        var amounts = new OrderedDictionary<GearData, int>();
        var parts = Rng.Range(MinRewardCount, MaxRewardCount + 1);
        for (var i = 0; i < parts && candidates.Count > 0; i++)
        {
            var gear = candidates[Rng.Range(0, candidates.Count)];
            // A total of 50 in 8 parts gives 6 to each and one more to the first two. A gear drawn
            // twice adds up its parts.
            amounts[gear] = amounts.GetValueOrDefault(gear) + total / parts + (i < total % parts ? 1 : 0);
        }
        var items = new List<GearCardStarBreakRewardItem>();
        foreach (var (gear, amount) in amounts)
        {
            // Comes up when there are fewer cards than parts: 5 cards in 8 parts leave three parts
            // empty.
            if (amount == 0) continue;
            var cards = gear.GetGearUpgradeData().CardRequired;
            // The owned count is read before the grant below, so the bar on the screen starts from
            // the old value.
            items.Add(new(gear.Id, gear.LocalizedName, gear.SkillIconName, cards.Owned.Value, cards.Value, amount));
            player.ReceiveResource(cards.Id, amount, "starbreak");
        }
        return items;
    }
}
