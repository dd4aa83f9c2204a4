/*
 * Fills the static tables of the game from the raw data storage and guards that this happens once.
 * Initialize is the way in: it waits for a build that BuildAhead may have begun in the background,
 * and builds by itself if that one didn't succeed. Both ways run through BuildFromFiles and Build,
 * which assigns the tables in a fixed order and sets Initialized last. The fields _load, _failure
 * and _ahead record how far this got, and Forget resets them with the tables whenever
 * Engine.Changed is raised.
 */
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Game.Data;

public static partial class Database
{
    /// <summary>
    /// Set before a build in Initialize starts and kept until Forget, so a nested call returns
    /// instead of building again.
    /// </summary>
    static bool _load;
    static ExceptionDispatchInfo? _failure;
    static Task? _ahead;
    /// <summary>
    /// Each public property with a setter, paired with its value before any build. A private setter
    /// counts too, so Initialized is among them and Forget turns it back to false.
    /// </summary>
    static readonly (PropertyInfo Table, object? Empty)[] Tables;

    static Database()
    {
        // Field and property initializers run before this body, so the values read here are the
        // initial ones. Forget puts the very same objects back; a build must therefore assign new
        // collections and never fill the initial ones.
        Tables = [.. typeof(Database).GetProperties().Where(static table => table.CanWrite).Select(static table => (table, table.GetValue(null)))];
        Engine.Changed += Forget;
    }

    /// <summary>True when all tables stand.</summary>
    public static bool Initialized { get; private set; }

    /// <summary>Begins to build in the background, so that the start needn't wait for it.</summary>
    public static void BuildAhead()
    {
        // Repeated calls share one task, until EndAhead drops it.
        if (!Initialized) _ahead ??= Engine.Current.Background.Run(static () => BuildFromFiles(null));
    }

    /// <summary>Builds the database once. Every later call does nothing, or raises the error that stopped the first.</summary>
    /// <param name="report">For checking the tables: hears of all that they hold in vain.</param>
    public static void Initialize(DataReport? report = null)
    {
        // The order matters: a stored error comes first, then the wait for the background build,
        // and only then is Initialized worth asking. If the background build succeeded, the method
        // ends here; if it failed, Initialized and _load are both false and the tables are built
        // again below. The report hears only of a build that runs here.
        _failure?.Throw();
        EndAhead();
        if (_load || Initialized) return;

        _load = true;
        try
        {
            BuildFromFiles(report);
        }
        catch (Exception error)
        {
            // Captured rather than kept as a plain exception, so that later calls raise it with
            // the stack trace of the first failure.
            _failure = ExceptionDispatchInfo.Capture(error);
            throw;
        }
    }

    static void BuildFromFiles(DataReport? report)
    {
        var storage = new RawDataStorage(report);
        storage.Initialize();
        Build(storage);
    }

    /// <summary>Converters read what stands already, so the order counts.</summary>
    internal static void Build(RawDataStorage storage)
    {
        try
        {
            BuildTables(storage);
        }
        catch (Exception error)
        {
            // The error that Locate returns takes the place of the caught one, so it is what
            // Initialize stores and its callers see.
            throw storage.Locate(error);
        }
        // Reached only when every table was assigned. After an error it stays false, while the
        // tables assigned up to then keep their new contents until the next build or Forget.
        Initialized = true;
    }

    /// <summary>As if nothing had ever been built.</summary>
    internal static void Forget()
    {
        // Waits first, because a background build still running could otherwise fill tables that
        // were just emptied.
        EndAhead();
        (_load, _failure) = (false, null);
        foreach (var (table, empty) in Tables) table.SetValue(null, empty);
    }

    // What went wrong there goes wrong again when somebody needs the tables, and is heard of then.
    static void EndAhead()
    {
        // The task from WhenAny completes normally even if the build inside it failed, so this
        // waits without throwing. Waiting on the build directly would raise its error here, and
        // Initialize would never get to its own attempt.
        if (_ahead is { } ahead) Task.WhenAny(ahead).Wait();
        _ahead = null;
    }

    /// <summary>
    /// Runs from top to bottom, each step free to use the tables above it. InitializeResources
    /// needs AllRewardBundles, and InitializeShopPacks needs AllShopPacks. Before moving a line,
    /// check which tables its converter reads: one that isn't assigned yet still has its initial
    /// value.
    /// </summary>
    static void BuildTables(RawDataStorage storage)
    {
        AllRewardPacks = storage.GetRewardDatas();
        AllRewardBundles = storage.GetRewardBundleDatas();
        AllCombatChests = storage.GetCombatChestDatas();
        AllCombatShops = storage.GetCombatShopDatas();
        AllLevels = storage.GetLevelRawDatas();
        AllCampaigns = storage.GetCampaignDatas();
        AllSpawns = storage.GetSpawnDatas();
        AllMonsterClasses = storage.GetMonsterClassDatas();
        AllMonsterLevels = storage.GetMonsterLevelDatas();
        AllMonsterBehaviours = storage.GetMonsterBehaviourDatas();
        AllMonsters = storage.GetMonsterRawDatas();
        AllSkills = storage.GetSkillDatas();
        AllGears = storage.GetGearDatas();
        AllGearMerges = storage.GetGearMergeDatas();
        // One reading yields two tables, the upgrades and the cards, so they have to be assigned
        // together; the talents below work the same way.
        AllGearUpgrade = storage.GetGearUpgradeDatas(out var cards);
        AllGearCards = cards;
        AllGearMasteries = storage.GetGearMasteryDatas();
        AllBuffs = storage.GetBuffDatas();
        AllStats = storage.GetStatDatas();
        AllCharacterSpecialUpgrades = storage.GetCharacterSpecialUpgradeDatas();
        AllEquipmentPrices = storage.GetEquipmentPriceDatas();
        AllAscendData = storage.GetAscendDatas();
        RerollPrices = storage.GetRerollPriceDatas();
        ElementCounterMod = storage.GetElementalCounterMod();
        AllEventUnlocks = storage.GetEventUnlockDatas();
        AllEventTickets = storage.GetEventTicketDatas();
        AllEventDungeons = storage.GetEventDungeonDatas();
        InitializeResources(storage);
        AllEquipmentUpgradeDatas = storage.GetUpgradeDatas();
        AllShopPacks = storage.GetShopDatas();
        InitializeShopPacks();
        AllTalents = storage.GetTalentDatas(out var lastNormalTalents);
        LastNormalTalentByLevel = lastNormalTalents;
        PlayerExp = storage.GetPlayerExpDatas();
        SlotPrice = storage.GetSlotPrice();
        GachaChestDatas = storage.GetGachaChestDatas();
        GachaDatas = storage.GetGachaDatas();
        RecycleValues = storage.GetCombatRecycleValue();
        AllGearTags = storage.GetGearTagDatas();
        AllPatrols = storage.GetPatrolDatas();
        EventDungeon_DungeonConfigs = storage.GetEventDungeonConfig();
        EventDungeon_UnlockConfigs = storage.GetEventDungeonUnlockConfig();
        AllKingdomBuildingDatas = storage.GetKingdomBuildingDatas();
        AllDialogueDatas = storage.GetDialogueLocationDatas();
        AllBattlePassBundleData = storage.GetBattlePassDatas();
        AllBattlePassQuestData = storage.GetBattlePassQuestData();
        AllBattlePassLevelData = storage.GetBattlePassLevelData(isExtraReward: false);
        AllBattlePassExtraLevelData = storage.GetBattlePassLevelData(isExtraReward: true);
        AllNewbiePackData = storage.GetNewbiePackData();
        AllGeneralPackData = storage.GetGeneralPackData();
        AllChainPacks = storage.GetChainPackData();
        AllStarBreakPacks = storage.GetStarBreakDatas();
        AllDailyGifts = storage.GetDailyGiftDatas();
        AllMailConfigs = storage.GetMailConfigDatas();
        AllQuestDatas = storage.GetQuestDatas();
        AllSevenDayQuestDatas = storage.GetDailyQuestDatas();
        AllSevenDayBundleDatas = storage.GetSevenDayBundleDatas();
        AllSevenDaysProgressDatas = storage.GetSevenDaysProgressDatas();
        AllSevenDaysBundleProgressDatas = storage.GetSevenDaysBundleProgressDatas();
        AllSevenDayEventConfigs = storage.GetSevenDayEventConfigs();
    }

    /// <summary>Currencies, equipment and bundles share one range of ids: one that is used twice is an error.</summary>
    static void InitializeResources(RawDataStorage storage)
    {
        // Add throws on an id already present, where the indexer would silently replace the entry:
        // a currency and a bundle that both had id 5 would stop the build. Entries stand in the
        // order currencies, equipment, bundles, and AllResources is assigned only once the
        // collection is complete.
        var resources = new OrderedDictionary<int, ResourceEntity>();
        foreach (var (id, currency) in storage.GetCurrencyDatas()) resources.Add(id, currency);
        AllEquipments = storage.GetEquipmentDatas();
        foreach (var (id, equipment) in AllEquipments) resources.Add(id, equipment);
        foreach (var (id, bundle) in AllRewardBundles) resources.Add(id, bundle);
        AllResources = resources;
    }

    static void InitializeShopPacks()
    {
        // Both are selections made once from AllShopPacks, in its order; they don't follow if that
        // table is replaced later. A pack that meets both conditions stands in both.
        SubscriptionShopPacks = Where(pack => pack.SubscriptionId > 0);
        SevenDayBundleShopPacks = Where(pack => pack.Category == ShopCategory.SevenDayChallengeBundle);

        static OrderedDictionary<int, ShopPackData> Where(Func<ShopPackData, bool> condition) => new(AllShopPacks.Where(entry => condition(entry.Value)));
    }
}
