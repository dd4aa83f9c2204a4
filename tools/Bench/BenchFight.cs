using System.Numerics;
using Game;
using Game.Combat;
using Game.Data;
using Toybox;

namespace Mislaid.Bench;

/// <summary>The proving ground without a picture, with a weapon of every family.</summary>
sealed class BenchFight : IDisposable
{
    public const double FrameTime = .02;
    const int GearLevel = 3, Things = 13_000;

    static readonly Thing First = Scatter();

    readonly BenchEngine _bench = new();

    public BenchFight()
    {
        Features.Register();
        Database.Initialize();
        NetworkTime.RuntimeLoad();
        Globals.LoadPlayerInfo();
        _bench.Engine.Screen.Resize(1080, 1920);
        Ground = Scenes.Open(ProvingGround.SceneName).Root.Require<ProvingGround>();
        Go(1);
    }

    public ProvingGround Ground { get; }
    public static List<Unit> Keepers => ListUnits.GetByTeam(Team.TeamB).Units;

    public static List<SpawnGroupPoint> Plan(LevelData wave) => WavePlan.Expand(Database.GetSpawnData(wave.SpawnId) ?? []);

    public void Arm()
    {
        Ground.Equip([.. Database.AllGears.Values.Where(static gear => gear.GroupId > 0 && gear.MergeLevel == GearLevel)]);
        Go(1);
    }

    public void Step()
    {
        _bench.Engine.Step(FrameTime);
        // What is done in the background must not come by chance.
        _bench.Engine.Background.Finish();
    }

    public void Go(double seconds)
    {
        for (var time = 0.0; time < seconds; time += FrameTime) Step();
    }

    /// <summary>
    /// The bare loop: goes from thing to thing all over the memory and turns each a little. A fight does the same, so other
    /// programs that take the processor's caches slow both alike.
    /// </summary>
    public static void Turn()
    {
        var angle = 0f;
        for (var thing = First; thing is not null; thing = thing.Next)
        {
            thing.Place = Matrix3x2.CreateRotation(angle);
            angle = 1 + thing.Place.M11;
        }
    }

    static Thing Scatter()
    {
        var things = Enumerable.Range(0, Things).Select(static _ => new Thing()).ToArray();
        new Random(1).Shuffle(things);
        for (var i = 1; i < Things; i++) things[i - 1].Next = things[i];
        return things[0];
    }

    public void Dispose() => _bench.Dispose();

    sealed class Thing
    {
        public Thing? Next;
        public Matrix3x2 Place;
    }
}
