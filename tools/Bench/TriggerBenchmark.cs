/*
 * Compares the engine's trigger step with a loop that tests each seeker against each target.
 * Seekers are circles whose mask holds the layer of the targets, which are boxes that stand still.
 * Both sides call Move on the same objects first, so its cost is in both times, and the result is
 * how many times as long the bare loop takes.
 */
using System.Numerics;
using Toybox;

namespace Mislaid.Bench;

/// <summary>500 moving shapes that look for 100 others: how many times faster than testing every pair.</summary>
sealed class TriggerBenchmark : Benchmark
{
    const int Seekers = 500, Targets = 100, MonsterLayer = 7;

    public override string Name => "triggers";
    public override double Limit => 5;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        // The fixed seed gives the same places and speeds on each attempt.
        var random = new Random(7);
        var moving = new SceneObject[Seekers];
        var speeds = new Vector2[Seekers];
        for (var i = 0; i < Seekers; i++)
        {
            Scenes.Persistent.Add(moving[i] = new SceneObject { new CircleCollider { Radius = .1f, Mask = 1 << MonsterLayer } });
            (moving[i].Position, speeds[i]) = (Place(random), (Place(random) - new Vector2(5, 4)) * .02f);
        }
        for (var i = 0; i < Targets; i++)
        {
            var target = new SceneObject { new BoxCollider { Size = new(.4f, .6f) } };
            (target.Layer, target.Position) = (MonsterLayer, Place(random));
            Scenes.Persistent.Add(target);
        }
        var all = Scenes.FindAll<Collider>().ToArray();
        // The mask tells the two apart: seekers were given one, while targets keep the default,
        // which has to be 0.
        Collider[] seekers = [.. all.Where(c => c.Mask != 0)], targets = [.. all.Where(c => c.Mask == 0)];

        void Move()
        {
            for (var i = 0; i < Seekers; i++)
            {
                var at = moving[i].Position + speeds[i];
                // The step over the edge is still taken, and the next one leads back: from 9.95 at
                // speed .1 to 10.05, then to 9.95 again.
                if (at.X is < 0 or > 10) speeds[i].X *= -1;
                if (at.Y is < 0 or > 8) speeds[i].Y *= -1;
                moving[i].Position = at;
            }
        }

        var touching = 0;
        return 1 / Race(() => { Move(); bench.Engine.Triggers.Step(); }, () =>
        {
            Move();
            foreach (var target in targets) target.Refresh();
            foreach (var seeker in seekers)
            {
                seeker.Refresh();
                foreach (var target in targets) if (seeker.Touches(target)) touching++;
            }
        }).Ratio;
    }

    static Vector2 Place(Random random) => new(random.NextSingle() * 10, random.NextSingle() * 8);
}
