using Game.AssetManager;

namespace Game.Data;

/// <summary>Pictures by name, for whoever has loaded their group before.</summary>
public static class AssetsManager
{
    static readonly Dictionary<string, Sprite> _storage = [];
    static readonly List<AssetHandle<Sprite>> _handles = [];

    static AssetsManager() => Engine.Changed += static () =>
    {
        _storage.Clear();
        _handles.Clear();
    };

    /// <summary>There is nothing to do: pictures are loaded when they are wanted.</summary>
    public static Task Initialize() => Task.CompletedTask;

    /// <param name="label">The part of the keys before the first dash, such as "gear" or "keeper".</param>
    public static async Task LoadIcons(string label)
    {
        foreach (var handle in Sprites.Keys.Where(key => key.StartsWith(label + "-", StringComparison.Ordinal)).Select(Assets.Load<Sprite>).ToArray())
        {
            if (await handle is { } sprite)
            {
                _storage[sprite.Key.ToLowerInvariant()] = sprite;
                _handles.Add(handle);
                continue;
            }
            handle.Release();
            Log.Error("Failed to load pages from addressables.");
        }
    }

    public static Sprite? GetSprite(string assetName) => _storage.GetValueOrDefault(AssetKeys.WithoutFolder(assetName).ToLowerInvariant());
}
