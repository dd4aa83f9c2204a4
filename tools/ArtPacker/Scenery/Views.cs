/*
 * Describes two backdrops as stacks of layers, each with a box, a depth and a function that paints
 * it. Building a plan paints nothing; the functions run later, when they are given a canvas and a
 * landscape. In both plans y is 0 at the horizon and x is 0 in the middle, so what stands above
 * the horizon has a negative y.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The landscapes behind the home screen and the title.</summary>
static class Views
{
    // The pictures are laid out on a canvas of 1080 x 1920; tall windows see more ground.
    const float Width = 1080, Below = 1400;

    public static readonly BackdropPlan[] Plans = [Home(), Title()];

    static BackdropPlan Home()
    {
        const float horizon = 1300;
        // The horizon lies 1300 below the top, which leaves 620 of the 1920 units for the ground.
        // The view goes on to 1400 so that a taller window still finds ground there.
        var view = new SKRect(-Width / 2, -horizon, Width / 2, Below);
        // Counted from the top of the canvas first: 760 - 1300 puts the glow 540 units above the
        // horizon.
        var glow = new SKPoint(0, 760 - horizon);
        return new("home",
            new("sky", new(view.Left, view.Top, view.Right, 200), 0, (c, _) =>
            {
                using (var sky = Vertical(-horizon, 200, Palette.Hex("4A3D96"), Palette.Hex("7D56B0"), Palette.Hex("D9749C"), Palette.Hex("FFB98A"))) c.DrawRect(view, sky);
                using var light = Radial(glow, 900, Palette.Hex("FFD9A0").Fade(.75f), Palette.Hex("FF9FA0").Fade(.25f), SKColors.White.Fade(0));
                c.DrawRect(view, light);
            }, .4f, Stretches: true),
            new("rays", Around(glow, 1300), 0, (c, _) => c.Rays(glow.X, glow.Y, 1300, SKColors.White.Fade(.07f)), .5f),
            new("far", Wide(-120, 200, .4f), .4f, (_, l) => l.Ridge(view, 0, 46, .4f, Palette.Hex("C06A9C"), 2.2f)),
            new("middle", Wide(-120, 400, .7f), .7f, (_, l) =>
            {
                l.Ridge(view, 140, 44, 2.2f, Palette.Hex("93509A"), 1.8f);
                foreach (var (x, y, h) in new[] { (-500, 230, 150), (470, 200, 190), (390, 220, 130), (-410, 240, 110) }) l.Tree(x, y, h, Palette.Hex("8A4F9C"));
            }),
            new("ground", Wide(200, Below, 1), 1, (_, l) => l.Ridge(view, 290, 30, 4.4f, Palette.Hex("653D85"), 1.6f), .8f));
    }

    /// <summary>Without a sky: the title scene paints one whose sun has turning rays.</summary>
    static BackdropPlan Title()
    {
        const float horizon = 1200;
        var view = new SKRect(-Width / 2, -horizon, Width / 2, Below);
        return new("title",
            new("clouds", Wide(-700, 0, .15f), .15f, (_, l) =>
            {
                foreach (var (x, y, w, a) in new[] { (-390f, -510f, 300f, .5f), (390f, -590f, 260f, .42f), (60f, -400f, 200f, .35f) }) l.Cloud(x, y, w, a);
            }, 1),
            new("far", Wide(-320, 120, .3f), .3f, (_, l) =>
            {
                l.Peaks(view, -40, Palette.Hex("C07AB4"), (.12f, 190, 320), (.6f, 120, 300), (.95f, 230, 300));
                l.Ridge(view, -70, 34, 1.2f, Palette.Hex("B0709E"), 3);
                // The socks are sprites that sway.
                l.EmptyLine(-262, -58, 180);
                l.EmptyLine(320, -10, 150);
            }),
            new("middle", Wide(-400, 220, .6f), .6f, (_, l) =>
            {
                l.Ridge(view, 0, 26, 3.6f, Palette.Hex("8C9E6C"), 2.2f);
                l.Tree(-480, 130, 420, Palette.Hex("5FA860"));
                l.Tree(490, 120, 440, Palette.Hex("6AB060"));
            }),
            new("ground", Wide(60, Below, 1), 1, (_, l) =>
            {
                l.Ridge(view, 120, 24, .4f, Palette.Hex("7CC45C"), 1.5f);
                // Takes the first chapter's land, so a change to that also shows on the title.
                // It's read when the layer is painted, not when the plan is built.
                l.Meadow(Wide(160, 600, 1), Chapter.All[0].Land, 80, 4, 1.5f);
            }),
            new("wind", new(view.Left, -720, view.Right, 220), 0, (c, _) => Wind(c, horizon), .5f));
    }

    /// <summary>Broad pale ribbons that narrow towards the Bag: the wind that carries everything there.</summary>
    static void Wind(SKCanvas c, float horizon)
    {
        // Moves the origin back to the upper left corner, as the ribbons are given in canvas
        // coordinates. Their common tip at (540, 1400) comes to lie 200 below the horizon, just
        // inside the layer's box, which ends at 220.
        c.Translate(-Width / 2, -horizon);
        foreach (var (x, y, bend, width) in new[] { (-60f, 560f, 120f, 120f), (1140f, 500f, 960f, 130f), (-60f, 880f, 60f, 80f), (1140f, 860f, 1020f, 90f) })
        {
            using var ribbon = Shape(p =>
            {
                p.MoveTo(x, y);
                // The sign shifts the bend towards the middle from either side: 120 becomes 320,
                // and 960 becomes 760. The way back shifts by 130 and lies lower, which gives the
                // ribbon its body until both curves meet at the tip.
                p.QuadTo(bend + 200 * MathF.Sign(540 - bend), y + 30, 540, 1400);
                p.QuadTo(bend + 130 * MathF.Sign(540 - bend), y + 90 + width, x, y + width);
                p.Close();
            });
            using var air = Vertical(y, 1400, SKColors.White.Fade(.2f), SKColors.White.Fade(.05f));
            c.DrawPath(ribbon, air);
        }
    }

    /// <summary>
    /// Adds 110 units on each side at depth 1 and less further back: .4 gives 44, so that box runs
    /// from -584 to 584.
    /// </summary>
    static SKRect Wide(float top, float bottom, float depth) => new(-Width / 2 - 110 * depth, top, Width / 2 + 110 * depth, bottom);
    static SKRect Around(SKPoint middle, float reach) => new(middle.X - reach, middle.Y - reach, middle.X + reach, middle.Y + reach);
}
