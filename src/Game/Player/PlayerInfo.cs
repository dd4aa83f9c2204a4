namespace Game;

/// <summary>
/// The player's profile: everything that outlives the game, and what is rebuilt from it at every start. Each area has a
/// file of its own. An operation changes its record in place and queues it; times are stored as the seconds that the
/// local clock shows, so that days change at midnight.
/// </summary>
public partial class PlayerInfo : IResourceProfile, IDisposable
{
    static readonly string ApplicationVersion = typeof(PlayerInfo).Assembly.GetName().Version!.ToString(3);

    static PlayerInfo() => Engine.Changed += static () => (OnRewardReceivedGlobal, OnSkipRollAnimationChanged) = (null, null);

    // What ends with the profile: intervals and listeners.
    readonly CompositeDisposable _disposableBag = [];

    // The records. Each has a file with the name of its member.
    public PlayerData PlayerData = new();
    public PlayerDataInventory PlayerDataInventory = new();
    public PlayerDataResources PlayerDataResources = new();
    public PlayerDataShop PlayerDataShop = new();
    public PlayerDataAFK PlayerDataAFK = new();
    public PlayerDataGears PlayerDataGears = new();
    public CombatSaveData CombatSaveData = new();
    public EventDungeonSaveData EventDungeonSaveData = new();
    public PlayerDataQuest PlayerDataQuest = new();
    public PlayerDataMail PlayerDataMail = new();
    public PlayerNewbieEventData PlayerNewbieEventData = new();
    public PlayerChainPackEventData PlayerChainPackEventData = new();
    public PlayerDataPendingRewards PlayerDataPendingRewards = new();
    public PlayerDataSeason PlayerDataSeason = new();

    /// <summary>Small values of any feature. They last as long as the game runs: no record holds them.</summary>
    public GenericStringKeySaveListService StringKeySaveService { get; } = new(new());

    /// <summary>A copy of every stat of the table, with what equipment and talents add.</summary>
    public List<Stat> Stats { get; private set; } = [];

    /// <summary>Once, after loading. The order counts: stats before what changes them, equipment before talents, all before the refill.</summary>
    public void Initialize()
    {
        Database.Initialize();
        Scenes.SceneLoaded += scene =>
        {
            if (scene.Name.Equals("Home", StringComparison.OrdinalIgnoreCase)) CheckIn();
        };
        VerifyCompletedCampaignData();
        Stats = [.. Database.AllStats.Values.Select(stat => new Stat(stat))];
        InitializeEquipmentInventory();
        InitializeLevel();
        InitializeTalents();
        InitializeAFKReward();
        InitializeAutoRefillUpdate();
        InitializeClock();
        InitializeFirstGears();
        InitializeOffers();
        InitializeGacha();
        if (GlobalConfigs.IsDeveloperMode) ApplyDeveloperMode();
    }

    // What quests count.
    partial void TrackResourceSpent(int resourceId, int change);
    partial void TrackPlayerLogin(int dayCount);
    partial void TrackCampaignCleared(int campaignId);
    partial void TrackCampaignProgress(int progress);
    partial void TrackDungeonCleared(int dungeonId, int level);

    /// <summary>Null when the table has no such stat.</summary>
    public Stat? GetStat(int id) => Stats.Find(stat => stat.Id == id);
    public Stat? GetStat(StatName statName) => GetStat((int)statName);
    Stat IResourceProfile.GetStat(StatName statName) => GetStat(statName) ?? Database.GetStat(statName);

    public event Action? OnStatChanged;
    public event Action? OnGearStatChangedEvent;
    public void TriggerStatChanged() => OnStatChanged?.Invoke();
    public void TriggerGearStatChanged() => OnGearStatChangedEvent?.Invoke();

    public static long GetTimeNowInLong() => TypeConverter.ConvertDateTimeToEpoch(NetworkTime.TimeNow);
    public static long GetTimeNowSub1DayInLong() => TypeConverter.ConvertDateTimeToEpoch(NetworkTime.TimeNow.AddDays(-1));

    /// <summary>Queues a record; it reaches the disk with the next flush.</summary>
    public void Save(string fileName, object objectToSave)
    {
        PlayerData.Version = ApplicationVersion;
        SaveManager.Instance.AddSaveOrder(fileName, objectToSave);
    }

    public void SavePlayerData() => Save(PlayerDataFileName.PlayerData, PlayerData);
    public void SaveItems() => Save(PlayerDataFileName.PlayerDataInventory, PlayerDataInventory);
    public void SaveResources() => Save(PlayerDataFileName.PlayerDataResources, PlayerDataResources);
    public void SaveShop() => Save(PlayerDataFileName.PlayerDataShop, PlayerDataShop);
    public void SavePlayerAfk() => Save(PlayerDataFileName.PlayerDataAFK, PlayerDataAFK);
    public void SaveGears() => Save(PlayerDataFileName.PlayerDataGears, PlayerDataGears);
    public void SaveCombatSaveData() => Save(PlayerDataFileName.CombatSaveData, CombatSaveData);
    public void SaveEventDungeonProgress() => Save(PlayerDataFileName.EventDungeonProgress, EventDungeonSaveData);
    public void SaveQuest() => Save(PlayerDataFileName.PlayerDataQuest, PlayerDataQuest);
    public void SaveMail() => Save(PlayerDataFileName.PlayerDataMail, PlayerDataMail);
    public void SaveNewbie() => Save(PlayerDataFileName.PlayerNewbieEvent, PlayerNewbieEventData);
    public void SaveChainPack() => Save(PlayerDataFileName.PlayerChainPackEvent, PlayerChainPackEventData);
    public void SavePendingRewards() => Save(PlayerDataFileName.PlayerDataPendingRewards, PlayerDataPendingRewards);
    public void SaveSeason() => Save(PlayerDataFileName.PlayerDataSeason, PlayerDataSeason);

    public void SaveAll()
    {
        PlayerData.Version = ApplicationVersion;
        SaveManager.Instance.AddAll(this);
    }

    /// <summary>The run is over: nothing of it can be resumed.</summary>
    public void RemoveCombatSaveData()
    {
        CombatGold.Value = 0;
        CombatSaveData = new();
        GoldCaveGoldCoin.Value = 0;
        SaveCombatSaveData();
    }

    /// <summary>A run that can't be played is offered no more. It is kept beside the records, where somebody may look into it.</summary>
    public void SetCombatSaveDataAside()
    {
        try
        {
            if (CombatSaveData.CampaignId != 0) SaveLoadManager.Save(CombatSaveData, PlayerDataFileName.CombatSaveData + ".damaged", SaveManager.SaveFolder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error($"The broken run couldn't be kept: {error.Message}"); }
        RemoveCombatSaveData();
    }

    public void Dispose() => _disposableBag.Dispose();

    // For developers: everything open, and plenty to spend.
    void ApplyDeveloperMode()
    {
        const int chapters = 99, wealth = 100_000;
        foreach (var campaign in Database.AllCampaigns)
            if (campaign.Index < chapters) CompleteCampaign(campaign.Id);
        while (GetMainCampaignProgress() < chapters) IncreaseMainCampaignProgress();
        foreach (var id in new[] { ResourceId.Gold, ResourceId.Gems })
            if (GetResource(id).Value < wealth) ReceiveResource(id, wealth - GetResource(id).Value, "none");
    }
}
