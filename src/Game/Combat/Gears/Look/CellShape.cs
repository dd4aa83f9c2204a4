namespace Game.Combat;

/// <summary>Cells of the grid as one outline: round outside, closed inside. Plates, previews and the bag's lining all use it.</summary>
public static class CellShape
{
    /// <summary>In canvas units, y down, with the middle of the cell (0, 0) at the origin.</summary>
    /// <param name="inset">How far it stays inside its cells.</param>
    public static SKPath Join(IReadOnlyCollection<Vector2Int> cells, float cell, float inset, float radius)
    {
        var all = cells.ToHashSet();
        var shape = new SKPath();
        foreach (var (x, y) in all)
        {
            var box = Painter.Around(x * cell, -y * cell, cell - 2 * inset, cell - 2 * inset);
            bool right = all.Contains(new(x + 1, y)), below = all.Contains(new(x, y - 1));
            Unite(box, radius);
            if (right) Unite(new(box.MidX, box.Top, box.MidX + cell, box.Bottom), 0);
            if (below) Unite(new(box.Left, box.MidY, box.Right, box.MidY + cell), 0);
            if (right && below && all.Contains(new(x + 1, y - 1))) Unite(new(box.MidX, box.MidY, box.MidX + cell, box.MidY + cell), 0);
        }
        return shape;

        void Unite(SKRect box, float corner)
        {
            using var builder = new SKPathBuilder();
            builder.AddRoundRect(new SKRoundRect(box, corner));
            using var part = builder.Detach();
            using var old = shape;
            shape = old.Op(part, SKPathOp.Union);
        }
    }

    public static void DrawMoved(this SKCanvas c, SKPath path, float x, float y, SKPaint paint)
    {
        c.Save();
        c.Translate(x, y);
        c.DrawPath(path, paint);
        c.Restore();
    }
}
