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
    RewardData? _currentReward;
    State _currentState;
    RewardOpening? _opening;
    bool _initialized;
    List<ResourceRewardData> _rewards = [];

    enum State { Waiting, Rewarding, RewardPopup }

    public static bool HasInstance() => Exists();

    /// <summary>
    /// Returns at once; the work is done in later frames. What is neither granted nor shown waits for nobody: it is opened in
    /// this very call.
    /// </summary>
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
        if (!claim && !showRewardPopup)
        {
            new RewardOpening(opening => Tell(completeCallback, opening.Sum())).Open(items);
            return;
        }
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
        if (received is null) await Frame.Until(() => received is not null, cancellationToken);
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
        else if (_currentState == State.Rewarding && _opening!.IsOpen) TryComplete(_currentReward!, _opening);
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
        (_currentState, _currentReward, _opening, _rewards) = (State.Rewarding, list, new(), []);
        _opening.Open(list.Items);
    }

    void TryComplete(RewardData list, RewardOpening opening)
    {
        try { Complete(list, opening); }
        catch (Exception error)
        {
            // Whoever waits for this list, and all behind it, must go on.
            Log.Error(error, $"Rewards from {list.Placement}");
            NextCycle();
        }
    }

    void Complete(RewardData list, RewardOpening opening)
    {
        if (opening.IsAbandoned && list.Claim)
        {
            _postponed.Add(list);
            BeginWaiting();
            return;
        }
        _rewards = opening.Sum();
        if (list.Claim) Grant(list);
        if (list.ShowRewardPopup && RewardReceivedPopup.HasScreens)
        {
            _currentState = State.RewardPopup;
            RewardReceivedPopup.Show(_rewards, NextCycle);
            return;
        }
        // It will wait for the home, maybe for a whole run; those behind it don't.
        if (list.ShowRewardPopup) RewardReceivedPopup.Show(_rewards);
        NextCycle();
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
        // What came out by chance stays: nobody gets the price back by a kill, and draws anew.
        SaveManager.Instance.ContinueSaveLocal();
    }

    void NextCycle()
    {
        Tell(_currentReward?.CompletedCallback, _rewards);
        BeginWaiting();
    }

    void BeginWaiting() => (_currentState, _currentReward, _opening) = (State.Waiting, null, null);

    static void Tell(ReceiveRewardsCallBack? callback, List<ResourceRewardData> rewards)
    {
        try { callback?.Invoke(rewards); }
        catch (Exception error) { Log.Error(error, "After a reward"); }
    }

    sealed record RewardData(string? Id, List<ItemDefine> Items, ReceiveRewardsCallBack? CompletedCallback, string? Placement, bool Claim, bool ShowRewardPopup);
}
