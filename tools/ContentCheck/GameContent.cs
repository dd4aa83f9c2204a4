/*
 * Gathers what the rules need for one check: the raw tables, each wrapped in a Table with its
 * name, its rows and the selector of its id, and a Names for each other kind of thing that a cell
 * may point to. ContentChecker.Check creates one instance and hands it to the rule classes, so
 * they share the same Table and Names objects, and with them the misses a Names has collected. It
 * has to be created after Database.Build, because Resources copies the keys of
 * Database.AllResources at construction. An id need not be unique: some tables go by a group, an
 * event or a chapter.
 */
using Newtonsoft.Json.Linq;

namespace Mislaid.ContentCheck;

/// <summary>All tables by what they are about, and everything else that a cell may name.</summary>
sealed class GameContent(RawDataStorage tables, DataReport report)
{
    // Runs.
    public Table<ExcelCampaignData> Chapters { get; } = new("CampaignConfig", tables.CampaignRawDatas, row => row.ID, report);
    /// <summary>Several rows share an id: the waves of one chapter or dungeon level.</summary>
    public Table<ExcelLevelData> Waves { get; } = new("LevelConfig", tables.LevelRawDatas, row => row.ID, report);
    /// <summary>
    /// The id is that of the group, so whoever names a spawn names a group and not a single row.
    /// </summary>
    public Table<ExcelSpawnData> Spawns { get; } = new("SpawnConfig", tables.SpawnRawDatas, row => row.Spawn_Group_ID, report);
    /// <summary>
    /// The row types of this table and the next are easily mixed up: ExcelChestData is a row of
    /// CombatChestConfig, while ExcelCombatChestData is one of CombatShopConfig.
    /// </summary>
    public Table<ExcelChestData> GearChests { get; } = new("CombatChestConfig", tables.CombatChestRawDatas, row => row.ID, report);
    /// <summary>
    /// Waves name these rows in Shop_ID, several at a time with ";" between them. ChapterRules
    /// reads from their rates which rarities a pick can draw.
    /// </summary>
    public Table<ExcelCombatChestData> TraitShops { get; } = new("CombatShopConfig", tables.CombatShopRawDatas, row => row.ID, report);
    /// <summary>
    /// A row is one level of a trait. Group_ID ties the levels together, so a rule about a whole
    /// trait has to compare the rows of its group.
    /// </summary>
    public Table<ExcelBuffData> Traits { get; } = new("BuffConfig", tables.BuffRawDatas, row => row.ID, report);
    /// <summary>
    /// These rows have no named id: the first entry of data serves as one, so data must not be
    /// empty.
    /// </summary>
    public Table<ExcelRerollPriceData> RerollPrices { get; } = new("RerollPriceConfig", tables.RerollPriceRawDatas, row => row.data[0], report);
    public Table<ExcelSlotPriceData> SlotPrices { get; } = new("SlotPriceConfig", tables.SlotPriceRawDatas, row => row.Slot, report);
    public Table<ExcelCombatRecycleValueData> RecycleValues { get; } = new("CombatRecycleValueConfig", tables.CombatRecycleValueRawDatas, row => row.Level, report);

    // Fights.
    public Table<ExcelSkillData> Skills { get; } = new("SkillConfig", tables.SkillRawDatas, row => row.ID, report);
    public Table<ExcelMonsterData> Monsters { get; } = new("MonsterConfig", tables.MonsterRawDatas, row => row.ID, report);
    public Table<ExcelMonsterClassData> MonsterClasses { get; } = new("MonsterClassConfig", tables.MonsterClassRawDatas, row => row.ID, report);
    public Table<ExcelMonsterLevelData> MonsterLevels { get; } = new("MonsterLevelConfig", tables.MonsterLevelRawDatas, row => row.Level, report);
    public Table<ExcelMonsterBehaviourData> Behaviours { get; } = new("MonsterBehaviourConfig", tables.MonsterBehaviourRawDatas, row => row.Id, report);
    public Table<ExcelElementalData> Elements { get; } = new("ElementalModConfig", tables.ElementalModRawDatas, row => row.Type, report);
    public Table<ExcelStatData> Stats { get; } = new("StatConfig", tables.StatRawDatas, row => row.ID, report);

    // Gears.
    public Table<ExcelGearData> Gears { get; } = new("GearConfig", tables.GearRawDatas, row => row.ID, report);
    /// <summary>
    /// As in RerollPrices, the first entry of data is the id.
    /// </summary>
    public Table<ExcelGearMergeData> Merges { get; } = new("GearMergeConfig", tables.GearMergeRawDatas, row => row.data[0], report);
    public Table<ExcelGearTagData> GearTags { get; } = new("GearTagConfig", tables.GearTagRawDatas, row => row.Tag, report);
    public Table<ExcelGearUpgradeData> GearUpgrades { get; } = new("GearUpgradeConfig", tables.GearUpgradeRawDatas, row => row.ID, report);
    /// <summary>
    /// Goes by the group of gears, so the ID of a single gear is not what leads here.
    /// </summary>
    public Table<ExcelGearMasteryData> Masteries { get; } = new("GearMasteryConfig", tables.GearMasteryRawDatas, row => row.Gear_Group_ID, report);
    public Table<ExcelStarBreakData> StarBreaks { get; } = new("StarBreakConfig", tables.StarBreakRawDatas, row => row.ID, report);
    public Table<ExcelKingdomBuildingData> Buildings { get; } = new("BuildingConfig", tables.BuildingRawDatas, row => row.Id, report);

    // What the player owns and becomes.
    public Table<ExcelCurrencyData> Currencies { get; } = new("CurrencyConfig", tables.CurrencyRawDatas, row => row.Id, report);
    /// <summary>
    /// DailyRules asks whether any row with the wanted ID holds the currency of an event, so one
    /// such row is enough.
    /// </summary>
    public Table<ExcelRewardData> RewardPacks { get; } = new("RewardConfig", tables.RewardRawDatas, row => row.ID, report);
    /// <summary>
    /// Use these ids only where a cell must hold a bundle. Cells that may also hold a currency or
    /// equipment are checked against Resources.
    /// </summary>
    public Table<ExcelRewardBundleData> Bundles { get; } = new("RewardBundleConfig", tables.RewardBundleRawDatas, row => row.Id, report);
    public Table<ExcelEquipmentData> Equipment { get; } = new("EquipmentConfig", tables.EquipmentRawDatas, row => row.Id, report);
    public Table<ExcelEquipmentUpgradeData> EquipmentUpgrades { get; } = new("EquipmentUpgradeConfig", tables.EquipmentUpgradeRawDatas, row => row.ID, report);
    public Table<ExcelEquipmentPriceData> EquipmentPrices { get; } = new("EquipmentPriceConfig", tables.EquipmentPriceRawDatas, row => row.ID, report);
    public Table<ExcelAscendData> Ascends { get; } = new("AscendConfig", tables.AscendRawDatas, row => row.ID, report);
    public Table<ExcelCharacterSpecialUpgradeData> HeroUpgrades { get; } = new("CharacterSpecialUpgradeConfig", tables.CharacterSpecialUpgradeRawDatas, row => row.ID, report);
    public Table<ExcelTalentData> Talents { get; } = new("TalentConfig", tables.TalentRawDatas, row => row.ID, report);
    public Table<ExelPlayerExpData> PlayerLevels { get; } = new("PlayerExpConfig", tables.PlayerExpRawDatas, row => row.Level, report);

    // Shop and season.
    public Table<ExcelShopData> ShopPacks { get; } = new("ShopConfig", tables.ShopRawDatas, row => row.Id, report);
    public Table<ExcelGachaData> Chests { get; } = new("GachaConfig", tables.GachaRawDatas, row => row.Chest_ID, report);
    /// <summary>
    /// Chest_ID is the key of Chests as well: it says which chest a row belongs to, not which row
    /// it is.
    /// </summary>
    public Table<ExcelGachaChestData> ChestItems { get; } = new("GachaChestConfig", tables.GachaChestRawDatas, row => row.Chest_ID, report);
    public Table<BattlePassBundleData> Seasons { get; } = new("BattlePassConfig", tables.BattlePassRawDatas, row => row.Pass_ID, report);
    /// <summary>
    /// The id names the season that a level belongs to, so it does not identify the level by
    /// itself.
    /// </summary>
    public Table<BattlePassLevelData> SeasonLevels { get; } = new("BattlePassLevelConfig", tables.BattlePassLevelRawDatas, row => row.Pass_ID, report);
    /// <summary>
    /// These quests share their numbers with WeekQuests, and the profile keeps one progress for
    /// each number. DailyRules therefore refuses a Quest_ID that stands in both tables.
    /// </summary>
    public Table<BattlePassQuestData> SeasonQuests { get; } = new("BattlePassQuestConfig", tables.BattlePassQuestRawDatas, row => row.Quest_ID, report);
    public Table<GeneralPackData> Offers { get; } = new("GeneralPackConfig", tables.GeneralPackRawDatas, row => row.GroupID, report);
    public Table<ExcelNewbiePackData> NewbieDays { get; } = new("NewbiePackConfig", tables.NewbiePackRawDatas, row => row.Pack_ID, report);
    public Table<ExcelChainPackData> ChainSteps { get; } = new("ChainPackConfig", tables.ChainPackRawDatas, row => row.GroupID, report);

    // Dungeons and days.
    public Table<ExcelEventDungeonUnlockData> Dungeons { get; } = new("DungeonUnlockConfig", tables.DungeonUnlockRawDatas, row => row.Dungeon_ID, report);
    /// <summary>
    /// Dungeon_ID alone does not pick a level. It takes Dungeon_Level too, as in the quest target
    /// "40101;1", which means level 1 of dungeon 40101.
    /// </summary>
    public Table<ExcelEventDungeonData> DungeonLevels { get; } = new("DungeonConfig", tables.DungeonRawDatas, row => row.Dungeon_ID, report);
    public Table<ExcelEventUnlockData> DailyEvents { get; } = new("EventUnlockConfig", tables.EventUnlockRawDatas, row => row.ID, report);
    public Table<ExcelEventTicketData> DailyEventTickets { get; } = new("EventTicketConfig", tables.EventTicketRawDatas, row => row.Event_ID, report);
    public Table<ExcelEventDungeonConfig> DailyEventLevels { get; } = new("EventDungeonConfig", tables.EventDungeonRawDatas, row => row.ID, report);
    /// <summary>
    /// What Quest_Target means depends on Condition_Type, so DailyRules first picks the rows of one
    /// type and then checks their targets.
    /// </summary>
    public Table<ExcelQuestData> Quests { get; } = new("QuestConfig", tables.QuestRawDatas, row => row.ID, report);
    public Table<ExcelSevenDayEventConfig> Weeks { get; } = new("SevenDayEventConfig", tables.SevenDayEventRawDatas, row => row.Event_ID, report);
    /// <summary>
    /// Puts a quest of QuestConfig on a day of an event. Quest_ID is thus the id here and at the
    /// same time a name that must exist in Quests.
    /// </summary>
    public Table<ExcelSevenDayQuestData> WeekQuests { get; } = new("Quest7DaysConfig", tables.Quest7DaysRawDatas, row => row.Quest_ID, report);
    /// <summary>
    /// Bundle_ID is also the Id of a pack in ShopConfig: Reward and Category are read there, while
    /// this row adds the event and the day.
    /// </summary>
    public Table<ExcelSevenDayBundleData> WeekBundles { get; } = new("Bundle7DaysConfig", tables.Bundle7DaysRawDatas, row => row.Bundle_ID, report);
    /// <summary>
    /// The levels of one bar share the Event_ID. Their Currency_ID is the token that the rewards of
    /// the event's quests and bundles have to contain.
    /// </summary>
    public Table<ExcelSevenDaysProgressData> WeekBars { get; } = new("SevenDaysProgressConfig", tables.SevenDaysProgressRawDatas, row => row.Event_ID, report);
    /// <summary>
    /// Has the same columns as WeekBars but a row type of its own, which is why DailyRules hands
    /// the columns to CheckBar as selectors.
    /// </summary>
    public Table<ExcelSevenDaysBundleProgressData> WeekBundleBars { get; } = new("SevenDaysBundleProgressConfig", tables.SevenDaysBundleProgressRawDatas, row => row.Event_ID, report);
    /// <summary>
    /// Id tells only the rows apart. Presents belong together by GroupId and are taken by Order.
    /// </summary>
    public Table<ExcelDailyGiftData> DailyGifts { get; } = new("DailyGiftConfig", tables.DailyGiftRawDatas, row => row.Id, report);
    /// <summary>
    /// Weeks and Seasons name their closing letters here by End_Mail_ID, and such a letter must not
    /// have FromStart set.
    /// </summary>
    public Table<ExcelMailConfigData> Mails { get; } = new("MailConfig", tables.MailRawDatas, row => row.ID, report);
    /// <summary>
    /// Goes by chapter: Campaign_ID has to be the ID of a row in Chapters.
    /// </summary>
    public Table<ExcelPatrolData> Patrols { get; } = new("PatrolConfig", tables.PatrolRawDatas, row => row.Campaign_ID, report);
    public Table<ExcelDialogueLocationData> Dialogues { get; } = new("DialogueLocationConfig", tables.DialogueLocationRawDatas, row => row.DialogueID, report);

    /// <summary>All that a player can own: currencies, equipment and bundles.</summary>
    public Names Resources { get; } = new(Database.AllResources.Keys.Select(id => $"{id}").ToHashSet().Contains, "a currency, an item of equipment or a bundle");

    /// <summary>Of the store.</summary>
    public Names Products { get; } = new(JObject.Parse(Assets.Text("store/prices") ?? "{}").ContainsKey, "a product with a price in content/store/prices.json");

    /// <summary>
    /// Has asks the engine at the moment a rule looks, unlike Resources, which holds a copy of the
    /// ids. The engine must therefore still be running while the rules check.
    /// </summary>
    public Names Sprites { get; } = new(Toybox.Sprites.Has, "a sprite: list it in content/art/sprites, or paint it in tools/ArtPacker/Recipes");
    /// <summary>Painted, and shown in layers.</summary>
    public Names Lands { get; } = new(static key => Toybox.Sprites.Backdrop(key) is not null, "a landscape: paint it in tools/ArtPacker/Scenery");
    /// <summary>
    /// CodeRules sends names from the source code through this test too, and leaves out those that
    /// only look like sounds.
    /// </summary>
    public Names Sounds { get; } = new(Audio.Has, "a sound: describe it in content/sounds");

    /// <summary>Templates and data assets, which the game asks for by key.</summary>
    public Names Templates { get; } = new(HasTemplate, "the key of a template or data asset");

    /// <summary>Effects of skills, which register themselves.</summary>
    public Names Effects { get; } = new(EffectFactory.Has, "the key of an effect");

    /// <summary>What a thing is called: has to fit on a tile's plate.</summary>
    public Names Titles { get; } = TextOf(32);
    /// <summary>What it does: has to fit into three lines.</summary>
    public Names Sentences { get; } = TextOf(110);
    /// <summary>Pages of their own have room for more.</summary>
    public Names Letters { get; } = TextOf(400);

    /// <summary>
    /// Chapters point to their waves by Level_ID, and waves of dungeon levels lie in the same
    /// table. This tells the two apart: a wave whose ID is no chapter's Level_ID gives false.
    /// </summary>
    public bool IsChapter(ExcelLevelData wave) => Chapters.Any(chapter => chapter.Level_ID == wave.ID);

    /// <summary>
    /// A missing text and one that is too long fail alike, so the message names both the place and
    /// the limit. The raw text is measured, slots included: with a limit of 32, a text of 32
    /// characters passes and one of 33 does not. Has comes first, so Get is asked only for keys
    /// that exist.
    /// </summary>
    static Names TextOf(int letters) => new(key => Texts.Has(key) && Texts.Get(key).Length <= letters, $"a text in content/texts/en of at most {letters} letters");

    // Some are asked for with the ending that the tables' tool gave them.
    static bool HasTemplate(string key) => Toybox.Templates.Has(key) || Toybox.Templates.Has(key + ".prefab") || Assets.Text(key) is not null;
}
