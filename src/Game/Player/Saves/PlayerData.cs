namespace Game;

/// <summary>The player's progress and choices. The order of the members is their order in the file.</summary>
public class PlayerData
{
    /// <summary>The application that saved last.</summary>
    public string? Version;
    /// <summary>How many different days the player came.</summary>
    public int CheckinDay;
    public long LatestCheckinDay;
    public long DailyLoginLastClaimedTime;
    public short DailyLoginDay;
    public int DailyEnergyPurchaseCount;
    public int DailyEnergyAdsRewardCount;
    /// <summary>The day for which the two counts of energy stand.</summary>
    public ShopRefreshTime EnergyPurchaseTime = new(RefreshType.Daily);
    /// <summary>Hashes of the features' names.</summary>
    public List<int> UnlockedFeatures = [];
    public List<FTUEData> FtueDatas = [];
    /// <summary>The last talent learnt on each track; -1 before the first.</summary>
    public int TalentProgress0 = -1;
    public int TalentProgress1 = -1;
    /// <summary>The chapter that the player has reached, from 1.</summary>
    public OwnedResourceEntity MainCampaginProgress = new(0, 1);
    /// <summary>The chapter at which the next one is announced.</summary>
    public int NextChapterCheckVar = 2;
    public List<CampaignProgressData> CampaignProgressDatas = [];
    public List<int> CompletedLevelIds = [];
    public List<int> CompletedCampaignIds = [];
    public int WaveReachedInCurrentCampaign;
    public List<int> ClaimedCampaignRewards = [];
    public bool HasPurchaseAnyIap;
    /// <summary>The discount on advert removal: 0, 1 or 2.</summary>
    public int AdsRemovalLastOfferType;
    public long AdsRemovalAppearTime;
    public long FirstSubscriptionShownTime;
    public long LatestSubscriptionShownTime;
    public List<SubscriptionData> Subscriptions = [];
    public long LatestSubscriptionCardDiscountShownTime;
    public long LatestSubscriptionMidasDiscountShownTime;
    /// <summary>1 while the better recycle area is on.</summary>
    public int RecycleTier;
    /// <summary>1 while the better bench is on.</summary>
    public int BenchTier;
    public List<int> UnlockedBuffIds = [];
    public long SevenDaysUnlockedTime;
    // From the time of a single seven-day event; what is in them moves to SevenDayEvents.
    public int SevenDaysProgressQuestClaimedLevel;
    public int SevenDaysProgressBundleClaimedLevel;
    public List<SevenDayEventSaveData> SevenDayEvents = [];
    public bool SevenDaysTimelineCapped;
    public int SevenDaysTimelineDayOffset;
    public int CombatSpeedLevel;
    public PlayerDataDailyGift DailyGift = new();

    public SkipRollAnimation SkipRollAnim { get; set; } = new();
}
