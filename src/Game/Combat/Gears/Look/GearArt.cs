namespace Game.Combat;

/// <summary>How a gear is painted: around the middle of its footprint, in canvas units, with cells of <see cref="Cell"/>.</summary>
public static class GearArt
{
    public const float Cell = 126;
    /// <summary>The part of the footprint that the picture takes.</summary>
    public const float PictureShare = .8f;

    static readonly SKColor Fits = Palette.Hex("9BE567"), Link = Palette.Hex("FFD23C"), Lining = Palette.Hex("3A2149");

    /// <summary>The footprint's box, wide enough for what shines around it.</summary>
    public static SKRect Room(GearGridData grid, float margin = 60)
    {
        var (width, height) = Size(grid);
        return Painter.Around(0, 0, width + 2 * margin, height + 2 * margin);
    }

    public static (float Width, float Height) Size(GearGridData grid)
    {
        var cells = grid.PlacementPoints;
        return ((cells.Max(cell => cell.X) - cells.Min(cell => cell.X) + 1) * Cell, (cells.Max(cell => cell.Y) - cells.Min(cell => cell.Y) + 1) * Cell);
    }

    /// <summary>The plate tells footprint and rarity.</summary>
    public static void GearPlate(this SKCanvas c, GearData gear)
    {
        const float inset = Cell * .035f + 4, radius = Cell * .2f;
        var tone = ToneOf(gear);
        var (width, height) = Size(gear.GridData);
        using var plate = Shape(gear.GridData, inset, radius);
        using var field = Shape(gear.GridData, inset + Cell * .062f, radius * .72f);
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.5f), 5)) c.DrawMoved(plate, -2, 8, soft);
        using (var ink = Paints.Stroke(Palette.Plum, 9)) { c.DrawPath(plate, ink); c.DrawMoved(plate, 0, 4, ink); }
        using (var deep = Paints.Fill(tone.Deep)) c.DrawMoved(plate, 0, 4, deep);
        using (var body = Paints.Vertical(-height / 2, height / 2, tone.Light, tone.Body)) c.DrawPath(plate, body);
        // Pale under the picture: plum outlines need light ground, and the rim alone carries the rarity.
        using (var pale = Paints.Vertical(-height / 2, height / 2, tone.Light.Mix(SKColors.White, .72f), tone.Light.Mix(SKColors.White, .22f))) c.DrawPath(field, pale);
        if (gear.MergeLevel < 4) return;
        // The two highest levels shine from behind: an epic softly, a legend with rays.
        var reach = Math.Max(width, height) * .75f;
        c.Save();
        c.ClipPath(field, antialias: true);
        using (var glow = Paints.Radial(default, reach, SKColors.White, SKColors.White.Fade(.5f), SKColors.White.Fade(0))) c.DrawCircle(0, 0, reach, glow);
        if (gear.MergeLevel >= 5) c.Rays(0, 0, reach * 1.3f, tone.Body.Fade(.32f), 14);
        c.Restore();
    }

    /// <summary>The disc with the merge level, at the lower left of the footprint.</summary>
    public static void GearLevel(this SKCanvas c, GearData gear)
    {
        var corner = gear.GridData.PlacementPoints.OrderBy(cell => cell.Y).ThenBy(cell => cell.X).First().ToVector2() + gear.GridData.CalculateOffset();
        const float radius = Cell * .145f;
        float x = (corner.X - .33f) * Cell, y = (-corner.Y + .34f) * Cell;
        c.GearLevel(gear, x, y, radius);
    }

    public static void GearLevel(this SKCanvas c, GearData gear, float x, float y, float radius)
    {
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawCircle(x, y, radius + 3, ink);
        using (var disc = Paints.Fill(ToneOf(gear).Deep)) c.DrawCircle(x, y, radius, disc);
        c.Text(gear.MergeLevel.ToString(CultureInfo.InvariantCulture), Painter.Around(x, y - 1, 4 * radius, 4 * radius), Style.Number with { Size = Math.Max(28, radius * 1.62f) });
    }

    /// <summary>At the upper right: an equal one waits somewhere.</summary>
    public static void GearMergeMark(this SKCanvas c, GearGridData grid)
    {
        var corner = grid.PlacementPoints.OrderByDescending(cell => cell.Y).ThenByDescending(cell => cell.X).First().ToVector2() + grid.CalculateOffset();
        c.Rise((corner.X + .39f) * Cell, -(corner.Y + .39f) * Cell);
    }

    /// <summary>At the top of what the player has never met, within its plate: the gear above shows its level right there.</summary>
    public static void GearNewMark(this SKCanvas c, GearGridData grid)
    {
        var (_, height) = Size(grid);
        // A flat plate is small, and its picture is what is new.
        var thickness = height > Cell ? 42 : 30;
        c.NewBadge(Painter.Around(0, 6 + thickness / 2 - height / 2, 104, thickness));
    }

    /// <summary>Behind the plate of what is new.</summary>
    public static void GearNewGlow(this SKCanvas c, GearGridData grid)
    {
        using var shape = Shape(grid, 0, Cell * .22f);
        using var light = Paints.Blurred(Palette.Hex("FFF3A0"), 20);
        (light.Style, light.StrokeWidth) = (SKPaintStyle.StrokeAndFill, 24);
        c.DrawPath(shape, light);
    }

    public static void NewBadge(this SKCanvas c, SKRect box)
    {
        c.Block(box, Tone.Coral, 23, 4, 4, shadow: false);
        using var word = new TextBlock(Texts.Get("GEARSHOW/New"), Style.Number with { Size = 32 }) { Width = box.Width - 20, Height = box.Height - 4, SmallestSize = 18, Wraps = false };
        word.Draw(c, box.Left + 10, box.Top);
    }

    /// <summary>Takes the light of a cell, so that the plate lies in it and not on it.</summary>
    public static void GearSlot(this SKCanvas c, GearGridData grid)
    {
        using var shape = Shape(grid, 1, Cell * .21f);
        using var dark = Paints.Fill(Lining);
        c.DrawPath(shape, dark);
    }

    /// <summary>A line round the plate.</summary>
    public static void GearRim(this SKCanvas c, GearGridData grid, SKColor colour, float width)
    {
        using var rim = Shape(grid, Cell * .035f, Cell * .22f);
        using var line = Paints.Stroke(colour, width);
        c.DrawPath(rim, line);
    }

    /// <summary>The light of a gear that helps, or is helped by, the one in the hand; without it, only the line of one that could.</summary>
    public static void GearPartner(this SKCanvas c, GearGridData grid, bool helps)
    {
        if (helps)
        {
            using var rim = Shape(grid, Cell * .035f, Cell * .22f);
            // Only outside: the picture stays clear.
            c.Save();
            c.ClipPath(rim, SKClipOperation.Difference, antialias: true);
            using var light = Paints.Blurred(Link, 13);
            (light.Style, light.StrokeWidth) = (SKPaintStyle.Stroke, 26);
            c.DrawPath(rim, light);
            c.Restore();
        }
        c.GearRim(grid, helps ? Link : Link.Fade(.75f), helps ? 9 : 5);
    }

    /// <summary>Where the gear in the hand would land: cells lit in the colour of the answer, and its ghost flat in them.</summary>
    public static void GearLanding(this SKCanvas c, GearData gear)
    {
        using var shape = Shape(gear.GridData, 6, 24);
        var (width, height) = Size(gear.GridData);
        using (var light = Paints.Blurred(Fits, 12)) c.DrawPath(shape, light);
        using (var fill = Paints.Radial(default, Math.Max(width, height) * .7f, Fits.Mix(SKColors.White, .35f), Fits)) c.DrawPath(shape, fill);
        c.Ghost(gear, Painter.Around(0, 0, width * PictureShare, height * PictureShare));
        c.DashedEdge(shape);
    }

    /// <summary>Two equal gears are about to become one: gold light, and what comes of them.</summary>
    public static void GearMerging(this SKCanvas c, GearData result)
    {
        using var shape = Shape(result.GridData, 2, 26);
        var (width, height) = Size(result.GridData);
        using (var light = Paints.Blurred(ToneOf(result).Light, 18)) c.DrawPath(shape, light);
        using (var fill = Paints.Radial(default, Math.Max(width, height) * .7f, SKColors.White, Palette.GoldLight, Palette.Gold)) c.DrawPath(shape, fill);
        c.Sprite(Sprites.Get(result.IconName, height * PictureShare), Painter.Around(0, 0, width * .84f, height * .84f), SKColors.White.Fade(.9f));
        c.DashedEdge(shape);
        c.GearLevel(result);
    }

    /// <summary>A synergy star: bright and glowing with a partner, flat without.</summary>
    public static void SynergyStar(this SKCanvas c, float size, bool bright, bool glows = true)
    {
        if (bright && glows) c.Glow(0, 0, size * .95f, Palette.Hex("FFF3A0").Fade(.8f));
        using var star = Spikes(size / 2);
        using (var ink = Paints.Stroke(Palette.Plum.Fade(bright ? 1 : .55f), size * .2f)) c.DrawPath(star, ink);
        using var body = bright ? Paints.Vertical(-size / 2, size / 2, Palette.Hex("FFF29A"), Palette.Gold) : Paints.Fill(Palette.Hex("A58BB5").Fade(.75f));
        c.DrawPath(star, body);
    }

    /// <summary>Sits on whoever a synergy makes stronger.</summary>
    public static void GainMark(this SKCanvas c)
    {
        c.Block(Painter.Around(0, 0, 64, 64), Tone.Green, 32, 5, 5, shadow: false);
        c.Icon("flexed-biceps", 0, -2, 40);
    }

    public static Tone ToneOf(GearData gear) => Tone.Rarity((int)gear.Rarity);

    static SKPath Shape(GearGridData grid, float inset, float radius)
    {
        var offset = grid.CalculateOffset() * Cell;
        using var joined = CellShape.Join(grid.PlacementPoints, Cell, inset, radius);
        var shape = new SKPath();
        joined.Transform(SKMatrix.CreateTranslation(offset.X, -offset.Y), shape);
        return shape;
    }

    static void DashedEdge(this SKCanvas c, SKPath shape)
    {
        using var edge = Paints.Stroke(SKColors.White, 8);
        edge.PathEffect = SKPathEffect.CreateDash([26, 16], 8);
        c.DrawPath(shape, edge);
    }

    /// <summary>The outline of a gear that isn't there yet.</summary>
    static void Ghost(this SKCanvas c, GearData gear, SKRect box)
    {
        const int Width = 5, Sides = 16;
        var sprite = Sprites.Get(gear.IconName, box.Height);
        var room = box.Grow(Width + 1);
        c.SaveLayer(room, null);
        // A filter that widens shapes takes a second where there is no graphics card.
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            c.Sprite(sprite, SKRect.Create(box.Left + sin * Width, box.Top + cos * Width, box.Width, box.Height), overlay: SKColors.White);
        }
        using (var cut = new SKPaint { BlendMode = SKBlendMode.DstOut })
        {
            c.SaveLayer(room, cut);
            c.Sprite(sprite, box);
            c.Restore();
        }
        c.Restore();
        c.Sprite(sprite, box, SKColors.White.Fade(.42f));
    }

    static SKPath Spikes(float radius)
    {
        var corners = new (float, float)[10];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            var reach = i % 2 == 0 ? radius : radius * .52f;
            corners[i] = (sin * reach, -cos * reach);
        }
        return Painter.Polygon(corners);
    }
}
