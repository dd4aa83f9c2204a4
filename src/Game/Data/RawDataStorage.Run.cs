/*
 * Builds the records a run is played with: buffs, chests, trait shops, levels, campaigns, spawns
 * and prices. Levels tie most of it together, looking up their reward packs, shops and chest in
 * the Database, so those tables have to be loaded before GetLevelRawDatas runs; buffs need the
 * skills in the same way. Several results carry meaning in their order alone, such as the prices
 * per slot and the level of a buff within its group.
 */
using static Game.Data.CellFormats;
using static Game.Tools.TypeConverter;

namespace Game.Data;

public sealed partial class RawDataStorage
{
    // Tables name templates with the ending that the designers' tool gives them.

    public IReadOnlyDictionary<int, BuffData> GetBuffDatas()
    {
        // Counts the buffs seen so far in each group, across all rows of this one call.
        var levels = new Dictionary<int, int>();
        return Map(Rows(BuffRawDatas), row => row.ID, row =>
        {
            // An unseen group starts at 0, so three rows of group 7 get the levels 0, 1 and 2,
            // even with other groups between them. Moving rows in the table changes these levels.
            var level = levels.GetValueOrDefault(row.Group_ID);
            levels[row.Group_ID] = level + 1;
            return new BuffData
            {
                Id = row.ID,
                SkillDatas = Find(Database.AllSkills, ToInts(At(row.Skill_ID), ';')),
                IconName = row.Asset,
                Name = row.Name,
                Description = row.Description,
                Price = row.Buy_gold,
                Weight = row.Weight,
                GroupId = row.Group_ID,
                Level = level,
                Rarity = ToEnum(At(row.Rarity), Rarity.Common),
                SelectedSfx = ToSound(At(row.SelectedSfx)),
                DisplayOrder = row.Display_Order,
                DisplayOnAcquired = ToBool(row.Display_On_Acquired, false),
                LevelIDUnlock = row.Level_ID_Unlock,
                CampaignIDUnlock = row.Campaign_ID_Unlock,
                DpsMod = row.DpsMod,
                BuffGearTags = ToTags(row.BuffGearTags),
                SynergyText = row.SynergyText,
                InMainCampaign = row.InCampaign,
                InDungeon = row.InDungeon,
            };
        });
    }

    /// <summary>The gear chests.</summary>
    public IReadOnlyDictionary<int, ChestData> GetCombatChestDatas() => Map(Rows(CombatChestRawDatas), row => row.ID, row =>
    {
        // Mind the type names: these gear chests are ChestData, while the trait shops are
        // CombatChestData. A level refers to the first through Chest_ID and to the second through
        // Shop_ID.
        var chest = new ChestData { Id = row.ID, Icon = ToIcon(row.Asset), LuckyRate = row.Lucky_rate };
        chest.ChangeRate(Rarity.Common, row.Common_rate);
        chest.ChangeRate(Rarity.Uncommon, row.Uncommon_rate);
        chest.ChangeRate(Rarity.Rare, row.Rare_rate);
        // The rates for chests opened through ads are kept apart from the normal ones, for the
        // same three rarities.
        chest.ChangeRateAds(Rarity.Common, row.Ads_Common_rate);
        chest.ChangeRateAds(Rarity.Uncommon, row.Ads_Uncommon_rate);
        chest.ChangeRateAds(Rarity.Rare, row.Ads_Rare_rate);
        return chest;
    });

    /// <summary>The trait shops.</summary>
    public IReadOnlyDictionary<int, CombatChestData> GetCombatShopDatas() => Map(Rows(CombatShopRawDatas), row => row.ID, row => new CombatChestData
    {
        Id = row.ID,
        Icon = ToIcon(row.Asset),
        Note = row.Note,
        CommonRate = row.Common_rate,
        UncommonRate = row.Uncommon_rate,
        RareRate = row.Rare_rate,
        EpicRate = row.Epic_rate,
        LegendaryRate = row.Legend_rate,
        MysticRate = row.Mystic_rate,
    });

    /// <summary>
    /// A list in table order, so a repeated level id isn't noticed here.
    /// </summary>
    public IReadOnlyList<LevelData> GetLevelRawDatas() => Rows(LevelRawDatas).Select(row =>
    {
        // Decides about both the chest and its rewards: with a Chest_ID of 0 or less both are
        // null, and the Chest cell isn't read at all. Code that uses ChestRewards has to expect
        // null.
        var hasChest = row.Chest_ID > 0;
        return new LevelData
        {
            Id = row.ID,
            WaveId = row.Wave_ID,
            SpawnId = row.Spawn_Group_ID,
            InitialGearsPool = ToCommaIds(At(row.InitialGearsPool)),
            InitialBuffPool = ToCommaIds(At(row.InitialBuffPool)),
            AdsRewardChance = row.AdsRewardChance,
            RewardPacks = [.. Find(Database.AllRewardPacks, ToIdsWithZeros(At(row.RewardIds)))],
            DropBundleRewards = ToRewards(At(row.DropBundleIds)),
            Rewards = ToRewards(At(row.CUR)),
            ShopID = row.Shop_ID,
            ShopData = Find(Database.AllCombatShops, ToInts(At(row.Shop_ID), ';')),
            ChestData = hasChest ? Get(Database.AllCombatChests, At(row.Chest_ID)) : null,
            ChestRewards = hasChest ? ToRewards(At(row.Chest)) : null,
            MinSlotNumber = row.MinSlotNumber,
            BossWave = row.Boss_Wave,
            RecommendCp = row.RecommendCp,
            MilestoneRewards = row.Milestone_reward > 0 ? FindOne(Database.AllRewardPacks, At(row.Milestone_reward)) : null,
            HasFog = row.IsFog,
            EnvironmentSkillIds = ToInts(At(row.Enviroment_Skill_ID), ';'),
            EnvironmentSkillIconNames = ToTexts(row.Environment_Skill_Icon),
            EnvironmentSkillDescriptions = ToTexts(row.Environment_Skill_Description),
            HpRewardMilestone = ToCommaFloats(At(row.Hp_Reward_Milestone)),
            RandomGoldDrop = ToInts(At(row.Random_GoldDrop), ','),
            BenchFreeChargePerWave = row.Bench_Free_Times,
            BenchChargeByAds = row.Bench_Ad_Times,
            RecycleFreeChargePerWave = row.Recycle_Free_Times,
            RecycleChargeByAds = row.Recycle_Ad_Times,
            StartGears = ToStartGears(At(row.InitGearsLayout)),
            DelayOpenTraitShop = row.DelayOpenTraitShop,
            ActiveSkillPowerMod = ToFloat(At(row.ActiveSkillPowerMod), 1),
            GearWeightMod = row.GearWeightMod,
        };
    }).ToList();

    /// <summary>
    /// Sorted by Index, with equal ones in table order. The position in the list need not equal
    /// Index, for example when the numbers start at 1 or have gaps.
    /// </summary>
    public IReadOnlyList<Campaign> GetCampaignDatas() => Rows(CampaignRawDatas).Select(row => new Campaign
    {
        Id = row.ID,
        Index = row.Index,
        IconPath = row.Icon,
        Name = row.Name,
        LevelId = row.Level_ID,
        RewardId = row.Reward_ID,
        ReducedRewardId = row.Reduced_Reward_ID,
        AdsRewardMultiplier = row.Ads_Reward_Multiplier,
        BackgroundPath = row.InGameBackground,
        PlayResourceCost = ToCosts(At(row.PlayResourceCost)),
        Level_Type = ToEnum(At(row.Level_Type), LevelType.None),
        AdGearRerollUnlock = row.Ad_Gear_Reroll_Unlock,
        AdSlotAddUnlock = row.Ad_Slot_Add_Unlock,
        AdGearRerollLimit = row.Ad_Gear_Reroll_Limit,
        AdSlotAddLimit = row.Ad_Slot_Add_Limit,
    }).OrderBy(campaign => campaign.Index).ToList();

    /// <summary>
    /// No sort is given, so the spawns of a group keep the order of the table. Each record holds
    /// the raw row itself, so changing one changes the other.
    /// </summary>
    public IReadOnlyDictionary<int, List<SpawnData>> GetSpawnDatas() => Group(Rows(SpawnRawDatas), row => row.Spawn_Group_ID, row => new SpawnData { Data = row });

    /// <summary>One line: its label, then the prices.</summary>
    public RerollPriceData GetRerollPriceDatas() => new(Rows(RerollPriceRawDatas).First().data.Skip(1).Select(ParseInt).ToArray());

    /// <summary>
    /// Only the prices survive, so their position stands for the slot. Slots 2, 1, 0 with prices
    /// 20, 10, 5 give 10, 20: the row for 0 is dropped and the rest sorted. A gap closes up, so
    /// slots 1 and 3 land at positions 0 and 1.
    /// </summary>
    public SlotPrice GetSlotPrice() => new(Rows(SlotPriceRawDatas).Where(row => IsNotZero(At(row.Slot))).OrderBy(row => row.Slot).Select(row => row.Price).ToList());

    /// <summary>
    /// Works like the slot prices: rows of level 0 are dropped, and the first value belongs to the
    /// lowest level left.
    /// </summary>
    public RecycleValues GetCombatRecycleValue() => new(Rows(CombatRecycleValueRawDatas).Where(row => IsNotZero(At(row.Level))).OrderBy(row => row.Level).Select(row => row.Value).ToList());

    /// <summary>"gear,(x;y)|gear,(x;y)"</summary>
    List<LevelStartGear> ToStartGears(string text)
    {
        var gears = new List<LevelStartGear>();
        // An empty cell means no start gears and isn't reported; without this check Split would
        // give one empty piece and a false report.
        if (text == "") return gears;

        foreach (var piece in text.Split('|'))
        {
            // The comma parts gear and cell, which is why the cell itself is written with a
            // semicolon. "12,(1;2)|x" gives gear 12 at (1;2) and a report about "x".
            var parts = piece.Split(',');
            // ToInt falls back to 0, so an unreadable id and a written 0 are turned away alike.
            // Only the first cell is used, and ToCells has to return at least one.
            if (parts.Length > 1 && ToInt(parts[0], 0) is var id and not 0) gears.Add(new(id, ToCells(parts[1])[0]));
            else Tell($"'{piece}' is no gear with its cell and is left out: write gear,(x;y)");
        }
        return gears;
    }
}
