namespace Game.BattlePass;

/// <summary>
/// What holds of the running season. Points fill one level after the other; with a paid track, those beyond the last
/// level fill boxes.
/// </summary>
public static class BattlePassService
{
    const string PaidTracks = "battle_pass_paid";

    /// <summary>The player's points now.</summary>
    public static int Points => Globals.PlayerInfo.GetOwnedResourceValue(ResourceId.BattlePassPoint);

    // ---- the record ----

    /// <summary>The running season, or the last one. One that has left the tables counts as none.</summary>
    public static bool TryGetPayload([NotNullWhen(true)] out BattlePassPayload? payload)
    {
        payload = EventService.TryGetPayload<BattlePassPayload>(EventIds.BattlePass);
        if (Globals.PlayerInfo.PlayerDataSeason is { BattlePass: { } earlier } season)
        {
            season.BattlePass = null;
            // The preferences came after it.
            if (payload is null || payload.EventId == earlier.EventId) EventService.SavePayload(EventIds.BattlePass, payload = earlier);
        }
        if (payload is not null && LevelsOf(payload).Count == 0) payload = null;
        return payload is not null;
    }

    /// <summary>The profile takes it along with its next save.</summary>
    /// <param name="forceSave">That save comes as soon as this frame is over, and with it all that belongs to the change.</param>
    public static void SavePayload(BattlePassPayload payload, bool forceSave)
    {
        EventService.SavePayload(EventIds.BattlePass, payload);
        if (!forceSave) return;
        Frame.Run(static async () =>
        {
            await Frame.End();
            SaveManager.Instance.ContinueSaveLocal();
        });
    }

    public static void ForgetFutureTimes()
    {
        if (!TryGetPayload(out var payload)) return;
        var now = TimeUtils.ToUnix(NetworkTime.TimeNow);
        var latestEnd = now + SeasonOf(payload).Duration * EventCycleParseUnlockChapter.Day;
        if (payload.ForgetFuture(now, latestEnd)) SavePayload(payload, forceSave: false);
        var cycles = new EventRepository();
        if (!cycles.TryGet(EventIds.BattlePass, out var cycle) || cycle.cycleEndUtc <= latestEnd) return;
        cycle.cycleEndUtc = latestEnd;
        cycles.Save(EventIds.BattlePass, cycle);
    }

    /// <summary>Begins a season for the player, with no points.</summary>
    public static void InitPayload(CycleLifeSnapshot snapshot)
    {
        if (!Database.FindBattlePassBundleData(snapshot.seasonId, out var season)) return;
        if (Points > 0) Globals.PlayerInfo.ReceiveResource(ResourceId.BattlePassPoint, -Points, "battlepass");
        var quests = new List<EventQuestRuntimeData>();
        foreach (var row in QuestsOf(season.Pass_ID))
        {
            if (Database.AllQuestDatas.GetValueOrDefault(row.Quest_ID) is { } quest) quests.Add(new() { questId = quest.Id, target = quest.TargetCount });
            else Log.Error($"Not found track questId: {row.Quest_ID}");
        }
        var payload = new BattlePassPayload(season.Pass_ID, snapshot.cycleEndUtc, quests);
        SavePayload(payload, forceSave: true);
        BattlePassTracking.TrackBattlePassAvailable(season.TrackingName, GetPassIndex(season.Pass_ID));
        BattlePassTracking.TrackBattlePassLevelUp(season.TrackingName, GetPassIndex(season.Pass_ID), 1);
        Log.Info($"Season {snapshot.seasonId} begins, pass {season.Pass_ID}, from {snapshot.cycleStartUtc} to {snapshot.cycleEndUtc}");
        OpenPaidTracks(payload);
    }

    /// <summary>A track was paid for. If the season has ended meanwhile, the next one that offers it takes it over.</summary>
    public static void Deliver(BattlePassTrack track)
    {
        EventTexts.Set(PaidTracks, $"{EventTexts.Find(PaidTracks)} {track.Type}");
        if (TryGetPayload(out var payload) && !payload.IsSessionEnded) OpenPaidTracks(payload);
    }

    static void OpenPaidTracks(BattlePassPayload payload)
    {
        List<string> paid = [.. EventTexts.Find(PaidTracks)?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? []];
        foreach (var track in BattlePassTrack.Of(SeasonOf(payload)))
            if (!track.IsOwned(payload) && paid.Remove(track.Type)) track.Purchase(payload);
        if (paid.Count > 0) EventTexts.Set(PaidTracks, string.Join(' ', paid));
        else EventTexts.Delete(PaidTracks);
    }

    // ---- its tables ----

    public static BattlePassBundleData SeasonOf(BattlePassPayload payload) => Database.FindBattlePassBundleData(payload.EventId, out var season) ? season : new();
    public static IReadOnlyList<BattlePassLevelData> LevelsOf(BattlePassPayload payload) => Database.AllBattlePassLevelData.GetValueOrDefault(payload.EventId) ?? [];
    public static IReadOnlyList<BattlePassLevelData> ExtraLevelsOf(BattlePassPayload payload) => Database.AllBattlePassExtraLevelData.GetValueOrDefault(payload.EventId) ?? [];
    public static IReadOnlyList<BattlePassQuestData> QuestsOf(int eventId) => Database.AllBattlePassQuestData.GetValueOrDefault(eventId) ?? [];

    /// <summary>A season keeps the quests with which it began, also when newer tables ask for them only in others.</summary>
    public static IReadOnlyList<BattlePassQuestData> QuestsOf(BattlePassPayload payload)
    {
        List<BattlePassQuestData> known = [.. QuestsOf(payload.EventId), .. Database.AllBattlePassQuestData.Values.SelectMany(static season => season)];
        return [.. payload.QuestProgression.SelectMany(quest => known.Where(row => row.Quest_ID == quest.questId).Take(1))];
    }

    public static bool IsUnlockEvent() => true;
    /// <summary>For the statistics.</summary>
    public static int GetPassIndex(int eventId) => 1;

    // ---- levels ----

    /// <summary>The level that is being filled.</summary>
    public static int CurrentStage(BattlePassPayload payload) => CurrentStage(payload, Points);

    public static int CurrentStage(BattlePassPayload payload, int point)
    {
        var stage = 0;
        foreach (var level in LevelsOf(payload))
        {
            stage = level.Pass_Level;
            if (point < level.BP_Count) break;
            point -= level.BP_Count;
        }
        return stage;
    }

    /// <summary>The points that complete a level and all before it.</summary>
    public static int ThresholdAt(BattlePassPayload payload, int stage) => LevelsOf(payload).Where(level => level.Pass_Level <= stage).Sum(static level => level.BP_Count);

    /// <summary>A level's rewards can be had.</summary>
    public static bool IsReached(BattlePassPayload payload, int stage) => Points >= ThresholdAt(payload, stage);

    /// <summary>How far a level is filled.</summary>
    public static (int Progress, int Needed) GetPoint(BattlePassPayload payload, int stage) => GetPoint(Points, payload, stage);

    public static (int Progress, int Needed) GetPoint(int point, BattlePassPayload payload, int stage)
    {
        var levels = LevelsOf(payload);
        foreach (var level in levels.Take(Math.Clamp(stage, 1, levels.Count)))
        {
            if (point < level.BP_Count) return (point, level.BP_Count);
            point -= level.BP_Count;
        }
        return (point, levels[^1].BP_Count);
    }

    /// <summary>The season's last level is complete.</summary>
    public static bool IsMaximumLevel([NotNullWhen(true)] out BattlePassPayload? payload, out int currentStage) => IsMaximumLevel(Points, out payload, out currentStage);

    /// <param name="point">The points to ask for. The level is that of the player's points now.</param>
    public static bool IsMaximumLevel(int point, [NotNullWhen(true)] out BattlePassPayload? payload, out int currentStage)
    {
        currentStage = 0;
        if (!TryGetPayload(out payload)) return false;
        currentStage = CurrentStage(payload);
        return currentStage == LevelsOf(payload)[^1].Pass_Level && point >= ThresholdAt(payload, currentStage);
    }

    public static bool OwnsPaidTrack(BattlePassPayload payload) => payload.HasPremiumPurchased || OwnsLuxury(payload);
    public static bool OwnsLuxury(BattlePassPayload payload) => payload.HasLuxuryPurchased && SeasonOf(payload).Is_Luxury;

    /// <summary>What waits to be claimed, level by level.</summary>
    public static IEnumerable<(int Stage, BattlePassTrack Track, int RewardId)> UnclaimedRewards(BattlePassPayload payload)
    {
        var tracks = BattlePassTrack.Of(SeasonOf(payload));
        foreach (var level in LevelsOf(payload))
        {
            if (!IsReached(payload, level.Pass_Level)) yield break;
            foreach (var track in tracks)
                if (track.IsOwned(payload) && !track.IsClaimed(payload, level.Pass_Level)) yield return (level.Pass_Level, track, level.RewardIdOf(track.Type));
        }
    }

    public static bool CanClaimAnyStage() => TryGetPayload(out var payload) && !payload.IsSessionEnded && UnclaimedRewards(payload).Any();

    // ---- boxes ----

    /// <summary>The box that is being filled, or waits to be opened.</summary>
    public static int CurrentExtraStage(BattlePassPayload payload) => CurrentExtraStage(payload, payload.ExtraPoint);
    public static int CurrentExtraStage(BattlePassPayload payload, int extraPoint) => CurrentBox(payload, extraPoint).Stage;
    public static (int Progress, int Needed) GetExtraPoint(BattlePassPayload payload) => GetExtraPoint(payload, payload.ExtraPoint);

    public static (int Progress, int Needed) GetExtraPoint(BattlePassPayload payload, int extraPoint)
    {
        var (_, progress, needed) = CurrentBox(payload, extraPoint);
        return (progress, needed);
    }

    public static bool CanClaimChest() => TryGetPayload(out var payload) && !payload.IsSessionEnded && CurrentBox(payload, payload.ExtraPoint) is var (stage, progress, needed)
        && stage > 0 && progress >= needed && !payload.HasExtraClaimed(stage);

    static (int Stage, int Progress, int Needed) CurrentBox(BattlePassPayload payload, int extraPoint)
    {
        var last = default(BattlePassLevelData);
        foreach (var box in ExtraLevelsOf(payload))
        {
            last = box;
            if (!payload.HasExtraClaimed(box.Pass_Level) || extraPoint < box.BP_Count) break;
            extraPoint -= box.BP_Count;
        }
        return (last.Pass_Level, extraPoint, last.BP_Count);
    }

    // ---- claiming ----

    /// <summary>Gives all that waits on the tracks, or what one of them has for one level.</summary>
    /// <param name="then">Runs once the player has seen it.</param>
    /// <returns>False when nothing waits.</returns>
    public static bool Claim(Action then, int? stage = null, BattlePassTrack? track = null)
    {
        if (!TryGetPayload(out var payload) || payload.IsSessionEnded) return false;
        var due = UnclaimedRewards(payload).Where(reward => (stage is null || reward.Stage == stage) && (track is null || reward.Track == track)).ToList();
        if (due.Count == 0) return false;
        foreach (var reward in due) reward.Track.Claim(payload, reward.Stage);
        var rewards = due.SelectMany(static reward => Database.AllRewardPacks.GetValueOrDefault(reward.RewardId)?.GetReward() ?? []).ToList();
        rewards.StackSameId();
        RewardManager.Instance.Reward(rewards, _ => then(), "battlepass", claim: true, showRewardPopup: true);
        return true;
    }

    /// <summary>Gives one find of the box that is full.</summary>
    /// <returns>False when none is, or when nothing is in it.</returns>
    public static bool ClaimChest()
    {
        if (!CanClaimChest() || !TryGetPayload(out var payload)) return false;
        var stage = CurrentExtraStage(payload);
        var box = ExtraLevelsOf(payload).First(box => box.Pass_Level == stage);
        if (Database.AllRewardPacks.GetValueOrDefault(box.Extra_Reward_ID)?.Rewards is not { Count: > 0 } finds) return false;
        payload.ClaimExtra(stage);
        RewardManager.Instance.Reward([finds[Rng.Range(0, finds.Count)]], null, "battlepass", claim: true, showRewardPopup: true);
        return true;
    }

    // ---- quests ----

    /// <summary>What was done for a quest since the season began.</summary>
    public static int GetQuestProgress(EventQuestRuntimeData quest) =>
        quest.isInitialized && CountOf(quest.questId) is { } count ? count - quest.beginProgress : 0;

    public static bool IsQuestClaimable(BattlePassPayload payload, EventQuestRuntimeData quest) =>
        !payload.IsSessionEnded && !payload.HasQuestClaimed(quest.questId) && Database.AllQuestDatas.ContainsKey(quest.questId) && GetQuestProgress(quest) >= quest.target;

    public static bool CanClaimAnyQuest() => TryGetPayload(out var payload) && payload.QuestProgression.Any(quest => IsQuestClaimable(payload, quest));

    /// <summary>All that the quest system has counted; it counts from the first question on.</summary>
    internal static int? CountOf(int questId) =>
        Database.AllQuestDatas.GetValueOrDefault(questId) is { } quest ? QuestSystemManager.Instance.TrackQuest(quest, isActive: true)?.Behaviour.GetProgress() : null;
}
