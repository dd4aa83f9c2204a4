/*
 * Paints each picture of the packing table straight onto the canvas it is given and keeps nothing
 * between calls. Pictures are built from back to front: a shadow, a dark shape, then smaller or
 * narrower shapes on top, so what stays uncovered of the dark one becomes the outline. The order
 * of the draw calls is therefore part of the picture. Y grows downwards here, while cells count
 * upwards.
 */
namespace Game.Combat;

/// <summary>How the things of the packing table are painted, in canvas units.</summary>
static class BoardArt
{
    /// <summary>
    /// The side of one bag cell in canvas units, from which the cell pictures take their size.
    /// </summary>
    public const float Cell = BoardLayout.Cell * Camera.CanvasUnits;

    static readonly SKColor LiningAbove = Palette.Hex("3A2149"), LiningBelow = Palette.Hex("4D2E60"), CellColour = Palette.Hex("77528C");
    static readonly SKColor Thread = Palette.Hex("FFC9D8"), Sunken = Palette.Hex("8E1747"), Fits = Palette.Hex("9BE567");

    /// <summary>The blanket below everything: a calm check, darker towards the buttons.</summary>
    public static void Cloth(SKCanvas c, SKRect box)
    {
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.45f), 12)) c.DrawRect(Painter.Box(box.Left, box.Top - 8, box.Width, 30), soft);
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRect(box, ink);
        // Starts 6 lower than the ink, which leaves a dark line along the upper edge.
        var cloth = new SKRect(box.Left, box.Top + 6, box.Right, box.Bottom);
        using (var body = Paints.Vertical(cloth.Top, cloth.Bottom, Palette.Hex("8E63B8"), Palette.Hex("7049A0"), Palette.Hex("4E3280"))) c.DrawRect(cloth, body);
        using (var band = Paints.Fill(SKColors.White.Fade(.045f)))
        {
            // Bands of 60 every 120 leave gaps as wide as themselves, and where they cross the
            // white lies twice, which makes the check. Starting 30 outside shows half a band at
            // the left; on a width of 1080 the tenth starts at 1050 and shows half at the right.
            for (var x = cloth.Left - 30; x < cloth.Right; x += 120) c.DrawRect(Painter.Box(x, cloth.Top, 60, cloth.Height), band);
            for (var y = cloth.Top + 34; y < cloth.Bottom; y += 120) c.DrawRect(Painter.Box(cloth.Left, y, cloth.Width, 60), band);
        }
        var pink = Palette.Hex("FFB0DC");
        using var glow = Paints.Radial(new(cloth.MidX + 100, cloth.Top + 378), 820, pink.Fade(.42f), pink.Fade(0));
        c.DrawRect(cloth, glow);
    }

    public static void Plank(SKCanvas c, SKRect box)
    {
        // Reaches from 80 to 116, so on a plank 104 high 12 of it show below.
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.5f), 14)) c.DrawRect(Painter.Box(box.Left, box.Top + 80, box.Width, 36), soft);
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRect(box, ink);
        // Board and front cover 6 to 36 and 36 to 98 of the 104, so 6 of the ink remain above and
        // below.
        using (var top = Paints.Vertical(box.Top + 6, box.Top + 34, Palette.Hex("FFDCA6"), Palette.Hex("F2BD7E"))) c.DrawRect(Painter.Box(box.Left, box.Top + 6, box.Width, 30), top);
        using (var front = Paints.Vertical(box.Top + 36, box.Top + 98, Palette.Hex("D8935A"), Palette.Hex("AE6842"))) c.DrawRect(Painter.Box(box.Left, box.Top + 36, box.Width, 62), front);
        using var grain = Paints.Stroke(Palette.Hex("8E5238").Fade(.45f), 4);
        foreach (var (x, y, length) in (ReadOnlySpan<(float, float, float)>)[(330, 54, 120), (470, 76, 190), (690, 56, 90), (300, 86, 60)])
            c.DrawLine(box.Left + x, box.Top + y, box.Left + x + length, box.Top + y, grain);
    }

    // ---- the bag ----

    public static void Handle(SKCanvas c)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-116, 42);
        // The curve does not reach its control points: its top is at (2 * 42 - 6 * 226) / 8 =
        // -159. Strokes of 44 and 33 on the same path leave an outline of 5.5 on each side.
        path.CubicTo(-116, -226, 116, -226, 116, 42);
        using var handle = path.Detach();
        using (var ink = Paints.Stroke(Palette.Plum, 44)) c.DrawPath(handle, ink);
        using (var strap = Paints.Stroke(Palette.FabricDeep, 33)) c.DrawPath(handle, strap);
        using var light = Paints.Stroke(Palette.Fabric, 17);
        c.DrawMoved(handle, 2, -6, light);
    }

    public static void Buckle(SKCanvas c) => c.Block(Painter.Around(0, 0, 52, 92), Tone.Gold, 18, 8, shadow: false);

    public static void Fabric(SKCanvas c, SKRect box)
    {
        c.Block(box, Tone.Fabric, 104, 22, 6);
        using var stitch = Paints.Dashed(Palette.Hex("FFC2D3").Fade(.8f), 5, 18, 14);
        c.DrawRoundRect(new SKRect(box.Left + 18, box.Top + 18, box.Right - 18, box.Bottom - 40), 88, 88, stitch);
    }

    /// <summary>The zip round the open cells, whatever their shape, and the dark inside.</summary>
    public static void Opening(SKCanvas c, SKPath lining)
    {
        // The dark inside is filled last and hides the inner half of every stroke. Of the seam 10
        // remain outside the edge, of the zip 4.5.
        var bounds = lining.Bounds;
        using (var seam = Paints.Stroke(Palette.Hex("A31848"), 20)) c.DrawPath(lining, seam);
        using (var zip = Paints.Stroke(Palette.Gold, 9)) c.DrawPath(lining, zip);
        using (var teeth = Paints.Dashed(Palette.Hex("FFF0A0"), 9, 6, 9))
        {
            // A round or square cap would lengthen each dash by half the width, 4.5, at both ends.
            // That would close the gaps and leave no teeth.
            teeth.StrokeCap = SKStrokeCap.Butt;
            c.DrawPath(lining, teeth);
        }
        using var dark = Paints.Vertical(bounds.Top, bounds.Bottom, LiningAbove, LiningBelow);
        c.DrawPath(lining, dark);
    }

    public static void OpenCell(SKCanvas c) => c.Well(Painter.Around(0, 0, Cell - 10, Cell - 10), CellColour, 24);

    /// <summary>A cell answers the gear above it.</summary>
    public static void Answer(SKCanvas c, bool valid)
    {
        // One unit smaller on each side than the open cell, so a little of the cell shows round
        // the answer.
        var box = Painter.Around(0, 0, Cell - 12, Cell - 12);
        using (var fill = Paints.Fill(valid ? Fits : Palette.Coral.Fade(.8f))) c.DrawRoundRect(box, 24, 24, fill);
        if (valid) return;
        using var rim = Paints.Stroke(Palette.CoralLight, 7);
        // The rim is 7 wide and runs 4 inside the edge, so it reaches to within half a unit of it
        // and never beyond.
        c.DrawRoundRect(box.Grow(-4), 20, 20, rim);
    }

    /// <summary>Cells for sale: a piece of fabric that is still to be cut open. It tells no price, since only the luggage tag sells it.</summary>
    /// <param name="isNext">The next purchase may open it. All others look locked.</param>
    public static void Patch(SKCanvas c, IReadOnlyCollection<Vector2Int> cells, bool isNext)
    {
        const float size = 38;
        using var shape = CellShape.Join(cells, Cell, 14, 24);
        using (var dim = Paints.Fill(Sunken.Fade(isNext ? .55f : .28f))) c.DrawPath(shape, dim);
        using (var dash = Paints.Dashed(Thread.Fade(isNext ? 1 : .5f), 5, 16, 13)) c.DrawPath(shape, dash);
        if (isNext) return;
        int left = cells.Min(cell => cell.X), right = cells.Max(cell => cell.X), bottom = cells.Min(cell => cell.Y), top = cells.Max(cell => cell.Y);
        // The lock hangs in the middle; of a corner piece that is an edge, so there it takes the longer row.
        var isCorner = cells.Count < (right - left + 1) * (top - bottom + 1);
        var row = isCorner ? (cells.Count(cell => cell.Y == bottom) > 1 ? bottom : top) : (bottom + top) / 2f;
        c.Sprite(Sprites.Get("locked", size), Painter.Around((left + right) / 2f * Cell, -row * Cell, size, size), SKColors.White.Fade(.45f), overlay: Thread);
    }

    // ---- beside the shelf ----

    public static void Seat(SKCanvas c, Tone tone, SKColor inside)
    {
        var box = Painter.Around(0, 0, 168, 172);
        c.Block(box, tone, 34);
        // The bottom margin is 24 and not 14, so more of the block shows below the well.
        c.Well(new(box.Left + 14, box.Top + 14, box.Right - 14, box.Bottom - 24), inside, 24);
    }

    /// <summary>How often bench or bin still work. None left is said in red.</summary>
    /// <param name="left">Null for no limit.</param>
    public static void Uses(SKCanvas c, int? left, bool isOut)
    {
        var box = Painter.Around(0, 0, 66, 46);
        c.Block(box, Tone.Plum, 23, 4, 4, shadow: false);
        if (left is null)
        {
            using var line = Paints.Stroke(Palette.GoldLight, 5);
            // Centres 18 apart with a radius of 8 and a line of 5 make the two rings overlap by 3,
            // so they join into the sign for endless.
            c.DrawCircle(-9, -2, 8, line);
            c.DrawCircle(9, -2, 8, line);
            return;
        }
        // The colour follows isOut and not the number, so the caller decides what counts as none
        // left.
        c.Text($"x{left}", new(box.Left, box.Top, box.Right, box.Bottom - 4), Style.Number with { Size = 32, Color = isOut ? Palette.CoralLight : Palette.GoldLight });
    }

    // ---- the luggage tag that sells cells ----

    /// <summary>A place with a plus.</summary>
    public static void NewCell(SKCanvas c, SKRect box)
    {
        using (var body = Paints.Fill(Palette.FabricDeep)) c.DrawRoundRect(box, 14, 14, body);
        using (var dash = Paints.Dashed(SKColors.White, 4.5f, 11, 9)) c.DrawRoundRect(box, 14, 14, dash);
        c.Plus(box.MidX, box.MidY, 12, 9);
    }

    /// <summary>From the buckle through the tag's eyelet.</summary>
    public static void TagString(SKCanvas c, SKRect box)
    {
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawCircle(12, box.Bottom - 14, 10, ink);
        // Two cords with the same ends, of which only the bend differs. Each gets its outline and
        // thread before the next is drawn, so the second lies over the first instead of melting
        // into it.
        foreach (var bend in (ReadOnlySpan<float>)[44, 8])
        {
            using var path = new SKPathBuilder();
            path.MoveTo(box.Right - 16, 6);
            path.QuadTo(bend, 30, 12, box.Bottom - 14);
            using var cord = path.Detach();
            using (var ink = Paints.Stroke(Palette.Plum, 13)) c.DrawPath(cord, ink);
            using var thread = Paints.Stroke(Palette.Cream, 6);
            c.DrawPath(cord, thread);
        }
    }
}
