/*
 * Checks where anchors, pivots, margins and stages put things, in canvas units and in drawn
 * pixels. The canvas is 1080 units wide and 1920 high for a window of 540 by 960, so one pixel
 * covers two units. Canvas positions count upwards from the bottom left, while a Rect counts
 * downwards from its parent's top left. The stage tests draw into a bitmap and read single pixels,
 * one where the actor must show and one where it must not.
 */
using System.Numerics;
using SkiaSharp;
using Toybox;

public class PlaceTests
{
    [Fact]
    public void Anchors_pivots_and_margins_place_a_rectangle()
    {
        using var game = new TestEngine();
        // Covers 100 to 500 across and 200 to 500 up, with its middle at (300, 350); the expected
        // values below follow from these edges.
        var parent = new UiObject { Anchor = Anchor.BottomLeft, Position = new(100, 200), Size = new(400, 300) };
        game.Root.Add(new Canvas("canvas") { parent });

        // Left, bottom, right, top on the canvas.
        (UiObject Element, SKRect Expected)[] cases =
        [
            (new() { Size = new(40, 20) }, new(280, 340, 320, 360)),
            (new() { Size = new(40, 20), Anchor = Anchor.Top, Y = -48 }, new(280, 432, 320, 452)),
            (new() { Size = new(40, 20), Anchor = Anchor.TopRight, Pivot = new(0, 0), Position = new(5, 5) }, new(505, 505, 545, 525)),
            (new() { Size = new(40, 20), Anchor = Anchor.Bottom, Pivot = Anchor.Center }, new(280, 190, 320, 210)),
            (new() { Anchor = Anchor.Stretch, Margin = new(10, 20, 30, 40) }, new(110, 240, 470, 480)),
            (new() { Anchor = Anchor.StretchTop, Height = 50, Y = -10, Margin = new(20, 0) }, new(120, 440, 480, 490)),
            (new() { Anchor = new(.25f, 0, .5f, 1) }, new(200, 200, 300, 500)),
            (new() { Rect = new(10, 20, 100, 50) }, new(110, 430, 210, 480)),
            (new() { Rect = new(10, 20, 100, 50), Scale = new(2, 2) }, new(60, 405, 260, 505)),
            (new() { Rect = new(0, 0, 100, 50), Rotation = 90 }, new(125, 425, 175, 525)),
        ];
        // In the stretched case the margins read left, top, right, bottom: 100 + 10, 500 - 20, 500
        // - 30, 200 + 40. Scale and rotation turn about the middle: the doubled Rect keeps its
        // middle at (160, 455).
        for (var i = 0; i < cases.Length; i++)
        {
            parent.Add(cases[i].Element);
            var (found, expected) = (cases[i].Element.CanvasBounds, cases[i].Expected);
            foreach (var (a, b) in new[] { (found.Left, expected.Left), (found.Top, expected.Top), (found.Right, expected.Right), (found.Bottom, expected.Bottom) })
                Assert.True(MathF.Abs(a - b) < .01f, $"case {i}: {found}, not {expected}");
        }
        Assert.Equal(new UiRect(10, 20, 100, 50), cases[7].Element.Rect);

        // Everything below follows a change at once, and one that changes hands may keep its place on the screen.
        parent.Width = 500;
        // The new width less the left and right margins, 500 - 10 - 30, read without a step in
        // between.
        Assert.Equal(460, cases[4].Element.Width);
        var before = cases[1].Element.Middle;
        cases[1].Element.SetParent(parent.Parent);
        Assert.Equal(before, cases[1].Element.Middle);
    }

    [Fact]
    public void The_canvas_follows_the_window()
    {
        using var game = new TestEngine();
        var foot = new UiObject { Anchor = Anchor.StretchTop, Height = 100 };
        game.Root.Add(new Canvas("canvas") { foot });
        game.Step();
        Assert.Equal(new Vector2(540, 1870), foot.Middle);
        game.Engine.Screen.Resize(400, 800);
        game.Step();
        // The width stays 1080 units, so the height becomes 1080 * 800 / 400 = 2160, and the
        // strip's middle lies 50 below that.
        Assert.Equal(new Vector2(540, 2110), foot.Middle);
    }

    [Fact]
    public void A_stage_holds_a_world_of_its_own()
    {
        using var game = new TestEngine();
        var actor = new SceneObject("actor") { Position = new(0, 1), Components = [new SpriteRenderer { Sprite = SoftSprites.Find("soft-disc"), Color = SKColors.Red, Size = new(1, 1) }] };
        game.Root.Add(new SceneObject("camera") { new Camera() });
        game.Root.Add(new Canvas("canvas") { new Stage { Rect = new(400, 1000, 200, 200), Children = [actor] } });
        game.Step();
        // The stage decides where the actor is drawn but leaves its world position alone.
        Assert.Equal(new Vector2(0, 1), actor.WorldPosition);

        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        // The stage's foot is at (500, 1200) from the top left; 100 units higher is (500, 1100),
        // which is pixel (250, 550).
        game.Engine.Draw(canvas);
        // A hundred canvas units above the middle of the stage's foot, and not where a camera would see that place.
        Assert.Equal((SKColors.Red, SKColors.Black), (picture.GetPixel(250, 550), picture.GetPixel(270, 384)));
    }

    [Fact]
    public void What_comes_back_on_a_stage_leaves_the_world()
    {
        using var game = new TestEngine();
        var actor = new SceneObject { new SpriteRenderer { Sprite = SoftSprites.Find("soft-disc"), Color = SKColors.Red, Size = new(1, 1) } };
        var stage = new Stage { Rect = new(0, 0, 200, 200) };
        game.Root.Add(new SceneObject { new Camera() });
        game.Root.Add(new Canvas("canvas") { stage });
        game.Root.Add(actor);
        // Changing parents while inactive is the case under test: the renderer was in the world
        // first and must come back on the stage only.
        actor.Active = false;
        actor.SetParent(stage, keepWorld: false);
        actor.Active = true;

        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        game.Engine.Draw(canvas);
        // The stage's foot is at pixel (50, 100), so (50, 95) lies inside the disc; (270, 480) is
        // the middle of the picture, where the camera would show the world's origin.
        Assert.Equal((SKColors.Red, SKColors.Black), (picture.GetPixel(50, 95), picture.GetPixel(270, 480)));
    }
}
