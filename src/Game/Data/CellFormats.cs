namespace Game.Data;

/// <summary>The ways in which several values stand in one cell. A wrong one is an error.</summary>
static class CellFormats
{
    /// <summary>"x;y"; what is missing comes from the default.</summary>
    public static Vector2 ToPoint(string text, Vector2 ifEmpty = default) => text.ToVector2(ifEmpty, ';');

    public static Vector2Int ToCell(string text) => ToPoint(text).ToVector2Int();

    /// <summary>"(x;y)|(x;y)"; of a piece with several cells the last one counts, a piece without any is 0;0.</summary>
    public static List<Vector2Int> ToCells(string text)
    {
        var cells = new List<Vector2Int>();
        if (text == "") return cells;

        foreach (var piece in text.Split('|'))
        {
            var start = 0;
            var cell = "";
            for (var i = 0; i < piece.Length; i++)
            {
                if (piece[i] == '(') start = i + 1;
                else if (piece[i] == ')') cell = piece[start..i];
            }
            cells.Add(ToCell(cell));
        }
        return cells;
    }

    /// <summary>"1;0;3" with its zeros; empty pieces vanish.</summary>
    public static List<int> ToIdsWithZeros(string text) => text.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(TypeConverter.ParseInt).ToList();

    /// <summary>"1,2,3", and nothing but numbers.</summary>
    public static List<int> ToCommaIds(string text) => text == "" ? [] : text.Split(',').Select(TypeConverter.ParseInt).ToList();

    /// <summary>Whole numbers; an empty piece is 0.</summary>
    public static int[] ToInts(string text, char separator) => text == "" ? [] : text.Split(separator).Select(piece => TypeConverter.ToInt(piece, 0)).ToArray();

    /// <summary>"0.5,0.25"; an empty piece is 0.</summary>
    public static float[] ToCommaFloats(string text) => text == "" ? [] : text.Split(',').Select(piece => TypeConverter.ToFloat(piece, 0)).ToArray();

    public static string[] ToTexts(string text) => text == "" ? [] : text.Split(';');

    /// <summary>"id|value;id|value", complete, and at least one.</summary>
    public static List<ResourceRequireData> ToStrictCosts(string text) => text.Split(';').Select(piece =>
    {
        var parts = piece.Split('|');
        if (parts.Length != 2) throw new FormatException($"'{piece}' is no cost: write id|value");
        return new ResourceRequireData(TypeConverter.ParseInt(parts[0]), TypeConverter.ParseInt(parts[1]));
    }).ToList();

    /// <summary>"#RRGGBB", with two more digits for the opacity if wanted, or a colour's name.</summary>
    public static bool TryToColor(string text, out SKColor color)
    {
        // Where the table writes the opacity last, the parser wants it first.
        if (text.Length == 9 && text[0] == '#') text = "#" + text[7..] + text[1..7];
        if (SKColor.TryParse(text, out color)) return true;
        var known = System.Drawing.Color.FromName(text);
        color = new SKColor((uint)known.ToArgb());
        return known.IsKnownColor;
    }
}
