/*
 * Turns the records of dungeon runs into a Markdown table, a row for each dungeon and a column for
 * each level. Table does the counting; Write wraps its text in an explanation and hands it to
 * BalancePage.Replace. In these records Chapter holds the level of the dungeon.
 */
using System.Globalization;
using System.Text;

namespace Mislaid.Balance;

/// <summary>How often the levels of the dungeons are won.</summary>
sealed class DungeonReport(IReadOnlyCollection<RunRecord> runs)
{
    /// <summary>Those that chapters open while they are new.</summary>
    public const int Levels = 5;

    /// <summary>
    /// Program takes the dungeons to play from these keys, and Table looks up each run's dungeon
    /// here, so a run with an unlisted id would throw.
    /// </summary>
    public static readonly Dictionary<int, string> Names = new()
    {
        [40101] = "The Back of the Sofa", [40201] = "The Tower of Unread Post", [40301] = "The Oven, Still On",
        [40401] = "The Freezer That Won't Shut", [40501] = "The Salad Nobody Finished", [40601] = "The Drawer of Old Cables",
    };

    public void Write(string command) => BalancePage.Replace("How hard the dungeons are", $"""
        How often middling players win, in per cent, with the strength of the chapter that opened the level; then what the last wave costs them. After a change of the tables, do it again:

        ```
        dotnet run -c Release --project tools/Balance -- {command}
        ```

        {Table()}
        The first level shall be won nearly always, and the fifth give resistance. How strong a level is stands in `tools/Tables/Combat/Runs/DungeonWaves.cs`. One dungeon alone, with its higher levels: `--dungeon 40101 --chapters 6-20`.
        """);

    public string Table()
    {
        var text = new StringBuilder();
        // Two columns stand beside the levels, the name and the last wave, hence Levels + 2 groups
        // of dashes.
        text.Append(CultureInfo.InvariantCulture, $"| Dungeon | {string.Join(" | ", Enumerable.Range(1, Levels).Select(static level => $"Level {level}"))} | Last wave |\n|{string.Concat(Enumerable.Repeat("---|", Levels + 2))}\n");
        foreach (var dungeon in runs.GroupBy(static run => run.Dungeon).OrderBy(static dungeon => dungeon.Key))
        {
            // Whole-number division cuts the fraction off: 2 wins of 3 give 66. Cells are placed
            // by order alone, not by level number.
            var won = dungeon.GroupBy(static run => run.Chapter).OrderBy(static level => level.Key).Select(static level => $"{100 * level.Count(static run => run.Won) / level.Count()}");
            // Runs that ended before any wave are left out, as they have no last one.
            var lost = dungeon.Where(static run => run.Waves.Count > 0).Average(static run => run.Waves[^1].Lost);
            text.Append(CultureInfo.InvariantCulture, $"| {Names[dungeon.Key]} | {string.Join(" | ", won)} | {100 * lost:0} |\n");
        }
        foreach (var fault in runs.Select(static run => run.Fault).OfType<string>().Distinct()) text.Append(CultureInfo.InvariantCulture, $"\nEnded early: {fault}\n");
        return text.ToString();
    }
}
