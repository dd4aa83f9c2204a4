namespace Game;

// Pages that open again when the player comes back to a scene.
public sealed partial class UINagivator
{
    static readonly Dictionary<string, Queue<SaveData>> _pathSaves = [];

    /// <summary>Opens a page when the player next arrives in that scene.</summary>
    public static void AddPath(string name, string sceneName)
    {
        if (!_pathSaves.TryGetValue(sceneName, out var queue)) _pathSaves[sceneName] = queue = [];
        queue.Enqueue(new(name, 0));
    }

    /// <summary>Remembers the open pages instead of whatever was to open here.</summary>
    public void Save()
    {
        var queue = new Queue<SaveData>();
        for (var layer = 0; layer < PageContainers.Length; layer++)
            foreach (var page in PageContainers[layer].Pages) queue.Enqueue(new(page.Name, layer));
        _pathSaves[_linkScene] = queue;
    }

    async Task LoadSave()
    {
        if (!_pathSaves.TryGetValue(_linkScene, out var queue)) return;
        await Frame.Until(() => UISystemLoader.IsInitialized && !LoadingScreen.InLoading);
        while (queue.TryDequeue(out var page))
        {
            // Each waits for the one before, or it would be dropped.
            await Frame.Until(() => !IsMoving(page));
            Push(page.Path, page.Layer);
            UseNavigatorButton(page.Path);
        }
        _pathSaves.Remove(_linkScene);
    }

    bool IsMoving(SaveData page)
    {
        UISystemLoader.TryGetPath(page.Path, out _, out var type);
        ScreenContainer container = type switch
        {
            UIType.Sheet => SheetContainer,
            UIType.Modal => ModalContainer,
            _ => PageContainers[page.Layer],
        };
        return container.IsInTransition;
    }

    readonly record struct SaveData(string Path, int Layer);
}
