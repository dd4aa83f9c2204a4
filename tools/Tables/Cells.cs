using System.Globalization;

namespace Mislaid.Tables;

/// <summary>How values are written into text cells and sentences.</summary>
public static class Cells
{
    /// <summary>The shortest text that reads back as the same single-precision number.</summary>
    public static string Cell(this double value) => ((float)value).ToString("R", CultureInfo.InvariantCulture);

    /// <summary>A share as players read it: 0.15 is "15%".</summary>
    public static string Percent(this double share) => $"{Math.Round(share * 100, 1).Cell()}%";
}
