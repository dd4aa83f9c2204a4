using Game;
using Game.Combat;
using Game.Data;
using Toybox;

namespace Mislaid.Bench;

/// <summary>The proving ground without a picture, with a weapon of every family.</summary>
sealed class BenchFight : IDisposable
{
    const double FrameTime = .02;
    const int GearLevel = 3, Crowd = 375;

    static readonly (float X, float Y)[] Places = [.. Enumerable.Range(0, Crowd).Select(static i => (MathF.Sin(i) * 5, MathF.Cos(i) * 5))];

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

    public void Step() => _bench.Engine.Step(FrameTime);

    public void Go(double seconds)
    {
        for (var time = 0.0; time < seconds; time += FrameTime) Step();
    }

    /// <summary>The bare loop: how far each of a large crowd is from each.</summary>
    public static void Compare()
    {
        var near = 0;
        foreach (var (x, y) in Places)
            foreach (var (otherX, otherY) in Places)
                if (MathF.Sqrt((x - otherX) * (x - otherX) + (y - otherY) * (y - otherY)) < 1) near++;
        GC.KeepAlive(near);
    }

    public void Dispose() => _bench.Dispose();
}
