namespace Game.Combat;

/// <summary>What the parts of a fight's screen have in common.</summary>
static class HudArt
{
    static readonly SKColor PlaceFill = Palette.Hex("8E1747").Fade(.55f), PlaceSeam = Palette.Hex("FFC9D8");

    /// <summary>A free place in the Bag's fabric.</summary>
    public static Look Place(float radius) => (c, box) =>
    {
        using (var dim = Paints.Fill(PlaceFill)) c.DrawRoundRect(box, radius, radius, dim);
        using var seam = Paints.Dashed(PlaceSeam, 5, 16, 13);
        c.DrawRoundRect(box, radius, radius, seam);
    };

    /// <summary>Lets a row that has more entries than places shrink until all are seen.</summary>
    public static void Squeeze(SceneObject row, int count, int places) => row.Scale = new(Math.Min(1, (float)places / Math.Max(1, count)));

    /// <summary>The time that is still to wait runs out clockwise.</summary>
    public static void Veil(SKCanvas c, float x, float y, float radius, float share)
    {
        if (share <= 0) return;
        using var paint = Paints.Fill(Palette.PlumDeep.Fade(.72f));
        if (share >= 1)
        {
            c.DrawCircle(x, y, radius, paint);
            return;
        }
        using var pie = new SKPathBuilder();
        pie.MoveTo(x, y);
        pie.ArcTo(Painter.Around(x, y, 2 * radius, 2 * radius), -90, -360 * share, false);
        pie.Close();
        using var path = pie.Detach();
        c.DrawPath(path, paint);
    }
}
