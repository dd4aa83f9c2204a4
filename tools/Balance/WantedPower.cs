using System.Globalization;
using System.Text.Json;

namespace Mislaid.Balance;

/// <summary>
/// The damage that the screen wants of the Bag before a wave, found by what became of those who had more and less of it. With
/// exactly that much, nine of ten waves go well: the hero stands, and unless it was the last wave she has lost less than half
/// of her health. One curve for all waves; each wave has its own place on it, and it moves from chapter to chapter.
/// </summary>
sealed class WantedPower(IReadOnlyList<RunRecord> runs)
{
    const double Odds = 9, MostLost = .5;
    const int Waves = 10, Strength = Waves, Chapter = Waves + 1, Middle = 7;

    // What is believed of waves in which nobody ever failed, and how firmly: as much as a few hundredths of a run weigh.
    const double Easy = 4, Steep = 4, Doubt = .03;

    static string Path => System.IO.Path.Combine(BalancePage.Root, "tools", "Tables", "Combat", "Runs", "WantedPower.json");

    /// <summary>Writes the table from which tools/Tables works out the figures.</summary>
    public void Write()
    {
        var curve = Fit();
        var old = JsonSerializer.Deserialize<Table>(File.ReadAllText(Path))!;
        // Against what was wanted so far: this program doesn't know how long Keepers last.
        var shares = old.Shares.Select((share, wave) => share * Math.Exp((Math.Log(Odds) - curve[wave]) / curve[Strength])).ToArray();
        // No later wave asks for less.
        for (var wave = 1; wave < shares.Length; wave++) shares[wave] = Math.Max(shares[wave], shares[wave - 1]);
        var growth = old.Growth * Math.Exp(-curve[Chapter] / curve[Strength]);
        File.WriteAllText(Path, $$"""
            {
              "Shares": [{{string.Join(", ", shares.Select(Round))}}],
              "Growth": {{Round(growth)}}
            }

            """);
        Console.WriteLine($"{Path} is written. Run tools/Tables to put it into the game.");

        static string Round(double value) => value.ToString("0.000", CultureInfo.InvariantCulture);
    }

    /// <summary>A logistic regression by Newton's method.</summary>
    double[] Fit()
    {
        var seen = (from run in runs
                    from index in Enumerable.Range(0, Math.Min(Waves, run.Waves.Count))
                    let wave = run.Waves[index]
                    where wave is { Wanted: > 0, Promised: > 0 }
                    select (Wave: index, Facts: new[] { 1, Math.Log(wave.Promised / wave.Wanted), run.Chapter - Middle }, Well: !wave.Fell && (index == Waves - 1 || wave.Lost < MostLost))).ToList();
        double[] belief = [.. Enumerable.Repeat(Easy, Waves), Steep, 0];
        double[] curve = [.. belief];
        for (var round = 0; round < 200; round++)
        {
            var (slope, bend) = (new double[curve.Length], new double[curve.Length, curve.Length]);
            for (var i = 0; i < curve.Length; i++) (slope[i], bend[i, i]) = (Doubt * (belief[i] - curve[i]), Doubt);
            foreach (var (wave, facts, well) in seen)
            {
                ReadOnlySpan<int> places = [wave, Strength, Chapter];
                var chance = 1 / (1 + Math.Exp(-(curve[wave] + curve[Strength] * facts[1] + curve[Chapter] * facts[2])));
                for (var i = 0; i < places.Length; i++)
                {
                    slope[places[i]] += ((well ? 1 : 0) - chance) * facts[i];
                    for (var j = 0; j < places.Length; j++) bend[places[i], places[j]] += chance * (1 - chance) * facts[i] * facts[j];
                }
            }
            var step = Solve(bend, slope);
            // Small steps: far from the goal large ones lead astray.
            for (var i = 0; i < curve.Length; i++) curve[i] += Math.Clamp(step[i], -.5, .5);
        }
        return curve;
    }

    /// <summary>By elimination. The matrix is positive, so no row needs to change places.</summary>
    static double[] Solve(double[,] matrix, double[] right)
    {
        var count = right.Length;
        for (var i = 0; i < count; i++)
            for (var row = i + 1; row < count; row++)
            {
                var factor = matrix[row, i] / matrix[i, i];
                for (var column = i; column < count; column++) matrix[row, column] -= factor * matrix[i, column];
                right[row] -= factor * right[i];
            }
        var solution = new double[count];
        for (var i = count - 1; i >= 0; i--)
        {
            var rest = right[i];
            for (var column = i + 1; column < count; column++) rest -= matrix[i, column] * solution[column];
            solution[i] = rest / matrix[i, i];
        }
        return solution;
    }

    sealed record Table(double[] Shares, double Growth);
}
