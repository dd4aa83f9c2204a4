/*
 * Plays the waves of one chapter one after the other in a single BenchFight and adds up the time
 * of its steps. The bare loop is timed in between, and Measure returns the total in units of its
 * mean time, divided by Loops.
 */
using Game;
using Game.Data;
using Mislaid.Shots;

namespace Mislaid.Bench;

/// <summary>All fights of a chapter, four minutes of them, in thousands of a bare loop that takes a third of a millisecond.</summary>
sealed class RunBenchmark : Benchmark
{
    const int Chapter = 5, Loops = 1000, StepsToTurn = 5;
    const double WaveLength = 24;

    public override string Name => "fights of a run";
    public override double Limit => 4;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var fight = new BenchFight();
        fight.Arm();
        var waves = Database.AllCampaigns[Chapter - 1].LevelDatas;
        var (work, bare, steps) = (0.0, 0.0, 0);
        foreach (var wave in waves)
        {
            var time = 0.0;
            foreach (var point in BenchFight.Plan(wave).OrderBy(static point => point.Time))
            {
                // Points due after WaveLength are sent at its end: with points at 10 and 30, this
                // plays 10 s and then 14 s.
                Play(Math.Min(point.Time, WaveLength) - time);
                time = Math.Max(time, Math.Min(point.Time, WaveLength));
                fight.Ground.Send(point.MonsterData);
            }
            Play(WaveLength - time);
            fight.Ground.Clear();
        }
        Console.WriteLine($"  {waves.Length} waves take {work / 1000:0.00} s, the bare loop {bare / steps:0.000} ms");
        return work / (bare / steps) / Loops;

        void Play(double seconds)
        {
            for (var left = seconds; left > 0; left -= BenchFight.FrameTime)
            {
                work += Pace.Measure(fight.Step);
                // One timing stands for five steps, so 100 steps add 20 timings times 5, and bare
                // / steps is the time of one loop.
                if (++steps % StepsToTurn == 0) bare += Pace.Measure(BenchFight.Turn) * StepsToTurn;
            }
        }
    }
}
