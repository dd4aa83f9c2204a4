/*
 * Condenses many run records into tables. Summary and Waves make console text for each pair of
 * chapter and player, while Write puts a row for each chapter on the balance page. They share the
 * helpers below: Health and Lost follow a run wave by wave, LastBags and Shares look at the
 * families of gears, and Targets compares Bags with what the screen wants. The records are only
 * read, so the methods can be called in any order.
 */
using System.Globalization;
using System.Text;

namespace Mislaid.Balance;

/// <summary>What many runs have in common.</summary>
sealed class Report(List<RunRecord> runs)
{
    /// <summary>No gear may do more than this of what its room and level promise, no fight may last longer.</summary>
    const double MostShare = 1.6, LongestFight = 45;

    /// <summary>No last wave may cost more of the health, no family stand in more of the last Bags.</summary>
    const double MostLost = .35, MostBags = .7;

    /// <summary>From this chapter on there are more families than a Bag can hold.</summary>
    const int ManyFamilies = 8;

    /// <summary>
    /// The index is the family number that the records use as a key, and the empty first entry
    /// makes the numbers start at 1. Changing the order would put wrong names on the results and
    /// upset IsWeapon.
    /// </summary>
    static readonly string[] Families =
        ["", "Sword", "Socks", "Pen", "Boomerang", "Tea", "Pepper", "Umbrella", "Alarm", "Teddy", "Ice", "Purse", "Cactus", "Battery", "Skate", "Bees", "Magnifier"];

    public bool HasFaults => runs.Exists(static run => run.Fault is not null);

    /// <summary>
    /// Groups come in the order in which their first run stands in the list, so the rows are sorted
    /// only if the runs were.
    /// </summary>
    IEnumerable<IGrouping<(int Chapter, string Player), RunRecord>> Groups => runs.GroupBy(static run => (run.Chapter, run.Player));

    public string Summary()
    {
        // The empty last line of the literal ends the dashes with a line break, so the first row
        // starts on its own line.
        var text = new StringBuilder("""
            | c | Player | Won | with revive | Minutes | Fight s, median / longest | Health % after 3 / 5 / 8 / end | Lost % by wave | Rerolls | Unarmed | Families in the last Bags | Above their share |
            |---|---|---|---|---|---|---|---|---|---|---|---|

            """);
        foreach (var group in Groups)
        {
            RunRecord[] all = [.. group];
            // The fights of all waves and runs together, sorted, so that the middle one is the
            // median and the last the longest. An even count takes the upper middle: of 10, 20, 30
            // and 40 it is 30.
            double[] fights = [.. all.SelectMany(static run => run.Waves).Select(static wave => wave.Fight).Order()];
            // The first share counts wins without a revive, the second all wins, so the second is
            // never the smaller.
            Line(text, $"| {group.Key.Chapter} | {group.Key.Player} | {Share(all, static run => run is { Won: true, Revived: false })} | {Share(all, static run => run.Won)} | {all.Average(static run => run.Minutes):0.0}");
            // If no run got to a fight, both numbers are 0.
            Line(text, $" | {(fights.Length > 0 ? fights[fights.Length / 2] : 0):0} / {fights.LastOrDefault():0}{(fights.LastOrDefault() > LongestFight ? " !" : "")} | {Health(all)}");
            // The shares of the last Bags add up to the average number of families in one: .9, .6
            // and .5 make 2.0. As LastBags sorts downwards, TakeWhile can stop at the first family
            // within the bound. Gears are named from above 1.3 and marked only above MostShare.
            Line(text, $" | {Lost(all)} | {all.Average(static run => run.Rerolls):0} | {all.Sum(static run => run.Helpless)} | {LastBags(all).Sum(static family => family.Share):0.0}: {string.Join(", ", LastBags(all).TakeWhile(static family => family.Share > MostBags).Select(static family => $"{family.Family} {100 * family.Share:0}"))} | {string.Join(", ", Shares(all).Where(static gear => gear.Share > 1.3).OrderByDescending(static gear => gear.Share).Select(static gear => $"{Families[gear.Family]} {gear.Share:0.0}{(gear.Share > MostShare ? "!" : "")}"))} |\n");
        }
        text.Append($"\n{LateBags()}");
        text.Append(Targets());
        // Equal faults become one line with their count. Chapter, player and seed of the first run
        // are enough to play it again.
        foreach (var fault in runs.Where(static run => run.Fault is not null).GroupBy(static run => run.Fault)) Line(text, $"\n{fault.Count()} runs ended early, such as chapter {fault.First().Chapter} {fault.First().Player} {fault.First().Seed}: {fault.Key}");
        return text.ToString();
    }

    public string Waves()
    {
        var text = new StringBuilder();
        foreach (var group in Groups)
        {
            Line(text, $"\n{group.Key.Chapter} {group.Key.Player}\n");
            // Goes as far as the longest run of the group. Shorter ones drop out, so the averages
            // of late waves speak only of those who got there, and the number of runs is printed
            // beside them.
            for (var i = 0; i < group.Max(static run => run.Waves.Count); i++)
            {
                WaveRecord[] waves = [.. group.Where(run => run.Waves.Count > i).Select(run => run.Waves[i])];
                Line(text, $"  {i + 1,2}: {waves.Length,3} runs, {waves.Average(static wave => wave.Fight),3:0} s ({waves.Min(static wave => wave.Fight):0}-{waves.Max(static wave => wave.Fight):0}), {(waves.Any(static wave => wave.Boss > 0) ? $"boss {waves.Average(static wave => wave.Boss):0}, " : "")}health {waves.Average(static wave => wave.Health):P0}, lost {waves.Average(static wave => wave.Lost):P0}, ");
                // In sorted order the element at a tenth of the length has about a tenth of the
                // values below it: with 20 waves it is the third lowest, with fewer than ten the
                // lowest.
                Line(text, $"promised {waves.Average(static wave => wave.Promised):0} against {waves.Average(static wave => wave.Wanted):0} (a tenth below {waves.Select(static wave => wave.Promised).Order().ElementAt(waves.Length / 10):0}), done {waves.Average(static wave => wave.Done):0}, {waves.Average(static wave => wave.Cells):0} cells, {waves.Average(static wave => wave.Gold):0} gold left\n");
            }
            Line(text, $"  share, room, best level: {string.Join(", ", Shares([.. group]).Select(static gear => $"{Families[gear.Family]} {gear.Share:0.0} {gear.Room:P0} L{gear.Level:0.0}"))}\n");
        }
        return text.ToString();
    }

    /// <summary>Puts a line for each chapter into docs/balance.md.</summary>
    public void Write(string command) => BalancePage.Replace("How balanced the chapters are", $"""
        Test players have played {runs.Count} whole runs by the buttons, each with the attack, health, gears and perks that the chapter expects. After a change of the tables, do it again:

        ```
        dotnet run -c Release --project tools/Balance -- {command}
        ```

        {Chapters()}
        {LateBags()}{Targets()}
        **Minutes, fights and health** are those of the middling player: how long a run takes with thinking; the usual and the longest fight in seconds; what is left after waves 3, 5, 8 and the last one, a lost run counting as 0. **Lost**: what each wave costs them, in per cent of the whole health, before anything heals. **Won**: without and with the one revive, in per cent. **Gears**: the strongest, against what its room and level promise beside the others in the Bag; {MostShare} is the most that is fair. **Unarmed**: offers that left somebody without any weapon.

        From the third wave on no wave should cost a middling player nothing, and no last one more than {100 * MostLost:0} % of the health; no family should stand in more than {100 * MostBags:0} % of the last Bags, where there are more families than a Bag holds.

        **Careless** players merge, but hardly arrange, keep gold and take any trait. **Middling** ones arrange a little and spend nearly all; **weak** and **strong** ones do the same with 15 % less and 20 % more attack; **good** ones think long. The others believe in one build and play it with a middling hand.

        The damage that the screen wants before a wave is measured, too: with it, nine of ten waves go well. Whenever chapters or gears have changed, play them with `--players careless,weak,middling,strong --chapters 2-12 --runs 10 --targets`, which rewrites `tools/Tables/Combat/Runs/WantedPower.json`, then run `tools/Tables`.

        What is too hard or too easy is mended in `tools/Tables/Combat/Runs/Balance.cs` first: how hard Keepers hit, how long they last, and how kind a chapter is. Only then look at gears, and never at their power ladder. `--waves` tells each wave.

        """);

    string Chapters()
    {
        string[] players = ["careless", "weak", "middling", "strong", "good"];
        var text = new StringBuilder();
        // Eight columns stand beside those of the players: five before them and three after. A new
        // column needs its heading, its group of dashes and its cell in the rows below.
        Line(text, $"| Chapter | Minutes | Fights | Health | Lost | {string.Join(" | ", players.Select(static player => $"Won, {player}"))} | Builds | Gears | Unarmed |\n|{string.Concat(Enumerable.Repeat("---|", players.Length + 8))}\n");
        foreach (var chapter in runs.GroupBy(static run => run.Chapter))
        {
            // Minutes, fights, health and losses rest on the middling player alone, so a chapter
            // that this player hasn't played gets no row, whoever else has.
            RunRecord[] usual = [.. chapter.Where(static run => run.Player == "middling")];
            if (usual.Length == 0) continue;
            double[] fights = [.. usual.SelectMany(static run => run.Waves).Select(static wave => wave.Fight).Order()];
            var builds = chapter.Where(static run => Build.Find(run.Player) is not null).GroupBy(static run => run.Player).Select(static runs => $"{runs.Key} {Won(runs)}");
            // Looks at the runs of all players in the chapter, those with builds too, and keeps
            // only the family with the highest share.
            var (family, share, _, _) = Shares([.. chapter]).MaxBy(static gear => gear.Share);
            Line(text, $"| {chapter.Key} | {usual.Average(static run => run.Minutes):0.0} | {fights[fights.Length / 2]:0}, {fights[^1]:0} | {Health(usual)} | {Lost(usual)} | {string.Join(" | ", players.Select(player => Won(chapter.Where(run => run.Player == player))))}");
            Line(text, $" | {string.Join(", ", builds)} | {Families[family]} {share:0.0} | {chapter.Sum(static run => run.Helpless)} |\n");
        }
        return text.ToString();

        static string Won(IEnumerable<RunRecord> runs)
        {
            RunRecord[] all = [.. runs];
            // Math.Max keeps the division from failing for a player without runs, whose cell then
            // stays empty. Fractions are cut off: of 12 runs, 7 won alone and 9 in all give
            // "58-75". Equal numbers are written once.
            var (alone, revived) = (100 * all.Count(static run => run is { Won: true, Revived: false }) / Math.Max(1, all.Length), 100 * all.Count(static run => run.Won) / Math.Max(1, all.Length));
            return all.Length == 0 ? "" : alone == revived ? $"{alone}" : $"{alone}-{revived}";
        }
    }

    /// <summary>
    /// Distinct drops a repeated wave when the longest run ends at 3, 5 or 8, and waves that nobody
    /// reached are left out. A run that ended sooner counts as 0: one with 80 % left and one
    /// already over average 40.
    /// </summary>
    static string Health(RunRecord[] runs) =>
        string.Join(" / ", new[] { 3, 5, 8, runs.Max(static run => run.Waves.Count) }.Distinct().Where(wave => runs.Any(run => run.Waves.Count >= wave)).Select(wave => runs.Average(run => 100 * HealthAfter(run, wave)).ToString("0", CultureInfo.InvariantCulture)));

    /// <summary>Wave by wave, in per cent of the whole health. What came back in the fight counts, too.</summary>
    static string Lost(RunRecord[] runs) => string.Join(' ', Enumerable.Range(0, runs.Max(static run => run.Waves.Count)).Select(wave =>
    {
        // Only runs that met this wave count, unlike in Health, where ended ones pull the average
        // down.
        var lost = runs.Where(run => run.Waves.Count > wave).Average(run => run.Waves[wave].Lost);
        // Waves count from 0 here, so 9 is the tenth, the only one that is marked for costing too
        // much.
        return $"{100 * lost:0}{(wave == 9 && lost > MostLost ? "!" : "")}";
    }));

    /// <summary>How many of the Bags that met the last wave hold each family, the most frequent first.</summary>
    static IEnumerable<(string Family, double Share)> LastBags(RunRecord[] runs)
    {
        var last = runs.Max(static run => run.Waves.Count);
        // Only runs that got as far as the longest one have a Bag to count here.
        WaveRecord[] bags = [.. runs.Where(run => run.Waves.Count == last).Select(static run => run.Waves[^1])];
        // A family counts once for each Bag that holds it, however much room it takes there.
        return Enumerable.Range(1, Families.Length - 1).Select(family => (Families[family], bags.Count(bag => bag.Room.ContainsKey(family)) / (double)bags.Length)).OrderByDescending(static family => family.Item2);
    }

    string LateBags()
    {
        // Builds are left out, because they would add Bags that were put together around a chosen
        // idea.
        RunRecord[] late = [.. runs.Where(static run => run.Chapter >= ManyFamilies && Build.Find(run.Player) is null)];
        return late.Length == 0 ? "" : $"In the last Bags from chapter {ManyFamilies} on, of a hundred: {string.Join(", ", LastBags(late).Select(static family => $"{family.Family} {100 * family.Share:0}"))}.\n";
    }

    /// <summary>What it means for a fight how far the Bag is below or above what the screen recommends.</summary>
    string Targets()
    {
        // Each bound closes a band that begins at the one before it, lower edge included, so a
        // ratio of exactly 1 falls under "below 1.5". Infinity closes the last band, which is
        // named after the bound before it, "above 2.0".
        double[] bounds = [.5, 1, 1.5, 2, double.PositiveInfinity];
        var text = new StringBuilder("\n| The Bag against its target | Fights | Lost % | Fell % |\n|---|---|---|---|\n");
        // Waves without a target are left out, since the ratio divides by it.
        WaveRecord[] fights = [.. runs.SelectMany(static run => run.Waves).Where(static wave => wave.Wanted > 0)];
        for (var i = 0; i < bounds.Length; i++)
        {
            // A Bag that promises 120 where 100 are wanted has a ratio of 1.2 and lands in the
            // third band.
            WaveRecord[] band = [.. fights.Where(fight => fight.Promised / fight.Wanted < bounds[i] && (i == 0 || fight.Promised / fight.Wanted >= bounds[i - 1]))];
            // An empty band gets no line, because Average throws on nothing.
            if (band.Length > 0) Line(text, $"| {(i == bounds.Length - 1 ? $"above {bounds[i - 1]:0.0}" : $"below {bounds[i]:0.0}")} | {band.Length} | {100 * band.Average(static fight => fight.Lost):0} | {100d * band.Count(static fight => fight.Fell) / band.Length:0.0} |\n");
        }
        return text.ToString();
    }

    /// <summary>
    /// Here waves count from 1, hence the index one lower.
    /// </summary>
    static double HealthAfter(RunRecord run, int wave) => run.Waves.Count >= wave ? run.Waves[wave - 1].Health : 0;

    static string Share(RunRecord[] runs, Func<RunRecord, bool> test) => $"{100d * runs.Count(test) / runs.Length:0} %";

    /// <summary>Damage done against the room that weapons take, weighted by their power.</summary>
    static IEnumerable<(int Family, double Share, double Room, double Level)> Shares(RunRecord[] runs)
    {
        WaveRecord[] waves = [.. runs.SelectMany(static run => run.Waves)];
        for (var family = 1; family < Families.Length; family++)
        {
            WaveRecord[] with = [.. waves.Where(wave => wave.Room.ContainsKey(family))];
            // A family that no Bag held is left out altogether, so the place in the result is not
            // the family number.
            if (with.Length == 0) continue;
            // Only beside other weapons there is a share to speak of.
            WaveRecord[] shared = [.. with.Where(static wave => wave.Damage.Count(static gear => gear.Value > 0) > 1)];
            // Adds up, wave by wave, which part of all weapons' weight the family had. Only
            // weapons are in the divisor, or gears that do no damage would lower what is expected
            // of the rest.
            var expected = shared.Sum(wave => wave.Weight[family] / wave.Weight.Where(gear => IsWeapon(gear.Key)).Sum(static gear => gear.Value));
            // The same for the damage done. Each wave counts alike, however much damage it saw.
            // With 2 of 8 in weight and 30 of 100 in damage, .3 against .25 gives a share of 1.2.
            var done = shared.Sum(wave => wave.Damage[family] / wave.Damage.Values.Sum());
            // A family that is no weapon, or was never in a shared wave, gets a share of 0 but
            // still its room and level. Room is measured over all waves, those without the family
            // too. The level is the average of each run's best, and a run that never had the
            // family adds 0.
            yield return (family, IsWeapon(family) && expected > 0 ? done / expected : 0, waves.Sum(wave => wave.Room.GetValueOrDefault(family)) / waves.Sum(static wave => wave.Room.Values.Sum()), runs.Average(run => run.Waves.Max(wave => wave.Levels.GetValueOrDefault(family))));
        }
    }

    /// <summary>
    /// The numbers are places in Families: Socks, Tea, Teddy and Purse. A new family counts as a
    /// weapon unless it is added here.
    /// </summary>
    static bool IsWeapon(int family) => family is not (2 or 5 or 9 or 11);

    /// <summary>
    /// A FormattableString keeps the numbers apart from the text until this call, so those placed
    /// straight into the line get a decimal point on any machine.
    /// </summary>
    static void Line(StringBuilder text, FormattableString line) => text.Append(line.ToString(CultureInfo.InvariantCulture));
}
