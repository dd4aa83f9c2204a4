/*
 * Keeps, by event id, when an event was unlocked, which loop of it runs and what was claimed in
 * that loop. Reads and writes go through GetOrCreateSevenDayEventSaveData, which finds or adds the
 * event's record in PlayerData; the setters change that record and then save through SaveCarnival.
 * Starting an event and moving on to its next loop both end in BeginLoop, which resets the state
 * of a loop. Check-in days are not stored but counted from the start times by CountDays. The
 * overloads without an event id pass on to the first event.
 */
namespace Game;

// The events of seven days: when each began for the player, and what was claimed. All times are as the profile stores them.
public partial class PlayerInfo
{
    const int FirstSevenDayEvent = 1;

    /// <summary>Made when it is first asked for, and saved with the next save.</summary>
    public SevenDayEventSaveData GetOrCreateSevenDayEventSaveData(int eventId)
    {
        // This is the profile's own list, so what is added below goes into the next save. The old
        // state is taken over while the list is still empty, which is why that step comes before a
        // record for eventId is added.
        var events = PlayerData.SevenDayEvents;
        // There was only one event once, and its state lay in the profile itself.
        if (events.Count == 0 && PlayerData.SevenDaysUnlockedTime != 0) events.Add(new()
        {
            EventId = FirstSevenDayEvent,
            UnlockedTime = PlayerData.SevenDaysUnlockedTime,
            CurrentLoopStartTime = PlayerData.SevenDaysUnlockedTime,
            ProgressQuestClaimedLevel = PlayerData.SevenDaysProgressQuestClaimedLevel,
            ProgressBundleClaimedLevel = PlayerData.SevenDaysProgressBundleClaimedLevel,
        });
        foreach (var known in events)
            if (known.EventId == eventId) return known;
        var added = new SevenDayEventSaveData { EventId = eventId };
        events.Add(added);
        return added;
    }

    public bool IsSevenDaysEventStarted(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).UnlockedTime > 0;

    /// <param name="startEpoch">As <see cref="GetTimeNowInLong"/> counts: the local clock, not Unix time.</param>
    public void ActivateSevenDaysEvent(int eventId, long startEpoch, long loopStartEpoch)
    {
        var state = GetOrCreateSevenDayEventSaveData(eventId);
        // Set before BeginLoop, whose save then covers the unlock time too.
        state.UnlockedTime = startEpoch;
        BeginLoop(state, 0, loopStartEpoch);
    }

    public DateTime GetSevendaysChallengeUnlockedTime(int eventId) => TypeConverter.ConvertEpochToDateTime(GetOrCreateSevenDayEventSaveData(eventId).UnlockedTime);

    /// <summary>1 on the day of the unlock, one more from each midnight on.</summary>
    public long GetSevenDaysChallengeCheckInDays(int eventId) => CountDays(GetOrCreateSevenDayEventSaveData(eventId).UnlockedTime);

    /// <summary>
    /// Counts full days from the moment of the unlock, while the check-in days turn at midnight.
    /// Unlocked on Monday at 22:00 with a duration of 7, the event expires next Monday at 22:00,
    /// though its check-in day is 8 from that midnight on. The first test keeps an event that has
    /// not begun, with its time of 0, from looking long past.
    /// </summary>
    public bool HasSevenDaysChallengeExpired(int eventId, int durationInDay) =>
        IsSevenDaysEventStarted(eventId) && GetTimePassedSince(GetOrCreateSevenDayEventSaveData(eventId).UnlockedTime) >= TimeSpan.FromDays(durationInDay);

    public int GetSevenDaysProgressClaimedLevelOfQuest(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).ProgressQuestClaimedLevel;
    public int GetSevenDaysProgressClaimedLeveOfBundle(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).ProgressBundleClaimedLevel;

    public void SetSevenDaysProgressClaimedLevelOfQuest(int eventId, int level)
    {
        GetOrCreateSevenDayEventSaveData(eventId).ProgressQuestClaimedLevel = level;
        SaveCarnival();
    }

    public void SetSevenDaysProgressClaimedLevelOfBundle(int eventId, int level)
    {
        GetOrCreateSevenDayEventSaveData(eventId).ProgressBundleClaimedLevel = level;
        SaveCarnival();
    }

    public long GetSevenDaysCurrentLoopStartTime(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).CurrentLoopStartTime;
    public int GetSevenDaysCurrentLoopIndex(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).CurrentLoopIndex;

    /// <summary>
    /// Moves the start and nothing else: claims, levels and the index stay, unlike in
    /// AdvanceSevenDaysLoop.
    /// </summary>
    public void SetSevenDaysCurrentLoopStartTime(int eventId, long epochTime)
    {
        GetOrCreateSevenDayEventSaveData(eventId).CurrentLoopStartTime = epochTime;
        SaveCarnival();
    }

    public void SetSevenDaysCurrentLoopIndex(int eventId, int index)
    {
        GetOrCreateSevenDayEventSaveData(eventId).CurrentLoopIndex = index;
        SaveCarnival();
    }

    public void AdvanceSevenDaysLoop(int eventId, long newLoopStartEpoch)
    {
        var state = GetOrCreateSevenDayEventSaveData(eventId);
        // UnlockedTime keeps the first unlock, so the check-in days of the event run on while
        // those of the loop begin again at 1.
        BeginLoop(state, state.CurrentLoopIndex + 1, newLoopStartEpoch);
    }

    /// <summary>Counted like the check-in days; 0 without a loop.</summary>
    public long GetSevenDaysLoopCheckInDays(int eventId) => GetSevenDaysCurrentLoopStartTime(eventId) is not 0 and var start ? CountDays(start) : 0;

    /// <summary>
    /// Hands out the record's own list, which the two methods below rely on. A caller that changes
    /// it changes the profile without a save.
    /// </summary>
    public List<int> GetSevenDaysClaimedBundleIdsInLoop(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).ClaimedBundleIdsInLoop;

    public void AddSevenDaysClaimedBundleInLoop(int eventId, int bundleId)
    {
        var claimed = GetSevenDaysClaimedBundleIdsInLoop(eventId);
        // A bundle stands in the list once, however often it is claimed.
        if (!claimed.Contains(bundleId)) claimed.Add(bundleId);
        SaveCarnival();
    }

    public void ClearSevenDaysClaimedBundlesInLoop(int eventId)
    {
        GetSevenDaysClaimedBundleIdsInLoop(eventId).Clear();
        SaveCarnival();
    }

    /// <summary>The loop is still to be announced.</summary>
    public bool IsSevenDaysLoopPopupPending(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).LoopPopupPending;

    public void SetSevenDaysLoopPopupPending(int eventId, bool pending)
    {
        GetOrCreateSevenDayEventSaveData(eventId).LoopPopupPending = pending;
        SaveCarnival();
    }

    public bool IsSevenDaysExpiredMailSent(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).ExpiredMailSent;

    public void SetSevenDaysExpiredMailSent(int eventId, bool isSent = true)
    {
        GetOrCreateSevenDayEventSaveData(eventId).ExpiredMailSent = isSent;
        SaveCarnival();
    }

    public int GetSevenDaysLastDayPlayed(int eventId) => GetOrCreateSevenDayEventSaveData(eventId).LastDayPlayed;

    public void SetSevenDaysLastDayPlayed(int eventId, int day)
    {
        var state = GetOrCreateSevenDayEventSaveData(eventId);
        // An unchanged day costs no save, so repeated calls are cheap.
        if (state.LastDayPlayed == day) return;
        state.LastDayPlayed = day;
        SaveCarnival();
    }

    /// <summary>Once per profile: later events count the days of an old player as if the first event had begun at most so many days ago.</summary>
    public void TryCapLegacyTimeline(int firstEventId)
    {
        if (PlayerData.SevenDaysTimelineCapped) return;
        // Set even if the first event has not begun; such a profile keeps the offset it has and is
        // not looked at again. Otherwise the offset is what the check-in day has beyond the cap:
        // with a cap of 10, day 25 gives 15 and day 8 gives 0.
        PlayerData.SevenDaysTimelineCapped = true;
        if (IsSevenDaysEventStarted(firstEventId))
            PlayerData.SevenDaysTimelineDayOffset = (int)Math.Max(0, GetSevenDaysChallengeCheckInDays(firstEventId) - GlobalConfigs.SevenDayLegacyTimelineCapDay);
        SaveCarnival();
    }

    public int GetSevenDaysTimelineDayOffset() => PlayerData.SevenDaysTimelineDayOffset;

    public void SaveCarnival() => SavePlayerData();

    // The first event, for those who know only one.
    public long GetSevenDaysChallengeCheckInDays() => GetSevenDaysChallengeCheckInDays(FirstSevenDayEvent);
    public DateTime GetSevendaysChallengeUnlockedTime() => GetSevendaysChallengeUnlockedTime(FirstSevenDayEvent);
    public bool HasSevenDaysChallengeExpired(int durationInDay) => HasSevenDaysChallengeExpired(FirstSevenDayEvent, durationInDay);
    public int GetSevenDaysProgressClaimedLevelOfQuest() => GetSevenDaysProgressClaimedLevelOfQuest(FirstSevenDayEvent);
    public void SetSevenDaysProgressClaimedLevelOfQuest(int level) => SetSevenDaysProgressClaimedLevelOfQuest(FirstSevenDayEvent, level);
    public int GetSevenDaysProgressClaimedLeveOfBundle() => GetSevenDaysProgressClaimedLeveOfBundle(FirstSevenDayEvent);
    public void SetSevenDaysProgressClaimedLevelOfBundle(int level) => SetSevenDaysProgressClaimedLevelOfBundle(FirstSevenDayEvent, level);

    /// <summary>
    /// Activation and loop change share this, so both start from the same state. Whatever is kept
    /// per loop has to be reset here, before the save. UnlockedTime and ExpiredMailSent are not
    /// touched.
    /// </summary>
    void BeginLoop(SevenDayEventSaveData state, int index, long startEpoch)
    {
        state.CurrentLoopIndex = index;
        state.CurrentLoopStartTime = startEpoch;
        state.LoopPopupPending = true;
        state.LastDayPlayed = 0;
        state.ProgressQuestClaimedLevel = state.ProgressBundleClaimedLevel = 0;
        state.ClaimedBundleIdsInLoop.Clear();
        SaveCarnival();
    }

    /// <summary>
    /// Subtracting the midnight of the first day, not the start itself, makes the number change at
    /// midnight. For a start on Monday at 22:00, Tuesday at 01:00 lies 1 day and 1 hour after that
    /// midnight: Days is 1, the result 2.
    /// </summary>
    static long CountDays(long from) => (NetworkTime.TimeNow - TypeConverter.ConvertEpochToDateTime(from).Date).Days + 1;
}
