using System.Diagnostics;
using Game;
using Game.Data;

namespace Mislaid.Bench;

/// <summary>All fights of a chapter, four minutes of them, in thousands of a bare loop that takes a twentieth of a millisecond.</summary>
sealed class RunBenchmark : Benchmark
{
    const int Chapter = 5, Loops = 1000;
    const double WaveLength = 24;

    public override string Name => "fights of a run";
    public override double Limit => 50;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var fight = new BenchFight();
        fight.Arm();
        var bare = Median(BenchFight.Compare, rounds: 101);
        var start = Stopwatch.GetTimestamp();
        foreach (var wave in Database.AllCampaigns[Chapter - 1].LevelDatas)
        {
            var time = 0.0;
            foreach (var point in BenchFight.Plan(wave).OrderBy(static point => point.Time))
            {
                var wait = Math.Min(point.Time, WaveLength) - time;
                fight.Go(wait);
                time += Math.Max(0, wait);
                fight.Ground.Send(point.MonsterData);
            }
            fight.Go(WaveLength - time);
            fight.Ground.Clear();
        }
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        bare = (bare + Median(BenchFight.Compare, rounds: 101)) / 2;
        Console.WriteLine($"  {Database.AllCampaigns[Chapter - 1].LevelDatas.Length} waves take {seconds:0.00} s, the bare loop {bare:0.000} ms");
        return seconds * 1000 / bare / Loops;
    }
}
