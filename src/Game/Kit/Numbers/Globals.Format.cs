namespace Game;

// Numbers and names as the player reads them.
public static partial class Globals
{
    /// <summary>The marks in numbers, as the player's language writes them.</summary>
    public static NumberFormatInfo Numbers => NumberMarks.Of(Texts.Language);

    /// <summary>Decimals only below 1.</summary>
    /// <param name="percent">Shows .25 as 25.</param>
    /// <param name="hasPrefix">Puts + or - in front; without it the sign is left out.</param>
    public static string FormatStatValue(float value, bool percent, bool hasPrefix) => FormatStat(value, percent, hasPrefix, decimalsBelow: 1);

    /// <summary>One decimal, unless the number is as good as whole.</summary>
    public static string FormatStatValue1(float value, bool percent, bool hasPrefix) => FormatStat(value, percent, hasPrefix, decimalsBelow: float.PositiveInfinity);

    public static string GetRarityName(Rarity rarity) => Texts.Get($"EQMGENERIC/Rarity_{rarity}");

    static string FormatStat(float value, bool percent, bool hasPrefix, float decimalsBelow)
    {
        var prefix = !hasPrefix ? "" : value > 0 ? "+" : "-";
        var shown = MathF.Abs(value) * (percent ? 100 : 1);
        if (shown >= 1000 && !percent) return prefix + LargeNumberFormatterFloat.Format(MathF.Round(shown));
        var format = shown < decimalsBelow && !Helper.AlreadyRounded(shown) ? "0.0" : "0";
        return prefix + shown.ToString(format, Numbers);
    }
}
