/*
 * Places children of one fixed cell size by their running number among those that take part in
 * layout. Measure and Arrange both count these children, get the columns from ColumnsIn and the
 * size from Span, so the two must keep using the same rules. Changing a setting asks for a new
 * layout through OnChildTouched.
 */
using System.Numerics;

namespace Toybox;

/// <summary>Children in equal cells, row by row. The last row begins at the first column.</summary>
public class Grid : LayoutGroup
{
    int _columns;
    Vector2 _cell, _spacing;

    /// <param name="columns">0 takes as many as the width has room for.</param>
    public Grid(int columns, Vector2 cell, Vector2 spacing = default) : this("Grid", columns, cell, spacing) { }
    public Grid(string name, int columns, Vector2 cell, Vector2 spacing = default) : base(name) => (_columns, _cell, _spacing) = (columns, cell, spacing);

    public int Columns { get => _columns; set { if (_columns != value) { _columns = value; OnChildTouched(); } } }
    public Vector2 Cell { get => _cell; set { if (_cell != value) { _cell = value; OnChildTouched(); } } }
    public Vector2 Spacing { get => _spacing; set { if (_spacing != value) { _spacing = value; OnChildTouched(); } } }

    protected override Vector2 Measure(float width)
    {
        var count = 0;
        for (var i = 0; i < Children.Count; i++)
            if (IsPlaced(Children[i])) count++;
        var columns = ColumnsIn(width - Padding.Width, count);
        // Rounds the rows up: 7 children in 3 columns give (7 + 2) / 3 = 3.
        return Span(columns, (count + columns - 1) / columns) + new Vector2(Padding.Width, Padding.Height);
    }

    protected override void Arrange()
    {
        var inner = Size - new Vector2(Padding.Width, Padding.Height);
        var count = 0;
        for (var i = 0; i < Children.Count; i++)
            if (IsPlaced(Children[i])) count++;
        var columns = ColumnsIn(inner.X, count);
        var spare = inner - Span(columns, (count + columns - 1) / columns);
        // Align counts from the lower left but corners from the upper left, so its y is turned: 1
        // puts the cells at the top.
        var corner = new Vector2(Padding.Left + spare.X * Align.X, Padding.Top + spare.Y * (1 - Align.Y));
        var k = 0;
        for (var i = 0; i < Children.Count; i++)
        {
            if (!IsPlaced(Children[i])) continue;
            // Whole-number division gives the row: in 3 columns, k = 4 lands in column 1, row 1,
            // both from 0.
            Place((UiObject)Children[i], corner + new Vector2(k % columns, k / columns) * (_cell + _spacing), _cell, _cell);
            k++;
        }
    }

    int ColumnsIn(float width, int count)
    {
        if (_columns > 0) return _columns;
        // Unlimited width puts them all in one row; at least 1 keeps the division by columns
        // valid.
        if (float.IsInfinity(width)) return Math.Max(1, count);
        // The last column needs no gap, so one is added to the width: 320 with cells of 100 and
        // gaps of 10 gives 330 / 110 = 3.
        return Math.Max(1, (int)((width + _spacing.X) / (_cell.X + _spacing.X)));
    }

    /// <summary>
    /// Takes off the gap after the last cell. With no rows that would be negative, hence the limit
    /// at zero.
    /// </summary>
    Vector2 Span(int columns, int rows) => Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (_cell + _spacing) - _spacing);
}
