/*
 * Compares drawn pixels to show that kept pictures don't go stale, blurred or short at the edges.
 * Each test draws repeatedly into one bitmap through one engine, since a picture kept from an
 * earlier frame can only show its faults in a later one. Whole bitmaps are compared byte for byte,
 * except for the soft light, whose colour has a small range.
 */
using SkiaSharp;
using Toybox;

/// <summary>The pixels that are kept where there is no graphics card.</summary>
public class SnapshotTests
{
    [Fact]
    public void What_has_grown_is_as_sharp_as_what_was_always_large()
    {
        Assert.Equal(Draw(from: 1), Draw(from: .8f));
        Assert.Equal(Draw(from: 1), Draw(from: .3f));
    }

    static byte[] Draw(float from)
    {
        using var game = new TestEngine();
        var panel = new Panel("panel", Style.Sheet) { Rect = new(200, 300, 600, 800) };
        game.Root.Add(new Canvas("canvas") { panel });
        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        for (var frame = 0; frame < 20; frame++)
        {
            // Grows evenly over ten frames and then holds full size for ten more: from .8, frame 5
            // gives .9 and frame 10 gives 1. Starting from 1 it never changes size.
            panel.Scale = new(from + (1 - from) * Math.Min(1, frame / 10f));
            game.Step();
            game.Engine.Draw(canvas);
        }
        return picture.Bytes;
    }

    [Fact]
    public void Light_larger_than_the_window_covers_it_wherever_the_view_goes()
    {
        using var game = new TestEngine();
        var camera = new SceneObject { new Camera { Size = 9.6f } };
        game.Root.Add(camera);
        game.Root.Add(new SceneObject { new ShapeRenderer(new(-4000, -4000, 4000, 4000), static c => c.DrawColor(SKColors.Lime)) { IsSoft = true, Opacity = .5f } });
        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        foreach (var x in (float[])[0, .2f, -3, 12])
        {
            camera.X = x;
            game.Step();
            game.Engine.Draw(canvas);
            // A single colour in the whole picture means that no edge or seam of the light shows.
            Assert.Single(picture.Pixels.Distinct());
            // Lime at half opacity over black gives a green of about 255 / 2.
            Assert.InRange(picture.GetPixel(0, 0).Green, 126, 129);
        }
    }

    [Fact]
    public void What_is_still_looks_as_it_did_and_goes_on_afterwards()
    {
        using var game = new TestEngine();
        Panel page = new("page", Style.Sheet) { Rect = new(100, 300, 700, 800) }, inside = new("inside", Style.Sheet) { Rect = new(50, 60, 200, 300), Alpha = .5f };
        page.Add(inside);
        game.Root.Add(new Canvas("canvas") { page });
        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        var live = Frame();
        page.IsStill = true;
        Assert.Equal(live, Frame());
        // A change made while the page is still must not show until IsStill is cleared.
        inside.X += 300;
        Assert.Equal(live, Frame());
        page.IsStill = false;
        Assert.NotEqual(live, Frame());

        byte[] Frame()
        {
            for (var i = 0; i < 4; i++) game.Step();
            game.Engine.Draw(canvas);
            // Bytes returns a copy, so a later frame can't alter the one held in live.
            return picture.Bytes;
        }
    }
}
