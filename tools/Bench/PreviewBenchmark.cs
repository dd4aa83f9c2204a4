using System.Numerics;
using Game;
using Game.Combat;
using Game.Data;
using Toybox;

namespace Mislaid.Bench;

/// <summary>
/// How many milliseconds it takes to show what a gear in the hand would do in a full bag, each time the finger comes to another
/// cell. While it stays in one, nothing may be left for the garbage collector.
/// </summary>
sealed class PreviewBenchmark : Benchmark
{
    // Cups and socks help all around them, pencils take it.
    static readonly int[] Family = [11, 41, 1];

    public override string Name => "preview of a drop, ms";
    public override double Limit => 2;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        Features.Register();
        Database.Initialize();
        NetworkTime.RuntimeLoad();
        Globals.LoadPlayerInfo();
        PackingGround.FirstGears = [];
        var ground = Scenes.Open(PackingGround.SceneName).Root.Require<PackingGround>();
        Step(bench, 10);
        var bag = ground.Bag;
        for (var x = -1; x < 5; x++)
            for (var y = -1; y < 4; y++)
            {
                var cell = new Vector2Int(x, y);
                bag.AddSquare(cell);
                var packed = ground.Offer(Family[(x + 2 * y + 3) % Family.Length]);
                CounterDropArea.Instance!.Remove(packed.Draggable);
                packed.UpdateDraggingGridPoints([cell]);
                bag.ContentDropArea.DropGearHere(packed);
            }
        var held = ground.Offer(38);
        Step(bench, 60);
        CounterDropArea.Instance!.Remove(held.Draggable);
        held.StartDrag();

        var at = 0;
        void Step1()
        {
            held.Object.WorldPosition = bag.GearContainer.ToWorld(new Vector2(at++ % 4, 1) - held.Offset);
            held.Dragging();
        }

        var (preview, refetch, _) = Race(Step1, bag.ContentDropArea.FetchPassiveSkills);
        held.Dragging();
        var before = GC.GetAllocatedBytesForCurrentThread();
        held.Dragging();
        var garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        Console.WriteLine($"  a bare refetch of the same links takes {refetch:0.000} ms; a finger that stays in its cell allocates {garbage} bytes");
        return garbage == 0 ? preview : double.PositiveInfinity;
    }

    static void Step(BenchEngine bench, int frames)
    {
        for (var i = 0; i < frames; i++) bench.Engine.Step(1 / 60d);
    }
}
