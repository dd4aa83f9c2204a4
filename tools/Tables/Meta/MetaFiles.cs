namespace Mislaid.Tables.Meta;

/// <summary>What every subject here writes beside its rows.</summary>
internal static class MetaFiles
{
    /// <summary>
    /// Lists a picture and returns its key. A recipe is an icon, "icon~degrees" for another colour, or "icon+companions";
    /// a single icon as it is goes by its own name, whoever uses it.
    /// </summary>
    public static string Icon(this ContentFiles files, string key, string recipe = "")
    {
        files.Sprite("meta", PictureOf(key, recipe), IsOwn(recipe) ? recipe : "");
        return PictureOf(key, recipe);
    }

    public static string Icon(this ContentFiles files, string key, IEnumerable<SpriteLayer> layers)
    {
        files.Sprite("meta", key, layers);
        return key;
    }

    /// <summary>The same for a picture that fills a card or a banner.</summary>
    public static string Card(this ContentFiles files, string key, string recipe = "")
    {
        files.Enlarge("cards");
        files.Sprite("cards", PictureOf(key, recipe), IsOwn(recipe) ? recipe : "");
        return PictureOf(key, recipe);
    }

    public static string PictureOf(string key, string recipe) => recipe == "" || IsOwn(recipe) ? key : recipe;

    /// <summary>Writes a text and returns its key, so that a row can name what it says.</summary>
    public static string Say(this ContentFiles files, string key, string text)
    {
        files.Text(key, text);
        return key;
    }

    /// <summary>Puts a product into the store and returns its id.</summary>
    public static string Sell(this ContentFiles files, string product, double price)
    {
        files.Price(product, price);
        return product;
    }

    /// <summary>A list of costs or rewards as the tables spell it.</summary>
    public static string Pairs(params (int Id, int Amount)[] pairs) => string.Join(";", pairs.Select(pair => $"{pair.Id}|{pair.Amount}"));

    static bool IsOwn(string recipe) => recipe.Contains('~') || recipe.Contains('+');
}
