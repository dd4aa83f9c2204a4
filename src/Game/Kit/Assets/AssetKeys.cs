namespace Game.AssetManager;

static class AssetKeys
{
    const string Others = "others/";

    /// <summary>Tables name some pictures with a folder in front that they no longer lie in.</summary>
    public static string WithoutFolder(string key) => key.StartsWith(Others, StringComparison.OrdinalIgnoreCase) ? key[Others.Length..] : key;
}
