namespace Game.SevenDayQuest;

/// <summary>What a seven-day event knows of tables, profile and clock.</summary>
public interface IDataProvider
{
    bool IsInitialized { get; }
    int EventId { get; }
    SevenDayEventConfig? GetEventConfig();
    /// <summary>The day of the running loop, from 1 to the event's duration.</summary>
    int GetLoginDays();
    /// <summary>The day on the time line that all events share.</summary>
    int GetFirstEventLoginDay();
    void SetQuestProgress(int questId, int progress);
    int GetQuestProgress(int questId);
    /// <summary>By quest id.</summary>
    IReadOnlyCollection<SevenDayQuestData> GetAllDatas();
    IReadOnlyCollection<SevenDayBundleData> GetAllBundleDatas();
    IReadOnlyDictionary<int, QuestData> GetAllQuestDatas();

    // ---- the two bars ----

    IReadOnlyList<ProgressData> GetProgressBarDatasForQuest();
    IReadOnlyList<ProgressData> GetProgressBarDatasForBundle();
    /// <summary>The resource that counts as points; -1 without a bar.</summary>
    int GetProgressTokenIdOfQuest();
    int GetProgressTokenIdOfBundle();
    int GetProgressCurrentPointOfQuest();
    int GetProgressCurrentPointOfBundle();
    int GetProgressClaimedLevelOfQuest();
    int GetProgressClaimedLevelOfBundle();
    string GetProgressRewardPlacementOfQuest();
    string GetProgressRewardPlacementOfBundle();
    void SetProgressClaimedLevelOfQuest(int level);
    void SetProgressClaimedLevelOfBundle(int level);
    void OnClaimProgressReward(List<RewardData> rewards, string placement);

    DateTime GetTimeNow();
    bool HasSevenDaysChallengeExpired();
    /// <summary>What opens later can't be left behind by who never comes back.</summary>
    void SetLastDayPlayed(int day);
    /// <summary>For so many days a completed quest stays claimed.</summary>
    int GetRefreshDay();
    /// <summary>For nothing, and now.</summary>
    bool IsBundleClaimable(SevenDayBundleData bundle);
    bool IsBundleClaimed(SevenDayBundleData bundle);
    string GetTranslation(string key, params object[] arguments);

    // ---- events that come again ----

    /// <summary>The Unix epoch without a loop.</summary>
    DateTime GetCurrentLoopStartTime();
    bool IsLoopable();
    /// <summary>One loop is over, and the next has not begun.</summary>
    bool IsInLoopInterval();
    bool ShouldStartNewLoop();
    void OnNewLoopStarted(IReadOnlyCollection<SevenDayQuestData> allQuests);
    bool IsBundleClaimedInLoop(SevenDayBundleData bundle);
    void MarkBundleClaimedInLoop(SevenDayBundleData bundle);
    /// <summary>The event is still to be announced.</summary>
    bool IsLoopPopupPending();
    void SetLoopPopupPending(bool pending);

    bool IsEligibleToStart();
    void ActivateEvent();
    void IncreaseQuickPatrolLimit();
    void RemoveQuickPatrolLimitBoost();
    void SetDungeonRewardBoost(bool on);

    /// <summary>What was left behind at the end of the event or of its running loop was sent.</summary>
    bool IsExpiredMailSent();
    void SetExpiredMailSent();
    void SendExpiredRewardsToMail();
}
