namespace Game;

/// <summary>Makes the style of a floating text from its colour: thick letters that darken towards their feet.</summary>
static class NumberStyle
{
    static readonly Dictionary<(SKColor, float, FontStyles), TextStyle> Known = [];

    public static TextStyle Get(SKColor color, float size, FontStyles styles = FontStyles.None)
    {
        // Colours and sizes come from a handful of data assets.
        if (Known.TryGetValue((color, size, styles), out var known)) return known;
        return Known[(color, size, styles)] = new()
        {
            Face = Face.Title, Size = size, Color = color, Lower = Shade(color),
            Bold = styles.HasFlag(FontStyles.Bold), Italic = styles.HasFlag(FontStyles.Italic),
        };
    }

    /// <summary>The same hue, deeper and warmer; white only turns to cream.</summary>
    static SKColor Shade(SKColor color)
    {
        color.ToHsv(out var hue, out var saturation, out var value);
        if (saturation < 8) return Palette.TitleOnCoral.WithAlpha(color.Alpha);
        // Yellow darkens over orange: straight down it would turn to olive.
        return hue is > 30 and < 75
            ? SKColor.FromHsv(hue - 16, Math.Min(100, saturation + 25), value * .98f, color.Alpha)
            : SKColor.FromHsv(hue, Math.Min(100, saturation + 12), value * .78f, color.Alpha);
    }
}
