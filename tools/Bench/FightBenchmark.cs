using Game;
using Game.Data;
using Toybox;

namespace Mislaid.Bench;

/// <summary>
/// A step of a fight against five times the largest wave at once, in times of a bare loop that takes a third of a
/// millisecond. While they only walk, nothing may be left for the garbage collector.
/// </summary>
sealed class FightBenchmark : Benchmark
{
    const int Times = 5;
    // Nobody may fall while it is measured.
    const float Life = 1e5f;

    public override string Name => "crowded fight";
    public override double Limit => 4;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var fight = new BenchFight();
        var wave = Database.AllCampaigns.SelectMany(static chapter => chapter.LevelDatas).Select(BenchFight.Plan).MaxBy(static points => points.Count)!;
        fight.Ground.Send([.. Enumerable.Repeat(wave, Times).SelectMany(static points => points).Select(static point => point.MonsterData)]);
        foreach (var keeper in BenchFight.Keepers)
        {
            keeper.StatHolder.Get(StatName.MaxHealth).BaseValue *= Life;
            keeper.health.SetMaxCurrentHp();
        }
        Garbage(fight);
        var garbage = Garbage(fight);
        fight.Arm();
        fight.Go(15);
        var (step, bare, ratio) = Race(fight.Step, BenchFight.Turn, rounds: 600);
        Console.WriteLine($"  {BenchFight.Keepers.Count} Keepers take {step:0.00} ms a step, the bare loop {bare:0.000}; while they walk, {garbage} bytes are left");
        return garbage == 0 ? ratio : double.PositiveInfinity;
    }

    static long Garbage(BenchFight fight)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        fight.Go(.5);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
