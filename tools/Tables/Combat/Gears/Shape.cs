namespace Mislaid.Tables.Combat.Gears;

/// <summary>A footprint. The first cell is the anchor, from which all others are counted.</summary>
internal sealed record Shape(string Name, params (int X, int Y)[] Cells)
{
    public static readonly Shape One = new("One", (0, 0));
    public static readonly Shape Tall2 = new("Tall2", (0, 0), (0, 1));
    public static readonly Shape Wide2 = new("Wide2", (0, 0), (1, 0));
    public static readonly Shape Tall3 = new("Tall3", (0, 0), (0, 1), (0, 2));
    public static readonly Shape Corner3 = new("Corner3", (0, 0), (1, 0), (0, 1));
    public static readonly Shape Square4 = new("Square4", (0, 0), (1, 0), (0, 1), (1, 1));

    /// <summary>The cells that touch a side of the shape, as a position list.</summary>
    public string Around => string.Join("|", Cells
        .SelectMany(cell => new[] { (X: cell.X + 1, cell.Y), (X: cell.X - 1, cell.Y), (cell.X, Y: cell.Y + 1), (cell.X, Y: cell.Y - 1) })
        .Distinct().Except(Cells).Select(cell => $"({cell.X};{cell.Y})"));

    /// <summary>The highest cell, from the left: marks and the power stand there. The anchor needs no word.</summary>
    public string Mark => Cells.Max(cell => cell.Y) is > 0 and var top ? $"0;{top}" : "";
}
