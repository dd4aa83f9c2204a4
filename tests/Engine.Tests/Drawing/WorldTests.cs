/*
 * Checks what the engine draws of a scene by reading single pixels back from a bitmap, along with
 * the cameras, backdrops and particles behind the picture. The constructor sets up an engine, a
 * picture of 540 by 960 and a main camera for each test. Tests then add renderers to the root,
 * mostly through Show, and look at the result through Pixel, which draws the scene anew at each
 * call. Changes to a renderer are therefore seen at once, while what needs time or the end of a
 * frame needs a Step first.
 */
using System.Numerics;
using SkiaSharp;
using Toybox;

public class WorldTests : IDisposable
{
    /// <summary>
    /// White in itself, so the colour of a renderer is the colour found in the picture.
    /// </summary>
    static readonly Sprite Disc = SoftSprites.Find("soft-disc");

    readonly TestEngine _test = new();
    readonly SKBitmap _picture = new(540, 960);
    readonly SKCanvas _canvas;

    public WorldTests()
    {
        _canvas = new(_picture);
        // Size is half the height of the view: 9.6 units over 960 pixels. Pixel relies on this.
        _test.Root.Add(new SceneObject("Camera") { new Camera { Size = 4.8f } }); // 100 pixels a unit
    }

    public void Dispose()
    {
        // The canvas paints into the bitmap, so it goes first.
        _canvas.Dispose();
        _picture.Dispose();
        _test.Dispose();
    }

    [Fact]
    public void Layer_order_depth_and_age_decide_what_is_on_top()
    {
        // Both discs lie at the origin and hide each other. Each step below lets a stronger rule
        // overrule the one before: age, then depth, then order, then layer.
        var red = Show(SKColors.Red);
        var green = Show(SKColors.Lime);
        Assert.Equal(SKColors.Lime, Pixel(0, 0)); // the younger
        red.Object.Z = -1;
        Assert.Equal(SKColors.Red, Pixel(0, 0)); // the nearer
        green.Order = 1;
        Assert.Equal(SKColors.Lime, Pixel(0, 0));
        red.SortingLayer = "Effects";
        Assert.Equal(SKColors.Red, Pixel(0, 0));
        red.Object.Active = false;
        Assert.Equal(SKColors.Lime, Pixel(0, 0));
    }

    [Fact]
    public void Many_in_wild_order_are_sorted()
    {
        var random = new Random(5);
        // The number of each disc is its colour, so the pixel tells which of the 700 is on top.
        // The fixed seed gives the same orders in every run.
        var all = Enumerable.Range(0, 700).Select(i => Show(new((uint)(0xFF000000 | i)), .1f)).ToArray();
        for (var round = 0; round < 3; round++)
        {
            // New orders each round, so the sorting must also cope with a list that was left in
            // another order.
            foreach (var one in all) one.Order = random.Next(100_000);
            Assert.Equal(all.MaxBy(r => r.Order)!.Color, Pixel(0, 0));
        }
    }

    [Fact]
    public void Nothing_comes_between_the_parts_of_a_group_which_fades_as_one()
    {
        var group = new SceneObject { new DrawGroup() };
        group.Add(new SceneObject { new SpriteRenderer { Sprite = Disc, Color = SKColors.Red, Order = -5 } });
        group.Add(new SceneObject { new SpriteRenderer { Sprite = Disc, Color = SKColors.Blue, Order = 5 } });
        _test.Root.Add(group);
        var other = Show(SKColors.Lime);
        // The blue part has order 5, but that counts only within the group. Outside, the group
        // stands with its own order of 0, and the younger disc covers it.
        Assert.Equal(SKColors.Lime, Pixel(0, 0));
        group.Require<DrawGroup>().Order = 1;
        Assert.Equal(SKColors.Blue, Pixel(0, 0));

        group.Require<DrawGroup>().Opacity = .5f;
        other.Object.Destroy();
        // The destroyed disc leaves the scene with the step.
        _test.Step();
        var faded = Pixel(0, 0);
        Assert.Equal(0, faded.Red); // the part behind doesn't shine through
        // Half of 255 over black is about 127. Were each part faded by itself, half of the blue
        // would let some red through.
        Assert.InRange(faded.Blue, 120, 135);
    }

    [Fact]
    public void Sprites_share_draws_until_something_else_comes_between()
    {
        // Sprites of one picture at different places can go out in a single draw.
        for (var i = 0; i < 64; i++) Show(SKColors.Red).Object.Position = new(i * .01f, 0);
        Draw();
        Assert.Equal(1, _test.Engine.World.Draws);

        for (var i = 0; i < 64; i++) Show(SKColors.Blue).FlipX = true;
        Draw();
        Assert.Equal(2, _test.Engine.World.Draws);

        _test.Root.Add(new SceneObject { new ShapeRenderer(new(0, 0, 9, 9), c => c.Clear()) { Order = 1 } });
        // The shape has order 1 and lies between the sprites of order 0 and these of order 2, so
        // these can't join the ones beneath without changing what covers what.
        for (var i = 0; i < 32; i++) Show(SKColors.Red).Order = 2;
        Draw();
        Assert.Equal(3, _test.Engine.World.Draws);
    }

    /// <summary>A page whose left half is red and whose right half is blue shows which way round it was drawn.</summary>
    [Theory]
    [InlineData(false, 0, 1, 1, "red", "blue")]
    [InlineData(true, 0, 1, 1, "blue", "red")]
    [InlineData(false, 180, 1, 1, "blue", "red")]
    [InlineData(false, 0, -1, 1, "blue", "red")]
    [InlineData(true, 180, -1, 1, "blue", "red")]
    [InlineData(false, 0, 1, .5f, "red", "blue")]
    public void Sprites_are_turned_flipped_and_stretched(bool flip, float turn, float scaleX, float scaleY, string left, string right)
    {
        var page = new Picture(20, 20, static () =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(20, 20));
            surface.Canvas.Clear(SKColors.Red);
            // Clear keeps to the clip, so the blue fills only the right half.
            surface.Canvas.ClipRect(new(10, 0, 20, 20));
            surface.Canvas.Clear(SKColors.Blue);
            return surface.Snapshot();
        });
        var sprite = new Sprite("halves", page, SKRectI.Create(20, 20), new(10, 10), new(20, 20), 1);
        Show(SKColors.Lime).Object.Position = new(3, 3); // a plain one before, that leaves its frame behind
        var shown = new SceneObject { new SpriteRenderer { Sprite = sprite, Size = new(2, 2), FlipX = flip } };
        (shown.Rotation, shown.Scale) = (turn, new(scaleX, scaleY));
        _test.Root.Add(shown);
        string Name(SKColor c) => c == SKColors.Red ? "red" : c == SKColors.Blue ? "blue" : "none";
        // One point at the upper left and one at the lower right, both within .5 of the middle
        // line, so they are still inside when the height is halved.
        Assert.Equal((left, right), (Name(Pixel(-.5f, .3f)), Name(Pixel(.5f, -.3f))));
        // The sprite reaches 1 unit up from its middle, but only .5 when its height is halved, so
        // .8 is then outside.
        Assert.Equal(scaleY < 1 ? "none" : left, Name(Pixel(-.5f, .8f)));
    }

    [Fact]
    public void Upright_sprites_fade_like_turned_ones_and_leave_the_next_alone()
    {
        var upright = Show(SKColors.White.Fade(.5f));
        var next = Show(SKColors.White);
        (next.Object.X, next.Object.Rotation) = (2, 45);
        var faded = Pixel(0, 0).Red;
        // Half of white over black, about 127.
        Assert.InRange(faded, 125, 130);
        // The second disc is whole again: the fading of the first must not carry over.
        Assert.Equal(SKColors.White, Pixel(2, 0));
        upright.Object.Rotation = 45;
        // The turned sprite may take another way to the picture, but may differ by no more than 2
        // levels.
        Assert.InRange(Pixel(0, 0).Red, faded - 2, faded + 2);
    }

    [Fact]
    public void Overlay_covers_the_colours_and_keeps_the_shape()
    {
        var disc = Show(SKColors.White);
        disc.Overlay = SKColors.Red;
        Assert.Equal(SKColors.Red, Pixel(0, 0));
        // The corner of the sprite's box is .85 from the middle, while the disc has a radius of
        // .6: the overlay must not fill the box.
        Assert.Equal(SKColors.Black, Pixel(.6f, .6f));
        disc.Color = SKColors.Blue;
        disc.Overlay = SKColors.Red.Fade(.5f);
        // An overlay of half strength mixes evenly with the disc's own colour, so red and blue are
        // both about 127.
        Assert.InRange(Pixel(0, 0).Red, 125, 130);
        Assert.InRange(Pixel(0, 0).Blue, 125, 130);
    }

    [Fact]
    public void Cameras_convert_between_world_and_canvas()
    {
        var camera = Camera.Main!;
        camera.Object.Position = new(10, 5);
        // The place of the camera is the middle of the canvas, which is 1080 by 1920. One unit is
        // 200 there, and y goes up.
        Assert.Equal(new(540, 960), camera.WorldToCanvas(new(10, 5)));
        Assert.Equal(new(740, 1160), camera.WorldToCanvas(new(11, 6)));
        Assert.Equal(new(270, 480), camera.WorldToScreen(new(10, 5)));
        // The lower left corner of the screen, where y goes down: 10 - 2.7 is 7.3, and 5 - 4.8 is
        // .2.
        AssertNear(new(7.3f, .2f), camera.ScreenToWorld(new(0, 960)));

        var second = new SceneObject("UI Camera") { new Camera { Size = 2, Viewport = new(.5f, 0, 1, .5f) } };
        second.Rotation = 30;
        _test.Root.Add(second);
        camera = Camera.Find("UI Camera")!;
        // The viewport gives left, bottom, right and top as parts of the canvas. Its middle is at
        // .75 of 1080 and .25 of 1920.
        Assert.Equal(new(810, 480), camera.WorldToCanvas(Vector2.Zero));
        var point = new Vector2(.7f, -.4f);
        // There and back again, with the turn of 30 degrees in both ways.
        AssertNear(point, camera.CanvasToWorld(camera.WorldToCanvas(point)));
        // What the numbers say is what is drawn.
        Show(SKColors.Red).Object.Position = point;
        Draw();
        var pixel = camera.WorldToScreen(point);
        Assert.Equal(SKColors.Red, _picture.GetPixel((int)pixel.X, (int)pixel.Y));

        // The camera now draws a single layer that the disc isn't in, so the disc is gone from its
        // viewport.
        camera.Layers = 1 << 7;
        Draw();
        Assert.NotEqual(SKColors.Red, _picture.GetPixel((int)pixel.X, (int)pixel.Y));
    }

    [Fact]
    public void Far_layers_of_a_landscape_follow_the_camera()
    {
        // In these boxes y goes down: the blue one lies above the middle, the lime one below.
        // Depth 0 goes along with the camera, and depth 1 stays in the world.
        _test.Root.Add(new SceneObject { new BackdropRenderer { Backdrop = new("", [Layer(SKColors.Blue, new(-100, -100, 100, 0), 0), Layer(SKColors.Lime, new(-100, 0, 100, 100), 1)]) } });
        Assert.Equal((SKColors.Blue, SKColors.Lime), (Pixel(0, .5f), Pixel(0, -.5f)));
        Assert.Equal(SKColors.Blue, Pixel(0, 4.5f)); // the sky reaches up to the edge
        Camera.Main!.Object.Position = new(2, 0);
        // The sky is still there, but the near layer has stayed behind, 2 units to the left, and
        // is too narrow to reach the middle.
        Assert.Equal((SKColors.Blue, SKColors.Black), (Pixel(0, .5f), Pixel(0, -.5f)));
        Assert.Equal(SKColors.Lime, Pixel(-2, -.5f));
    }

    [Fact]
    public void Many_painters_paint_what_one_does()
    {
        var random = new Random(3);
        for (var i = 0; i < 40; i++)
        {
            var figure = new SceneObject
            {
                Position = new(random.NextSingle() * 5 - 2.5f, random.NextSingle() * 9 - 4.5f), Rotation = i * 9,
                Components = [new DrawGroup { Opacity = i % 4 == 0 ? .5f : 1, Overlay = i % 5 == 0 ? SKColors.Lime.WithAlpha(90) : default }],
            };
            figure.Add(new SceneObject { new SpriteRenderer { Sprite = Disc, Color = SKColors.Red, Size = new(1.4f, .5f) } });
            figure.Add(new SceneObject { X = .4f, Components = [new SpriteRenderer { Sprite = Disc, Height = .3f }] });
            _test.Root.Add(figure);
        }
        // Bitmaps are painted by one.
        using var shared = SKSurface.Create(_picture.Info);
        Draw();
        _test.Engine.Draw(shared.Canvas);
        using var pixels = shared.PeekPixels();
        // Rounding may shift a channel by 1, but no more. The surface has the bitmap's layout, so
        // bytes pair up by place.
        Assert.DoesNotContain(pixels.GetPixelSpan().ToArray().Zip(_picture.GetPixelSpan().ToArray()), static pair => Math.Abs(pair.First - pair.Second) > 1);
    }

    [Fact]
    public void Beside_the_picture_the_land_of_the_front_canvas_goes_on_dimmed()
    {
        using var wide = new SKBitmap(960, 540);
        using var canvas = new SKCanvas(wide);
        _test.Engine.Screen.Resize(wide.Width, wide.Height);
        // Lets the real clock run with the steps, so that what the drawing does over time depends
        // on them and not on the speed of the machine.
        _test.Engine.Clock.RealSource = () => _test.Engine.Clock.UnscaledNow;
        SceneObject Land(SKColor colour) => new() { new Surroundings(new("", [Layer(colour, new(-540, -2000, 540, 500), 1)])) };
        SKColor Side()
        {
            // Draws twice, with .6 seconds before each, and looks at the second picture.
            _test.Step(30);
            _test.Engine.Draw(canvas);
            _test.Step(30);
            _test.Engine.Draw(canvas);
            // The middle stays free: the surroundings are painted only beside the picture.
            Assert.Equal(SKColors.Black, wide.GetPixel(480, 270));
            return wide.GetPixel(10, 270);
        }

        var front = new Canvas("Front", 5) { Children = [Land(SKColors.Red)] };
        Scenes.Persistent.Root.Add(front);
        _test.Root.Add(Land(SKColors.Lime));
        // Red, though the scene has a land of its own: the canvas in front decides. Below 200
        // instead of 255 shows that it is dimmed.
        Assert.InRange(Side().Red, 90, 200);
        front.Destroy();
        Assert.InRange(Side().Green, 90, 200);
    }

    [Fact]
    public void A_faulty_drawing_spoils_no_other()
    {
        _test.Root.Add(new SceneObject("Faulty") { new ShapeRenderer(new(0, 0, 1, 1), _ => throw new InvalidOperationException()) });
        // Drawn after the faulty one because of its order, so it shows whether drawing went on.
        Show(SKColors.Red).Order = 1;
        Assert.Equal(SKColors.Red, Pixel(0, 0));
        Assert.Contains("Faulty:ShapeRenderer.Draw", Assert.Single(_test.Errors));
    }

    [Fact]
    public void Shakes_leave_nothing_behind()
    {
        Camera.Main!.PlayShake(new(.1f, .1f), .2f);
        // The shake lasts .2 seconds, which is 10 steps: 3 are in the midst of it, 15 are past its
        // end.
        _test.Step(3);
        Assert.NotEqual(Vector2.Zero, Camera.Main!.Shake);
        _test.Step(12);
        Assert.Equal(Vector2.Zero, Camera.Main!.Shake);
    }

    [Fact]
    public void Steady_drawing_allocates_nothing()
    {
        _test.Root.Add(new SceneObject { new Particles { Effect = new() { Rate = 60, Loops = true, Colours = ["#FF0000", "#00FF00"], Sizes = [1, 0] } } });
        var moving = Enumerable.Range(0, 60).Select(i => Show(i % 3 == 0 ? SKColors.Red : SKColors.White, .1f)).ToArray();
        void Frame(int f)
        {
            for (var i = 0; i < moving.Length; i++)
            {
                var place = moving[i].Object;
                place.Position = new(MathF.Sin(f + i), MathF.Cos(f * i));
                // Depth follows height, so the order of the discs changes from frame to frame and
                // sorting has work to do.
                place.Z = place.Y;
            }
            _test.Step();
            Draw();
        }
        // Runs first without measuring, so that lists and caches have grown. The measured frames
        // then put the discs at the same places as the first 50 of these.
        for (var f = 0; f < 100; f++) Frame(f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var f = 0; f < 50; f++) Frame(f);
        // The mean for a frame, on this thread alone. A few bytes are let pass, but one new object
        // for each of the 60 discs would be too much.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 50, 0, 100);
    }

    [Fact]
    public void An_effects_file_is_read_once()
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(_test.Content, "Particles")).FullName, "Hit.json");
        File.WriteAllText(file, "{ \"Burst\": 3 }");
        var first = new Particles("Hit").Effect;
        // With the file gone, the second Particles can only get its effect from memory, and it
        // must be the same object.
        File.Delete(file);
        Assert.Equal(3, first!.Burst);
        Assert.Same(first, new Particles("Hit").Effect);
    }

    [Fact]
    public void Particles_play_once_and_say_when_they_are_gone()
    {
        var effect = new ParticleEffect { Burst = 5, Rate = 100, Duration = .1f, Life = [.2f, .2f] };
        var particles = new Particles { Effect = effect, AtEnd = ParticleEnd.Destroy };
        var stops = 0;
        particles.Stopped += () => stops++;
        _test.Root.Add(new SceneObject { particles });
        Assert.True(particles.IsPlaying);
        // New particles come for .1 seconds and live for .2, so the last is gone after .3, or 15
        // steps. At 12 steps some still live; at 20 all are gone, Stopped was raised once and the
        // component is destroyed.
        _test.Step(12);
        Assert.Equal((true, 0), (particles.IsPlaying, stops));
        _test.Step(8);
        Assert.Equal((false, 1, false), (particles.IsPlaying, stops, particles.Exists()));
    }

    static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 1e-4f, $"{actual} instead of {expected}");

    /// <summary>
    /// A single pixel stretched over the whole box, so only box, depth and colour matter. Layers at
    /// depth 0 also stretch beyond their box.
    /// </summary>
    static BackdropLayer Layer(SKColor colour, SKRect box, float depth) => new("", new(1, 1, () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(1, 1));
        surface.Canvas.Clear(colour);
        return surface.Snapshot();
    }), box, depth, Stretches: depth == 0);

    SpriteRenderer Show(SKColor colour, float size = 1.2f)
    {
        var renderer = new SpriteRenderer { Sprite = Disc, Color = colour, Height = size };
        _test.Root.Add(new SceneObject { renderer });
        return renderer;
    }

    void Draw() => _test.Engine.Draw(_canvas);

    /// <summary>
    /// Takes units from the middle of the picture, with y up, at 100 pixels a unit: (.5, -.3) is
    /// the pixel (320, 510). This holds only while the main camera stands at the origin with its
    /// first size; after a move, the point is counted from the camera.
    /// </summary>
    SKColor Pixel(float x, float y)
    {
        Draw();
        return _picture.GetPixel(270 + (int)(x * 100), 480 - (int)(y * 100));
    }
}
