/*
 * Turns a tagged string into spans in reading order, which TextPiece.Cut then takes apart. Parse
 * walks from one opening bracket to the next and carries the current look along; Value, Colour and
 * Size read a tag's argument, and their null makes Parse leave the tag in the text. Nothing is
 * shared between calls but the table of colour names.
 */
using System.Globalization;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Reads the tags that texts may hold: <c>&lt;color=red&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;b&gt;</c>,
/// <c>&lt;i&gt;</c>, <c>&lt;size=40&gt;</c>, <c>&lt;size=120%&gt;</c>, <c>&lt;br&gt;</c>, <c>&lt;sprite name=coin&gt;</c>.
/// Whatever else stands between angle brackets is text.
/// </summary>
static class TextMarkup
{
    // Bright enough under an outline, dark enough on cream.
    static readonly Dictionary<string, SKColor> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = Palette.Hex("E8383F"), ["green"] = Palette.Hex("3FA63A"), ["blue"] = Palette.Hex("2F8FE0"),
        ["yellow"] = Palette.Hex("F5B000"), ["orange"] = Palette.Hex("F08020"), ["purple"] = Palette.Hex("9A48DC"),
        ["white"] = SKColors.White, ["black"] = Palette.PlumDeep, ["grey"] = Palette.Slate, ["gray"] = Palette.Slate,
    };

    public static List<TextSpan> Parse(string text, TextStyle style)
    {
        var spans = new List<TextSpan>();
        Stack<TextLook> colours = [], sizes = [];
        // Counters, not flags: in a bold style the count starts at 1, so an inner pair goes 2,
        // then 1, and the text after it stays bold.
        int bold = style.Bold ? 1 : 0, italic = style.Italic ? 1 : 0;
        var look = new TextLook(null, style.Size, style.Bold, style.Italic);
        var from = 0;
        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at))
        {
            var end = text.IndexOf('>', at);
            if (end < 0) break;
            // The text ahead of the tag still belongs to the look from before the switch changes
            // it.
            var before = look;
            string? extra = null, sprite = null;
            var known = true;
            switch (text.AsSpan(at + 1, end - at - 1))
            {
                case "b": bold++; break;
                case "/b": bold--; break;
                case "i": italic++; break;
                case "/i": italic--; break;
                case "br": extra = "\n"; break;
                // Takes back only the colour, so a size opened in between survives; with nothing
                // to close, the style's colours return.
                case "/color": look = look with { Color = colours.TryPop(out var outer) ? outer.Color : null }; break;
                case "/size": look = look with { Size = sizes.TryPop(out outer) ? outer.Size : style.Size }; break;
                case var tag when Value(tag, "color=") is { } name && Colour(name) is { } colour:
                    colours.Push(look);
                    look = look with { Color = colour };
                    break;
                case var tag when Value(tag, "size=") is { } number && Size(number, look.Size) is { } size:
                    sizes.Push(look);
                    look = look with { Size = size };
                    break;
                case var tag when (Value(tag, "sprite name=") ?? Value(tag, "sprite=")) is { } key: sprite = key; break;
                default: known = false; break;
            }
            // Steps over this bracket alone and leaves `from` where it was: in "a < b <b>c" the
            // first try reads " b <b", and the search then still finds the real tag.
            if (!known) { at++; continue; }
            look = look with { Bold = bold > 0, Italic = italic > 0 };
            if (at > from) spans.Add(new(text[from..at], before, null));
            if (extra is not null) spans.Add(new(extra, look, null));
            if (sprite is not null) spans.Add(new("", look, sprite));
            from = at = end + 1;
        }
        // Also takes in a last bracket that never closes.
        if (from < text.Length) spans.Add(new(text[from..], look, null));
        return spans;
    }

    /// <summary>
    /// Ignores case here, while tags without a value must be lower case.
    /// </summary>
    static string? Value(ReadOnlySpan<char> tag, string start) =>
        tag.StartsWith(start, StringComparison.OrdinalIgnoreCase) ? tag[start.Length..].Trim().Trim('"').ToString() : null;

    /// <summary>
    /// Names go first; hex digits count only after a #.
    /// </summary>
    static SKColor? Colour(string name) =>
        Names.TryGetValue(name, out var named) ? named : name.StartsWith('#') && SKColor.TryParse(name, out var colour) ? colour : null;

    static float? Size(string number, float current)
    {
        var share = number.EndsWith('%');
        // The limits apply to the number as written, so to the percentage and not to its result.
        if (!float.TryParse(number.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var size) || size is not (> 0 and < 1000)) return null;
        // Shares build on the size around them: 50% within 50% of 40 gives 10.
        return share ? current * size / 100 : size;
    }
}

/// <summary>A stretch of text of one look, or an inline sprite.</summary>
readonly record struct TextSpan(string Text, TextLook Look, string? Sprite);

/// <param name="Color">Null takes the style's colours.</param>
readonly record struct TextLook(SKColor? Color, float Size, bool Bold, bool Italic);
