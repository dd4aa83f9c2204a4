/*
 * Fills the raw tables that the gear and inventory tests start their games with. Fill is handed to
 * TestGame, or called first by a test that adds its own rows, and the constants name the ids that
 * tests and tables share. Rows refer to each other by number, and the expected totals in the tests
 * are sums of these values, so a changed number here moves them.
 */
namespace Game.Tests.Equipment;

/// <summary>Small tables with a hero, clothes of two parts, a relic, talents and gears.</summary>
static class Wardrobe
{
    public const int Hero = 5001, OtherHero = 5002, Hat = 1001, FineHat = 1002, BestHat = 1003, Sword = 3001, ShortSword = 3002, Relic = 6001, Patch = 1099;
    public const int RunSkill = 70, StatSkill = 71;
    public const int Dagger = 201, LateGear = 202;

    public static void Fill(RawDataStorage storage)
    {
        // The defaults are what a bare player has: attack returns to 10 when the sword is taken
        // off.
        storage.StatRawDatas =
        [
            new() { ID = (int)StatName.Attack, Default_value = 10, CP_Modifier = 2 },
            new() { ID = (int)StatName.MaxHealth, Default_value = 100 },
            new() { ID = (int)StatName.AttackSpeed, Default_value = 1, CP_Modifier2 = 1 },
            new() { ID = (int)StatName.MaxEnergyBonus },
        ];
        storage.SkillRawDatas = [new() { ID = RunSkill, EffectDatas = "nothing,,," }, new() { ID = StatSkill, PassiveOptions = "MetaStat", EffectDatas = "stat,,,,2,1,0.5" }];
        // The hats share GroupId 1 and the Head part, and differ in rank: FineHat is Common like
        // Hat but has RarityLevel 1, BestHat is Epic. RevertItems lists id and count, where an id
        // may be a currency or an item: 101|5 is 5 gold, 1001|2 two plain hats. Patch has the
        // highest rarity but is a material, so it must not raise a badge.
        storage.EquipmentRawDatas =
        [
            new() { Id = Hat, GroupId = 1, Type = "Head", Rarity = "Common", MaxLevel = 2, Upgrade = 1, FusionMaterials = "0;0", TrackingName = "hat" },
            new() { Id = BestHat, GroupId = 1, Type = "Head", Rarity = "Epic", Passive = StatSkill, Upgrade = 1, RevertItems = "101|5;1001|2;3001|1", TrackingName = "best_hat" },
            new() { Id = FineHat, GroupId = 1, Type = "Head", Rarity = "Common", RarityLevel = 1, Passive = RunSkill, Upgrade = 1, TrackingName = "fine_hat" },
            new() { Id = Sword, GroupId = 3, Type = "Weapon", Rarity = "Rare", Upgrade = 3, Is_S_Tier = 1, TrackingName = "sword" },
            new() { Id = ShortSword, GroupId = 4, Type = "Weapon", Rarity = "Common", Upgrade = 4, TrackingName = "short_sword" },
            new() { Id = Hero, GroupId = 5, Type = "Character", TrackingName = "hero" },
            new() { Id = OtherHero, GroupId = 6, Type = "Character", Icon = "otter", TrackingName = "other" },
            new() { Id = Patch, GroupId = 9, Type = "Head", Rarity = "Legendary", IsMaterial = true, TrackingName = "patch" },
            new() { Id = Relic, GroupId = 7, Type = "Relic", Upgrade = 5, Passive = RunSkill, TrackingName = "relic" },
        ];
        // An item's Upgrade names an ID here, so the three hats share table 1. CUR holds a
        // currency and an amount, with 101 as gold; STAT holds a stat and its value, 1 for attack
        // and 2 for health. Table 4 ends at level 2, on which the test about the level of a part
        // depends.
        storage.EquipmentUpgradeRawDatas =
        [
            new() { ID = 1, Level = 1, CUR = [103, 1], STAT = [2, 50] }, new() { ID = 1, Level = 2, STAT = [2, 50] },
            new() { ID = 3, Level = 1, CUR = [101, 30], STAT = [1, 10] }, new() { ID = 3, Level = 2, CUR = [101, 60], STAT = [1, 20] }, new() { ID = 3, Level = 3, CUR = [101, 90], STAT = [1, 30] },
            new() { ID = 4, Level = 1, CUR = [101, 10], STAT = [1, 1] }, new() { ID = 4, Level = 2, CUR = [101, 20], STAT = [1, 2] },
            new() { ID = 5, Level = 1, CUR = [101, 9999], STAT = [1, 1] },
        ];
        // Two talents have Order 0. Learn has to get the first, whose 5 attack is part of the
        // expected 47.
        storage.TalentRawDatas =
        [
            new() { ID = 1, Order = 0, CUR = [101, 10], STAT = [1, 5], TrackingName = "hands" },
            new() { ID = 2, Order = 1, CUR = [101, 20, 103, 1], STAT = [1, 7], TrackingName = "feet" },
            new() { ID = 3, Type = 1, Order = 0, RequireLevel = 2, SkillId = RunSkill, TrackingName = "head" },
        ];
        // Is_Start decides what a new player owns: Dagger with 1 is there, LateGear with 5 is not.
        storage.GearRawDatas = [new() { ID = Dagger, Is_Start = 1, UpgradeID = 1, Gear_Group_ID = 9 }, new() { ID = LateGear, Is_Start = 5, UpgradeID = 2 }];
        // This table lies on its side: a row is a field and a column a record, so the first record
        // has Gear_ID_1 201, which is Dagger.
        storage.GearMergeRawDatas = [new() { data = ["ID", "1", "2"] }, new() { data = ["Gear_ID_1", "201", "202"] }, new() { data = ["MaxCount", "0", "0"] }, new() { data = ["WeightCost", "", ""] }];
        storage.GearUpgradeRawDatas = [new() { ID = 1, Level = 1, Card_ID = 101, Card_Value = 3, STAT = [0, 0] }, new() { ID = 1, Level = 2, Card_ID = 101, Card_Value = 9, STAT = [0, 3] }];
    }
}
