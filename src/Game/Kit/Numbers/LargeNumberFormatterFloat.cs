namespace Game;

/// <summary>Writes any number in five characters at most: 9,999, 12.3K, 1.23M.</summary>
public static class LargeNumberFormatterFloat
{
    const int Slots = 5;

    /// <summary>For each power of 1000.</summary>
    public static readonly string[] Suffixes = ["", "K", "M", "B", "T", "Q", "E", "Z", "Y", "R", "O", "N", "D"];

    public static string Format(float value)
    {
        if (float.IsNaN(value)) return "NaN";
        if (float.IsInfinity(value)) return value > 0 ? "∞" : "-∞";

        var sign = value < 0 ? "-" : "";
        var size = Math.Abs((double)value);
        if (size < 10000) return sign + Math.Floor(size).ToString("N0", Globals.Numbers);

        for (var i = Math.Clamp((int)(Math.Log10(size) / 3), 1, Suffixes.Length - 1); ; i++)
        {
            var scaled = size / Math.Pow(1000, i);
            var width = Slots - Suffixes[i].Length - sign.Length;
            var digits = CountIntegerDigits(scaled);
            if (digits > width) continue;

            // One place goes to the point.
            var text = TrimTrailingZeros(scaled.ToString("F" + Math.Max(0, width - digits - 1), CultureInfo.InvariantCulture));
            // Rounding up may need the next suffix: 999,999 is 1M, not 1000K.
            if (CountIntegerDigits(double.Parse(text, CultureInfo.InvariantCulture)) > 3) continue;
            return sign + TrimNumericToSlots(text, width).Replace(".", Globals.Numbers.NumberDecimalSeparator) + Suffixes[i];
        }
    }

    public static int CountIntegerDigits(double v) => Math.Abs(v) < 1 ? 1 : (int)Math.Floor(Math.Log10(Math.Abs(v))) + 1;

    public static string TrimTrailingZeros(string s) => s.Contains('.') ? s.TrimEnd('0').TrimEnd('.') : s;

    /// <summary>Cuts decimals first, then whatever is too long.</summary>
    public static string TrimNumericToSlots(string numeric, int slots)
    {
        if (numeric.Length <= slots) return numeric;
        var point = numeric.IndexOf('.');
        if (point < 0) return numeric[..slots];
        if (point < slots) return slots - point < 2 ? numeric[..point] : TrimTrailingZeros(numeric[..slots]);
        return numeric[..slots];
    }
}
