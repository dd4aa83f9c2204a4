using System.Globalization;

namespace Game;

/// <summary>The marks in numbers, as each language writes them.</summary>
public static class NumberMarks
{
    static readonly NumberFormatInfo WithComma = Write(decimals: ",", thousands: "."), French = Write(decimals: ",", thousands: "\u00a0");

    public static NumberFormatInfo Of(string language) => language switch
    {
        "de" or "es" or "pt-BR" => WithComma,
        "fr" => French,
        _ => NumberFormatInfo.InvariantInfo,
    };

    static NumberFormatInfo Write(string decimals, string thousands) => new() { NumberDecimalSeparator = decimals, NumberGroupSeparator = thousands };
}
