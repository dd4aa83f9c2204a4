namespace Game.AssetManager;

/// <summary>Holds one picture by key for as long as it is wanted, and says when it has come or gone.</summary>
public class SpriteAddressable : Component
{
    string _spritePath = "";
    AssetHandle<Sprite>? _handle;

    // Not by a callback: one that never came into a scene hears none.
    public SpriteAddressable() => DestroyToken.Register(Unload);

    public event Action<Sprite?>? OnSpriteChanged;

    /// <summary>Null until it has come.</summary>
    public Sprite? Sprite { get; private set; }

    /// <param name="spritePath">Empty or null drops the picture.</param>
    /// <param name="forceImmediatly">Waits for the picture instead of going on without it.</param>
    public void SetSprite(string? spritePath, bool forceImmediatly = false)
    {
        spritePath = AssetKeys.WithoutFolder(spritePath ?? "");
        if (spritePath == _spritePath) return;
        _spritePath = spritePath;
        Unload();
        if (spritePath == "") return;
        if (forceImmediatly) LoadSprite(spritePath);
        else Run(() => Load(spritePath));
    }

    /// <summary>Blocks until the picture is there.</summary>
    public void LoadSprite(string path)
    {
        if (path == "") return;
        var handle = _handle = Assets.Load<Sprite>(path);
        Take(handle, handle.Wait());
    }

    public void Unload()
    {
        if (_handle is not { } handle) return;
        (_handle, Sprite) = (null, null);
        OnUnloaded();
        handle.Release();
    }

    protected virtual void OnSpriteLoaded(Sprite sprite) => OnSpriteChanged?.Invoke(sprite);
    protected virtual void OnUnloaded() => OnSpriteChanged?.Invoke(null);

    async Task Load(string path)
    {
        var handle = _handle = Assets.Load<Sprite>(path);
        var sprite = await handle;
        // Another key may have come meanwhile, or the end.
        if (handle == _handle && !IsDestroyed) Take(handle, sprite);
    }

    void Take(AssetHandle<Sprite> handle, Sprite? sprite)
    {
        if (sprite is not null)
        {
            Sprite = sprite;
            OnSpriteLoaded(sprite);
            return;
        }
        Log.Error($"[SpriteRendererAddressable] Failed to load sprite at path: {handle.Key} {handle.Error}");
        handle.Release();
        _handle = null;
    }
}
