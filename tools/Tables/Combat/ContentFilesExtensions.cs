namespace Mislaid.Tables.Combat;

/// <summary>The house's rules for texts, held where the texts are made.</summary>
internal static class ContentFilesExtensions
{
    public static void Name(this ContentFiles files, string key, string text) => files.Bounded(key, text, 32);

    public static void Description(this ContentFiles files, string key, string text) => files.Bounded(key, text, 110);

    /// <summary>A picture of the icon set; without a recipe it is taken as it is.</summary>
    public static void Icon(this ContentFiles files, string key, string recipe = "") => files.Sprite("combat", key, recipe);

    private static void Bounded(this ContentFiles files, string key, string text, int letters)
    {
        if (text.Length > letters)
            throw new ArgumentException($"{key} has {text.Length} letters, {letters} are allowed: {text}");
        files.Text(key, text);
    }
}
