namespace Toybox;

/// <summary>
/// Content by key. Texts come at once; everything else may also be loaded in the background with a handle that
/// finishes on a later frame, whether or not the thing was there already: so nobody comes to rely on luck.
/// </summary>
public static class Assets
{
    static AssetCache Cache => Engine.Current.Assets;

    /// <summary>A text by its path without ending ("ExcelData/GearConfig", "DataStorageConfig"), or null.</summary>
    public static string? Text(string path) => Cache.Text(path);

    /// <summary>All texts right inside a folder, by name without ending, in name order.</summary>
    public static IReadOnlyList<(string Name, string Text)> Texts(string folder) => Cache.Texts(folder);

    /// <summary>Says how a kind of asset is made from its key; null means there is none.</summary>
    /// <param name="make">Called on a worker thread when <paramref name="background"/> is set, else on the game's.</param>
    public static void Provide<T>(Func<string, T?> make, bool background = false) where T : class => Cache.Provide(make, background);

    public static AssetHandle<T> Load<T>(string key) where T : class => Cache.Load<T>(key);

    /// <summary>Forgets whatever no handle holds any more. Things in use stay usable.</summary>
    public static void ReleaseUnused() => Cache.ReleaseUnused();

    /// <summary>How many assets are held by handles.</summary>
    public static int HeldCount => Cache.HeldCount;
}
