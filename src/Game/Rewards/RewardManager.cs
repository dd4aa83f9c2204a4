namespace Game;

/// <summary>
/// Takes lists of rewards, opens the packs and bundles among them, grants them, shows them and tells the caller what came
/// out; one list after the other. A list that is to be granted stands in the profile from the moment it is accepted until
/// it is granted, so it survives the end of the game.
/// </summary>
public sealed class RewardManager : Singleton<RewardManager>
{
    readonly Queue<RewardData> _queue = new();
    // Accepted lists whose choice the player has left open. They are asked again at home.
    readonly List<RewardData> _postponed = [];
    readonly RewardBundleRewardingService _rewardBundleService = new();
    readonly RewardPackRewardingService _rewardPackService = new();
    RewardData? _currentReward;
    State _currentState;
    int _packItemCount;
    bool _initialized, _isAbandoned;
    List<ResourceRewardData> _rewards = [];

    enum State { Waiting, Rewarding, RewardPopup }

    public static bool HasInstance() => Exists();

    /// <summary>Returns at once; the work is done in later frames.</summary>
    /// <param name="placement">The source for the statistics.</param>
    /// <param name="claim">Grants the rewards; otherwise packs and bundles are only opened.</param>
    public void Reward(List<ResourceRewardData> rewards, ReceiveRewardsCallBack? completeCallback, string placement, bool claim, bool showRewardPopup)
    {
        if (rewards.Count == 0)
        {
            completeCallback?.Invoke([]);
            return;
        }
        var items = rewards.ConvertAll(reward => new ItemDefine(reward.Id, reward.Value, reward.IsUp));
        var id = Guid.NewGuid().ToString();
        if (claim) Globals.PlayerInfo.AddPendingReward(id, items, placement);
        _queue.Enqueue(new(id, items, completeCallback, placement, claim, showRewardPopup));
    }

    /// <summary>The same, to be awaited. Cancelling ends only the wait.</summary>
    public async Task<List<ResourceRewardData>> RewardAsync(List<ResourceRewardData> rewards, string placement, bool claim, bool showRewardPopup, CancellationToken cancellationToken = default)
    {
        if (rewards.Count == 0) return [];
        List<ResourceRewardData>? received = null;
        Reward(rewards, result => received = result, placement, claim, showRewardPopup);
        await Frame.Until(() => received is not null, cancellationToken);
        return received!;
    }

    protected override void OnAwake() => Run(async () =>
    {
        if (!LoadingScreen.AlreadLoadSaveFile) await Frame.Until(static () => LoadingScreen.AlreadLoadSaveFile);
        LoadPendingReward();
        LoadingScreen.onFadeExited += OnSceneShown;
        _initialized = true;
    });

    protected override void OnDestroy() => LoadingScreen.onFadeExited -= OnSceneShown;

    protected override void OnLateUpdate()
    {
        if (!_initialized) return;
        if (_currentState == State.Waiting && _queue.TryDequeue(out var next)) Begin(next);
        else if (_currentState == State.Rewarding && _packItemCount <= 0) Complete(_currentReward!);
    }

    void OnSceneShown()
    {
        if (Globals.IsHomeNow()) LoadPendingReward();
    }

    void LoadPendingReward()
    {
        foreach (var entry in Globals.PlayerInfo.GetPendingRewardEntries())
        {
            if (entry.Items.Count == 0 || _currentReward?.Id == entry.Id || _queue.Any(list => list.Id == entry.Id)) continue;
            var list = _postponed.Find(list => list.Id == entry.Id)
                ?? new(entry.Id, entry.Items.ConvertAll(item => new ItemDefine(item.Id, item.Value)), null, entry.Placement, Claim: true, ShowRewardPopup: true);
            _postponed.Remove(list);
            _queue.Enqueue(list);
        }
    }

    void Begin(RewardData list)
    {
        (_currentState, _currentReward, _packItemCount, _rewards, _isAbandoned) = (State.Rewarding, list, list.Items.Count, [], false);
        foreach (var item in list.Items)
        {
            try
            {
                if (!_rewardBundleService.TryClaim(item, RewardCallback, OnAbandoned) && !_rewardPackService.TryClaim(item, RewardCallback))
                    RewardCallback([new(item.Id, item.Amount, item.IsUp)]);
            }
            catch (Exception error)
            {
                // One faulty item must not hold up all rewards to come.
                Log.Error(error, $"Reward {item}");
                RewardCallback([]);
            }
        }
    }

    void RewardCallback(List<ResourceRewardData> rewards)
    {
        _packItemCount--;
        _rewards.AddRange(rewards);
    }

    void OnAbandoned()
    {
        _packItemCount--;
        _isAbandoned = true;
    }

    void Complete(RewardData list)
    {
        if (_isAbandoned && list.Claim)
        {
            _postponed.Add(list);
            BeginWaiting();
            return;
        }
        _rewards.StackSameId();
        _rewards = [.. _rewards.Order(Comparer<ResourceRewardData>.Create(ResourceRewardDataExtensions.SortByRarity))];
        if (list.Claim) Grant(list);
        if (list.ShowRewardPopup)
        {
            _currentState = State.RewardPopup;
            RewardReceivedPopup.Show(_rewards, NextCycle);
        }
        else NextCycle();
    }

    // Exactly once, whatever those do who listen to the profile.
    void Grant(RewardData list)
    {
        foreach (var reward in _rewards)
        {
            try { reward.Reward(string.IsNullOrEmpty(list.Placement) ? "none" : list.Placement); }
            catch (Exception error) { Log.Error(error, $"Granting {reward.Value} of {reward.Id}"); }
        }
        Globals.PlayerInfo.RemovePendingReward(list.Id);
    }

    void NextCycle()
    {
        try { _currentReward?.CompletedCallback?.Invoke(_rewards); }
        catch (Exception error) { Log.Error(error, "After a reward"); }
        BeginWaiting();
    }

    void BeginWaiting() => (_currentState, _currentReward, _packItemCount) = (State.Waiting, null, 0);

    sealed record RewardData(string? Id, List<ItemDefine> Items, ReceiveRewardsCallBack? CompletedCallback, string? Placement, bool Claim, bool ShowRewardPopup);
}
