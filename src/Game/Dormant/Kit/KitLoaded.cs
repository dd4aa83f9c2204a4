/*
 * Loads assets by key and holds the handles of those requested as cached in one shared dictionary.
 * A cached request looks there first; otherwise the load is awaited, and its handle is either
 * stored or released at once. UnCache and ClearCache release stored handles. Failures are logged
 * and come back as null, while a cancellation passes on to the caller.
 */
namespace _KIT.Resource;

/// <summary>Loads one asset by key, and keeps it on request until it is dropped.</summary>
public static class KitLoaded
{
    static readonly Dictionary<string, CacheEntry> Cache = [];

    static KitLoaded() => Engine.Changed += Cache.Clear;

    sealed record CacheEntry(IAssetHandle Handle, object Asset);

    public static async Task<T?> LoadAsync<T>(string path, bool cached = false) where T : class
    {
        // An entry of another type gives null here, with no new load and no log line.
        if (cached && Cache.TryGetValue(path, out var known)) return known.Asset as T;
        try
        {
            var handle = Assets.Load<T>(path);
            var asset = await handle;
            if (asset is null)
            {
                handle.Release();
                Log.Error($"[KitLoaded] Asset at path '{path}' is null.");
                return null;
            }
            if (cached)
            {
                // Overwriting that entry would lose its handle without a release.
                UnCache(path); // another load of the same key may have come first
                Cache[path] = new(handle, asset);
            }
            else handle.Release();
            return asset;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error($"[KitLoaded] Failed to load asset '{typeof(T).Name}' at path '{path}'");
            Log.Error(error.ToString());
            return null;
        }
    }

    public static bool IsCached(string path) => Cache.ContainsKey(path);

    public static void UnCache(string path)
    {
        // An unknown key does nothing, so LoadAsync can call this without a check.
        if (Cache.Remove(path, out var entry)) entry.Handle.Release();
    }

    public static void ClearCache()
    {
        foreach (var entry in Cache.Values) entry.Handle.Release();
        Cache.Clear();
    }
}
