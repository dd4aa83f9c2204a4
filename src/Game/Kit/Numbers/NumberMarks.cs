using System.Globalization;

namespace Game;

/// <summary>The marks in numbers, as each language writes them.</summary>
public static class NumberMarks
{
    // No line breaks at this blank.
    const string Blank = "\u00a0";

    static readonly NumberFormatInfo WithComma = Write(thousands: ".", percent: Blank + "%"), French = Write(thousands: Blank, percent: Blank + "%"), Brazilian = Write(thousands: ".", percent: "%");

    public static NumberFormatInfo Of(string language) => language switch
    {
        "de" or "es" => WithComma,
        "fr" => French,
        "pt-BR" => Brazilian,
        _ => NumberFormatInfo.InvariantInfo,
    };

    static NumberFormatInfo Write(string thousands, string percent) => new() { NumberDecimalSeparator = ",", NumberGroupSeparator = thousands, PercentSymbol = percent };
}
