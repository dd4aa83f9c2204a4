/*
 * Checks how raw table rows become the data that the game uses: defaults for empty cells, links
 * between tables, sorting, and what happens to bad rows. Each test fills only the tables it needs
 * through TestDatabase.Build, then reads the result from the static Database. Where rows are bad,
 * Build returns the reports, and the tests compare these with what is left in the tables. Since
 * Database is shared, it is emptied after each test.
 */
namespace Game.Tests.Data;

public class ConverterTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object for each test and disposes it also after a failure, so no test
    /// finds the tables of another.
    /// </summary>
    public void Dispose() => Database.Forget();

    [Fact]
    public void A_skill_reads_its_effects_and_fills_empty_cells_with_their_own_defaults()
    {
        // An effect is type, tag, chance and hit effect, and everything after that is a parameter.
        // In the first one the chance is empty, in the second the hit effect.
        TestDatabase.Build(storage => storage.SkillRawDatas =
            [new() { ID = 1, EffectDatas = "dmg,Fire,,hit_a,10;heal,Self,0.5,,3,2", PassiveOptions = "InBag;-1;Sword" }]);

        var skill = Database.GetSkillData(1);
        var heal = skill.EffectDatas[1];
        // The type comes out in capitals and the tag in small letters. The empty chance is 1, and
        // 10 is parameter 0.
        Assert.Equal(("DMG", "fire", 1f, "hit_a", 10f), (skill.EffectDatas[0].Type, skill.EffectDatas[0].Tag, skill.EffectDatas[0].SuccessChance, skill.EffectDatas[0].HitVfxName, skill.EffectDatas[0].Params.GetFloat(0)));
        // Here 3 and 2 are the parameters. Asking for a third one gives 0 and does not throw.
        Assert.Equal(("HEAL", .5f, 2, 0), (heal.Type, heal.SuccessChance, heal.Params.GetInt(1), heal.Params.GetInt(2)));
        // Single options are made small, while ComponentData keeps the cell as it was written.
        Assert.Equal(("inbag", -1, "sword", "InBag;-1;Sword"), (skill.PassiveOptions.GetString(0), skill.PassiveOptions.GetInt(1), skill.PassiveOptions.GetString(2), skill.ComponentData));
        // None of these cells were filled. Empty use limit and range mean no limit, and the
        // cooldown may be 0 though its minimum is .01.
        Assert.Equal((0f, .01f, int.MaxValue, float.MaxValue, 1f, 5f), (skill.Cooldown, skill.MinCooldown, skill.UseLimit, skill.Range, skill.ProjectileScale, skill.ProjectileDuration));
    }

    [Fact]
    public void A_bad_skill_costs_the_gears_that_name_it_and_nothing_goes_unsaid()
    {
        var reports = TestDatabase.Build(storage =>
        {
            // Skill 2 has too few parts in its effect, skill 3 a cooldown that is no number, and
            // the last row repeats id 1. The first row with an id is the one that stays.
            storage.SkillRawDatas = [TestDatabase.Skill(1), new() { ID = 2, EffectDatas = "dmg,fire" }, new() { ID = 3, EffectDatas = "a,b,c,d", CD = "fast" }, TestDatabase.Skill(1)];
            // Gear 11 goes because its skill 2 was dropped. Gear 12 goes for its list "1;;1",
            // although skill 1 exists.
            storage.GearRawDatas = [new() { ID = 10, Active_Skill_ID = 1, Grid = "One" }, new() { ID = 11, Active_Skill_ID = 2, Grid = "One" }, new() { ID = 12, Passive_Skill_ID = "1;;1", Grid = "One" }];
            storage.Grids["One"] = new();
        });

        Assert.Equal([1], Database.AllSkills.Keys);
        Assert.Equal([10], Database.AllGears.Keys);
        // The number in a report is the row, counted from 1, and not the id: GearConfig 2 is gear
        // 11. A repeated id concerns the whole row, so its column is empty and the text ends in a
        // space.
        Assert.Equal(["SkillConfig 2 EffectDatas", "SkillConfig 3 CD", "SkillConfig 4 ", "GearConfig 2 Active_Skill_ID", "GearConfig 3 Passive_Skill_ID"],
            reports.Select(report => report[..report.IndexOf(':')]));
    }

    /// <summary>
    /// The rarity becomes the first tag and keeps its capital; the tags of the cell follow in small
    /// letters and in their order. Without a tag for an element the gear is Physical, and poison
    /// counts as Plant.
    /// </summary>
    [Theory]
    [InlineData("Epic", "Sword,Fire", "Epic sword fire", Elemental.Fire)]
    [InlineData("Epic", "", "Epic", Elemental.Physical)]
    [InlineData("Rare", "ice,fire", "Rare ice fire", Elemental.Ice)]
    [InlineData("Rare", "sword,poison", "Rare sword poison", Elemental.Plant)]
    public void Tags_give_a_gear_its_element(string rarity, string cell, string tags, Elemental elemental)
    {
        TestDatabase.Build(storage => storage.GearRawDatas = [new() { ID = 1, Rarity = rarity, Tags = cell }]);

        Assert.Equal((tags, elemental), (string.Join(' ', Database.AllGears[1].Tags), Database.AllGears[1].Elemental));
    }

    [Fact]
    public void Merge_lines_tie_gears_and_take_their_weights_from_the_place_of_their_id()
    {
        TestDatabase.Build(storage =>
        {
            storage.GearRawDatas = [new() { ID = 101 }, new() { ID = 102 }, new() { ID = 201 }, new() { ID = 301 }];
            // This table lies on its side: each row is a field with its name in front, and each
            // further column is one merge line. The first line has id 2 and ties 101 to 102; the
            // second has id 1 and holds 201 alone.
            storage.GearMergeRawDatas =
            [
                new() { data = ["ID", "2", "1"] },
                new() { data = ["Gear_ID_1", "101", "201"] },
                new() { data = ["Gear_ID_2", "102", ""] },
                new() { data = ["MaxCount", "3", "4"] },
                new() { data = ["WeightCost", "1:300", "2:5,x:3,102:x,7"] },
            ];
        });

        var (low, high, single, loose) = (Database.AllGears[101], Database.AllGears[102], Database.AllGears[201], Database.AllGears[301]);
        Assert.Equal((high, null, low, null), (low.MergeTo, low.MergeFrom, high.MergeFrom, high.MergeTo));
        // Levels count from 1 along the line. Gear 301 is in no line and still has level 1, but
        // group 0.
        Assert.Equal((1, 2, 1, 1), (low.MergeLevel, high.MergeLevel, single.MergeLevel, loose.MergeLevel));
        Assert.Equal((2, 2, 1, 0), (low.GroupId, high.GroupId, single.GroupId, loose.GroupId));
        Assert.Equal((4, 3), (low.MaxWeightCount, single.MaxWeightCount));
        Assert.Equal([(2, 5f), (0, 3f)], high.WeightData.Select(weight => (weight.Id, weight.Weight)));
        // Equal weights, but each gear has a list of its own, so a change to one does not reach
        // the other.
        Assert.NotSame(low.WeightData, high.WeightData);
    }

    [Fact]
    public void Levels_share_the_packs_and_shops_that_they_name_and_skip_the_others()
    {
        var reports = TestDatabase.Build(storage =>
        {
            storage.RewardRawDatas = [new() { ID = 5, Reward = [101, 10] }];
            storage.CombatShopRawDatas = [new() { ID = 2 }];
            // Pack 6 and shop 9 don't exist. Of the three start gears only the first has both an
            // id and a place.
            storage.LevelRawDatas = [new() { ID = 1, RewardIds = "5;;6", Shop_ID = "2;9", Milestone_reward = 5, Chest = [102, 5], InitGearsLayout = "10001,(1;2)|0,(0;0)|10002" }];
        });

        var level = Assert.Single(Database.AllLevels);
        // The level holds the very object of the table, not a copy.
        Assert.Same(Database.AllRewardPacks[5], Assert.Single(level.RewardPacks));
        Assert.Same(Database.AllRewardPacks[5], level.MilestoneRewards);
        Assert.Same(Database.AllCombatShops[2], Assert.Single(level.ShopData));
        Assert.Equal(new LevelStartGear(10001, new(1, 2)), Assert.Single(level.StartGears));
        Assert.Null(level.ChestRewards);
        // A report reads "table row column: problem", so the third piece is the column. The empty
        // id in "5;;6" is skipped without a word, and so is the chest that gives no rewards. The
        // two bad start gears make two reports.
        Assert.Equal(["RewardIds", "Shop_ID", "InitGearsLayout", "InitGearsLayout"], reports.Select(report => report.Split(' ', ':')[2]));
    }

    [Fact]
    public void Pairs_keep_or_lose_their_zeros_by_table()
    {
        TestDatabase.Build(storage =>
        {
            // CUR and STAT are flat lists of id and amount in turn: 0, 5, 101, 30 is 5 of id 0 and
            // 30 of id 101. Level 2 stands first to show that levels are sorted.
            storage.GearUpgradeRawDatas = [new() { ID = 1, Level = 2, CUR = [0, 5, 101, 30] }, new() { ID = 1, Level = 1, Card_ID = 77, STAT = [2.5f, 10] }];
            storage.EquipmentPriceRawDatas = [new() { CUR = [0, 5, 101, 30, 7] }];
            storage.EquipmentUpgradeRawDatas = [new() { ID = 1, STAT = [2.9f, 10] }];
        });

        var upgrades = Database.AllGearUpgrade[1];
        Assert.Equal([1, 2], upgrades.Select(upgrade => upgrade.Level));
        // Upgrades drop the pair with id 0. Prices keep it, and lose only the 7 at the end that
        // has no partner.
        Assert.Equal([101], upgrades[1].UpgradeRequires.Select(cost => cost.Id));
        Assert.Equal([0, 101], Database.AllEquipmentPrices[0].Price.Select(cost => cost.Id));
        // The id of a stat is cut, not rounded: 2.5 and 2.9 both give 2.
        Assert.Equal((2, 2), (upgrades[0].StatModifiers[0].StatId, Database.GetEquipmentUpgradeData(1)!.Get(0)!.StatModifiers[0].StatId));
        // The row without a card still adds its 0 to the set.
        Assert.Equal([0, 77], Database.AllGearCards.Order());
    }

    [Fact]
    public void A_pity_pool_holds_the_very_items_of_the_chest()
    {
        TestDatabase.Build(storage =>
        {
            storage.GachaChestRawDatas = [new() { Chest_ID = 301, Item_ID = 1 }, new() { Chest_ID = 301, Item_ID = 2, Group_ID = 7 }];
            storage.GachaRawDatas = [new() { Chest_ID = 301, Pity_Attempt_1 = 10, Pity_Eqm_GroupID_1 = 7, Key_Cost = "113|1" }];
        });

        var chest = Assert.Single(Database.GachaDatas);
        // Only the second item is in group 7, which the pity names. It must be the same object as
        // in the common pool.
        Assert.Same(chest.CommonPool[1], Assert.Single(Assert.Single(chest.Pities).PityPool));
        // All three costs keep their places; the empty ones have id 0.
        Assert.Equal([113, 0, 0], chest.Costs.Select(cost => cost.Id));
    }

    /// <summary>
    /// For a lasting pack sold through the store the 5 in the table is overruled by 1. Without the
    /// store the table counts.
    /// </summary>
    [Theory, InlineData(true, 1), InlineData(false, 5)]
    public void The_store_sells_a_lasting_pack_once(bool isIap, int expected)
    {
        TestDatabase.Build(storage => storage.ShopRawDatas = [new() { Id = 1, IsIap = isIap, ProductType = "NonConsumable", PurchaseMax = "5" }]);

        Assert.Equal(expected, Database.AllShopPacks[1].PurchaseMax);
    }

    /// <summary>
    /// An unreadable id before the bar falls back to 103 and keeps the amount. Without a bar the
    /// price comes from the two separate columns, here 9 and 8.
    /// </summary>
    [Theory, InlineData("301|50", 301, 50), InlineData("abc|50", 103, 50), InlineData("50", 9, 8)]
    public void A_pass_level_reads_its_price(string cell, int id, int amount)
    {
        TestDatabase.Build(storage => storage.BattlePassLevelRawDatas =
            [new() { Pass_ID = 1, Level_Price = cell, CurrencyTypePurchaseLevel = 9, CurrencyValuePurchaseLevel = 8 }, new() { Pass_ID = 1, Is_Extra = true }]);

        // The extra row of the same pass is not among the levels.
        var level = Assert.Single(Database.AllBattlePassLevelData[1]);
        Assert.Equal((id, amount), (level.CurrencyTypePurchaseLevel, level.CurrencyValuePurchaseLevel));
    }

    [Fact]
    public void Lists_come_in_their_order()
    {
        TestDatabase.Build(storage =>
        {
            storage.MonsterBehaviourRawDatas = [new() { Id = 7, Piority = 3 }, new() { Id = 7, Piority = 1 }];
            storage.BuffRawDatas = [new() { ID = 3, Group_ID = 4 }, new() { ID = 1, Group_ID = 4 }, new() { ID = 2, Group_ID = 5 }];
            storage.TalentRawDatas = [new() { ID = 1, Order = 9, RequireLevel = 3 }, new() { ID = 2, Order = 4, RequireLevel = 3 }, new() { ID = 3, Order = 10, RequireLevel = 3, Type = 1 }];
            storage.CampaignRawDatas = [new() { ID = 1, Index = 2 }, new() { ID = 2, Index = 1 }];
            storage.SlotPriceRawDatas = [new() { Slot = 3, Price = 30 }, new() { Slot = 0, Price = 99 }, new() { Slot = 1, Price = 10 }];
        });

        Assert.Equal([1, 3], Database.GetMonsterBehaviourDatas(7).Select(behaviour => behaviour.Data.Piority));
        // Buffs stay in the order of their rows, and the level is the place within the group, from
        // 0: buff 3 comes before buff 1 in group 4.
        Assert.Equal([(3, 0), (1, 1), (2, 0)], Database.AllBuffs.Values.Select(buff => (buff.Id, buff.Level)));
        Assert.Equal([2, 1, 3], Database.AllTalents.Select(talent => talent.Id));
        // Talent 3 has the same level and a higher Order, but its Type is 1, so it is not a normal
        // one.
        Assert.Equal(1, Database.LastNormalTalentByLevel[3].Id);
        Assert.Equal([2, 1], Database.AllCampaigns.Select(campaign => campaign.Id));
        Assert.Equal(2, Database.SlotPrice.Count);
    }
}
