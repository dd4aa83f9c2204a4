namespace Game;

// How far the player has come: chapters, their milestones, and the event dungeons.
public partial class PlayerInfo
{
    public event Action<int>? OnMainCampaginProgressedEvent;
    public event Action<int>? OnMainCampaginMilestoneRewardClaimedEvent;
    public event Action<int>? OnCampaignCompletedFirstTimeEvent;

    /// <summary>The chapter that the player has reached, from 1.</summary>
    public int GetMainCampaignProgress() => PlayerData.MainCampaginProgress.Value;
    /// <summary>A victory raises it like any other resource, and then announces it.</summary>
    public OwnedResourceEntity GetMainCampaignProgressEntity() => PlayerData.MainCampaginProgress;

    public void IncreaseMainCampaignProgress()
    {
        PlayerData.MainCampaginProgress.Value++;
        InvokeIncreaseMainCampaginProgress();
    }

    public void InvokeIncreaseMainCampaginProgress()
    {
        OnMainCampaginProgressedEvent?.Invoke(GetMainCampaignProgress());
        TrackCampaignProgress(GetMainCampaignProgress());
        SavePlayerData();
    }

    /// <summary>The chapter at which the next one is announced.</summary>
    public int GetNextMainCampaginProgress() => PlayerData.NextChapterCheckVar;
    /// <summary>Reaches the disk with the next save.</summary>
    public void UpdateNextMainCampaginProgress() => PlayerData.NextChapterCheckVar = GetMainCampaignProgress() + 1;

    public bool IsCampaignCompleted(int campaignId) => PlayerData.CompletedCampaignIds.Contains(campaignId);
    public bool IsLevelCompleted(int levelId) => PlayerData.CompletedLevelIds.Contains(levelId);

    public void CompleteCampaign(int campaignId)
    {
        if (AddOnce(PlayerData.CompletedCampaignIds, campaignId))
        {
            OnCampaignCompletedFirstTimeEvent?.Invoke(campaignId);
            TrackCampaignCleared(campaignId);
        }
        SetWaveReachInCurrentMainCampaign(0);
    }

    public void CompleteLevel(int levelId)
    {
        AddOnce(PlayerData.CompletedLevelIds, levelId);
        SetWaveReachInCurrentMainCampaign(0);
    }

    public int GetWaveReachedInCurrentMainCampagin() => PlayerData.WaveReachedInCurrentCampaign;

    public void SetWaveReachInCurrentMainCampaign(int wave)
    {
        PlayerData.WaveReachedInCurrentCampaign = wave;
        SavePlayerData();
    }

    /// <summary>The best ever.</summary>
    public int GetWaveReachedOfMainCampagin(int campaignId) => FindCampaignProgress(campaignId)?.WaveReached ?? 0;

    public void UpdateMainCampaignProgress(int campaignId, int waveReached)
    {
        if (FindCampaignProgress(campaignId) is { } progress) progress.WaveReached = Math.Max(progress.WaveReached, waveReached);
        else PlayerData.CampaignProgressDatas.Add(new() { CampaginId = campaignId, WaveReached = waveReached });
        SavePlayerData();
    }

    /// <summary>The player has come as far as this wave, or beyond its chapter.</summary>
    public bool IsMilestoneReached(LevelData level) =>
        Database.AllCampaigns.FirstOrDefault(campaign => campaign.LevelId == level.Id) is { } campaign
        && (campaign.Index < GetMainCampaignProgress() || GetWaveReachedOfMainCampagin(campaign.Id) >= level.WaveId);

    /// <param name="rewardId">0, for a wave without a milestone, counts as claimed.</param>
    public bool IsMainCampaginRewardClaimed(int rewardId) => rewardId == 0 || PlayerData.ClaimedCampaignRewards.Contains(rewardId);
    /// <summary>None was claimed yet.</summary>
    public bool IsFirstMainCampaginReward() => PlayerData.ClaimedCampaignRewards.Count == 0;

    /// <summary>The first wave whose milestone is still to be claimed; null when all are.</summary>
    public LevelData? GetNextMainCampaginRewardLevelData(out Campaign? campaign)
    {
        foreach (var candidate in Database.AllCampaigns)
        {
            foreach (var level in candidate.LevelDatas)
            {
                if (IsMainCampaginRewardClaimed(level.GetMilestoneRewardId())) continue;
                campaign = candidate;
                return level;
            }
        }
        campaign = null;
        return null;
    }

    public void SetClaimedMainCampaignReward(int rewardId)
    {
        PlayerData.ClaimedCampaignRewards.Add(rewardId);
        OnMainCampaginMilestoneRewardClaimedEvent?.Invoke(rewardId);
        SaveMainProgress();
    }

    public void ClearClaimedCampaginRewards()
    {
        PlayerData.ClaimedCampaignRewards.Clear();
        SaveMainProgress();
    }

    public void SaveMainProgress() => SavePlayerData();

    /// <summary>The dungeon's record, made when there is none.</summary>
    public EventDungeonProgressData CreateNewEventDungeonProgressData(EventDungeonUnlockViewState config)
    {
        var id = config.item.Dungeon_ID;
        if (EventDungeonSaveData.GetEventDungeonProgress(id) is { } existing) return existing;
        var top = TopLevelOf(id);
        var progress = new EventDungeonProgressData { eventDungeonID = id, maxLevel = top, nextLevel = Math.Min(1, top) };
        EventDungeonSaveData.EventDungeonProgress.Add(progress);
        SaveEventDungeonProgress();
        return progress;
    }

    /// <summary>Records a cleared level. Playing an earlier one again takes nothing away.</summary>
    public void CompleteEventDungeonLevel(int eventDungeonId, int level)
    {
        if (EventDungeonSaveData.GetEventDungeonProgress(eventDungeonId) is not { } progress) return;
        if (level >= progress.unlockedLevel)
        {
            progress.unlockedLevel = level;
            var next = Database.GetEventDungeonViewStates(eventDungeonId).FirstOrDefault(next => next.item.Dungeon_Level > level);
            if (next is not null) progress.nextLevel = next.item.Dungeon_Level;
            progress.isCompleted = level == TopLevelOf(eventDungeonId);
        }
        TrackDungeonCleared(eventDungeonId, level);
        SaveEventDungeonProgress();
    }

    /// <summary>The level cleared last counts only when it is the top one.</summary>
    public bool IsEventDungeonLevelCompleted(int dungeonId, int dungeonLevel) =>
        EventDungeonSaveData.GetEventDungeonProgress(dungeonId) is { } progress
        && (dungeonLevel < progress.unlockedLevel || dungeonLevel == progress.unlockedLevel && progress.isCompleted);

    public bool IsEventDungeonUnlocked(int dungeonId) => Database.GetEventDungeonUnlockViewState(dungeonId)?.IsUnlocked() ?? false;

    public bool ShouldRefreshEventDungeonData() => EventDungeonSaveData.ED_RefreshTime.ShouldRefresh;

    /// <summary>Gives the tickets of a new day, once.</summary>
    public void CheckAndRefreshEventDungeonData()
    {
        if (!ShouldRefreshEventDungeonData()) return;
        RefreshEventTickets();
        EventDungeonSaveData.ED_RefreshTime.SaveLastRefreshTime();
        SaveResources();
        SaveEventDungeonProgress();
    }

    /// <summary>Fills up to the free tickets of a day. Dungeons may share one kind of ticket: first all give back, then all receive.</summary>
    public void RefreshEventTickets()
    {
        ClearAllEventDungeonTickets();
        GiveDailyFreeTicket();
    }

    public void ClearAllEventDungeonTickets()
    {
        foreach (var progress in EventDungeonSaveData.EventDungeonProgress)
            if (TryFindDungeon(progress, out var dungeon))
                GetResource(dungeon.Ticket_ID).Value = Math.Max(0, GetResource(dungeon.Ticket_ID).Value - dungeon.Daily_Free_Ticket);
    }

    public void GiveDailyFreeTicket()
    {
        foreach (var progress in EventDungeonSaveData.EventDungeonProgress)
        {
            if (!TryFindDungeon(progress, out var dungeon)) continue;
            progress.adsBuyTicketTimes = progress.buyTicketTimes = 0;
            GetResource(dungeon.Ticket_ID).Value += dungeon.Daily_Free_Ticket;
        }
    }

    // Older saves know the reached chapter, but not all that was completed on the way.
    void VerifyCompletedCampaignData()
    {
        var added = false;
        foreach (var campaign in Database.AllCampaigns.Take(GetMainCampaignProgress() - 1))
        {
            added |= AddOnce(PlayerData.CompletedCampaignIds, campaign.Id);
            added |= AddOnce(PlayerData.CompletedLevelIds, campaign.LevelId);
        }
        if (added) SavePlayerData();
    }

    CampaignProgressData? FindCampaignProgress(int campaignId) => PlayerData.CampaignProgressDatas.Find(progress => progress.CampaginId == campaignId);

    static int TopLevelOf(int dungeonId) => Database.GetEventDungeonViewStates(dungeonId).LastOrDefault()?.item.Dungeon_Level ?? 0;

    static bool TryFindDungeon(EventDungeonProgressData progress, out ExcelEventDungeonUnlockData dungeon)
    {
        var found = Database.GetEventDungeonUnlockViewState(progress.eventDungeonID);
        if (found is null) Log.Error($"Couldn't find any data for event dungeon {progress.eventDungeonID}");
        dungeon = found?.item ?? default;
        return found is not null;
    }

    static bool AddOnce(List<int> ids, int id)
    {
        if (ids.Contains(id)) return false;
        ids.Add(id);
        return true;
    }
}
