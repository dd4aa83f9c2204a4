namespace Game.Data;

// Pictures and templates whose keys stand in the tables. A missing one, like a cancelled wait, fails the task.
public static partial class Database
{
    /// <summary>Waits for the picture; null when there is none.</summary>
    public static Sprite? GetIcon(string name)
    {
        var handle = Assets.Load<Sprite>(name);
        try { return handle.Wait(); }
        finally { handle.Release(); }
    }

    public static async Task<Sprite?> GetIconAsync(string name, CancellationToken cancellationToken = default) =>
        Sprites.Has(name) ? await LoadAsset<Sprite>(name, cancellationToken) : null;

    /// <summary>The land in which a chapter is fought, with all its layers; null when there is none.</summary>
    public static async Task<Backdrop?> GetInGameBackgroundAsync(string name, CancellationToken cancellationToken = default)
    {
        if (Sprites.Backdrop($"field-{name}") is not { } backdrop) return null;
        await backdrop.Load().WaitAsync(cancellationToken);
        return backdrop;
    }

    public static Task<Sprite> GetAddressableSprite(string name, CancellationToken cancellationToken = default) =>
        LoadAsset<Sprite>(AssetKeys.WithoutFolder(name), cancellationToken);

    /// <summary>The template itself, to be copied; null when it is no layout of a bag.</summary>
    public static async Task<LayoutType?> GetBagLayout(string bagLayoutName, CancellationToken cancellationToken = default) =>
        (await LoadAsset<SceneObject>(bagLayoutName, cancellationToken)).Get<LayoutType>();

    /// <summary>The same for the info of a dungeon, and for its banner in the list.</summary>
    public static async Task<EventDungeonInfoLayout?> GetDungeonInfoLayout(string layoutName, CancellationToken cancellationToken = default) =>
        (await LoadAsset<SceneObject>(layoutName, cancellationToken)).Get<EventDungeonInfoLayout>();

    public static async Task<PageEventDungeonListItem?> GetEventDungeonPageItem(string itemName, CancellationToken cancellationToken = default) =>
        (await LoadAsset<SceneObject>(itemName, cancellationToken)).Get<PageEventDungeonListItem>();

    static async Task<T> LoadAsset<T>(string key, CancellationToken cancellationToken) where T : class
    {
        cancellationToken.ThrowIfCancellationRequested();
        var handle = Assets.Load<T>(key);
        try
        {
            await Frame.Until(() => handle.IsDone, cancellationToken);
            return handle.Result ?? throw new InvalidDataException($"There is no {typeof(T).Name} {key}. {handle.Error}");
        }
        // What is in use stays usable without a claim on it.
        finally { handle.Release(); }
    }
}
