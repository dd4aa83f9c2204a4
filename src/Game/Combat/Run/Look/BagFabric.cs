namespace Game.Combat;

/// <summary>The Bag's fabric with handle and buckles, of any height. Its pockets lie on it as children.</summary>
public sealed class BagFabric : UiObject
{
    public const float Across = 984;
    /// <summary>Where the upper edge stands while only that is seen, counted in the design.</summary>
    public const float ClosedTop = 1586;
    const float Corner = 104;
    static readonly SKColor Thread = Palette.Hex("FFC2D3");

    public BagFabric() : base("Bag") => Overhang = 260;

    protected override void OnDraw(SKCanvas c)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        Handle(c, box.MidX);
        foreach (var share in (ReadOnlySpan<float>)[.226f, .673f])
            foreach (var x in (ReadOnlySpan<float>)[-26, box.Right - 26]) c.Block(SKRect.Create(x, box.Height * share, 52, 92), Tone.Gold, 18, 8, shadow: false);
        c.Block(box, Tone.Fabric, Corner, 22, 6);
        using var stitch = Paints.Dashed(Thread.Fade(.8f), 5, 18, 14);
        c.DrawRoundRect(new SKRect(18, 18, box.Right - 18, box.Bottom - 40), Corner - 16, Corner - 16, stitch);
    }

    static void Handle(SKCanvas c, float x)
    {
        using var arc = SKPath.ParseSvgPathData(FormattableString.Invariant($"M{x - 116} 42 C{x - 116} -226 {x + 116} -226 {x + 116} 42"));
        using (var ink = Paints.Stroke(Palette.Plum, 44)) c.DrawPath(arc, ink);
        using (var strap = Paints.Stroke(Palette.FabricDeep, 33)) c.DrawPath(arc, strap);
        c.Save();
        c.Translate(2, -6);
        using (var light = Paints.Stroke(Palette.Fabric, 17)) c.DrawPath(arc, light);
        c.Restore();
    }
}
