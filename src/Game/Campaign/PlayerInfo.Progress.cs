namespace Game;

// How far the player has come: chapters and their milestones.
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

    // Older saves know the reached chapter, but not all that was completed on the way.
    void VerifyCompletedCampaignData()
    {
        // Everybody stands in some chapter, whatever a damaged file says.
        if (PlayerData.MainCampaginProgress.Value < 1) PlayerData.MainCampaginProgress.Value = 1;
        var added = false;
        foreach (var campaign in Database.AllCampaigns.Take(GetMainCampaignProgress() - 1))
        {
            added |= AddOnce(PlayerData.CompletedCampaignIds, campaign.Id);
            added |= AddOnce(PlayerData.CompletedLevelIds, campaign.LevelId);
        }
        if (added) SavePlayerData();
    }

    CampaignProgressData? FindCampaignProgress(int campaignId) => PlayerData.CampaignProgressDatas.Find(progress => progress.CampaginId == campaignId);

    static bool AddOnce(List<int> ids, int id)
    {
        if (ids.Contains(id)) return false;
        ids.Add(id);
        return true;
    }
}
