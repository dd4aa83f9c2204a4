/*
 * Times the engine's tween update against a loop that eases and writes positions on as many
 * objects without tweens. The tweens last 3600 s, so that they keep running while they are
 * measured.
 */
using System.Numerics;
using Toybox;

namespace Mislaid.Bench;

/// <summary>Cost of 10,000 running tweens, in times a loop that computes and writes the same values.</summary>
sealed class TweenBenchmark : Benchmark
{
    const int Count = 10_000;

    public override string Name => "tweens";
    public override double Limit => 3;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        var tweened = Enumerable.Range(0, Count).Select(_ => new SceneObject()).ToArray();
        var plain = Enumerable.Range(0, Count).Select(_ => new SceneObject()).ToArray();
        for (var i = 0; i < Count; i++) Tween.Move(tweened[i], new(i, 100), 3600);
        bench.Engine.Step(1 / 60d);

        float time = 0;
        return Race(() => bench.Engine.Tweens.Update(bench.Engine.Clock), () =>
        {
            // Each call goes on by a sixtieth of a second, so 60 calls reach only 1 / 3600 of the
            // way.
            time += 1 / 60f;
            for (var i = 0; i < Count; i++) plain[i].Position = Vector2.Lerp(Vector2.Zero, new(i, 100), Ease.Default.At(time / 3600));
        }).Ratio;
    }
}
