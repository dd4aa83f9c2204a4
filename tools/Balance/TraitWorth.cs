using System.Globalization;
using System.Text;

namespace Mislaid.Balance;

/// <summary>
/// What traits are worth. Curious players take any, and sometimes a card that does nothing: how their runs end
/// tells what each trait has added, whoever would have chosen it.
/// </summary>
sealed class TraitWorth(IReadOnlyCollection<RunRecord> runs)
{
    /// <summary>The name of the card that does nothing.</summary>
    public const string Nothing = "";

    /// <summary>Points of final health that a trait should be worth.</summary>
    const double Least = 1, Most = 15;

    public void Write(string command) => BalancePage.Replace("What traits are worth", $"""
        {runs.Count} test players have taken any trait, or none. Against those who took none at the same moment, so many points more health were left at the end of the run for each time that a trait was taken, and so many more runs of a hundred were won without the revive. The last number is how far chance may have moved the first one.

        ```
        dotnet run -c Release --project tools/Balance -- {command}
        ```

        {Table()}
        No trait should be worth nothing, and none more than {Most} points. What is, is mended in `tools/Tables/Combat/Runs/Traits.cs`.
        """);

    public string Table()
    {
        var picks = new List<(string Trait, double Health, double Won)>();
        foreach (var chapter in runs.GroupBy(static run => run.Chapter))
        {
            for (var i = 0; i < chapter.Max(static run => run.Traits.Count); i++)
            {
                RunRecord[] others = [.. chapter.Where(run => run.Traits.Count > i)];
                var (health, won) = (others.Average(HealthOf), others.Average(WonOf));
                picks.AddRange(others.Select(run => (run.Traits[i], HealthOf(run) - health, WonOf(run) - won)));
            }
        }
        var text = new StringBuilder("| Trait | Taken | Health | Won | +- |\n|---|---|---|---|---|\n");
        (string Trait, double Health, double Won)[] none = [.. picks.Where(static pick => pick.Trait == Nothing)];
        if (none.Length == 0) return "";
        // What chance does to a single pick is the same for all.
        var spread = picks.Average(static pick => pick.Health * pick.Health);
        foreach (var trait in picks.Where(static pick => pick.Trait != Nothing).GroupBy(static pick => pick.Trait).Select(trait =>
            (trait.Key, Count: trait.Count(), Health: trait.Average(static pick => pick.Health) - none.Average(static pick => pick.Health), Won: trait.Average(static pick => pick.Won) - none.Average(static pick => pick.Won), Chance: Math.Sqrt(spread / trait.Count() + spread / none.Length))).OrderByDescending(static trait => trait.Health))
        {
            var isUnfair = trait.Health - trait.Chance > Most || trait.Health + trait.Chance < Least;
            text.Append(CultureInfo.InvariantCulture, $"| {trait.Key} | {trait.Count} | {trait.Health:0}{(isUnfair ? " !" : "")} | {trait.Won:0} | {trait.Chance:0} |\n");
        }
        return text.ToString();
    }

    static double HealthOf(RunRecord run) => run is { Won: true, Revived: false } ? 100 * run.Waves[^1].Health : 0;
    static double WonOf(RunRecord run) => run is { Won: true, Revived: false } ? 100 : 0;
}
