/*
 * Refresh rebuilds the chains and the claimed list from the tables and the stored completion
 * times, then sets the boost and tells the listeners. CheckCycle decides when that is needed: it
 * activates an event that is due, starts overdue loops, and refreshes when the login day, the
 * expiry or the loop interval has changed. It runs at creation and then at intervals from
 * OnUpdate. A claim enters through InvokeOnClaimed, which completes the quest and moves its chain
 * on. Chains hold only unclaimed quests, and only the first of each is tracked.
 */
namespace Game.SevenDayQuest;

/// <summary>
/// A seven-day event as it stands now: which quests are followed, which are claimed, and whether the event is over or rests
/// between two loops. It lives through all scenes, so that quests count wherever the player is.
/// </summary>
public sealed partial class SevenDayQuestManager : Component
{
    const float CheckInterval = 60;

    readonly int _eventId;
    readonly OrderedDictionary<string, Chain> _chains = [];
    readonly List<SevenDayQuestData> _claimeds = [];
    readonly OrderedDictionary<int, List<SevenDayBundleData>> _bundleDatasByDay = [];
    int[] _days = [];
    bool _isBoosted;
    /// <summary>
    /// The login day as of the last Refresh. CheckCycle compares against it to notice a new day.
    /// </summary>
    int _lastLoginDay;
    double _lastCheckRealtime;

    SevenDayQuestManager(int eventId)
    {
        _eventId = eventId;
        // Both bars get methods instead of values, so they read the profile whenever they are
        // asked and need no refresh after a claim.
        QuestProgress = new(DataProvider.GetProgressClaimedLevelOfQuest, DataProvider.GetProgressCurrentPointOfQuest, DataProvider.GetProgressBarDatasForQuest, DataProvider.SetProgressClaimedLevelOfQuest,
            rewards => ClaimProgress(rewards, DataProvider.GetProgressRewardPlacementOfQuest()));
        BundleProgress = new(DataProvider.GetProgressClaimedLevelOfBundle, DataProvider.GetProgressCurrentPointOfBundle, DataProvider.GetProgressBarDatasForBundle, DataProvider.SetProgressClaimedLevelOfBundle,
            rewards => ClaimProgress(rewards, DataProvider.GetProgressRewardPlacementOfBundle()));
    }

    /// <summary>
    /// The events start with an empty handler, so they can be raised without a null check.
    /// </summary>
    public event Action<SevenDayQuestData> OnQuestClaimedEvent = static _ => { };
    public event Action<SevenDayBundleData> OnBundleClaimedEvent = static _ => { };
    public event Action OnProgressRewardClaimedEvent = static () => { };
    public event Action OnExpiredEvent = static () => { };

    /// <summary>Quests of which one follows the other. The first is the current one.</summary>
    public sealed class Chain
    {
        public List<SevenDayQuestData> DailyQuestDatas { get; init; } = [];
        public QuestSystemManager.Track? CurrentTrack { get; set; }
        public bool IsClaimedAll => DailyQuestDatas.Count == 0;

        public SevenDayQuestData? GetCurrent() => DailyQuestDatas.FirstOrDefault();

        /// <summary>
        /// Only forgets the track. The caller has to remove the quest from the quest system first,
        /// as NextQuestInChain does.
        /// </summary>
        public void Next()
        {
            if (!IsClaimedAll) DailyQuestDatas.RemoveAt(0);
            CurrentTrack = null;
        }
    }

    public int EventId => _eventId;
    public IDataProvider DataProvider => GetDataProvider(_eventId);
    public QuestSystemManager QSM => QuestSystemManager.Instance;
    public DelegateProgressProvider QuestProgress { get; }
    public DelegateProgressProvider BundleProgress { get; }
    public int MaxDays { get; private set; }
    public bool IsExpired { get; private set; }
    public bool IsInLoopInterval { get; private set; }
    /// <summary>Nothing can be claimed: what was left behind has been sent.</summary>
    public bool IsClosed => IsExpired || IsInLoopInterval;

    // ---- what there is ----

    public SevenDayQuestData[] GetAllDatas() => [.. _chains.Values.Select(static chain => chain.GetCurrent()).OfType<SevenDayQuestData>(), .. _claimeds];
    public IReadOnlyCollection<int> GetDays() => _days;

    /// <summary>Of a chain only the current quest.</summary>
    public List<SevenDayQuestData> GetDatasByDay(int day) => [.. GetAllDatas().Where(quest => quest.Day == day)];

    /// <summary>
    /// For a day with bundles this is the manager's own list, which callers must not change.
    /// </summary>
    public List<SevenDayBundleData> GetBundleDatasByDay(int day) => _bundleDatasByDay.GetValueOrDefault(day) ?? [];
    public SevenDayQuestData? GetCurrentInChain(string chainId) => _chains.GetValueOrDefault(chainId)?.GetCurrent();
    public int GetTargetProgress(string chainId) => _chains.GetValueOrDefault(chainId)?.CurrentTrack?.Behaviour.GetTarget() ?? 0;

    public bool IsClaimed(SevenDayQuestData data) => _claimeds.Contains(data);
    public bool IsFullProgress(SevenDayQuestData data) => QSM.IsFullProgress(data.QuestId);

    public void GetProgress(SevenDayQuestData data, out int progress, out int target, out bool isCompleted)
    {
        // Only the current quest of a chain has a track. A claimed quest or a later link reports 0
        // of 0 and not completed.
        var isCurrent = _chains.TryGetValue(data.GetChainId(), out var chain) && chain.GetCurrent() == data;
        (progress, target, isCompleted) = isCurrent && chain!.CurrentTrack?.Behaviour is { } quest ? (quest.GetProgress(), quest.GetTarget(), quest.IsCompleted()) : (0, 0, false);
    }

    // ---- what can be claimed ----

    /// <summary>Its day has come and its time is not over, whatever its progress.</summary>
    public bool CanClaim(SevenDayQuestData data) => !IsInLoopInterval && DataProvider.GetLoginDays() is var day && day >= data.Day && data.InTime(day);

    /// <summary>
    /// Holds a day once per claimable quest: two on day 3 give 3 twice. The list for bundles has
    /// each day once.
    /// </summary>
    public List<int> GetClaimableDaysOfQuest() => [.. ClaimableQuests().Select(static quest => quest.Day)];

    public List<int> GetClaimableDaysOfBundle()
    {
        var today = DataProvider.GetLoginDays();
        return [.. _bundleDatasByDay.Where(day => day.Key <= today && day.Value.Exists(IsBundleClaimable)).Select(static day => day.Key)];
    }

    public bool AnyClaimable() => ClaimableQuests().Any();
    public bool AnyBundleClaimable() => _bundleDatasByDay.Values.Any(day => day.Exists(IsBundleClaimable));
    public bool AnyQuestProgressClaimable() => AnyProgressClaimable(QuestProgress);
    public bool AnyBundleProgressClaimable() => AnyProgressClaimable(BundleProgress);

    /// <summary>Only the next milestone counts.</summary>
    public bool AnyProgressClaimable(IProgressProvider provider)
    {
        var claimed = provider.GetClaimedLevel();
        // Takes the first milestone above the claimed level in list order, so the list must rise
        // by level. With level 2 claimed and level 3 at 60 points, 60 points are enough and 59 are
        // not.
        return !IsClosed && provider.GetDatas().FirstOrDefault(milestone => milestone.Level > claimed) is { } next && next.PointRequired <= provider.GetCurrentPoint();
    }

    /// <summary>
    /// A day is done when no chain still holds a quest of it, later links included, and at least
    /// one was claimed. A day without quests is therefore not done, unless the event has expired.
    /// </summary>
    public bool IsQuestDayCompleted(int day) =>
        IsExpired || (!_chains.Values.Any(chain => chain.DailyQuestDatas.Exists(quest => quest.Day == day)) && _claimeds.Exists(quest => quest.Day == day));

    public bool IsBundleDayCompleted(int day) => GetBundleDatasByDay(day) is { Count: > 0 } bundles && bundles.TrueForAll(DataProvider.IsBundleClaimed);

    // ---- claims ----

    /// <summary>Its row has given the reward.</summary>
    public void InvokeOnClaimed(SevenDayQuestData questData)
    {
        // The completion is stored first, as the next Refresh tells claimed quests by it.
        // Listeners run before the chain moves on, so they still find this quest as its current
        // one.
        QSM.Complete(questData.QuestId);
        _claimeds.Add(questData);
        OnQuestClaimedEvent(questData);
        NextQuestInChain(questData);
    }

    public void InvokeOnClaimed(SevenDayBundleData bundleData)
    {
        // Only looping events note the claim in the profile; for others IsBundleClaimed asks the
        // shop pack.
        if (DataProvider.IsLoopable()) DataProvider.MarkBundleClaimedInLoop(bundleData);
        OnBundleClaimedEvent(bundleData);
    }

    public void NextQuestInChain(SevenDayQuestData data)
    {
        if (!_chains.TryGetValue(data.GetChainId(), out var chain)) return;
        var before = chain.GetCurrent()?.QuestId ?? data.QuestId;
        QSM.Remove(before);
        chain.Next();
        // If the chain is finished or the next quest has no row, the chain stays without a track
        // and offers nothing to claim.
        if (chain.GetCurrent() is not { } next || !DataProvider.GetAllQuestDatas().TryGetValue(next.QuestId, out var row)) return;
        // Written before tracking begins, so the new track can start from it. A link claimed at
        // progress 7 lets the next begin at 7, or at 0 if it does not transfer.
        DataProvider.SetQuestProgress(next.QuestId, data.TransferProgressNextOnChain ? DataProvider.GetQuestProgress(before) : 0);
        chain.CurrentTrack = QSM.TrackQuest(row, isActive: !IsExpired);
    }

    public void SendExpiredRewardsToMail() => DataProvider.SendExpiredRewardsToMail();

    // ---- how time passes ----

    /// <summary>Begins and ends what is due.</summary>
    public void CheckCycle()
    {
        _lastCheckRealtime = Time.RealNow;
        if (DataProvider.IsEligibleToStart()) Activate();
        // One pass per missed loop: after three missed loops it runs three times. It ends only
        // because OnNewLoopStarted moves the event on until no further loop is due.
        while (DataProvider.ShouldStartNewLoop())
        {
            // What was done in the old loop counts to its end, also for who comes back later.
            DataProvider.OnNewLoopStarted(DataProvider.GetAllDatas());
            Refresh();
        }
        if (DataProvider.GetLoginDays() != _lastLoginDay || DataProvider.HasSevenDaysChallengeExpired() != IsExpired || DataProvider.IsInLoopInterval() != IsInLoopInterval) Refresh();
    }

    /// <summary>Looks at everything anew.</summary>
    public void Refresh()
    {
        // The old state is kept so that expiry and interval are acted on only when they begin. A
        // new manager starts with both false, so an event that is already over at creation counts
        // as just expired.
        var (wasExpired, wasInInterval) = (IsExpired, IsInLoopInterval);
        (IsExpired, IsInLoopInterval, _lastLoginDay) = (DataProvider.HasSevenDaysChallengeExpired(), DataProvider.IsInLoopInterval(), DataProvider.GetLoginDays());
        // Must come before the chains are cleared, as they hold the tracks to be removed.
        foreach (var chain in _chains.Values)
            if (chain.CurrentTrack is { } track) QSM.RemoveTrack(track);
        _chains.Clear();
        _claimeds.Clear();

        var (quests, rows, now) = (DataProvider.GetAllDatas(), DataProvider.GetAllQuestDatas(), DataProvider.GetTimeNow());
        foreach (var quest in quests)
        {
            // A quest without a row is left out of chains and claims, though its day still counts
            // in GetDays.
            if (!rows.TryGetValue(quest.QuestId, out var row)) continue;
            QSM.Remove(quest.QuestId);
            var completed = QSM.GetLatestCompletedTime(quest.QuestId);
            // UnixEpoch stands for never completed. Claimed links stay out of the chain and the
            // others join in table order: of links A, B and C with A claimed, B is created as
            // current and tracked, and C waits behind it.
            if (completed != DateTime.UnixEpoch && (now - completed).TotalDays < DataProvider.GetRefreshDay()) _claimeds.Add(quest);
            else if (quest.Type == SevenDayQuestType.Chain && _chains.TryGetValue(quest.GetChainId(), out var chain)) chain.DailyQuestDatas.Add(quest);
            else _chains[quest.GetChainId()] = new() { DailyQuestDatas = [quest], CurrentTrack = QSM.TrackQuest(row, isActive: !IsExpired) };
        }
        _days = [.. quests.Select(static quest => quest.Day).Distinct().Order()];
        if (!IsClosed && !DataProvider.ShouldStartNewLoop()) DataProvider.SetLastDayPlayed(_lastLoginDay);
        // The boost also needs a loop start time; UnixEpoch means there is none.
        SetBoost(!IsClosed && DataProvider.GetCurrentLoopStartTime() != DateTime.UnixEpoch);

        if (IsExpired && !wasExpired) OnExpiredEvent();
        if ((IsExpired && !wasExpired) || (IsInLoopInterval && !wasInInterval)) SendExpiredRewardsToMail();
        OnRefreshedEvent?.Invoke(this);
    }

    protected override void OnUpdate()
    {
        if (Time.RealNow - _lastCheckRealtime >= CheckInterval) CheckCycle();
    }

    protected override void OnDestroy()
    {
        // After the dictionary was cleared, another manager may be registered under this id, and
        // its entry must stay.
        if (GetInstance(_eventId) == this) _instances.Remove(_eventId);
    }

    void Initialize()
    {
        foreach (var quest in DataProvider.GetAllDatas()) MaxDays = Math.Max(MaxDays, quest.Day);
        foreach (var bundle in DataProvider.GetAllBundleDatas())
        {
            // Bundles are grouped only here. Refresh does not rebuild them.
            if (!_bundleDatasByDay.TryGetValue(bundle.Day, out var bundles)) _bundleDatasByDay.Add(bundle.Day, bundles = []);
            bundles.Add(bundle);
        }
        // Sets the state that CheckCycle then compares against.
        Refresh();
        CheckCycle();
    }

    void Activate()
    {
        // Has to come before Refresh, which reads the started event back through the provider.
        DataProvider.ActivateEvent();
        Refresh();
    }

    /// <summary>Some events make something else worth more while they run.</summary>
    void SetBoost(bool isOn)
    {
        // Refresh calls this every time. Without this check, each refresh would add one more
        // patrol modifier.
        if (isOn == _isBoosted) return;
        _isBoosted = isOn;
        // Events 102, 105, 108 and 111 boost dungeon rewards, 104 and 110 the quick patrol limits,
        // and others nothing.
        if (_eventId is 102 or 105 or 108 or 111) DataProvider.SetDungeonRewardBoost(isOn);
        if (_eventId is not (104 or 110)) return;
        if (isOn) DataProvider.IncreaseQuickPatrolLimit();
        else DataProvider.RemoveQuickPatrolLimitBoost();
    }

    void ClaimProgress(List<RewardData> rewards, string placement)
    {
        DataProvider.OnClaimProgressReward(rewards, placement);
        OnProgressRewardClaimedEvent();
    }

    /// <summary>
    /// Offers at most one quest per chain, its current one, and only if it is tracked, completed
    /// and within its days.
    /// </summary>
    IEnumerable<SevenDayQuestData> ClaimableQuests() =>
        IsExpired ? [] : _chains.Values.Where(chain => chain.GetCurrent() is { } quest && CanClaim(quest) && chain.CurrentTrack is { Behaviour: { } behaviour } && behaviour.IsCompleted()).Select(static chain => chain.GetCurrent()!);

    bool IsBundleClaimable(SevenDayBundleData bundle) => !IsExpired && DataProvider.IsBundleClaimable(bundle);
}
