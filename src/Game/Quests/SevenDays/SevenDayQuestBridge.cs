/*
 * Initialize gives the manager a factory and the quest data a translator. Each provider then
 * answers for one event id: it filters the tables by that id, and reads and writes the player's
 * profile under it. The manager caches one provider per id, and the boosts below rely on that,
 * because stat modifiers are added and removed with the provider itself as their source.
 * Initialize has to run before the first GetDataProvider call, and again after Engine.Changed,
 * which clears both hooks.
 */
namespace Game.SevenDayQuest;

/// <summary>Connects the seven-day events to tables, profile and clock.</summary>
public static partial class SevenDayQuestBridge
{
    public static void Initialize()
    {
        SevenDayQuestManager.DataProviderFactory = static eventId => new SevenDayQuestDataProvider(eventId);
        SevenDayQuestData.GetTranslation = static key => Texts.Get(key);
    }

    public sealed partial class SevenDayQuestDataProvider(int eventId) : IDataProvider
    {
        /// <summary>
        /// In days. The manager's Refresh treats a quest completed less than this long ago as still
        /// claimed, so at 9999 days, some 27 years, a claim practically lasts until its completion
        /// time is reset.
        /// </summary>
        const int RefreshWindow = 9999;

        readonly int _eventId = eventId;

        /// <summary>
        /// Read from Globals on each use, so a provider that stays cached still sees a profile that
        /// was replaced.
        /// </summary>
        static PlayerInfo PInfo => Globals.PlayerInfo;
        static QuestSystemManager Quests => QuestSystemManager.Instance;

        /// <summary>
        /// The profile is asked first, so no provider is created and cached for an event that has
        /// not started.
        /// </summary>
        public static bool IsRunning(SevenDayEventConfig config) => PInfo.IsSevenDaysEventStarted(config.EventId) && !SevenDayQuestManager.GetDataProvider(config.EventId).HasSevenDaysChallengeExpired();
        public static List<SevenDayEventConfig> GetRunningEventConfigs() => [.. Database.AllSevenDayEventConfigs.Where(IsRunning)];

        /// <summary>Those that are still to be introduced.</summary>
        public static List<SevenDayEventConfig> GetRunningEventConfigsWithPendingPopup() => GetRunningEventConfigs().FindAll(static config => SevenDayQuestManager.GetDataProvider(config.EventId).IsLoopPopupPending());

        public bool IsInitialized => Database.Initialized;
        public int EventId => _eventId;
        public DateTime GetTimeNow() => NetworkTime.TimeNow;
        public int GetRefreshDay() => RefreshWindow;
        public string GetTranslation(string key, params object[] arguments) => Texts.Get(key, arguments);

        public SevenDayEventConfig? GetEventConfig() => Database.AllSevenDayEventConfigs.FirstOrDefault(config => config.EventId == _eventId);
        public IReadOnlyCollection<SevenDayQuestData> GetAllDatas() => [.. Database.AllSevenDayQuestDatas.Where(quest => quest.EventId == _eventId)];
        public IReadOnlyCollection<SevenDayBundleData> GetAllBundleDatas() => [.. Database.AllSevenDayBundleDatas.Where(bundle => bundle.EventId == _eventId)];
        public IReadOnlyDictionary<int, QuestData> GetAllQuestDatas() => Database.AllQuestDatas;

        public int GetQuestProgress(int questId) => PInfo.GetQuestProgress(questId);
        public void SetQuestProgress(int questId, int progress) => PInfo.SetQuestProgress(questId, progress);

        // ---- the two bars ----

        public IReadOnlyList<ProgressData> GetProgressBarDatasForQuest() => [.. Database.AllSevenDaysProgressDatas.Where(milestone => milestone.EventId == _eventId)];
        public IReadOnlyList<ProgressData> GetProgressBarDatasForBundle() => [.. Database.AllSevenDaysBundleProgressDatas.Where(milestone => milestone.EventId == _eventId)];
        /// <summary>
        /// Read from the bar's milestones on each call, and -1 if the event has none.
        /// </summary>
        public int GetProgressTokenIdOfQuest() => TokenOf(GetProgressBarDatasForQuest());
        public int GetProgressTokenIdOfBundle() => TokenOf(GetProgressBarDatasForBundle());
        public int GetProgressCurrentPointOfQuest() => OwnedOf(GetProgressTokenIdOfQuest());
        public int GetProgressCurrentPointOfBundle() => OwnedOf(GetProgressTokenIdOfBundle());
        public int GetProgressClaimedLevelOfQuest() => PInfo.GetSevenDaysProgressClaimedLevelOfQuest(_eventId);
        public int GetProgressClaimedLevelOfBundle() => PInfo.GetSevenDaysProgressClaimedLeveOfBundle(_eventId);
        public void SetProgressClaimedLevelOfQuest(int level) => PInfo.SetSevenDaysProgressClaimedLevelOfQuest(_eventId, level);
        public void SetProgressClaimedLevelOfBundle(int level) => PInfo.SetSevenDaysProgressClaimedLevelOfBundle(_eventId, level);
        public string GetProgressRewardPlacementOfQuest() => "sevenday_quest_progress";
        public string GetProgressRewardPlacementOfBundle() => "sevenday_bundle_progress";

        public void OnClaimProgressReward(List<RewardData> rewards, string placement) =>
            RewardManager.Instance.Reward(rewards.ConvertAll(static reward => new ResourceRewardData(reward.Id, reward.Value)), null, placement, claim: true, showRewardPopup: true);

        // ---- bundles ----

        public bool IsBundleClaimable(SevenDayBundleData bundle)
        {
            // The cheap refusals come first: a bundle of day 3 is turned down on login day 2
            // before its pack is looked up. A bundle without a pack is never claimable.
            if (IsInLoopInterval() || GetLoginDays() < bundle.Day || !Database.SevenDayBundleShopPacks.TryGetValue(bundle.BundleId, out var pack)) return false;
            // Has to come before the pack is read, so that a reset due with a new day shows in the
            // checks below.
            pack.CheckResetClaimCountNextDay();
            return pack.IsUnlocked() && !IsBundleClaimed(bundle) && pack.HasFreeClaimable();
        }

        /// <summary>
        /// A looping event goes by the profile's list of bundles claimed in the loop, others by the
        /// pack's purchase limit. Without a pack, a bundle counts as not claimed.
        /// </summary>
        public bool IsBundleClaimed(SevenDayBundleData bundle) =>
            IsLoopable() ? IsBundleClaimedInLoop(bundle) : Database.AllShopPacks.TryGetValue(bundle.BundleId, out var pack) && pack.IsPurchasedMax();

        public bool IsBundleClaimedInLoop(SevenDayBundleData bundle) => PInfo.GetSevenDaysClaimedBundleIdsInLoop(_eventId).Contains(bundle.BundleId);
        public void MarkBundleClaimedInLoop(SevenDayBundleData bundle) => PInfo.AddSevenDaysClaimedBundleInLoop(_eventId, bundle.BundleId);

        // ---- what else is worth more meanwhile ----

        public void IncreaseQuickPatrolLimit()
        {
            // Each call adds another modifier to both stats, so calls must alternate with
            // RemoveQuickPatrolLimitBoost. The manager's SetBoost sees to that.
            foreach (var stat in PatrolStats()) stat.AddModifier(new(1, ModificationType.PercentAdd, this));
        }

        public void RemoveQuickPatrolLimitBoost()
        {
            // Finds the modifiers by their source, so it must run on the same provider instance
            // that added them.
            foreach (var stat in PatrolStats()) stat.RemoveAllModifiersFromSource(this);
        }

        public void SetDungeonRewardBoost(bool on) => Globals.DungeonRewardBoost = on;

        /// <summary>
        /// OfType drops a stat that is null, so the boost skips it instead of failing.
        /// </summary>
        static IEnumerable<Stat> PatrolStats() => new[] { PInfo.GetStat(StatName.QuickPatrolLimit), PInfo.GetStat(StatName.QuickPatrolLimitAds) }.OfType<Stat>();

        /// <summary>
        /// The first milestone speaks for the whole bar, so all milestones of a bar need the same
        /// currency. An empty bar gives -1, which OwnedOf turns into 0 points.
        /// </summary>
        static int TokenOf(IReadOnlyList<ProgressData> bar) => bar.Count > 0 ? bar[0].CurrencyId : -1;
        static int OwnedOf(int token) => token == -1 ? 0 : PInfo.GetOwnedResourceValue(token);

        void ResetProgressCurrencies()
        {
            // Takes away exactly what is owned: with 30 tokens the player receives -30. The amount
            // is read anew for each bar, and a bar without a token yields 0 and is skipped.
            foreach (var token in new[] { GetProgressTokenIdOfQuest(), GetProgressTokenIdOfBundle() })
                if (OwnedOf(token) is > 0 and var owned) PInfo.ReceiveResource(token, -owned, "none");
        }
    }
}
