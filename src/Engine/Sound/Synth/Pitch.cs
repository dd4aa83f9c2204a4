using System.Globalization;

namespace Toybox.Synth;

/// <summary>Pitches as numbers of half tones, where 60 is the C in the middle of a piano.</summary>
public static class Pitch
{
    const string Letters = "C D EF G A B";

    /// <summary>"C#5", "Bb3", or a frequency such as "440".</summary>
    public static double Parse(string text)
    {
        if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var hertz) && hertz > 0) return FromHertz(hertz);
        if (TryParseNote(text, out var note)) return note;
        throw new FormatException($"\"{text}\" is no pitch; write a note such as C#5 or a frequency.");
    }

    public static bool TryParseNote(string text, out int note)
    {
        note = 0;
        if (text.Length < 2 || !char.IsDigit(text[^1]) || !TryParseName(text[..^1], out var name)) return false;

        note = 12 * (text[^1] - '0' + 1) + name;
        return true;
    }

    /// <summary>"F#" is 6; also "Cb", which is -1.</summary>
    public static bool TryParseName(string text, out int name)
    {
        name = text.Length is 1 or 2 && text[0] != ' ' ? Letters.IndexOf(text[0]) : -1;
        if (name < 0) return false;
        if (text.Length == 1) return true;

        name += text[1] == '#' ? 1 : -1;
        return text[1] is '#' or 'b';
    }

    public static double ToHertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    public static double FromHertz(double hertz) => 69 + 12 * Math.Log2(hertz / 440);

    public static string Name(int pitch) => "C C#D EbE F F#G AbA BbB ".Substring(pitch % 12 * 2, 2).Trim() + (pitch / 12 - 1);
}
