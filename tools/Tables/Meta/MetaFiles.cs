namespace Mislaid.Tables.Meta;

/// <summary>What every subject here writes beside its rows.</summary>
internal static class MetaFiles
{
    /// <summary>Lists a picture. Without a recipe the key itself is the name of an icon.</summary>
    public static string Icon(this ContentFiles files, string key, string recipe = "")
    {
        files.Sprite("meta", key, recipe);
        return key;
    }

    /// <summary>Writes a text and returns its key, so that a row can name what it says.</summary>
    public static string Say(this ContentFiles files, string key, string text)
    {
        files.Text(key, text);
        return key;
    }

    /// <summary>A list of costs or rewards as the tables spell it.</summary>
    public static string Pairs(params (int Id, int Amount)[] pairs) => string.Join(";", pairs.Select(pair => $"{pair.Id}|{pair.Amount}"));
}
