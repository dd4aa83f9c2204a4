/*
 * Checks equipment, fusion, upgrade costs, heroes, talents and player levels, each in a pass of
 * its own that Check starts. The passes share the loaded tables and RankOf, which turns rarity and
 * RarityLevel into one number, so that "next rank" means the same for fusion, for reverting and
 * for heroes. Several rules compare a row with the one before it or take the first row of a group,
 * so the order of rows in the tables is part of what is checked.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>What heroes wear, the heroes themselves, and the talents.</summary>
sealed class EquipmentRules(GameContent game)
{
    public void Check()
    {
        CheckItems();
        CheckFusion();
        CheckLevels();
        CheckHeroes();
        CheckTalents();
        CheckPlayerLevels();
    }

    void CheckItems()
    {
        var items = game.Equipment;
        // The rewards of the first quick patrol may also be currencies. Those are taken out,
        // because only the remaining ids must be rows of EquipmentConfig.
        items.MustHave("the game itself gives it away", [.. GlobalConfigs.GachaFix, .. GlobalConfigs.QuickPatrolFirstTime.Select(reward => reward.Id).Where(id => !game.Currencies.Has(id))]);
        // A hero's name is shown as it stands.
        items.MustName(item => item.NameKey, game.Titles);
        items.MayName(item => item.AscendSkillDescription, game.Sentences);
        items.MustName(item => item.Icon, game.Sprites);
        items.MayName(item => item.Passive, game.Skills.Ids);
        items.MayName(item => item.Ascend, game.Ascends.Ids);
        var revertable = items.Where(item => item.RevertItems != "");
        // For a lower item with Id 12 the cell must begin with "12|1;". The bar and the semicolon
        // fix the amount at one and demand that something follows, so "12|10;" fails, and so does
        // "12|1" alone.
        revertable.Must(item => item.RevertItems, item => items.Any(lower => lower.GroupId == item.GroupId && RankOf(lower) < RankOf(item) && item.RevertItems.StartsWith($"{lower.Id}|1;")),
            "must give back one item of a lower rank of the same group, then materials");
        // What was fused with it may have been of a lesser family: as a second item of this one it would be worth more than before.
        revertable.Must(item => item.RevertItems, item => item.RevertItems.Split(';').Skip(1).All(pair => items.Any(material => material.IsMaterial && pair.StartsWith($"{material.Id}|"))),
            "must give back only materials after the first item");
        // Also where nothing can be upgraded: the info popup shows the first level.
        items.MustName(item => item.Upgrade, game.EquipmentUpgrades.Ids);
        items.Must(item => item.Type, item => item.Type != "", "must say where the item is worn");
        items.Must(item => item.Power, item => item.Power > 0, "must be above 0: it is a factor");
        items.Must(item => item.TrackingName, item => item.TrackingName != "", "must have a name for the statistics");
        items.MustDiffer(item => item.TrackingName, "the statistics could not tell the items apart");
        // Neighbouring rows are compared, the lower rank first. Where the group changes, nothing
        // is asked of the pair.
        foreach (var (lower, upper) in items.Zip(items.Skip(1)))
            if (lower.GroupId == upper.GroupId && RankOf(upper) <= RankOf(lower)) items.Tell(upper, upper.Rarity, "must rise within the group, or RarityLevel must");
    }

    void CheckFusion()
    {
        var items = game.Equipment.Where(item => item.FusionMaterials != "");
        // Any higher rank in the group will do, not just the one directly above.
        items.Must(item => item.FusionMaterials, item => game.Equipment.Any(other => other.GroupId == item.GroupId && RankOf(other) > RankOf(item)), "must be empty: there is no next rank to fuse into");
        // "Fuse all" takes these without asking, so no two kinds may compete for the same items.
        items.Where(item => RankOf(item) < RankOf(Rarity.Epic)).Must(item => item.FusionMaterials, item => item.FusionMaterials.Split(';').All(code => code == "0"),
            "must hold only zeros (items of its own kind) below Epic: these are fused all at once");
        // A 0 is the item itself, and a number below 0 says how the next one is meant.
        items.MayName(item => item.FusionMaterials.Split(';').Where(code => code != "0" && !code.StartsWith('-')), new(id => game.Equipment.Has(id) || game.EquipmentUpgrades.Has(id), "an Id or an Upgrade of EquipmentConfig"));
    }

    void CheckLevels()
    {
        var levels = game.EquipmentUpgrades;
        levels.MustCountUp(level => level.Level, level => level.ID);
        levels.MustName(level => Pairs.Ids(level.CUR), game.Currencies.Ids);
        levels.MustName(level => Pairs.Ids(level.STAT), game.Stats.Ids);
        // The rows of an Upgrade are counted and the count is taken for its highest level, which
        // relies on the levels counting up without a gap.
        foreach (var item in game.Equipment)
            if (item.MaxLevel > levels.Count(level => level.ID == item.Upgrade)) game.Equipment.Tell(item, item.MaxLevel, $"must not exceed the levels that EquipmentUpgradeConfig has for {item.Upgrade}");
        // The upgrade button shows both: money, then patterns.
        var upgradable = game.Equipment.Where(item => item.MaxLevel > 1).Select(item => item.Upgrade).ToHashSet();
        // CUR holds id and amount in turn, so two costs make four entries. An Upgrade is held to
        // this once a single item that uses it has more than one level.
        levels.Where(level => upgradable.Contains(level.ID)).Must(level => level.CUR, level => level.CUR.Length == 4, "must hold exactly two costs, the money and the pattern, or the upgrade button stays hidden");
    }

    void CheckHeroes()
    {
        // Keeps the order of the table, which matters below: heroes[0] is the one that a new
        // player starts with.
        var heroes = game.Equipment.Where(item => item.Type == nameof(EquipmentPart.Character)).ToList();
        game.Equipment.Must(heroes.Count > 0, "needs a row of Type Character: the first one is the hero of every new player");
        game.Equipment.Where(heroes.Contains).MustName(hero => Heroes.Poses.Select(pose => hero.Icon + pose), game.Sprites);
        foreach (var hero in heroes)
        {
            // With ranks 300, 301 and 302 in one group, the first two have a higher one and need
            // an Ascend, and the last must have 0. Both a missing and a superfluous Ascend are
            // reported.
            var hasNextRank = heroes.Any(other => other.GroupId == hero.GroupId && RankOf(other) > RankOf(hero));
            if (hasNextRank != (hero.Ascend != 0)) game.Equipment.Tell(hero, hero.Ascend, "must be a row of AscendConfig for each rank below the last, and only for these");
            // A price is asked for only at the first row of each group. The very first hero is
            // exempt, as every new player has it.
            if (hero != heroes[0] && heroes.First(other => other.GroupId == hero.GroupId) == hero && game.EquipmentPrices.All(price => price.EQM_ID != hero.Id))
                game.Equipment.Tell(hero, hero.Id, "must have a row in EquipmentPriceConfig: nobody can get this hero");
        }

        game.EquipmentPrices.MustName(price => price.EQM_ID, game.Equipment.Ids);
        game.EquipmentPrices.MustName(price => Pairs.Ids(price.CUR), game.Currencies.Ids);
        game.Ascends.MustName(ascend => ascend.Fragment_ID, game.Currencies.Ids);
        game.Ascends.MustName(ascend => ascend.Cost_ID_1, game.Currencies.Ids);
        game.Ascends.MayName(ascend => ascend.Cost_ID_2, game.Currencies.Ids);
        // Being a row of EquipmentConfig is not enough here: the id must belong to a hero. It
        // arrives as text, so the hero's Id is turned into text as well.
        game.HeroUpgrades.MustName(upgrade => upgrade.EQM_ID, new(id => heroes.Any(hero => $"{hero.Id}" == id), "a hero of EquipmentConfig"));
        game.HeroUpgrades.MustName(upgrade => upgrade.Skill_ID, game.Skills.Ids);
    }

    void CheckTalents()
    {
        var talents = game.Talents;
        talents.MustName(talent => talent.Name, game.Titles);
        talents.MustName(talent => talent.Description, game.Sentences);
        talents.MustName(talent => talent.Icon, game.Sprites);
        talents.MayName(talent => talent.SkillId, game.Skills.Ids);
        talents.MustName(talent => Pairs.Ids(talent.CUR), game.Currencies.Ids);
        talents.MayName(talent => Pairs.Ids(talent.STAT), game.Stats.Ids);
        talents.MustHave("it can open the tour of the dungeons", 61007);
        talents.Must(talent => talent.CUR, talent => talent.CUR.Length >= 2, "must hold at least one cost: the button shows it");
        talents.Must(talent => talent.TrackingName, talent => talent.TrackingName != "", "must have a name for the statistics");
        talents.MustCountUp(talent => talent.Order, talent => talent.Type, from: 0);
        foreach (var (before, talent) in talents.Zip(talents.Skip(1)))
            if (before.Type == talent.Type && talent.RequireLevel < before.RequireLevel) talents.Tell(talent, talent.RequireLevel, "must not fall within a track");

        // Special talents stand beside ordinary ones, from the last one of their level on.
        var ordinary = talents.Where(talent => talent.Type == 0).ToList();
        // Places beside ordinary talents that are already used. The set spans all levels, because
        // specials of one level can run on into the places of the next. With ordinary levels 1, 1,
        // 2, 2, three specials of level 1 take the places 1, 2 and 3, so a special of level 2,
        // which also starts at 3, is reported.
        HashSet<int> taken = [];
        foreach (var specials in talents.Where(talent => talent.Type == 1).GroupBy(talent => talent.RequireLevel))
        {
            // The last ordinary talent of that level, counted from 0, or -1 if the level has none.
            var place = ordinary.FindLastIndex(talent => talent.RequireLevel == specials.Key);
            foreach (var special in specials)
            {
                if (place < 0) talents.Tell(special, special.RequireLevel, "must be the RequireLevel of an ordinary talent (Type 0), or it is never shown");
                else if (place >= ordinary.Count || !taken.Add(place++)) talents.Tell(special, special.RequireLevel, "must leave a free place beside the ordinary talents from the last one of its level on, or it is never shown");
            }
        }
    }

    void CheckPlayerLevels()
    {
        var levels = game.PlayerLevels;
        // Any has to come first, since First would throw on an empty table. An empty table breaks
        // the rule too.
        levels.Must(levels.Any() && levels.First().Exp == 0, "must begin with Exp 0: every player has the first level");
        foreach (var (before, level) in levels.Zip(levels.Skip(1)))
            if (level.Exp < before.Exp) levels.Tell(level, level.Exp, "must not be below that of the level before");
    }

    /// <summary>
    /// Rarity weighs 100 and RarityLevel is added: a rarity of value 3 with level 2 gives 302,
    /// still below 400 for the next rarity. This order holds only while RarityLevel stays below
    /// 100.
    /// </summary>
    static int RankOf(ExcelEquipmentData item) => RankOf(TypeConverter.ToEnum(item.Rarity, Rarity.Common)) + item.RarityLevel;
    static int RankOf(Rarity rarity) => 100 * (int)rarity;
}
