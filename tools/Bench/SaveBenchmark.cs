using Game;

namespace Mislaid.Bench;

/// <summary>For how many milliseconds saving the whole of a large profile holds up a frame: the median, since a busy machine interrupts some.</summary>
sealed class SaveBenchmark : Benchmark
{
    public override string Name => "saving, ms of a frame";
    public override double Limit => 4;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        bench.StartWithLargeProfile();
        return Median(SaveManager.Instance.SaveImmediately, between: bench.FinishSaves, withWaits: true);
    }
}
