using Newtonsoft.Json;

namespace Game.BattlePass;

/// <summary>The player's season: what was bought and claimed of it. Member order is that of the stored text.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class BattlePassPayload
{
    // Before the season's very last moment, so that nobody claims what is being sent by mail.
    const int EndsEarlier = 3;

    [JsonProperty] long cycleEndUtc;
    [JsonProperty] long lastLoginUtc;
    [JsonProperty] int eventId;
    [JsonProperty] int prePoint;
    [JsonProperty] int extraPoint;
    [JsonProperty] int extraPointTemp;
    [JsonProperty] bool isSessionEnded;
    [JsonProperty] bool hasPremiumPurchased;
    [JsonProperty] bool hasLuxuryPurchased;
    [JsonProperty] List<int> freeRewardClaimed = [];
    [JsonProperty] List<int> premiumRewardClaimed = [];
    [JsonProperty] List<int> luxuryRewardClaimed = [];
    [JsonProperty] List<int> extraRewardClaimed = [];
    [JsonProperty] List<int> questClaimed = [];
    [JsonProperty] List<EventQuestRuntimeData> questProgression = [];
    [JsonProperty] public bool shouldOpenBanner;

    public BattlePassPayload(int eventId, long cycleEndUtc, IEnumerable<EventQuestRuntimeData> quests)
    {
        (this.eventId, this.cycleEndUtc, shouldOpenBanner) = (eventId, cycleEndUtc, true);
        questProgression.AddRange(quests);
        TriggerLastLoginUnix();
    }

    [JsonConstructor]
    BattlePassPayload()
    {
    }

    /// <summary>The season's <see cref="BattlePassBundleData.Pass_ID"/>.</summary>
    public int EventId => eventId;
    /// <summary>Until the season ends; below 0 when it is over.</summary>
    public long RemainingSeconds => cycleEndUtc - TimeUtils.ToUnix(NetworkTime.TimeNow);
    public bool IsSessionEnded => isSessionEnded;
    public bool HasPremiumPurchased => hasPremiumPurchased;
    public bool HasLuxuryPurchased => hasLuxuryPurchased;
    /// <summary>For the boxes that come after the last level.</summary>
    public int ExtraPoint => extraPoint;
    /// <summary>The same while no track is paid for: they count once one is.</summary>
    public int ExtraPointTemp => extraPointTemp;
    public IReadOnlyList<EventQuestRuntimeData> QuestProgression => questProgression;
    /// <summary>The points before they changed last.</summary>
    public int PrePoint { get => prePoint; set => prePoint = value; }

    public bool HasFreeClaimed(int level) => freeRewardClaimed.Contains(level);
    public bool HasPremiumClaimed(int level) => premiumRewardClaimed.Contains(level);
    public bool HasLuxuryClaimed(int level) => luxuryRewardClaimed.Contains(level);
    public bool HasExtraClaimed(int level) => extraRewardClaimed.Contains(level);
    public bool HasQuestClaimed(int questId) => questClaimed.Contains(questId);

    // These only note the claim. Who calls them gives the reward.
    public void ClaimFree(int level) => Claim(freeRewardClaimed, level, BattlePassTracking.TrackTypeFree);
    public void ClaimPremium(int level) => Claim(premiumRewardClaimed, level, BattlePassTracking.TrackTypePremium);
    public void ClaimLuxury(int level) => Claim(luxuryRewardClaimed, level, BattlePassTracking.TrackTypeLuxury);
    public void ClaimExtra(int level) => Claim(extraRewardClaimed, level, BattlePassTracking.TrackTypeExtra);

    /// <returns>False when it was claimed before.</returns>
    public bool ClaimQuest(int questId)
    {
        if (HasQuestClaimed(questId)) return false;
        questClaimed.Add(questId);
        BattlePassService.SavePayload(this, forceSave: false);
        return true;
    }

    public void PurchasePremium()
    {
        hasPremiumPurchased = true;
        OnPurchased(BattlePassTracking.TrackTypePremium);
    }

    public void PurchaseLuxury()
    {
        hasLuxuryPurchased = true;
        OnPurchased(BattlePassTracking.TrackTypeLuxury);
    }

    /// <summary>Notes how late it is. A clock that goes back changes nothing.</summary>
    public void TriggerLastLoginUnix()
    {
        if (!isSessionEnded) lastLoginUtc = Math.Max(lastLoginUtc, TimeUtils.ToUnix(NetworkTime.TimeNow));
    }

    /// <summary>No season ends later than one that begins now. A clock that was ahead has dated this one so.</summary>
    public bool ForgetFuture(long now, long latestEnd)
    {
        if (lastLoginUtc <= now && cycleEndUtc <= latestEnd) return false;
        (lastLoginUtc, cycleEndUtc) = (Math.Min(lastLoginUtc, now), Math.Min(cycleEndUtc, latestEnd));
        return true;
    }

    public bool CanEndSessionByTime => lastLoginUtc >= cycleEndUtc - EndsEarlier;

    /// <summary>Ends the season if its time is up.</summary>
    public void CheckEndSession()
    {
        if (isSessionEnded || !CanEndSessionByTime) return;
        isSessionEnded = true;
        BattlePassService.SavePayload(this, forceSave: true);
    }

    /// <summary>From here on the quest counts for the season.</summary>
    public void BeginTriggerQuestProgress(int questId, int progress)
    {
        foreach (var quest in questProgression.Where(quest => quest.questId == questId && !quest.isInitialized))
        {
            (quest.beginProgress, quest.isInitialized) = (progress, true);
            BattlePassService.SavePayload(this, forceSave: false);
        }
    }

    public EventQuestRuntimeData? GetQuestTracking(int questId) => questProgression.Find(quest => quest.questId == questId);

    public void AddExtraPoint(int points) => Add(ref extraPoint, points);
    public void AddExtraPointTemp(int points) => Add(ref extraPointTemp, points);

    void Add(ref int sum, int points)
    {
        if (points <= 0) return;
        sum += points;
        BattlePassService.SavePayload(this, forceSave: false);
    }

    void Claim(List<int> claimed, int level, string trackType)
    {
        if (claimed.Contains(level)) return;
        claimed.Add(level);
        BattlePassService.SavePayload(this, forceSave: false);
        BattlePassTracking.TrackRewardClaimed(this, level, trackType);
    }

    void OnPurchased(string trackType)
    {
        (extraPoint, extraPointTemp) = (extraPoint + extraPointTemp, 0);
        BattlePassService.SavePayload(this, forceSave: true);
        var (name, stage) = (BattlePassService.SeasonOf(this).TrackingName, BattlePassService.CurrentStage(this));
        BattlePassTracking.TrackBattlePassPurchased(name, BattlePassService.GetPassIndex(eventId), stage, trackType);
        for (var level = 1; level <= stage; level++) BattlePassTracking.TrackBattlePassLevelUp(name, BattlePassService.GetPassIndex(eventId), level);
    }
}
