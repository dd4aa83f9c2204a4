using System.Numerics;
using SkiaSharp;
using Toybox;

namespace Mislaid.Bench;

/// <summary>A frame without a graphics card with as many jointed Keepers as a wave ever has, all walking and flashing, beside the same as plain sprites.</summary>
sealed class CrowdBenchmark : Benchmark
{
    const int Count = 32, Times = 5;
    const string Keeper = "keeper-301";
    const float Height = 2;

    public override string Name => "crowd";
    public override double Limit => 25;
    public override bool IsUpperLimit => true;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        var scene = Scenes.Persistent.Root;
        scene.Add(new SceneObject("Camera") { new Camera { Size = 9.6f } });
        SceneObject jointed = new("Jointed"), plain = new("Plain");
        for (var i = 0; i < Count; i++)
        {
            var figure = Figure.Build(Keeper, Height);
            figure.Require<DrawGroup>().Overlay = SKColors.White.Fade(.5f);
            figure.Add(new Walker(i));
            jointed.Add(figure);
            plain.Add(new SceneObject { new SpriteRenderer { Sprite = Sprites.Get(Keeper, Height * Camera.CanvasUnits), Height = Height }, new Walker(i) });
        }
        scene.Add(jointed);
        scene.Add(plain);
        // Bitmaps are painted by this thread alone, whatever the others have to do.
        using var picture = new SKBitmap(KeptPixels.Info(1080, 1920));
        using var canvas = new SKCanvas(picture);
        bench.Engine.Screen.Resize(1080, 1920);

        void Frame(SceneObject shown, SceneObject hidden)
        {
            (shown.Active, hidden.Active) = (true, false);
            bench.Engine.Step(1 / 60d);
            bench.Engine.Draw(canvas);
        }

        double Run(SceneObject shown, SceneObject hidden) => Median(() => Frame(shown, hidden));
        // One after the other several times, or a machine that gets busy meanwhile slows only one of them.
        return Middle([.. Enumerable.Range(0, Times).Select(_ => Run(jointed, plain) / Run(plain, jointed))]);
    }

    sealed class Walker(int number) : Component
    {
        protected override void OnUpdate()
        {
            var (sin, cos) = MathF.SinCos((float)Time.Now * 3 + number);
            Object.Position = new((number % 6 - 2.5f) * 1.6f + sin * .2f, (number / 6 - 2.5f) * 2.4f);
            foreach (var part in Object.Children) part.Rotation = cos * 5;
        }
    }
}
