namespace Game.Tools;

/// <summary>
/// Reads the text cells of the tables, the same way on every machine. An empty text gives the default; a wrong one is an error.
/// </summary>
public static class TypeConverter
{
    static readonly long FirstEpoch = ConvertDateTimeToEpoch(new(1000, 1, 1)), LastEpoch = ConvertDateTimeToEpoch(new(9000, 1, 1));

    public static int ToInt(string? text, int ifNullOrEmpty) => string.IsNullOrEmpty(text) ? ifNullOrEmpty : ParseInt(text);
    public static float ToFloat(string? text, float ifNullOrEmpty) => string.IsNullOrEmpty(text) ? ifNullOrEmpty : ParseFloat(text);
    public static bool ToBool(string? text, bool ifNullOrEmpty) => string.IsNullOrEmpty(text) ? ifNullOrEmpty : text.Equals("true", StringComparison.OrdinalIgnoreCase);

    /// <summary>Separated by commas, in lower case, blanks and empty ones kept.</summary>
    public static string[] ToTags(string? text) => string.IsNullOrEmpty(text) ? [] : text.ToLowerInvariant().Split(',');

    /// <summary>Separated by semicolons; zeros and empty pieces vanish.</summary>
    public static int[] ToIntsArray(string? text) =>
        string.IsNullOrEmpty(text) ? [] : text.Split(';').Select(piece => ToInt(piece, 0)).Where(value => value != 0).ToArray();

    /// <summary>A member's name in any letter case, or its number.</summary>
    public static T ToEnum<T>(string? text, T ifNullOrEmpty) where T : struct, Enum
    {
        if (string.IsNullOrEmpty(text)) return ifNullOrEmpty;
        // The platform would add up the members of a list.
        if (!text.Contains(',') && Enum.TryParse<T>(text, ignoreCase: true, out var value)) return value;
        throw new FormatException($"'{text}' is not one of {string.Join(", ", Enum.GetNames<T>())}");
    }

    public static int ParseInt(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"'{text}' is not a whole number");

    public static float ParseFloat(string text) =>
        float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"'{text}' is not a number");

    /// <summary>A damaged file may name any number: beyond all calendars it is the first or last time that still leaves room for calculating.</summary>
    public static DateTime ConvertEpochToDateTime(long epoch) => DateTime.UnixEpoch.AddTicks(Math.Clamp(epoch, FirstEpoch, LastEpoch) * TimeSpan.TicksPerSecond);

    /// <summary>Counts the clock's own reading, whatever zone it is in: stored times are local, and days begin at local midnight.</summary>
    public static long ConvertDateTimeToEpoch(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;
}
