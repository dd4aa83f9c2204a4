/*
 * Holds the game's tables as static properties that other code can read and only this class can
 * assign. Each property starts as an empty collection or as an object built from an empty list, so
 * a read before loading meets no null. Loading itself depends on what is here already:
 * RawDataStorage.ToMonster takes classes from AllMonsterClasses, so these have to be assigned
 * before monsters are read. Several properties share one type, so a table assigned to the wrong
 * one still compiles.
 */
namespace Game.Data;

/// <summary>
/// Everything that the tables say, by id and in the order of the tables. Built once at the start, then only read.
/// Before that the tables are empty.
/// </summary>
public static partial class Database
{
    /// <summary>By their <see cref="Campaign.Index"/>.</summary>
    public static IReadOnlyList<Campaign> AllCampaigns { get; private set; } = [];
    public static IReadOnlyList<LevelData> AllLevels { get; private set; } = [];
    /// <summary>
    /// Several spawns can stand under one key, so each value is a List. Only the outer dictionary
    /// is read-only: sorting or adding to a value in place would change it for the other readers,
    /// so work on a copy.
    /// </summary>
    public static IReadOnlyDictionary<int, List<SpawnData>> AllSpawns { get; private set; } = Empty<int, List<SpawnData>>();
    /// <summary>
    /// A monster holds its class as an object, taken from AllMonsterClasses when it was built, but
    /// its skills and behaviour only as ids to look up in their own tables.
    /// </summary>
    public static IReadOnlyDictionary<int, MonsterData> AllMonsters { get; private set; } = Empty<int, MonsterData>();
    /// <summary>
    /// Has to be filled before RawDataStorage.GetMonsterRawDatas runs: against the empty starting
    /// table the first class lookup there throws KeyNotFoundException.
    /// </summary>
    public static IReadOnlyDictionary<int, MonsterClassData> AllMonsterClasses { get; private set; } = Empty<int, MonsterClassData>();
    /// <summary>
    /// Keyed by level. The reader drops rows with level 0, so a lookup for 0 finds nothing.
    /// </summary>
    public static IReadOnlyDictionary<int, MonsterLevelData> AllMonsterLevels { get; private set; } = Empty<int, MonsterLevelData>();
    /// <summary>
    /// RawDataStorage sorts each list by Piority when it groups the rows, so that order holds as
    /// long as nobody rearranges a list.
    /// </summary>
    public static IReadOnlyDictionary<int, List<MonsterBehaviourData>> AllMonsterBehaviours { get; private set; } = Empty<int, List<MonsterBehaviourData>>();
    /// <summary>
    /// An id that a monster names can be missing here, because the reader leaves out a skill with a
    /// wrong cell. TryGetValue copes with that; the indexer would throw.
    /// </summary>
    public static IReadOnlyDictionary<int, SkillData> AllSkills { get; private set; } = Empty<int, SkillData>();
    public static IReadOnlyDictionary<int, GearData> AllGears { get; private set; } = Empty<int, GearData>();
    public static IReadOnlyDictionary<int, GearMergeData> AllGearMerges { get; private set; } = Empty<int, GearMergeData>();
    public static IReadOnlyDictionary<int, List<GearUpgradeData>> AllGearUpgrade { get; private set; } = Empty<int, List<GearUpgradeData>>();
    public static IReadOnlyDictionary<int, GearMasteryData> AllGearMasteries { get; private set; } = Empty<int, GearMasteryData>();
    /// <summary>The gear chests.</summary>
    public static IReadOnlyDictionary<int, ChestData> AllCombatChests { get; private set; } = Empty<int, ChestData>();
    /// <summary>The trait shops.</summary>
    public static IReadOnlyDictionary<int, CombatChestData> AllCombatShops { get; private set; } = Empty<int, CombatChestData>();
    public static IReadOnlyDictionary<int, BuffData> AllBuffs { get; private set; } = Empty<int, BuffData>();
    /// <summary>By <see cref="StatName"/>. Prototypes: whoever changes a stat copies it first.</summary>
    public static IReadOnlyDictionary<int, Stat> AllStats { get; private set; } = Empty<int, Stat>();
    public static IReadOnlyList<SpecialUpgradeData> AllCharacterSpecialUpgrades { get; private set; } = [];
    public static IReadOnlyDictionary<int, AscendData> AllAscendData { get; private set; } = Empty<int, AscendData>();
    public static IReadOnlyList<EquipmentPriceData> AllEquipmentPrices { get; private set; } = [];
    public static IReadOnlyDictionary<int, RewardPack> AllRewardPacks { get; private set; } = Empty<int, RewardPack>();
    public static IReadOnlyDictionary<int, RewardBundleData> AllRewardBundles { get; private set; } = Empty<int, RewardBundleData>();
    public static RerollPriceData RerollPrices { get; private set; } = new([]);
    public static ElementCounterMod ElementCounterMod { get; private set; } = new([]);
    public static IReadOnlyDictionary<int, EventUnlockData> AllEventUnlocks { get; private set; } = Empty<int, EventUnlockData>();
    public static IReadOnlyDictionary<int, EventTicketData> AllEventTickets { get; private set; } = Empty<int, EventTicketData>();
    /// <summary>
    /// One entry per dungeon, though the table has a row per level: the reader folds the rows of
    /// one id into the entry's LevelData.
    /// </summary>
    public static IReadOnlyDictionary<int, EventDungeonData> AllEventDungeons { get; private set; } = Empty<int, EventDungeonData>();
    /// <summary>
    /// Keyed by dungeon id with one entry each, whereas EventDungeon_DungeonConfigs keeps each
    /// difficulty row as an entry of its own.
    /// </summary>
    public static IReadOnlyDictionary<int, EventDungeonUnlockViewState> EventDungeon_UnlockConfigs { get; private set; } = Empty<int, EventDungeonUnlockViewState>();
    public static IReadOnlyList<EventDungeonViewState> EventDungeon_DungeonConfigs { get; private set; } = [];
    public static IReadOnlyDictionary<int, ShopPackData> AllShopPacks { get; private set; } = Empty<int, ShopPackData>();
    public static IReadOnlyDictionary<int, ShopPackData> SubscriptionShopPacks { get; private set; } = Empty<int, ShopPackData>();
    public static IReadOnlyDictionary<int, ShopPackData> SevenDayBundleShopPacks { get; private set; } = Empty<int, ShopPackData>();
    /// <summary>By their <see cref="TalentData.Order"/>.</summary>
    public static IReadOnlyList<TalentData> AllTalents { get; private set; } = [];
    public static IReadOnlyDictionary<int, TalentData> LastNormalTalentByLevel { get; private set; } = Empty<int, TalentData>();
    public static PlayerExpData PlayerExp { get; private set; } = new([]);
    /// <summary>Currencies, equipment and reward bundles together.</summary>
    public static IReadOnlyDictionary<int, ResourceEntity> AllResources { get; private set; } = Empty<int, ResourceEntity>();
    public static IReadOnlyDictionary<int, EquipmentData> AllEquipments { get; private set; } = Empty<int, EquipmentData>();
    public static IReadOnlyDictionary<int, EquipmentUpgradeData> AllEquipmentUpgradeDatas { get; private set; } = Empty<int, EquipmentUpgradeData>();
    /// <summary>The resources that gear upgrades ask for as cards.</summary>
    public static IReadOnlySet<int> AllGearCards { get; private set; } = new HashSet<int>();
    public static SlotPrice SlotPrice { get; private set; } = new([]);
    public static IReadOnlyList<GachaData> GachaDatas { get; private set; } = [];
    public static IReadOnlyDictionary<int, List<GachaChestData>> GachaChestDatas { get; private set; } = Empty<int, List<GachaChestData>>();
    public static RecycleValues RecycleValues { get; private set; } = new([]);
    /// <summary>By the tag in lower case.</summary>
    public static IReadOnlyDictionary<string, GearTagData> AllGearTags { get; private set; } = Empty<string, GearTagData>();
    public static IReadOnlyList<PatrolData> AllPatrols { get; private set; } = [];
    public static IReadOnlyDictionary<int, KingdomBuildingData> AllKingdomBuildingDatas { get; private set; } = Empty<int, KingdomBuildingData>();
    public static IReadOnlyDictionary<int, QuestData> AllQuestDatas { get; private set; } = Empty<int, QuestData>();
    /// <summary>
    /// Sorted by QuestId, which need not be the order of display: for that each entry carries
    /// DisplayOrder.
    /// </summary>
    public static IReadOnlyList<SevenDayQuestData> AllSevenDayQuestDatas { get; private set; } = [];
    public static IReadOnlyList<SevenDayBundleData> AllSevenDayBundleDatas { get; private set; } = [];
    public static IReadOnlyList<SevenDaysProgressData> AllSevenDaysProgressDatas { get; private set; } = [];
    /// <summary>
    /// Same record type as AllSevenDaysProgressDatas but read from a table of its own, so the two
    /// must not be mixed: equal event ids and levels can occur in both.
    /// </summary>
    public static IReadOnlyList<SevenDaysProgressData> AllSevenDaysBundleProgressDatas { get; private set; } = [];
    public static IReadOnlyList<SevenDayEventConfig> AllSevenDayEventConfigs { get; private set; } = [];
    public static IReadOnlyList<DialogueLocationData> AllDialogueDatas { get; private set; } = [];
    public static IReadOnlyList<BattlePassBundleData> AllBattlePassBundleData { get; private set; } = [];
    public static IReadOnlyDictionary<int, List<BattlePassQuestData>> AllBattlePassQuestData { get; private set; } = Empty<int, List<BattlePassQuestData>>();
    public static IReadOnlyDictionary<int, List<BattlePassLevelData>> AllBattlePassLevelData { get; private set; } = Empty<int, List<BattlePassLevelData>>();
    public static IReadOnlyDictionary<int, List<BattlePassLevelData>> AllBattlePassExtraLevelData { get; private set; } = Empty<int, List<BattlePassLevelData>>();
    public static IReadOnlyDictionary<int, List<NewbiePackData>> AllNewbiePackData { get; private set; } = Empty<int, List<NewbiePackData>>();
    public static IReadOnlyDictionary<GeneralFeature, List<GeneralPackData>> AllGeneralPackData { get; private set; } = Empty<GeneralFeature, List<GeneralPackData>>();
    public static IReadOnlyDictionary<int, List<ChainPackConfig>> AllChainPacks { get; private set; } = Empty<int, List<ChainPackConfig>>();
    public static IReadOnlyDictionary<int, DailyGiftData> AllDailyGifts { get; private set; } = Empty<int, DailyGiftData>();
    public static IReadOnlyDictionary<int, MailConfigData> AllMailConfigs { get; private set; } = Empty<int, MailConfigData>();
    public static IReadOnlyDictionary<int, StarBreakPackData> AllStarBreakPacks { get; private set; } = Empty<int, StarBreakPackData>();

    /// <summary>
    /// Gives the one cached empty dictionary of a type pair, so the properties need no instance of
    /// their own at the start. TryGetValue on it answers false and the indexer throws
    /// KeyNotFoundException. It cannot be filled: loading has to assign another dictionary to the
    /// property. The notnull constraint is there because ReadOnlyDictionary demands it of its key.
    /// </summary>
    static IReadOnlyDictionary<TKey, T> Empty<TKey, T>() where TKey : notnull => System.Collections.ObjectModel.ReadOnlyDictionary<TKey, T>.Empty;
}
