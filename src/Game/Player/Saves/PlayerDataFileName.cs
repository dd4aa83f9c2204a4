namespace Game;

/// <summary>The names of the profile's records: of their files as well as of the profile's members that hold them. <see cref="SaveManager.AllDataFields"/> lists them all.</summary>
public static class PlayerDataFileName
{
    public const string PlayerData = "PlayerData";
    public const string PlayerDataShop = "PlayerDataShop";
    public const string PlayerDataAFK = "PlayerDataAFK";
    public const string PlayerDataGears = "PlayerDataGears";
    public const string CombatSaveData = "CombatSaveData";
    public const string EventDungeonProgress = "EventDungeonSaveData";
    public const string PlayerDataInventory = "PlayerDataInventory";
    public const string PlayerDataResources = "PlayerDataResources";
    public const string PlayerDataQuest = "PlayerDataQuest";
    public const string PlayerDataMail = "PlayerDataMail";
    public const string PlayerNewbieEvent = "PlayerNewbieEventData";
    public const string PlayerChainPackEvent = "PlayerChainPackEventData";
    public const string PlayerDataPendingRewards = "PlayerDataPendingRewards";
    public const string PlayerDataSeason = "PlayerDataSeason";
}
