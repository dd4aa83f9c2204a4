/*
 * Converts the tables behind a player's growth: currencies, rewards, equipment, gear upgrades,
 * mastery, star breaks, talents and experience. Tables keyed by a single id go through Map, where
 * a repeated id is an error, while tables with several rows per id gather them into lists or level
 * records. Some tables are optional and give an empty result when absent; the rest raise an error.
 * Equipment looks up its passive skill in Database.AllSkills, so skills have to be loaded before
 * it.
 */
using static Game.Data.CellFormats;
using static Game.Tools.TypeConverter;

namespace Game.Data;

public sealed partial class RawDataStorage
{
    /// <summary>
    /// Seven characters, cut from the front of an icon name: "Others/gem" becomes "gem", and a name
    /// without the folder stays whole. The comparison is case-sensitive.
    /// </summary>
    const string IconFolder = "Others/";
    /// <summary>
    /// Takes the place of a Limit cell of -1, so code that compares amounts with the limit needs no
    /// special case for that value.
    /// </summary>
    const int NoLimit = 999999999;

    /// <summary>
    /// A repeated id raises an error here, and so does a missing table.
    /// </summary>
    public IReadOnlyDictionary<int, CurrencyData> GetCurrencyDatas() => Map(Rows(CurrencyRawDatas), row => row.Id, row => new CurrencyData
    {
        Id = row.Id,
        NameKey = row.NameKey,
        DescKey = row.DescKey,
        IconName = row.Icon.Contains(IconFolder, StringComparison.Ordinal) ? row.Icon[IconFolder.Length..] : row.Icon,
        Limit = row.Limit == -1 ? NoLimit : row.Limit,
        Default = row.Default,
        AutoRefillTime = row.AutoRefillTime,
        RefillValue = row.RefillValue,
        Rarity = ToEnum(At(row.Rarity), Rarity.Common),
        DisplayOwned = row.DisplayOwned,
    });

    public IReadOnlyDictionary<int, RewardPack> GetRewardDatas() => Map(Rows(RewardRawDatas), row => row.ID, row =>
        new RewardPack(row.ID, ToRewards(At(row.Reward)).Rewards)
        {
            // The second arguments are the fallbacks: 1 for the chances and -1 for the received
            // number.
            Chances = ToFloat(At(row.Chances), 1),
            ReceivedNumber = ToInt(At(row.ReceivedNumber), -1),
        });

    /// <summary>
    /// Rewards and weights are two arrays matched by position. With three rewards and two weights
    /// the third gets the default weight, and surplus weights are ignored. An absent table gives an
    /// empty dictionary.
    /// </summary>
    public IReadOnlyDictionary<int, RewardBundleData> GetRewardBundleDatas() => MapLast(OptionalRows(RewardBundleRawDatas), row => row.Id, row => new RewardBundleData
    {
        Id = row.Id,
        IconName = row.Icon,
        NameKey = row.Name,
        DescKey = row.Desc,
        Rarity = ToEnum(At(row.Rarity), Rarity.Common),
        ClaimLogic = ToEnum(At(row.ClaimLogic), RewardBundleClaimLogic.Random),
        SubPacks = At(row.REWARD).Select((reward, i) => new RewardBundleSubPack(ToRewards(reward), row.WEIGHT.ElementAtOrDefault(i))).ToList(),
    });

    /// <summary>
    /// Rows with the id 0 are dropped before Map sees them; otherwise a second such row would fail
    /// as a repeated id.
    /// </summary>
    public IReadOnlyDictionary<int, EquipmentData> GetEquipmentDatas() => Map(Rows(EquipmentRawDatas).Where(row => IsNotZero(At(row.Id))), row => row.Id, row =>
    {
        // Parsed once for two uses. FusionIds keeps the whole list, while the required count takes
        // only ids from 0 up: 0, 12, -1 counts as 2. Fuseable looks at the cell text instead, not
        // at this list.
        var fusionIds = ToIdsWithZeros(At(row.FusionMaterials));
        return new EquipmentData
        {
            Id = row.Id,
            GroupId = row.GroupId,
            NameKey = row.NameKey,
            IconName = row.Icon,
            Type = ToEnum(At(row.Type), EquipmentPart.None),
            Rarity = ToEnum(At(row.Rarity), Rarity.Common),
            RarityLevel = row.RarityLevel,
            MaxLevel = row.MaxLevel,
            PassiveSkill = FindOne(Database.AllSkills, At(row.Passive)),
            UpgradeId = row.Upgrade,
            AscendId = row.Ascend,
            FusionIds = [.. fusionIds],
            Fuseable = row.FusionMaterials != "",
            FuseMaterialRequireCount = fusionIds.Count(id => id >= 0),
            Power = row.Power,
            Tier = row.Is_S_Tier,
            IsMaterial = row.IsMaterial,
            RevertItems = ToRewards(At(row.RevertItems)),
            TrackingName = row.TrackingName,
            AscendSkillDescription = row.AscendSkillDescription,
        };
    });

    /// <summary>
    /// A plain list in table order, so nothing checks for repeated ids.
    /// </summary>
    public IReadOnlyList<EquipmentPriceData> GetEquipmentPriceDatas() => Rows(EquipmentPriceRawDatas).Select(row => new EquipmentPriceData
    {
        Id = row.ID,
        EquipmentId = row.EQM_ID,
        Price = ToCosts(At(row.CUR)),
    }).ToList();

    /// <summary>The levels stay in the order of the table: it is what counts them.</summary>
    public IReadOnlyDictionary<int, EquipmentUpgradeData> GetUpgradeDatas()
    {
        var upgrades = new OrderedDictionary<int, EquipmentUpgradeData>();
        foreach (var row in Rows(EquipmentUpgradeRawDatas))
        {
            // The first row of an id creates the record and later ones add a level to it, so rows
            // of one id needn't stand together. Sorting the table differently would change the
            // levels.
            if (!upgrades.TryGetValue(row.ID, out var upgrade)) upgrades.Add(row.ID, upgrade = new(row.ID));
            upgrade.Add(new EquipmentLevelData
            {
                Level = row.Level,
                UpgradeRequires = ToCosts(At(row.CUR)),
                StatModifiers = ToPairs(At(row.STAT), (id, value) => new StatModifierData((int)id, value)),
            });
        }
        return upgrades;
    }

    /// <summary>
    /// The fragment requirement is always first, even when its id is 0. The two costs follow only
    /// if their id is set, so position 1 may hold the second cost: ids 0 and 5 give the fragment
    /// and then 5.
    /// </summary>
    public IReadOnlyDictionary<int, AscendData> GetAscendDatas() => Map(Rows(AscendRawDatas), row => row.ID, row =>
    {
        var requires = new List<ResourceRequireData> { new(row.Fragment_ID, row.Fragment_num) };
        if (row.Cost_ID_1 != 0) requires.Add(new(row.Cost_ID_1, row.Cost_num_1));
        if (row.Cost_ID_2 != 0) requires.Add(new(row.Cost_ID_2, row.Cost_num_2));
        return new AscendData { Id = row.ID, AscendRequires = requires };
    });

    public IReadOnlyList<SpecialUpgradeData> GetCharacterSpecialUpgradeDatas() => Rows(CharacterSpecialUpgradeRawDatas).Select(row => new SpecialUpgradeData
    {
        Id = row.ID,
        EquipmentId = row.EQM_ID,
        LevelUnlock = row.Level_Unlock,
        SkillId = row.Skill_ID,
    }).ToList();

    /// <param name="cards">The resources that are asked for as cards.</param>
    public IReadOnlyDictionary<int, List<GearUpgradeData>> GetGearUpgradeDatas(out IReadOnlySet<int> cards)
    {
        // The table is read twice, and this pass has to finish before Group starts, because both
        // note their place in the same fields. Each Card_ID is taken as it stands, 0 included.
        cards = OptionalRows(GearUpgradeRawDatas).Select(row => row.Card_ID).ToHashSet();
        return Group(OptionalRows(GearUpgradeRawDatas), row => row.ID, row => new GearUpgradeData
        {
            Id = row.ID,
            Level = row.Level,
            CardRequired = new(row.Card_ID, row.Card_Value),
            UpgradeRequires = ToCosts(At(row.CUR)).Where(cost => IsNotZero(cost.Id)).ToList(),
            // Unlike elsewhere the id is rounded, not cut.
            StatModifiers = ToPairs(At(row.STAT), (id, value) => new StatModifierData((int)MathF.Round(id), value)),
        }, sort: upgrade => upgrade.Level);
    }

    public IReadOnlyDictionary<int, GearMasteryData> GetGearMasteryDatas()
    {
        // First gathers the levels of each gear group, sorted by level whatever the row order, and
        // then wraps each list in a record. The second step can't meet a repeated id, since its
        // keys come from a dictionary.
        var levels = Group(OptionalRows(GearMasteryRawDatas), row => row.Gear_Group_ID, row => new GearMasteryData.LevelData
        {
            Level = row.Level,
            MasteryRequire = row.Mastery_Milestone,
            UnlockBuffIds = [.. row.BUFF],
            Reward = ToRewards(At(row.CUR)),
        }, sort: level => level.Level);
        return Map(levels, group => group.Key, group => new GearMasteryData { Id = group.Key, LevelDatas = group.Value });
    }

    /// <summary>
    /// The four numbered column pairs become four sizes in that order; a weight of 0 doesn't remove
    /// its entry.
    /// </summary>
    public IReadOnlyDictionary<int, StarBreakPackData> GetStarBreakDatas() => Map(OptionalRows(StarBreakRawDatas), row => row.ID, row => new StarBreakPackData
    {
        Id = row.ID,
        Name = row.Name,
        BaseCard = row.Base_Cards,
        Sizes =
        [
            new() { Weight = row.UpSize_Weight_1, Value = row.UpSize_1 },
            new() { Weight = row.UpSize_Weight_2, Value = row.UpSize_2 },
            new() { Weight = row.UpSize_Weight_3, Value = row.UpSize_3 },
            new() { Weight = row.UpSize_Weight_4, Value = row.UpSize_4 },
        ],
        BaseShards = row.Base_Shards,
        CrackChances = row.Crack_Chances,
        FailWeight = row.Fail_Weight,
        SizeUpgradeWeight = row.SizeUpgrade_Weight,
        TierUpgradeWeight = row.TierUpgrade_Weight,
        LinkCurrencyId = row.Currency_ID,
        NextTierID = row.NextTierID,
    });

    /// <param name="lastNormalByLevel">For each required level the normal talent that comes last.</param>
    public IReadOnlyList<TalentData> GetTalentDatas(out IReadOnlyDictionary<int, TalentData> lastNormalByLevel)
    {
        // Sorting has to come before the loop below, which relies on the order. Talents with equal
        // Order keep their table order.
        var talents = Rows(TalentRawDatas).Select(ToTalent).OrderBy(talent => talent.Order).ToList();
        var last = new OrderedDictionary<int, TalentData>();
        // Each assignment overwrites the one before, so the highest Order stays: normal talents of
        // level 5 with Order 1 and 2 leave the second. Special talents don't take part.
        foreach (var talent in talents.OfType<TalentDataNormal>()) last[talent.RequireLevel] = talent;
        lastNormalByLevel = last;
        return talents;
    }

    /// <summary>
    /// Only the position of a value ties it to a level, so the row order matters and no row may be
    /// skipped.
    /// </summary>
    public PlayerExpData GetPlayerExpDatas() => new(Rows(PlayerExpRawDatas).Select(row => row.Exp).ToArray());

    /// <summary>
    /// Runs while its row is the current one, because the sort pulls the rows through one by one;
    /// errors therefore name the right row.
    /// </summary>
    TalentData ToTalent(ExcelTalentData row)
    {
        const int special = 1;
        var costs = ToPairs(At(row.CUR), (id, value) => new TalentUpgradeCostData { Id = id, Value = value });
        var stats = ToPairs(At(row.STAT), (id, value) => new TalentStatData { Id = (int)id, Value = value });
        // Type 1 gives a special talent and any other value a normal one, without an error. Both
        // branches fill the same properties, so a new column has to be added to both.
        return row.Type == special
            ? new TalentDataSpecial { Id = row.ID, Order = row.Order, RequireLevel = row.RequireLevel, UpgradeCosts = costs, StatDatas = stats, SkillId = row.SkillId, Name = row.Name, Description = row.Description, IconName = row.Icon, TrackingName = row.TrackingName }
            : new TalentDataNormal { Id = row.ID, Order = row.Order, RequireLevel = row.RequireLevel, UpgradeCosts = costs, StatDatas = stats, SkillId = row.SkillId, Name = row.Name, Description = row.Description, IconName = row.Icon, TrackingName = row.TrackingName };
    }
}
