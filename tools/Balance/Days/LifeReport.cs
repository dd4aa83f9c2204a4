/*
 * Turns the records of several simulated lives into a Markdown chapter and a plain diary. Write
 * wraps the table from Chapters in its explanation and hands it to BalancePage, while Days returns
 * the diary of the first life as text. The table sets the plan beside what the lives did, with the
 * middle value for days and tries and averages for the rest. The lives must be equally long, as
 * the length of the first is used for all.
 */
using System.Globalization;
using System.Text;
using Game;

namespace Mislaid.Balance.Days;

/// <summary>What several lives have in common, beside what was planned.</summary>
sealed class LifeReport(LifeRecord[] lives)
{
    /// <summary>The day on which each chapter should be won for the first time.</summary>
    static readonly int[] Plan = [1, 1, 1, 2, 4, 6, 9, 13, 18, 24, 31, 40];

    static readonly (string Name, int Currency)[] Currencies = [("Gold", ResourceId.Gold), ("Gems", ResourceId.Gems), ("Energy", ResourceId.Energy)];

    int LastDay => lives[0].Days.Count;

    /// <summary>
    /// The number of days is part of the title, so a report on another length gets a chapter of its
    /// own and leaves this one alone. Chapters ends with a line break, which together with the one
    /// after it here makes the empty line that ends the table.
    /// </summary>
    public void Write(string command) => BalancePage.Replace($"How {LastDay} days go", $"""
        {lives.Length} test players have lived {LastDay} days with half an hour each: a look at home in the morning; in the evening three runs, the dungeons' tickets, and all that a day brings, adverts included. They take whatever calls, put on the best, and pay for what is cheapest until nothing is left. New chapters are really fought, once a day until they are won; what was won before is won again without a fight.

        ```
        dotnet run -c Release --project tools/Balance -- {command}
        ```

        {Chapters()}
        **Day**: of the first victory, in the middle of all players and from the first to the last; then the one that is planned. A quarter more or less is fine. **Tries**: runs until then. **Attack, health, gears**: in the evening of the planned day, and what the chapter expects; gears are what upgrades make of their power. **Uniform, hero**: their levels then. **Gold, gems, energy**: what came and went on a day since the chapter before.

        What comes too early or too late is mended in `tools/Tables/Meta`: what levels cost in `Uniform`, `Heroes` and `Talents`, what days bring in `ChapterPay`, `Dungeons` and `Patrols`. `--waves` tells each day, with all that is left over.
        """);

    public string Chapters()
    {
        var text = new StringBuilder();
        // Eight fixed columns and one for each currency; the row of dashes needs just as many.
        Line(text, $"| Chapter | Day | Planned | Tries | Attack | Health | Gears | Uniform, hero | {string.Join(" | ", Currencies.Select(static currency => currency.Name))} |\n|{string.Concat(Enumerable.Repeat("---|", 8 + Currencies.Length))}\n");
        var before = 0;
        for (var chapter = 1; chapter <= Plan.Length; chapter++)
        {
            var (planned, expected) = (Plan[chapter - 1], lives[0].Expected[chapter - 1]);
            if (planned > LastDay) break;
            var won = lives.Select(life => life.Victories.Find(victory => victory.Chapter == chapter)).ToArray();
            // A life without this victory counts as int.MaxValue: it sorts last, and Day shows it
            // as the last day with a plus.
            int[] days = [.. won.Select(static victory => victory?.Day ?? int.MaxValue).Order()];
            DayRecord[] evenings = [.. lives.Select(life => life.Days[planned - 1])];
            Line(text, $"| {chapter} | {Day(days[days.Length / 2])} ({Day(days[0])}-{Day(days[^1])}) | {planned} | {Middle(won.Select(static victory => victory?.Tries ?? 0)):0}");
            Line(text, $" | {evenings.Average(static day => day.Strength.Attack):0} / {expected.Attack:0} | {evenings.Average(static day => day.Strength.Health):0} / {expected.Health:0} | {evenings.Average(static day => day.Strength.Gears):0.00} / {expected.Gears:0.00} | {evenings.Average(static day => day.Uniform):0}, {evenings.Average(static day => day.Hero):0}");
            // Several chapters may share a planned day. The second of them would get the empty
            // range 1..1, on which Average throws, so it takes that day again. With 2 before and 4
            // planned, the range holds days 3 and 4.
            var since = Math.Min(before, planned - 1);
            DayRecord[] period = [.. lives.SelectMany(life => life.Days[since..planned])];
            foreach (var (_, currency) in Currencies) Line(text, $" | +{period.Average(day => day.In(currency)):0} -{period.Average(day => day.Out(currency)):0}");
            text.Append(" |\n");
            before = planned;
        }
        return text.ToString();
    }

    /// <summary>Of the first player, day by day.</summary>
    public string Days()
    {
        var text = new StringBuilder();
        foreach (var (i, day) in lives[0].Days.Index())
        {
            Line(text, $"\nDay {i + 1}: chapter {day.Chapter}, {day.Lost} lost, attack {day.Strength.Attack:0}, health {day.Strength.Health:0}, gears {day.Strength.Gears:0.00}, uniform {day.Uniform:0.0}, hero {day.Hero}\n");
            // Sorted by amount, so income leads and the largest expense stands last.
            foreach (var (name, currency) in Currencies)
                Line(text, $"  {name}: {string.Join(", ", day.Flows.Where(flow => flow.Currency == currency).OrderByDescending(static flow => flow.Amount).Select(static flow => $"{flow.Source} {flow.Amount}"))}\n");
            Line(text, $"  Left: {string.Join(", ", day.Left.Where(static left => left.Value > 0).OrderBy(static left => left.Key).Select(static left => $"{left.Key} x {left.Value}"))}\n");
        }
        return text.ToString();
    }

    string Day(int day) => day > LastDay ? $"{LastDay}+" : day.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Of an even number it takes the upper of the middle two: 1, 2, 3, 4 gives 3. Needs at least
    /// one value.
    /// </summary>
    static double Middle(IEnumerable<int> values) => values.Order().ToArray() is var sorted ? sorted[sorted.Length / 2] : 0;

    /// <summary>
    /// Writes decimal points whatever the system's language. Strings joined inside a line are
    /// already formatted when they get here, so those hold only names and whole numbers.
    /// </summary>
    static void Line(StringBuilder text, FormattableString line) => text.Append(line.ToString(CultureInfo.InvariantCulture));
}
