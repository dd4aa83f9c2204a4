/*
 * Checks gears, their tags, merge lines, upgrades and masteries, the star break parcels and the
 * buildings. Check starts one pass for each subject, and they share nothing but the tables and a
 * few constants. CheckMerges works on two views of the same data: first the raw cells of the merge
 * table, then the lines that Database has built from them, where the gears can be compared. The
 * gears of the first run are named by id here, so renumbering them means changing these rules too.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>What the player packs: gears, how they merge, and how they grow between the runs.</summary>
sealed class GearRules(GameContent game)
{
    const int LongestMergeLine = 5;
    /// <summary>
    /// Used twice: all of them must exist as gears, and together, in this order, they must form one
    /// whole merge line.
    /// </summary>
    static readonly int[] Swords = [146, 147, 148, 149, 150];
    static readonly string[] TagsThatCodeKnows = ["weapon", "throwable", "fire", "plant", "poison", "electric", "lightning", "ice", "common", "uncommon", "rare", "epic", "legendary"];

    public void Check()
    {
        CheckGears();
        CheckTags();
        CheckMerges();
        CheckUpgrades();
        CheckStarBreaks();
        CheckBuildings();
    }

    void CheckGears()
    {
        var gears = game.Gears;
        gears.MustName(gear => gear.Asset, game.Sprites);
        gears.MustName(gear => gear.AssetFloat, game.Sprites);
        gears.MayName(gear => gear.Atk_asset, game.Sprites);
        gears.MustName(gear => gear.SkillIcon, game.Sprites);
        gears.MustName(gear => gear.UiIcon, game.Sprites);
        gears.MayName(gear => gear.SynercyPreview, game.Sprites);
        gears.MayName(gear => gear.Display_Skill5Icon, game.Sprites);
        gears.MayName(gear => gear.Display_Skill5SkillID, game.Skills.Ids);
        gears.MayName(gear => gear.MergeAppearVfx, game.Templates);
        gears.MayName(gear => gear.VideoPreview, game.Templates);
        gears.MustName(gear => gear.Name, game.Titles);
        gears.MustName(gear => gear.Description, game.Sentences);
        gears.MayName(gear => gear.SynercyDescription, game.Sentences);
        gears.MayName(gear => gear.UpgradeID, game.GearUpgrades.Ids);
        gears.MayName(gear => gear.Gear_Group_ID, game.Masteries.Ids);
        // Unlike other references to chapters, this one is matched with Level_ID and not with the
        // chapter's own id.
        gears.MayName(gear => gear.Chapter_Unlock, new(id => game.Chapters.Any(chapter => $"{chapter.Level_ID}" == id), "the Level_ID of a chapter"));

        gears.Must(gear => gear.Passive_Skill_ID, gear => gear.Passive_Skill_ID != "" || gear.Active_Skill_ID != 0, "must name a skill, or Active_Skill_ID must: the gear does nothing");
        gears.Must(gear => gear.Gear_power, gear => gear.Gear_power > 0, "must be above 0: it is a factor of all that the gear does");
        // With both kinds in one list, a shared id could not tell a gear from a piece of
        // equipment.
        gears.Must(gear => gear.ID, gear => !game.Equipment.Has(gear.ID), "must be no id of EquipmentConfig: the profile keeps both in one list");
        gears.MustHave("the first run is played with them", [.. Swords, 41]);
        gears.Must(gears.Any(gear => gear.Is_Start == 1), "needs gears with Is_Start 1, or a new player has none");

        // Every chapter that brings gears brings some that the first waves can offer.
        foreach (var arrivals in gears.Where(gear => gear.Chapter_Unlock > 0).GroupBy(gear => gear.Chapter_Unlock))
            if (arrivals.All(gear => gear.Rarity != "Common")) gears.Tell(arrivals.First(), arrivals.First().Chapter_Unlock, "must also bring a Common gear, or the first waves of the chapter never show the new ones");
    }

    void CheckTags()
    {
        // Split does not trim, so "fire, ice" would give the tag " ice" with its blank.
        game.Gears.Must(gear => gear.Tags, gear => !gear.Tags.Any(char.IsWhiteSpace), "must have no blanks: a tag with one is another tag");
        game.Gears.MustName(gear => gear.Tags.Split(','), game.GearTags.Ids);
        game.GearTags.MustName(tag => tag.Name, game.Titles);
        game.GearTags.Must(tag => tag.Tag, tag => tag.Tag == tag.Tag.ToLowerInvariant(), "must be in lower case, as it is looked up");
        // A missing tag has no row to point at, so the table as a whole is reported, once for each
        // tag.
        foreach (var missing in TagsThatCodeKnows.Where(tag => !game.GearTags.Has(tag))) game.GearTags.Must(false, $"needs a row \"{missing}\": the game itself asks for it");
    }

    void CheckMerges()
    {
        // This table lies on its side: a row starts with its label and each further cell belongs
        // to one merge line. The row "ID" therefore sets how many cells the other rows must have.
        var ids = Line("ID");
        game.Merges.Must(ids.SequenceEqual(Enumerable.Range(1, ids.Length).Select(id => $"{id}")), "must number its merge lines 1, 2, 3 ... in this order: the weights are read by that number");
        foreach (var label in new[] { "MaxCount", "WeightCost" })
            game.Merges.Must(Line(label).Length == ids.Length, $"needs a cell in the line {label} for each merge line");
        // In a cell such as "1:5,2:3" the parts before the colons, 1 and 2, must be merge lines.
        // Empty cells are skipped, as they carry no weight.
        foreach (var weight in Line("WeightCost").Where(cell => cell != "").SelectMany(cell => cell.Split(',')))
            game.Merges.Must(ids.Contains(weight.Split(':')[0]), $"has the weight \"{weight}\": there is no such merge line");

        // From here on the finished lines are judged, because rarity, UpgradeID and group belong
        // to the gears and are not in the cells of this table.
        var lines = Database.AllGearMerges.Values.ToList();
        // Gears are gathered from all lines at once, so a repeat is found within one line as well
        // as across two.
        foreach (var twice in lines.SelectMany(line => line.Gears).GroupBy(gear => gear.Id).Where(same => same.Count() > 1))
            game.Merges.Must(false, $"must hold gear {twice.Key} only once: a gear merges into one other");
        foreach (var line in lines)
        {
            game.Merges.Must(line.Gears.Count <= LongestMergeLine, $"must give merge line {line.Id} at most {LongestMergeLine} gears: there are pictures for no more");
            // Each gear is compared with the next, and equal rarities fail. A line with a single
            // gear has no step and passes.
            game.Merges.Must(line.Gears.Zip(line.Gears.Skip(1)).All(step => step.First.Rarity < step.Second.Rarity), $"must let the gears of merge line {line.Id} rise in rarity");
            // Both values are compared as a pair, so one gear that differs in either is enough to
            // fail. A line without gears has no pair at all and fails too.
            game.Merges.Must(line.Gears.Select(gear => (gear.UpgradeID, gear.DeclaredGroupId)).Distinct().Count() == 1,
                $"must have one UpgradeID and one Gear_Group_ID in GearConfig for all gears of merge line {line.Id}: they grow together");
        }
        // The line must match completely: a sixth gear, a missing one or another order breaks it.
        game.Merges.Must(lines.Any(line => line.Gears.Select(gear => gear.Id).SequenceEqual(Swords)), $"needs the merge line {string.Join(", ", Swords)}: the first run teaches it");
        // Fails both when gear 41 is missing and when it has nothing to merge into.
        game.Merges.Must(Database.AllGears.GetValueOrDefault(41)?.MergeTo != null, "must let gear 41 merge into another: the first run teaches it");

        // Gives the cells behind a label without the label itself. A missing row counts as an
        // empty one, so the rules above report it instead of throwing.
        string[] Line(string label) => game.Merges.FirstOrDefault(line => line.data[0] == label)?.data[1..] ?? [];
    }

    void CheckUpgrades()
    {
        var upgrades = game.GearUpgrades;
        upgrades.MustCountUp(upgrade => upgrade.Level, upgrade => upgrade.ID);
        upgrades.MustName(upgrade => upgrade.Card_ID, game.Currencies.Ids);
        upgrades.MayName(upgrade => Pairs.Ids(upgrade.CUR), game.Resources);
        upgrades.MayName(upgrade => Pairs.Ids(upgrade.STAT), game.Stats.Ids);
        // The last level is the last row of each ID in the table, not the highest number, so it
        // depends on the order that MustCountUp asks for.
        foreach (var last in upgrades.GroupBy(upgrade => upgrade.ID).Select(levels => levels.Last()))
            if (last.Card_Value < Unreachable) upgrades.Tell(last, last.Card_Value, $"must be {Unreachable} or more: this is the last level, and with enough cards for another its badge never goes out");

        game.Masteries.MustCountUp(step => step.Level, step => step.Gear_Group_ID);
        game.Masteries.MayName(step => step.BUFF, game.Traits.Ids);
        game.Masteries.MustName(step => Pairs.Ids(step.CUR), game.Resources);
        // Only neighbours of the same group are compared, and an equal milestone fails as well.
        // The first step of a group has nothing before it to exceed.
        foreach (var (lower, upper) in game.Masteries.Zip(game.Masteries.Skip(1)))
            if (lower.Gear_Group_ID == upper.Gear_Group_ID && upper.Mastery_Milestone <= lower.Mastery_Milestone) game.Masteries.Tell(upper, upper.Mastery_Milestone, "must be above the milestone before it");
    }

    /// <summary>
    /// Stands for a number of cards that nobody is expected to collect. Raising it means raising
    /// Card_Value in the last row of every upgrade.
    /// </summary>
    const int Unreachable = 9999;

    void CheckStarBreaks()
    {
        var parcels = game.StarBreaks;
        parcels.MustName(parcel => parcel.Currency_ID, game.Currencies.Ids);
        parcels.MustDiffer(parcel => parcel.Currency_ID, "each parcel is counted on its own");
        // Exactly three rows in this order; a fourth would fail as well.
        parcels.Must(parcels.Select(parcel => parcel.ID).SequenceEqual([1, 2, 3]), "must have the rows 1, 2 and 3");
        parcels.Must(parcel => parcel.Name, parcel => parcel.Name is "Epic" or "Legend" or "Mythic", "must be Epic, Legend or Mythic: the parcels' looks go by it");
        // Rows 1, 2 and 3 must name 2, 3 and 4. As there is no row 4, the chain ends there.
        parcels.Must(parcel => parcel.NextTierID, parcel => parcel.NextTierID == parcel.ID + 1, "must be the next row's ID; the last one names a row that is not there");
        // One weight above 0 is enough, and the others may be 0. The sum is tested because a draw
        // among weights that are all 0 has nothing to choose. The next rule does the same for the
        // three outcomes of a break.
        parcels.Must(parcel => parcel.UpSize_Weight_1, parcel => parcel.UpSize_Weight_1 + parcel.UpSize_Weight_2 + parcel.UpSize_Weight_3 + parcel.UpSize_Weight_4 > 0, "must be above 0, or another weight beside it");
        parcels.Must(parcel => parcel.Fail_Weight, parcel => parcel.Fail_Weight + parcel.SizeUpgrade_Weight + parcel.TierUpgrade_Weight > 0, "must be above 0, or another weight beside it");
    }

    void CheckBuildings()
    {
        var buildings = game.Buildings;
        buildings.MustName(building => building.Asset, game.Sprites);
        buildings.MustName(building => building.Name, game.Titles);
        buildings.MustName(building => building.Description, game.Sentences);
        buildings.MayName(building => building.SynercyDescription, game.Sentences);
        // A building may have no skill or several, joined by semicolons, and each part is looked
        // up on its own.
        buildings.MayName(building => building.Passive_Skill_ID.Split(';'), game.Skills.Ids);
        buildings.MustName(building => building.PressSfx, game.Sounds);
        buildings.MustName(building => building.PlaceSfx, game.Sounds);
        buildings.MustName(building => building.MergeAppearVfx, game.Templates);
    }
}
