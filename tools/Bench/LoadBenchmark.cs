using Game;

namespace Mislaid.Bench;

/// <summary>How many milliseconds longer a start takes with a large profile than with a new one.</summary>
sealed class LoadBenchmark : Benchmark
{
    public override string Name => "loading a large profile, ms more";
    public override double Limit => 100;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        bench.StartWithLargeProfile();
        SaveManager.Instance.SaveImmediately();
        bench.FinishSaves();

        var large = Median(Globals.LoadPlayerInfo, withWaits: true);
        SaveManager.DeleteLocalSaves();
        return large - Median(Globals.LoadPlayerInfo, withWaits: true);
    }
}
