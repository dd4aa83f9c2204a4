using Mislaid.Shots;
using SkiaSharp;

namespace Mislaid.Bench;

/// <summary>
/// The dearest frame of a great moment of the real game, without a graphics card, in times of one soft light all over the
/// window, which takes 6 ms: the least disturbed of a few.
/// </summary>
abstract class MomentBenchmark : Benchmark
{
    const int Times = 5;

    public override double Limit => 10;
    public override bool IsUpperLimit => true;

    public sealed override double Measure()
    {
        using var game = new HeadlessGame();
        new Script(game).Play($"wait 8; visits 0; size 540x960; {Way}");
        using var window = SKSurface.Create(Toybox.KeptPixels.Info(540, 960));
        using var light = new SKPaint { Shader = SKShader.CreateRadialGradient(new(270, 480), 600, [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp) };
        var worst = new List<double>();
        // The first time finds nothing ready.
        for (var i = 0; i <= Times; i++)
        {
            using var pace = new Pace(game);
            Begin();
            pace.Run(3);
            if (i > 0) worst.Add(pace.Frames.Max() / Median(() => window.Canvas.DrawPaint(light)));
            Console.WriteLine($"  {pace}");
            End(game);
        }
        return worst.Min();
    }

    /// <summary>Steps from the home to where it happens.</summary>
    protected virtual string Way => "";
    protected abstract void Begin();
    protected virtual void End(HeadlessGame game) { }
}
