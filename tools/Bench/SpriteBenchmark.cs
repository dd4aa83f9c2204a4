/*
 * Draws the same moving coins in two ways onto one surface: as scene objects that the engine
 * updates and draws, and as a single atlas call. Both take places and turns from Mover.At, so that
 * the motion costs them the same sums. The result is the bare time divided by that of the tree, so
 * higher is better and Limit is the least that passes.
 */
using System.Numerics;
using SkiaSharp;
using Toybox;

namespace Mislaid.Bench;

/// <summary>Speed of 5,000 moving sprites through the scene tree, as a share of a bare loop of <c>DrawAtlas</c>.</summary>
sealed class SpriteBenchmark : Benchmark
{
    const int Count = 5000;
    const float Size = .6f;

    public override string Name => "sprites";
    public override double Limit => .8;

    public override double Measure()
    {
        using var bench = new BenchEngine();
        var sprite = Sprites.Get("coin", 60);
        var scene = Scenes.Persistent.Root;
        scene.Add(new SceneObject("Camera") { new Camera { Size = 9.6f } });
        for (var i = 0; i < Count; i++) scene.Add(new SceneObject { new SpriteRenderer { Sprite = sprite, Size = new(0, Size) }, new Mover(i) });

        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        var places = new SKRotationScaleMatrix[Count];
        var sources = new SKRect[Count];
        Array.Fill(sources, sprite.Source);
        // For a sprite 60 high with a density of 2 this is .6 / 60 / 2 = .005.
        var scale = Size / sprite.Size.Height / sprite.Density;
        using var paint = new SKPaint { IsAntialias = true };
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest);

        void Tree()
        {
            bench.Engine.Step(1 / 60d);
            bench.Engine.Draw(surface.Canvas);
        }

        void Bare()
        {
            var canvas = surface.Canvas;
            canvas.Clear(SKColors.Black);
            canvas.Save();
            // Moves the origin to the middle of the surface. The scale of 50 then matches the
            // camera: 960 / 50 = 19.2 units, twice its Size of 9.6.
            canvas.Translate(270, 480);
            canvas.Scale(50);
            var now = Time.Now;
            for (var i = 0; i < Count; i++)
            {
                var (at, turn) = Mover.At(i, now);
                // Canvas y points down and world y up, so both the turn and y change their sign.
                places[i] = SKRotationScaleMatrix.CreateDegrees(scale, -turn, at.X, -at.Y, sprite.Pivot.X, sprite.Pivot.Y);
            }
            canvas.DrawAtlas(sprite.Page.Image, sources, places, sampling, paint);
            canvas.Restore();
        }

        // A tree that takes 1.25 times as long gives .8 and just passes.
        return 1 / Race(Tree, Bare).Ratio;
    }

    sealed class Mover(int number) : Component
    {
        protected override void OnUpdate() => (Object.Position, Object.Rotation) = At(number, Time.Now);

        public static (Vector2 At, float Turn) At(int number, double now)
        {
            var (sin, cos) = MathF.SinCos((float)now + number);
            return (new(sin * (number % 50) * .1f, cos * (number % 90) * .1f), number + (float)now * 90);
        }
    }
}
