/*
 * Draws a gear's plate and icon over starred fields on the cells its passive skills look at. Show
 * keeps the gear, sizes the sketch and asks for a redraw, and OnDraw then paints from the kept
 * gear. Both take their extent from Bounds, so size and drawing agree.
 */
namespace Game.Combat;

/// <summary>A gear from above, with stars on the cells where partners count.</summary>
public sealed class SynergySketch(float cell) : UiObject("Sketch")
{
    static readonly SKColor Field = Palette.Hex("DDBF8A").Fade(.7f);

    GearData? _gear;

    public void Show(GearData gear)
    {
        _gear = gear;
        var (low, high) = Bounds(gear);
        Size = new Vector2(high.X - low.X + 1, high.Y - low.Y + 1) * cell;
        Redraw();
    }

    protected override void OnDraw(SKCanvas c)
    {
        if (_gear is null) return;
        var (low, high) = Bounds(_gear);
        // Grid Y grows upwards and canvas Y downwards. With low (0, 0), high (1, 2) and a cell of
        // 40 the shift is (20, 100), so cell (0, 2) lands at (20, 20), half a cell from the top
        // left.
        c.Translate((.5f - low.X) * cell, (high.Y + .5f) * cell);
        foreach (var at in Partners(_gear))
        {
            using (var field = Paints.Fill(Field)) c.DrawRoundRect(Painter.Around(at.X * cell, -at.Y * cell, cell - 4, cell - 4), cell * .2f, cell * .2f, field);
            c.Save();
            c.Translate(at.X * cell, -at.Y * cell);
            c.SynergyStar(cell * .6f, bright: true, glows: false);
            c.Restore();
        }
        using var plate = CellShape.Join(_gear.GridData.PlacementPoints, cell, 3, cell * .2f);
        using (var ink = Paints.Stroke(Palette.Plum, 7)) c.DrawPath(plate, ink);
        using (var body = Paints.Fill(GearArt.ToneOf(_gear).Light.Mix(SKColors.White, .5f))) c.DrawPath(plate, body);
        var box = plate.Bounds;
        c.Sprite(Sprites.Get(_gear.IconName, box.Height), Painter.Around(box.MidX, box.MidY, box.Width * .88f, box.Height * .88f));
    }

    static HashSet<Vector2Int> Partners(GearData gear)
    {
        // Cells named by several skills merge into one star, and the gear's own cells drop out.
        var around = gear.PassiveSkillData.SelectMany(static skill => skill.NearbyPositions).ToHashSet();
        around.ExceptWith(gear.GridData.PlacementPoints);
        return around;
    }

    static (Vector2Int Low, Vector2Int High) Bounds(GearData gear)
    {
        var all = Partners(gear).Concat(gear.GridData.PlacementPoints).ToList();
        return (new(all.Min(static at => at.X), all.Min(static at => at.Y)), new(all.Max(static at => at.X), all.Max(static at => at.Y)));
    }
}
