namespace Game.Combat;

/// <summary>Places for six things, sewn onto the upper edge of the closed Bag.</summary>
public class BagPatches : UiObject
{
    protected const int Places = 6;
    protected const float Tile = 124;
    const float Between = 153.6f;
    static readonly SKColor Patch = Palette.Hex("B92C60"), Seam = Palette.Hex("FFC2D3");

    protected BagPatches(string name) : base(name) => Size = new((Places - 1) * Between + Tile, Tile);

    /// <summary>A place's middle, from the left edge.</summary>
    protected static float XOf(int place) => place * Between + Tile / 2;

    protected override void OnDraw(SKCanvas c)
    {
        for (var i = 0; i < Places; i++)
        {
            var box = Painter.Around(XOf(i), Tile / 2, Tile - 4, Tile - 4);
            c.Well(box, Patch, 32);
            using var seam = Paints.Dashed(Seam, 5, 14, 11);
            c.DrawRoundRect(box, 32, 32, seam);
        }
    }
}
