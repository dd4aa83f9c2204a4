/*
 * Draws one zipped opening of the Bag and lays things into its grid of square cells. The
 * constructor takes the cell's edge and the numbers of columns and rows, and sizes the object from
 * them. Place turns a column and row into a rectangle and adds the thing as a child, while OnDraw
 * paints zip, lining and wells from the same cell size, so things and wells line up.
 */
namespace Game.Combat;

/// <summary>An opening of the Bag: a zip round a grid of wells. What lies inside is its children.</summary>
public sealed class BagPocket : UiObject
{
    const float Lining = 9, Corner = 30;
    static readonly SKColor Seam = Palette.Hex("A31848"), Teeth = Palette.Hex("FFF0A0"), Dark = Palette.Hex("3A2149"), Soft = Palette.Hex("4D2E60"), Well = Palette.Hex("77528C");
    static readonly SKColor Satin = Palette.Hex("E8932A"), SatinLight = Palette.Hex("FFC53F"), SatinWell = Palette.Hex("FFDF80");

    readonly float _cell;
    readonly int _columns, _rows;

    /// <summary>Lined with gold, for what is found only once.</summary>
    public bool IsGolden { get; init; }

    public BagPocket(float cell, int columns, int rows) : base(nameof(BagPocket))
    {
        (_cell, _columns, _rows) = (cell, columns, rows);
        Size = new Vector2(columns, rows) * cell;
    }

    /// <summary>Lays something into a cell.</summary>
    public void Place(UiObject thing, int x, int y, float inset)
    {
        // Cells count from 0 at the upper left, and nothing checks the range. With cells of 128
        // and an inset of 12, column 2 starts at 268 and the thing is 104 wide.
        thing.Rect = new(x * _cell + inset, y * _cell + inset, _cell - 2 * inset, _cell - 2 * inset);
        Add(thing);
    }

    protected override void OnDraw(SKCanvas c)
    {
        var lining = SKRect.Create(Size.X, Size.Y).Grow(Lining);
        using (var seam = Paints.Stroke(Seam, 20)) c.DrawRoundRect(lining, Corner, Corner, seam);
        using (var zip = Paints.Stroke(Palette.Gold, 9)) c.DrawRoundRect(lining, Corner, Corner, zip);
        using (var teeth = Paints.Dashed(Teeth, 9, 6, 9))
        {
            teeth.StrokeCap = SKStrokeCap.Butt;
            c.DrawRoundRect(lining, Corner, Corner, teeth);
        }
        // Comes after the three strokes, since it covers the inner half of each. The wells must
        // follow it.
        using (var dark = Paints.Vertical(0, Size.Y, IsGolden ? Satin : Dark, IsGolden ? SatinLight : Soft)) c.DrawRoundRect(lining, Corner, Corner, dark);
        for (var x = 0; x < _columns; x++)
            for (var y = 0; y < _rows; y++) c.Well(SKRect.Create(x * _cell + 5, y * _cell + 5, _cell - 10, _cell - 10), IsGolden ? SatinWell : Well, .19f * _cell);
    }
}
