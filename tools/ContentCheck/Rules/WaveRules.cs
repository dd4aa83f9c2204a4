/*
 * Compares the tables around a run (waves, their pay, spawns, gear chests, prices) with each other
 * and reports the rows that break a rule. The rules are built from the words of Table, which take
 * the column for the report from the source text of the first lambda, so that lambda has to
 * mention the cell to be mended. Rules about neighbours pair a table with itself shifted by one
 * row, which makes the order of rows part of what is checked. Nothing stops at a fault, and the
 * class itself holds no state but the game's content.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>The waves of chapters and dungeons: who comes, what is offered before, and what a victory brings.</summary>
sealed class WaveRules(GameContent game)
{
    /// <summary>
    /// A lower bound for the rows of SlotPrices: more rows pass.
    /// </summary>
    const int LargestBag = 36;

    public void Check()
    {
        CheckWaves();
        CheckPay();
        CheckSpawns();
        CheckGearChests();
        CheckPrices();
    }

    void CheckWaves()
    {
        var waves = game.Waves;
        // Each ID has its own count from 1. The expected number grows with each row whatever the
        // cell says, so in 1, 2, 4, 5 both the 4 and the 5 are told.
        waves.MustCountUp(wave => wave.Wave_ID, wave => wave.ID);
        foreach (var (before, wave) in waves.Zip(waves.Skip(1)))
            if (game.IsChapter(wave) && (!game.IsChapter(before) || wave.ID < before.ID)) waves.Tell(wave, wave.ID, "must stand in the order of the chapters, before all dungeons: milestones are listed by row");
        // MustName also refuses a cell that names nothing, while MayName below accepts it. That is
        // why the split cells need no care: an empty cell splits into one empty piece, which
        // counts as no name.
        waves.MustName(wave => wave.Spawn_Group_ID, game.Spawns.Ids);
        waves.MayName(wave => wave.InitialGearsPool.Split(','), game.Gears.Ids);
        // Only the part before the first comma is a gear: "12,0,1|15,2,0" names 12 and 15.
        waves.MayName(wave => wave.InitGearsLayout.Split('|').Select(gear => gear.Split(',')[0]), game.Gears.Ids);
        waves.MayName(wave => wave.InitialBuffPool.Split(','), game.Traits.Ids);
        waves.MayName(wave => wave.Enviroment_Skill_ID.Split(';'), game.Skills.Ids);
        waves.MayName(wave => wave.Environment_Skill_Icon.Split(';'), game.Sprites);
        waves.MayName(wave => wave.Environment_Skill_Description.Split(';'), game.Sentences);

        waves.Must(wave => wave.Chest_ID, wave => wave.Chest_ID > 0, "must name a row of CombatChestConfig: without a gear chest nobody gets to pack the Bag");
        // An empty cell counts as one piece and passes.
        waves.Must(wave => wave.InitialBuffPool, wave => wave.InitialBuffPool.Split(',').Length <= 3, "must name at most three traits: no more are offered at once");
        // Two empty cells agree as well, with one piece each.
        waves.Must(wave => wave.Environment_Skill_Icon, wave => wave.Environment_Skill_Icon.Split(';').Length == wave.Environment_Skill_Description.Split(';').Length,
            "must have as many icons as Environment_Skill_Description has texts");
        waves.Must(wave => wave.ActiveSkillPowerMod, wave => TypeConverter.ToFloat(wave.ActiveSkillPowerMod, 1) > 0, "must be above 0 or empty: it is a factor");
        // The charges of bench and bin are handed out once, before the first wave. Adverts bring more in each.
        var later = waves.Where(wave => wave.Wave_ID > 1);
        // A table narrowed by Where still knows all its rows, so the reported row number is that
        // of the whole table.
        later.Must(wave => wave.Bench_Free_Times, wave => wave.Bench_Free_Times == 0, "must stand in the first wave's row: nobody reads it here");
        later.Must(wave => wave.Recycle_Free_Times, wave => wave.Recycle_Free_Times == 0, "must stand in the first wave's row: nobody reads it here");
        foreach (var (before, wave) in waves.Zip(waves.Skip(1)))
            if (wave.Wave_ID > 1 && (wave.Bench_Ad_Times, wave.Recycle_Ad_Times) != (before.Bench_Ad_Times, before.Recycle_Ad_Times))
                waves.Tell(wave, wave.Bench_Ad_Times, "must be as in the wave before, and Recycle_Ad_Times too, or what is spent can't be refilled any more");
    }

    void CheckPay()
    {
        // CUR and DropBundleIds may stay empty, but each wave needs something in Chest.
        var waves = game.Waves;
        waves.MayName(wave => Pairs.Ids(wave.CUR), game.Resources);
        waves.MustName(wave => Pairs.Ids(wave.Chest), game.Resources);
        waves.MayName(wave => Pairs.Ids(wave.DropBundleIds), game.Resources);

        // The run is over when these are paid out, so pocket change would be lost.
        const string onlyInChests = "must not hold the gold of the run (102): it belongs into Chest";
        waves.Must(wave => wave.CUR, wave => Pairs.AmountOf(ResourceId.CombatGold, wave.CUR) == 0, onlyInChests);
        // RewardIds names packs, so the gold has to be looked for inside each of them. An id
        // without a pack counts as paying none.
        waves.Must(wave => wave.RewardIds, wave => !wave.RewardIds.Split(';').Any(PaysRunGold), onlyInChests);
        // In a chapter they are opened while the fight is being prepared; a dungeon opens them at its end.
        waves.Where(game.IsChapter).Must(wave => wave.DropBundleIds, wave => !Pairs.Ids(wave.DropBundleIds).Any(IsForThePlayerToChoose),
            "must not hold a bundle with ClaimLogic PlayerChoice: its choice would open in the middle of the run");

        // 0 means no milestone. These rows have to go first, or MustDiffer would take the second 0
        // for a duplicate.
        var milestones = waves.Where(wave => wave.Milestone_reward != 0);
        milestones.MustDiffer(wave => wave.Milestone_reward, "the profile remembers a claimed milestone by its pack");
        milestones.Must(wave => wave.Milestone_reward, game.IsChapter, "must be empty: only chapters have milestones");
        // Tests both that the pack exists and that its Reward isn't empty.
        milestones.Must(wave => wave.Milestone_reward, wave => game.RewardPacks.Any(pack => pack.ID == wave.Milestone_reward && pack.Reward.Length > 0), "must be a pack of RewardConfig that holds something");

        // Gold in a wave's Chest depends on the spawns of the row before it, within the same ID.
        // The first wave of each ID has no such row and is passed over.
        foreach (var (before, wave) in waves.Zip(waves.Skip(1)))
            if (before.ID == wave.ID && Pairs.AmountOf(ResourceId.CombatGold, wave.Chest) > 0 && !game.Spawns.Any(spawn => spawn.Spawn_Group_ID == before.Spawn_Group_ID && DropsGold(spawn)))
                waves.Tell(wave, wave.Chest, "must have somebody to drop it: no Keeper of the wave before has a GoldDropWeight");
    }

    void CheckSpawns()
    {
        var spawns = game.Spawns;
        spawns.MustName(spawn => spawn.Monster_ID, game.Monsters.Ids);
        spawns.MustName(spawn => spawn.Monster_Level, game.MonsterLevels.Ids);
        // Looks the other way than the rule in CheckWaves: there a wave needs its spawns, here a
        // spawn needs a wave that calls it. The ids are made into text because Table looks up
        // names as text.
        spawns.MustName(spawn => spawn.Spawn_Group_ID, new(game.Waves.Select(wave => $"{wave.Spawn_Group_ID}").ToHashSet().Contains, "the Spawn_Group_ID of a wave in LevelConfig"));
        // Each piece must be a number, so an empty cell fails and so does "1||3".
        spawns.Must(spawn => spawn.Portal_ID, spawn => spawn.Portal_ID.Split('|').All(portal => int.TryParse(portal, out var number) && number is >= 1 and <= 4), "must list portals from 1 to 4, as in \"1|2|3\"");
        spawns.Must(spawn => spawn.End_Time, spawn => spawn.End_Time > spawn.Start_time, "must be later than Start_time, or nobody comes");
        spawns.Must(spawn => spawn.Loop_Interval, spawn => spawn.Loop_Interval != 0, "must be the seconds between two rounds, or below 0 for a single one");
        // Both cells are tested, but the report points to Group_Unit even if Group_count is the
        // one at fault.
        spawns.Must(spawn => spawn.Group_Unit, spawn => spawn.Group_Unit > 0 && spawn.Group_count > 0, "must be above 0, and Group_count too, or nobody comes");
        spawns.Must(spawn => spawn.HpModifier, spawn => spawn.HpModifier > 0, "must be above 0: it is a factor");
        spawns.Must(spawn => spawn.AtkModifier, spawn => spawn.AtkModifier > 0, "must be above 0: it is a factor");

        // A wave is won in the first moment in which none of its bosses lives.
        var bosses = game.Monsters.Where(monster => monster.HasBossBar).Select(monster => monster.ID).ToHashSet();
        // The first boss row of a group sets the time for the others: with starts at 10, 10 and 25
        // the third is told.
        foreach (var wave in spawns.Where(spawn => bosses.Contains(spawn.Monster_ID)).GroupBy(spawn => spawn.Spawn_Group_ID))
            foreach (var late in wave.Where(spawn => spawn.Start_time != wave.First().Start_time)) spawns.Tell(late, late.Start_time, "must be the same for all bosses of the wave: it ends when the first ones are beaten");
        // Works in both directions: a flag without a boss is a fault, and so is a boss without the
        // flag.
        game.Waves.Must(wave => wave.Boss_Wave, wave => wave.Boss_Wave == spawns.Any(spawn => spawn.Spawn_Group_ID == wave.Spawn_Group_ID && bosses.Contains(spawn.Monster_ID)), "must say whether a boss comes");
    }

    void CheckGearChests()
    {
        var chests = game.GearChests;
        chests.MustName(chest => chest.Asset, game.Sprites);
        chests.Must(chest => chest.Lucky_rate, chest => chest.Lucky_rate is >= 0 and <= 1, "must be a probability from 0 to 1");
        // The sum is tested, since a single rate may well be 0 as long as another one isn't.
        chests.Must(chest => chest.Common_rate, chest => chest.Common_rate + chest.Uncommon_rate + chest.Rare_rate > 0, "must be above 0, or another rate beside it");

        // The chest promises a weapon to a player who has none, from the very first run on.
        const string needsWeapon = "must be 0 until GearConfig has a weapon of this rarity with Is_Start 1";
        // A rarity counts as offered if either its plain or its advert rate is above 0. The rule
        // itself doesn't look at the row, so for one rarity either all chests that offer it are
        // told or none.
        chests.Where(chest => chest.Common_rate + chest.Ads_Common_rate > 0).Must(chest => chest.Common_rate, _ => HasFirstWeapon(Rarity.Common), needsWeapon);
        chests.Where(chest => chest.Uncommon_rate + chest.Ads_Uncommon_rate > 0).Must(chest => chest.Uncommon_rate, _ => HasFirstWeapon(Rarity.Uncommon), needsWeapon);
        chests.Where(chest => chest.Rare_rate + chest.Ads_Rare_rate > 0).Must(chest => chest.Rare_rate, _ => HasFirstWeapon(Rarity.Rare), needsWeapon);
    }

    void CheckPrices()
    {
        game.SlotPrices.MustCountUp(slot => slot.Slot);
        // This is about the table as a whole, so it is reported without a row.
        game.SlotPrices.Must(game.SlotPrices.Count() >= LargestBag, $"needs {LargestBag} rows, one for each cell of the largest bag");
        game.RecycleValues.MustCountUp(target => target.Level);
        game.RecycleValues.Must(target => target.Value, target => target.Value >= 1, "must be 1 or more, or the bin is always full");
        // The first entry is the label, so two entries are the least that holds a price.
        game.RerollPrices.Must(prices => prices.data, prices => prices.data.Length > 1, "must hold a label and at least one price");
    }

    /// <summary>
    /// The tag must match as a whole piece between commas: "weapons" would not do.
    /// </summary>
    bool HasFirstWeapon(Rarity rarity) =>
        game.Gears.Any(gear => gear.IsActive && gear.Is_Start == 1 && gear.Rarity == rarity.ToString() && gear.Tags.Split(',').Contains("weapon"));

    /// <summary>
    /// Compares ids as text, because they come out of a split cell.
    /// </summary>
    bool PaysRunGold(string packId) => game.RewardPacks.Any(pack => $"{pack.ID}" == packId && Pairs.AmountOf(ResourceId.CombatGold, pack.Reward) > 0);
    bool IsForThePlayerToChoose(string id) => game.Bundles.Any(bundle => $"{bundle.Id}" == id && bundle.ClaimLogic == nameof(RewardBundleClaimLogic.PlayerChoice));
    bool DropsGold(ExcelSpawnData spawn) => game.Monsters.Any(monster => monster.ID == spawn.Monster_ID && monster.GoldDropWeight > 0);
}
