namespace Game.Combat;

/// <summary>The Bag's fabric with handle and buckles, of any height. Its pockets lie on it as children.</summary>
public sealed class BagFabric : UiObject
{
    public const float Across = 984;
    /// <summary>Where the upper edge stands while only that is seen, counted in the design.</summary>
    public const float ClosedTop = 1586;

    public BagFabric() : base("Bag") => Overhang = 260;

    protected override void OnDraw(SKCanvas c)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        At(box.MidX, 0, BoardArt.Handle);
        foreach (var share in (ReadOnlySpan<float>)[.226f, .673f])
            foreach (var x in (ReadOnlySpan<float>)[0, box.Right]) At(x, box.Height * share + 46, BoardArt.Buckle);
        BoardArt.Fabric(c, box);

        void At(float x, float y, Action<SKCanvas> draw)
        {
            c.Save();
            c.Translate(x, y);
            draw(c);
            c.Restore();
        }
    }
}
