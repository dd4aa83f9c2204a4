/*
 * Fills the public array fields below from JSON texts, finding the field for a text by its name
 * through reflection. Initialize first loads gear shapes, stat icons and a sound lookup, then
 * FindTexts picks the folder and Read does the rest. Read parses the texts in parallel, then walks
 * the results in order on the calling thread to report problems and set fields. A text that fails
 * to parse leaves its field as it was, so a field can still be null afterwards.
 */
using System.Reflection;
using Newtonsoft.Json;

namespace Game.Data;

/// <summary>
/// The tables as they are written. Made once while the database is built: <see cref="Initialize"/> reads the texts,
/// then one operation for each table turns its rows into the records of the game.
/// </summary>
/// <param name="report">Hears of everything that is left out or replaced; null while the game runs.</param>
public sealed partial class RawDataStorage(DataReport? report = null)
{
    /// <summary>
    /// Used when the config names no folder, or names one that yields no texts.
    /// </summary>
    const string DefaultFolder = "ExcelData";

    /// <summary>
    /// Being a public field of an array type is what makes a member a table; a property or a
    /// private field is not found here.
    /// </summary>
    static readonly Dictionary<string, FieldInfo> Tables =
        typeof(RawDataStorage).GetFields().Where(field => field.FieldType.IsArray).ToDictionary(field => field.Name);

    /// <summary>
    /// The field name ties a table to its text: BattlePassConfig fills BattlePassRawDatas. Renaming
    /// a field cuts that tie.
    /// </summary>
    public BattlePassBundleData[]? BattlePassRawDatas;
    public BattlePassLevelData[]? BattlePassLevelRawDatas;
    public BattlePassQuestData[]? BattlePassQuestRawDatas;
    public ExcelAscendData[]? AscendRawDatas;
    public ExcelBuffData[]? BuffRawDatas;
    public ExcelCampaignData[]? CampaignRawDatas;
    public ExcelChainPackData[]? ChainPackRawDatas;
    public ExcelCharacterSpecialUpgradeData[]? CharacterSpecialUpgradeRawDatas;
    /// <summary>
    /// Here the row types cross over: ExcelChestData rows come from CombatChestConfig,
    /// ExcelCombatChestData rows from CombatShopConfig. The field's name decides, not the type's.
    /// </summary>
    public ExcelChestData[]? CombatChestRawDatas;
    public ExcelCombatChestData[]? CombatShopRawDatas;
    public ExcelCombatRecycleValueData[]? CombatRecycleValueRawDatas;
    public ExcelCurrencyData[]? CurrencyRawDatas;
    public ExcelDailyGiftData[]? DailyGiftRawDatas;
    public ExcelDialogueLocationData[]? DialogueLocationRawDatas;
    public ExcelElementalData[]? ElementalModRawDatas;
    public ExcelEquipmentData[]? EquipmentRawDatas;
    public ExcelEquipmentPriceData[]? EquipmentPriceRawDatas;
    public ExcelEquipmentUpgradeData[]? EquipmentUpgradeRawDatas;
    public ExcelEventDungeonConfig[]? EventDungeonRawDatas;
    public ExcelEventTicketData[]? EventTicketRawDatas;
    public ExcelEventUnlockData[]? EventUnlockRawDatas;
    public ExcelGachaChestData[]? GachaChestRawDatas;
    public ExcelGachaData[]? GachaRawDatas;
    public ExcelGearData[]? GearRawDatas;
    public ExcelGearMasteryData[]? GearMasteryRawDatas;
    public ExcelGearMergeData[]? GearMergeRawDatas;
    public ExcelGearTagData[]? GearTagRawDatas;
    public ExcelGearUpgradeData[]? GearUpgradeRawDatas;
    public ExcelKingdomBuildingData[]? BuildingRawDatas;
    public ExcelLevelData[]? LevelRawDatas;
    public ExcelMailConfigData[]? MailRawDatas;
    public ExcelMonsterBehaviourData[]? MonsterBehaviourRawDatas;
    public ExcelMonsterClassData[]? MonsterClassRawDatas;
    public ExcelMonsterData[]? MonsterRawDatas;
    public ExcelMonsterLevelData[]? MonsterLevelRawDatas;
    public ExcelNewbiePackData[]? NewbiePackRawDatas;
    public ExcelPatrolData[]? PatrolRawDatas;
    public ExcelQuestData[]? QuestRawDatas;
    public ExcelRerollPriceData[]? RerollPriceRawDatas;
    public ExcelRewardBundleData[]? RewardBundleRawDatas;
    public ExcelRewardData[]? RewardRawDatas;
    /// <summary>
    /// Starts empty instead of null, so it can be looped over even when its text is absent or
    /// broken.
    /// </summary>
    public ExcelSevenDayBundleData[]? Bundle7DaysRawDatas = [];
    public ExcelSevenDayEventConfig[]? SevenDayEventRawDatas;
    public ExcelSevenDayQuestData[]? Quest7DaysRawDatas;
    public ExcelSevenDaysBundleProgressData[]? SevenDaysBundleProgressRawDatas;
    public ExcelSevenDaysProgressData[]? SevenDaysProgressRawDatas;
    public ExcelShopData[]? ShopRawDatas;
    public ExcelSkillData[]? SkillRawDatas;
    public ExcelSlotPriceData[]? SlotPriceRawDatas;
    public ExcelSpawnData[]? SpawnRawDatas;
    public ExcelStarBreakData[]? StarBreakRawDatas;
    public ExcelStatData[]? StatRawDatas;
    public ExcelTalentData[]? TalentRawDatas;
    public ExelPlayerExpData[]? PlayerExpRawDatas;
    public GeneralPackData[]? GeneralPackRawDatas;
    public ExcelEventDungeonData[]? DungeonRawDatas;
    public ExcelEventDungeonUnlockData[]? DungeonUnlockRawDatas;

    /// <summary>The texts came from the default folder.</summary>
    public bool IsFallback { get; private set; }

    /// <summary>The shapes of gears by name.</summary>
    public Dictionary<string, GearGridData> Grids { get; init; } = [];
    /// <summary>
    /// Holds an empty config until Initialize puts the default one in.
    /// </summary>
    public StatIconConfig StatIcons { get; private set; } = new([]);

    /// <summary>Reads every table. A broken one costs only itself.</summary>
    public void Initialize()
    {
        // Assigning by key lets a later row with the same name replace the earlier one, where Add
        // would throw.
        foreach (var row in TableText.ReadResource<GearGridRow>("GearGrids")) Grids[row.Name] = row.ToGrid();
        StatIcons = StatIconConfig.Default;
        _hasSound = Audio.Has;
        Read(FindTexts());
    }

    /// <summary>
    /// Turns GearConfig into GearRawDatas and fills the field of that name. If two texts name the
    /// same table, the later one that parses wins.
    /// </summary>
    internal void Read(IReadOnlyList<(string Name, string Text)> texts)
    {
        // Every text stands for itself, so they are read side by side and only put in place in order.
        var fields = texts.Select(text => Tables.GetValueOrDefault(text.Name.Replace("Config", "RawDatas"))).ToArray();
        // Each parallel step writes to its own index, so no lock is needed; a null left here marks
        // a name without a field.
        var tables = new TableText?[texts.Count];
        Parallel.For(0, texts.Count, i => tables[i] = fields[i] is { } field ? new(texts[i].Text, field.FieldType.GetElementType()!, report != null) : null);

        for (var i = 0; i < tables.Length; i++)
        {
            if (tables[i] is not { } table)
            {
                // Row 0 with an empty column means the text as a whole, since real rows count from
                // 1.
                report?.Invoke(texts[i].Name, 0, "", "there is no such table");
                continue;
            }
            // Problems come before the error check because a table may have gathered some before
            // it broke.
            foreach (var (row, column, problem) in table.Problems) report?.Invoke(texts[i].Name, row, column, problem);
            if (table.Error == null)
            {
                fields[i]!.SetValue(this, table.Rows);
                continue;
            }
            Log.Error($"Error parse json {fields[i]!.Name}");
            Log.Error(table.Error.Message);
            report?.Invoke(texts[i].Name, 0, "", table.Error.Message);
        }
    }

    IReadOnlyList<(string Name, string Text)> FindTexts()
    {
        // An empty text deserializes to null, which is why the path below is read with a null
        // check.
        var config = Assets.Text("DataStorageConfig") is { } text ? JsonConvert.DeserializeObject<DataStorageConfig>(text) : null;
        var texts = string.IsNullOrEmpty(config?.Path) ? [] : Assets.Texts(config.Path);
        // Also true when the configured folder exists but holds nothing.
        IsFallback = texts.Count == 0;
        return IsFallback ? Assets.Texts(DefaultFolder) : texts;
    }

    /// <summary>
    /// The reverse of the renaming in Read: GearRawDatas gives GearConfig.
    /// </summary>
    static string TableName(string field) => field.Replace("RawDatas", "Config");
}
