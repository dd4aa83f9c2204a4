/*
 * Paints a road in the colours of the land it crosses, in three shapes for three pictures. Each
 * method closes one outline and fills it with a vertical gradient that starts closer to the
 * ground's colour at the far end. The two larger roads also get a soft rim under the dirt and
 * stones on top, in that order, since later paint covers earlier paint.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The path that runs through each frame, measured from the middle of the horizon.</summary>
static class Roads
{
    /// <summary>Broad, from right to left: the Keepers come along it.</summary>
    public static void Fight(SKCanvas c, Land land)
    {
        // The upper edge runs from right to left and the lower one back, so the outline closes at
        // the right end. Both ends lie 800 units from the middle, beyond where the stones are
        // strewn.
        using var road = Shape(p =>
        {
            p.MoveTo(800, 242);
            p.LineTo(580, 248);
            p.CubicTo(280, 258, 20, 358, -210, 418);
            p.CubicTo(-380, 458, -500, 488, -580, 508);
            p.LineTo(-800, 530);
            p.LineTo(-800, 896);
            p.LineTo(-580, 888);
            p.CubicTo(-280, 878, -120, 938, 100, 928);
            p.CubicTo(320, 918, 460, 858, 580, 868);
            p.LineTo(800, 880);
            p.Close();
        });
        // Half of the stroke's 22 units falls inside the road and disappears under the dirt, which
        // leaves a rim of 11.
        using (var rim = Stroke(land.Ground.Mix(Palette.Hex("2C8C4A"), .4f).Fade(.45f), 22)) c.DrawPath(road, rim);
        using (var dirt = Vertical(248, 828, land.Path.Mix(land.Ground, .28f), land.Path, land.Path.Mix(Palette.Hex("E0A868"), .3f))) c.DrawPath(road, dirt);
        using var stone = Fill(land.Path.Mix(Palette.Hex("A8662C"), .34f).Fade(.6f));
        // The fixed seed puts the stones in the same places each time. A stone takes four numbers
        // in turn, so one more call in the loop would move those that follow.
        var random = new Random(3);
        for (var i = 0; i < 18; i++)
        {
            float x = -620 + random.NextSingle() * 1240, y = 488 + random.NextSingle() * 270;
            c.DrawOval(x, y, 16 + random.NextSingle() * 22, 6 + random.NextSingle() * 6, stone);
        }
    }

    /// <summary>A narrow one for the strip above the bag.</summary>
    public static void Lane(SKCanvas c, Land land)
    {
        using var road = Shape(p =>
        {
            p.MoveTo(-760, 92);
            p.CubicTo(-280, 60, 220, 66, 760, 84);
            p.LineTo(760, 152);
            p.CubicTo(220, 142, -280, 138, -760, 174);
            p.Close();
        });
        using var dirt = Vertical(64, 164, land.Path.Mix(land.Ground, .2f), land.Path);
        c.DrawPath(road, dirt);
    }

    /// <summary>Winding from the front to the horizon, on the chapter card.</summary>
    public static void Card(SKCanvas c, Land land)
    {
        // It's 460 units wide at the front and 36 at the top, which makes it seem to run into the
        // distance.
        using var road = Shape(p =>
        {
            p.MoveTo(-400, 440);
            p.CubicTo(-232, 214, -130, 238, -40, 108);
            p.CubicTo(-10, 68, 6, 62, 14, 50);
            p.LineTo(50, 50);
            p.CubicTo(70, 68, 110, 88, 130, 128);
            p.CubicTo(170, 218, 60, 294, 60, 440);
            p.Close();
        });
        using (var rim = Stroke(land.Ground.Mix(Palette.Hex("2C8C4A"), .35f).Fade(.5f), 12)) c.DrawPath(road, rim);
        using (var dirt = Vertical(48, 404, land.Path.Mix(land.Ground, .3f), land.Path, land.Path.Mix(Palette.Hex("E0A868"), .35f))) c.DrawPath(road, dirt);
        using var stone = Fill(land.Path.Mix(Palette.Hex("A8662C"), .34f).Fade(.7f));
        // The third number is the full width: 30 gives an oval 30 wide and 12 high, as DrawOval
        // takes half sizes.
        foreach (var (x, y, w) in new[] { (-22, 178, 30), (68, 238, 40), (-52, 288, 46), (40, 310, 30), (-102, 218, 26) }) c.DrawOval(x, y, w * .5f, w * .2f, stone);
    }
}
