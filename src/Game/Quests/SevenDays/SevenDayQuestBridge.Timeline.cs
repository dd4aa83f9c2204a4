/*
 * Works out when an event opens, which loop it is in and when it ends, and mails what was earned
 * but not taken. Days count from the unlock of the event with the lowest id, and
 * DayFromFirstUnlock places each event on that line. ActivateEvent starts an event; a looping one
 * then runs, pauses and becomes due for a new loop, which OnNewLoopStarted begins. The letter has
 * to be sent before quests and tokens are reset, since it is reckoned from them.
 */
namespace Game.SevenDayQuest;

public static partial class SevenDayQuestBridge
{
    // All events share one time line: it begins on the day on which the first of them opens.
    public sealed partial class SevenDayQuestDataProvider
    {
        int? _firstEventId;

        public int GetFirstEventLoginDay() => (int)PInfo.GetSevenDaysChallengeCheckInDays(GetFirstEventId()) - TimelineOffset;

        public int GetLoginDays()
        {
            // Developer mode opens the highest day that any quest has, or day 1 without quests.
            if (GlobalConfigs.IsDeveloperMode) return GetAllDatas().Select(static quest => quest.Day).DefaultIfEmpty(1).Max();
            // Held between 1 and the duration: with 7 days, day 9 gives 7 and day 0 gives 1.
            return (int)Math.Max(1, Math.Min(PInfo.GetSevenDaysLoopCheckInDays(_eventId), GetEventDuration()));
        }

        public bool IsEligibleToStart()
        {
            if (GetEventConfig() is not { } config || PInfo.IsSevenDaysEventStarted(_eventId) || PInfo.GetMainCampaignProgress() < config.ChapterUnlock) return false;
            return _eventId == GetFirstEventId() || (PInfo.IsSevenDaysEventStarted(GetFirstEventId()) && FindOpenRound(config) is not null);
        }

        public void ActivateEvent()
        {
            var now = PlayerInfo.GetTimeNowInLong();
            var config = GetEventConfig();
            var isFirst = config is null || _eventId == GetFirstEventId();
            // A later event takes the start of its open round, not the present moment, so a late
            // joiner has fewer days left. With 7 days of run and 3 of pause, round 2 starts 20
            // days after the opening day.
            PInfo.ActivateSevenDaysEvent(_eventId, now, isFirst ? now : TypeConverter.ConvertDateTimeToEpoch(OpeningDay(config!).AddDays(PeriodOf(config!) * (FindOpenRound(config!) ?? 0))));
            BeginAnew(GetAllDatas());
        }

        public void SetLastDayPlayed(int day) => PInfo.SetSevenDaysLastDayPlayed(_eventId, day);

        /// <summary>An event that comes again ends with its last loop, any other on its day. A clock that goes back opens none whose letter was sent: it would pay twice.</summary>
        public bool HasSevenDaysChallengeExpired()
        {
            if (!PInfo.IsSevenDaysEventStarted(GetFirstEventId()) || GetEventConfig() is not { } config) return false;
            // The loop index counts from 0, so with a MaxLoopCount of 3 the event is over once the
            // index reaches 3.
            return config.IsLoopable
                ? PInfo.GetSevenDaysCurrentLoopIndex(_eventId) >= config.MaxLoopCount
                : IsExpiredMailSent() || GetTimeNow() >= OpeningDay(config).AddDays(config.Duration);
        }

        // ---- loops ----

        public DateTime GetCurrentLoopStartTime() => TypeConverter.ConvertEpochToDateTime(PInfo.GetSevenDaysCurrentLoopStartTime(_eventId));
        public bool IsLoopable() => GetEventConfig() is { IsLoopable: true };
        /// <summary>
        /// With 7 days of run and 3 of pause this holds from day 7 until day 10 after the loop's
        /// start; once the letter is sent, the pause begins at once.
        /// </summary>
        public bool IsInLoopInterval() => IsLoopOlderThan(config => IsExpiredMailSent() ? 0 : config.Duration) && !IsLoopOlderThan(PeriodOf);
        public bool ShouldStartNewLoop() => !HasSevenDaysChallengeExpired() && IsLoopOlderThan(PeriodOf);

        public void OnNewLoopStarted(IReadOnlyCollection<SevenDayQuestData> allQuests)
        {
            if (GetEventConfig() is not { } config) return;
            SendExpiredRewardsToMail();
            // Moves on by one period from the old start, not from now, so the rhythm doesn't
            // drift. After a long absence ShouldStartNewLoop stays true until enough loops have
            // been stepped through.
            PInfo.AdvanceSevenDaysLoop(_eventId, TypeConverter.ConvertDateTimeToEpoch(GetCurrentLoopStartTime().AddDays(PeriodOf(config))));
            BeginAnew(allQuests);
            // Nobody can have left anything in a loop that went by unseen.
            PInfo.SetSevenDaysExpiredMailSent(_eventId, isSent: false);
            // Needs the flag cleared first: while it is set, IsInLoopInterval counts the pause
            // from day 0 and would take a fresh loop for a finished one.
            if (HasSevenDaysChallengeExpired() || IsInLoopInterval() || ShouldStartNewLoop()) SetExpiredMailSent();
        }

        public bool IsLoopPopupPending() => PInfo.IsSevenDaysLoopPopupPending(_eventId);
        public void SetLoopPopupPending(bool pending) => PInfo.SetSevenDaysLoopPopupPending(_eventId, pending);

        // ---- the letter at the end ----

        public bool IsExpiredMailSent() => PInfo.IsSevenDaysExpiredMailSent(_eventId);
        public void SetExpiredMailSent() => PInfo.SetSevenDaysExpiredMailSent(_eventId);

        /// <summary>What was earned and not taken, once for each end.</summary>
        public void SendExpiredRewardsToMail()
        {
            if (IsExpiredMailSent()) return;
            if (PInfo.IsSevenDaysEventStarted(_eventId) && GetEventConfig() is { EndMailID: > 0 and var letter } && CollectUnclaimed() is { Count: > 0 } rewards)
                // There is one letter of a kind: that of an earlier loop makes room.
                Globals.AddMail(letter, [.. rewards, .. PInfo.RemoveMailById(letter)]);
            // Set even when there was nothing to send, so the end is dealt with once.
            SetExpiredMailSent();
        }

        List<ResourceRewardData> CollectUnclaimed()
        {
            var totals = new OrderedDictionary<int, int>();
            // An unknown last day, stored as 0, shuts out no quest.
            var lastDay = PInfo.GetSevenDaysLastDayPlayed(_eventId) is > 0 and var played ? played : int.MaxValue;
            // A quest counts if its day was reached, its progress is full and its completed time
            // is still the Unix epoch, which marks it as not taken.
            foreach (var quest in GetAllDatas())
                if (quest.Day <= lastDay && Quests.GetLatestCompletedTime(quest.QuestId) == DateTime.UnixEpoch && Quests.IsFullProgress(quest.QuestId) && Database.AllRewardPacks.TryGetValue(quest.RewardId, out var pack))
                    foreach (var reward in pack.Rewards) Add(reward.Id, reward.Value);

            // The tokens are worth what they would have filled.
            var (questToken, bundleToken) = (GetProgressTokenIdOfQuest(), GetProgressTokenIdOfBundle());
            // Tokens held and tokens from untaken quests add up: 50 held and 30 untaken reach each
            // milestone up to 80 points that lies above the claimed level.
            var (questPoints, bundlePoints) = (GetProgressCurrentPointOfQuest() + totals.GetValueOrDefault(questToken), GetProgressCurrentPointOfBundle() + totals.GetValueOrDefault(bundleToken));
            AddBar(GetProgressBarDatasForQuest(), GetProgressClaimedLevelOfQuest(), questPoints);
            AddBar(GetProgressBarDatasForBundle(), GetProgressClaimedLevelOfBundle(), bundlePoints);
            totals.Remove(questToken);
            totals.Remove(bundleToken);
            // Rarest first; a reward without a visual sorts as -1.
            return [.. totals.Select(static total => new ResourceRewardData(total.Key, total.Value)).OrderByDescending(static reward => reward.IsVisualAvailable(out var visual) ? (int)visual.Rarity : -1)];

            void Add(int id, int value) => totals[id] = totals.GetValueOrDefault(id) + value;

            void AddBar(IReadOnlyList<ProgressData> bar, int claimedLevel, int points)
            {
                foreach (var reward in bar.Where(milestone => milestone.Level > claimedLevel && milestone.PointRequired <= points).SelectMany(static milestone => milestone.Rewards)) Add(reward.Id, reward.Value);
            }
        }

        // ---- days ----

        int TimelineOffset => _eventId == GetFirstEventId() ? 0 : PInfo.GetSevenDaysTimelineDayOffset();

        static int PeriodOf(SevenDayEventConfig config) => config.Duration + config.LoopIntervalInDay;

        int GetFirstEventId()
        {
            if (_firstEventId is { } known) return known;
            var first = Database.AllSevenDayEventConfigs.Min(static config => config.EventId);
            // Runs before the id is cached, so once for each provider and ahead of the day counts
            // that need the id.
            PInfo.TryCapLegacyTimeline(first);
            _firstEventId = first;
            return first;
        }

        int GetEventDuration() => GetEventConfig()?.Duration ?? GlobalConfigs.SevenDayChallangeDurationInDay;

        /// <summary>
        /// Cut to midnight, so events open at the turn of a day, whatever the hour of the first
        /// unlock.
        /// </summary>
        DateTime OpeningDay(SevenDayEventConfig config) => PInfo.GetSevendaysChallengeUnlockedTime(GetFirstEventId()).Date.AddDays(config.DayFromFirstUnlock + TimelineOffset);

        /// <summary>The loop that one can still join today, from 0. Its last day is too late.</summary>
        int? FindOpenRound(SevenDayEventConfig config)
        {
            // Login days count from 1, hence the -1. With an offset of 2, 7 days of run and 3 of
            // pause, login day 13 gives day 10, the first day of round 1; login day 9 gives day 6,
            // the last of round 0, and so null.
            var day = GetFirstEventLoginDay() - 1 - config.DayFromFirstUnlock;
            if (day < 0) return null;
            var round = config.IsLoopable ? day / PeriodOf(config) : 0;
            return round < Math.Max(1, config.MaxLoopCount) && day - round * PeriodOf(config) < config.Duration - 1 ? round : null;
        }

        /// <summary>
        /// False for an event that doesn't loop or whose loop start is 0, so neither a pause nor a
        /// new loop is reported for it.
        /// </summary>
        bool IsLoopOlderThan(Func<SevenDayEventConfig, int> days) =>
            GetEventConfig() is { IsLoopable: true } config && PInfo.GetSevenDaysCurrentLoopStartTime(_eventId) != 0 && GetTimeNow() >= GetCurrentLoopStartTime().AddDays(days(config));

        void BeginAnew(IEnumerable<SevenDayQuestData> quests)
        {
            foreach (var quest in quests) Quests.ResetCompletedTime(quest.QuestId);
            ResetProgressCurrencies();
        }
    }
}
