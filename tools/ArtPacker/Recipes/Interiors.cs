/*
 * Paints six dungeon scenes, each in a wide and a high format, from gradients and simple shapes. A
 * scene is one method that takes the canvas size and places things by fractions of it, so the same
 * code fills both formats. Each begins with Sky, which covers the whole canvas, and then works
 * from far to near, since later shapes cover earlier ones. Scatter comes from Wave, which turns a
 * seed into a number from 0 up to but not including 1, so no state is kept between runs.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Looks into the odd places: a wide one for the list of dungeons, a high one for the dungeon itself. No outlines, paler with distance.</summary>
static class Interiors
{
    /// <summary>
    /// Positions across go by width, but radii and thicknesses go by height, so balls stay round in
    /// both formats. A radius of .52 h is 156 in the wide one and about 291 in the high one.
    /// </summary>
    static readonly SKSize Wide = new(980, 300), High = new(912, 560);

    /// <summary>
    /// The name goes into the keys of the paintings, so "sofa" yields "dungeon-sofa" and
    /// "dungeon-sofa-inside"; renaming it here renames both.
    /// </summary>
    static readonly (string Place, Action<SKCanvas, float, float> Draw)[] Places =
        [("sofa", Sofa), ("tower", Tower), ("oven", Oven), ("freezer", Freezer), ("salad", Salad), ("cables", Cables)];

    /// <summary>
    /// Two paintings for each place, the wide one first. The sequence is lazy and built anew
    /// whenever it is walked.
    /// </summary>
    public static IEnumerable<Painting> All => Places.SelectMany(static place => new[] { Paint($"dungeon-{place.Place}", Wide, place.Draw), Paint($"dungeon-{place.Place}-inside", High, place.Draw) });

    /// <summary>
    /// The rectangle starts at 0, 0 and has the very size handed to the scene, so w and h are the
    /// right and lower edges.
    /// </summary>
    static Painting Paint(string key, SKSize size, Action<SKCanvas, float, float> draw) => new(key, "dungeons", SKRect.Create(size.Width, size.Height), c => draw(c, size.Width, size.Height), Density: 1);

    /// <summary>Between two cushions: the lining with its seams, crumbs like rocks, and the gold that everybody is after.</summary>
    static void Sofa(SKCanvas c, float w, float h)
    {
        Sky(c, w, h, "5E2A3C", "94455A", "C46A70", "E8A28C");
        // Light falls in where the cushions meet.
        using (var gap = Polygon((w * .5f, 0), (w * .86f, 0), (w * .74f, h * .8f), (w * .6f, h * .8f)))
        using (var beam = Vertical(0, h * .8f, Palette.Hex("FFE9C0").Fade(.6f), Palette.Hex("FFD9A0").Fade(0))) c.DrawPath(gap, beam);
        // The side points to the middle of the picture and shifts the button that way. At 980 x
        // 300 the left cushion has its centre at 78.4 and its button at 93.4; the right one has
        // its centre at 999.6, beyond the edge, and its button at 984.6, half in view.
        foreach (var (x, side) in new[] { (.08f, 1), (1.02f, -1) })
        {
            Ball(c, w * x, h * .36f, h * .52f, "C4596A", "7C2F45");
            using var seam = Stroke(Palette.Hex("FFC2B0").Fade(.5f), h * .012f);
            seam.PathEffect = SKPathEffect.CreateDash([h * .04f, h * .03f], 0);
            c.DrawCircle(w * x, h * .36f, h * .46f, seam);
            Ball(c, w * x + side * h * .05f, h * .34f, h * .05f, "F2B8A0", "A34F5C");
        }
        Hill(c, w, h, .66f, .04f, 1.2f, "B4566A");
        // Crumbs come between the two hills, so that the nearer one can cover their feet.
        foreach (var (x, y, size) in new[] { (.36f, .7f, .09f), (.42f, .75f, .06f), (.9f, .72f, .1f), (.55f, .69f, .05f) }) Ball(c, w * x, h * y, h * size, "F3C98A", "B07A44");
        Hill(c, w, h, .8f, .035f, .8f, "9A4258");
        foreach (var (x, y, size) in new[] { (.48f, .84f, .06f), (.53f, .88f, .05f), (.96f, .87f, .07f), (.3f, .92f, .06f), (.78f, .93f, .05f) }) Coin(c, w * x, h * y, h * size);
    }

    /// <summary>Letters in piles up to the clouds, in evening light.</summary>
    static void Tower(SKCanvas c, float w, float h)
    {
        Sky(c, w, h, "6A4A9C", "C46C9C", "FFA888", "FFE0A8");
        c.Glow(w * .62f, h * .62f, h * .9f, Palette.Hex("FFE9B0").Fade(.8f), overDark: true);
        // Far piles come first and carry the most haze, from .45 down to .05 for the nearest.
        // Another order would lay pale piles over clear ones.
        foreach (var (x, top, width, haze) in new[] { (.34f, .34f, .3f, .45f), (.9f, .18f, .34f, .45f), (.5f, .1f, .36f, .2f), (.05f, .2f, .42f, .1f), (1.01f, .36f, .4f, .05f) })
            Pile(c, w * x, h * top, h, h * width, Palette.Hex("F2A08C").Fade(haze));
        Hill(c, w, h, .84f, .03f, 1.6f, "B8648C");
        // Seven letters from .2 to .95 of the width. Their turn runs from -17 to 17 degrees,
        // because Wave stays between 0 and 1.
        for (var i = 0; i < 7; i++) Letter(c, w * (.2f + i * .125f), h * (.88f + .07f * Wave(i * 1.7f)), h * .17f, 34 * Wave(i * 2.9f) - 17, i);
    }

    static void Oven(SKCanvas c, float w, float h)
    {
        Sky(c, w, h, "4A1830", "8E2B36", "D8562F", "FFA43A");
        // The element glows under the roof.
        c.Glow(w * .7f, h * .1f, h * 1.1f, Palette.Hex("FF8A3A").Fade(.8f), overDark: true);
        using (var coil = Stroke(Palette.Hex("FFC45A"), h * .035f))
        {
            // The shader replaces the colour of the stroke. It is clear at half the width, where
            // the lines begin, so no blunt end shows; Clamp holds the full colour from three
            // quarters onwards.
            coil.Shader = SKShader.CreateLinearGradient(new(w * .5f, 0), new(w * .75f, 0), [Palette.Hex("FFC45A").Fade(0), Palette.Hex("FFC45A")], SKShaderTileMode.Clamp);
            for (var i = 0; i < 2; i++) c.DrawLine(w * .5f, h * (.09f + i * .1f), w, h * (.09f + i * .1f), coil);
        }
        // The grid runs away from us.
        using var bar = Stroke(Palette.Hex("6B2334").Fade(.75f), h * .026f);
        c.DrawLine(0, h * .7f, w, h * .7f, bar);
        // The bars stand .05 w apart at the back and .115 w apart in front, which gives the
        // perspective; only the one at .6 w is upright. They end at 1.05 h, below the picture, so
        // their ends stay out of sight.
        for (var i = -12; i <= 12; i++) c.DrawLine(w * (.6f + i * .05f), h * .7f, w * (.6f + i * .115f), h * 1.05f, bar);
        // The same paint goes on with a thicker stroke for the near crossbar, so this must follow
        // the thin bars.
        bar.StrokeWidth = h * .045f;
        c.DrawLine(0, h * .9f, w, h * .9f, bar);
    }

    static void Freezer(SKCanvas c, float w, float h)
    {
        Sky(c, w, h, "6FA8DC", "A5D3F2", "DDF3FF");
        using (var ice = Vertical(0, h * .4f, SKColors.White.Fade(.95f), Palette.Hex("CDEBFF").Fade(.5f)))
            for (var i = 0; i < 26; i++)
            {
                // Dividing by 25 puts the first of 26 icicles at 0 and the last exactly at w. At
                // 980 x 300 they are 39.2 apart and 45 wide, so their roots overlap into one edge.
                var (x, length) = (w * i / 25, h * (.1f + .16f * Wave(i)));
                using var icicle = Polygon((x - h * .075f, 0), (x + h * .075f, 0), (x, length));
                c.DrawPath(icicle, ice);
            }
        Hill(c, w, h, .62f, .05f, 1.3f, "B9DDF3");
        // Peas lie about like boulders.
        foreach (var (x, y, size) in new[] { (.5f, .7f, .13f), (.56f, .74f, .1f), (.96f, .68f, .16f) }) Ball(c, w * x, h * y, h * size, "A9DB7E", "5FA84E");
        Hill(c, w, h, .8f, .05f, .7f, "F4FBFF");
        using var flake = Fill(SKColors.White.Fade(.8f));
        // Across, down and size use different seeds, or the flakes would fall into a line.
        for (var i = 0; i < 26; i++) c.DrawCircle(w * Wave(i * 3.1f), h * Wave(i * 1.7f + 2), h * (.008f + .008f * Wave(i)), flake);
    }

    static void Salad(SKCanvas c, float w, float h)
    {
        Sky(c, w, h, "7DBB5A", "B9DE82", "E9F5BE");
        Ball(c, w * .56f, h * .52f, h * .24f, "FF9078", "D8453C");
        Ball(c, w * .97f, h * .5f, h * .2f, "FFE08A", "E9B23A");
        // The leaves overlap the two big balls, and the hill drawn afterwards covers their lower
        // parts.
        for (var i = 0; i < 9; i++) Ball(c, w * (.06f + i * .12f), h * (.98f - .08f * Wave(i)), h * .3f, i % 2 == 0 ? "8FCB5C" : "6DB04A", "3F8038");
        Hill(c, w, h, .86f, .04f, 2.2f, "4E8F40");
    }

    static void Cables(SKCanvas c, float w, float h)
    {
        Sky(c, w, h, "33285C", "5A4590", "8E74C4");
        string[] colours = ["6E59A6", "7C66B6", "4D8FC0", "B565A0", "C9A24E"];
        for (var i = 0; i < 10; i++)
        {
            // Later cables are thicker, from .03 h to .066 h, and lie over the earlier ones. The
            // five colours come round twice.
            using var cable = Stroke(Palette.Hex(colours[i % 5]).Fade(.85f), h * (.03f + .004f * i));
            using var path = Shape(way =>
            {
                // Cables start 20 above the picture and end 20 below it. The thickest is about 37
                // wide at a height of 560, so half of it still fits in that margin.
                way.MoveTo(w * (i / 9f) - 60, -20);
                way.CubicTo(w * Wave(i + 1), h * .9f, w * Wave(i * 2.3f), h * .1f, w * Wave(i * 1.3f + 4), h + 20);
            });
            c.DrawPath(path, cable);
        }
        Hill(c, w, h, .86f, .03f, 1, "443470");
    }

    static void Sky(SKCanvas c, float w, float h, params string[] colours)
    {
        using var sky = Vertical(0, h, [.. colours.Select(Palette.Hex)]);
        c.DrawRect(0, 0, w, h, sky);
    }

    /// <summary>
    /// The ridge swings around at by height, both fractions of h: .8 and .035 keep it between .765
    /// h and .835 h. waves counts full swings across the width, and at also shifts the phase, so
    /// hills at different levels don't run in step.
    /// </summary>
    static void Hill(SKCanvas c, float w, float h, float at, float height, float waves, string colour)
    {
        using var path = Shape(shape =>
        {
            shape.MoveTo(0, h);
            for (var i = 0; i <= 40; i++) shape.LineTo(w * i / 40, h * (at + height * MathF.Sin(i / 40f * MathF.Tau * waves + at * 9)));
            shape.LineTo(w, h);
        });
        var body = Palette.Hex(colour);
        // The gradient starts at the highest point a crest can reach, so the lightest colour lies
        // along the ridge.
        using var paint = Vertical(h * (at - height), h, body.Mix(SKColors.White, .25f), body);
        c.DrawPath(path, paint);
    }

    static void Ball(SKCanvas c, float x, float y, float radius, string light, string deep)
    {
        // The light sits up and to the right. The far rim is about 1.53 radii from it, so the deep
        // colour is reached just at the lower left.
        using var paint = Radial(new(x + radius * .35f, y - radius * .4f), radius * 1.5f, Palette.Hex(light), Palette.Hex(light).Mix(Palette.Hex(deep), .5f), Palette.Hex(deep));
        c.DrawCircle(x, y, radius, paint);
    }

    static void Coin(SKCanvas c, float x, float y, float size)
    {
        // The same oval, lowered by .22 of the size, shows below the face as the coin's thickness;
        // it must be drawn first.
        using (var edge = Fill(Palette.Hex("B97618"))) c.DrawOval(x, y + size * .22f, size * 1.1f, size * .55f, edge);
        using (var face = Vertical(y - size * .5f, y + size * .5f, Palette.Hex("FFE98A"), Palette.Hex("F6B32C"))) c.DrawOval(x, y, size * 1.1f, size * .55f, face);
        using var rim = Stroke(Palette.Hex("D9922A"), size * .09f);
        c.DrawOval(x, y, size * .8f, size * .38f, rim);
    }

    /// <summary>Envelope upon envelope, none of them quite straight.</summary>
    static void Pile(SKCanvas c, float x, float top, float foot, float width, SKColor haze)
    {
        string[] papers = ["FFF3DC", "FBE3C4", "F6D4C8", "E4E0F4"];
        var thick = width * .13f;
        // Stacks from the foot upwards, so width must be above zero or y would never move. With
        // foot 300, top 102 and width 90, each is 11.7 thick and 17 are drawn; the last one
        // reaches 101.1, slightly over top.
        for (var (y, i) = (foot, 0); y > top; y -= thick, i++)
        {
            // Each envelope shifts by up to .06 of the width either way. The pile's x is in the
            // seeds, so piles differ from each other.
            var box = Box(x - width / 2 + width * .12f * (Wave(i * 1.3f + x) - .5f), y - thick, width * (.94f + .1f * Wave(i + x)), thick * .94f);
            using (var paper = Vertical(box.Top, box.Bottom, Palette.Hex(papers[i % 4]), Palette.Hex(papers[i % 4]).Mix(Palette.Hex("A0607C"), .3f))) c.DrawRoundRect(box, thick * .2f, thick * .2f, paper);
            using var air = Fill(haze);
            c.DrawRoundRect(box, thick * .2f, thick * .2f, air);
        }
    }

    /// <summary>
    /// Drawn around 0, 0 after moving and turning the canvas, so it turns about its own middle;
    /// Restore keeps that from reaching the next letter. The seal comes last and hides where the
    /// folds meet.
    /// </summary>
    static void Letter(SKCanvas c, float x, float y, float width, float turn, int number)
    {
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        var box = Box(-width / 2, -width * .32f, width, width * .64f);
        using (var paper = Vertical(box.Top, box.Bottom, Palette.Hex("FFFBEF"), Palette.Hex("F0D8C4"))) c.DrawRoundRect(box, 5, 5, paper);
        using (var fold = Stroke(Palette.Hex("C99A90"), width * .025f))
        {
            c.DrawLine(box.Left, box.Top, 0, width * .05f, fold);
            c.DrawLine(box.Right, box.Top, 0, width * .05f, fold);
        }
        using var seal = Fill(Palette.Hex(number % 2 == 0 ? "E4576B" : "5A8FD8"));
        c.DrawCircle(0, width * .05f, width * .09f, seal);
        c.Restore();
    }

    // Looks like chance and is the same every time.
    static float Wave(float seed) => MathF.Abs(MathF.Sin(seed * 12.9898f) * 43758.55f % 1);
}
