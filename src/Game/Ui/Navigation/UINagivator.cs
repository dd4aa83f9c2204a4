namespace Game;

/// <summary>
/// Opens and closes a scene's screens by name. It makes its own layers below its object, back to front: sheets, the
/// bottom bar, pages, modals, built-ins. A request that comes while its container is still moving is dropped: the answer
/// says so, and whoever needs certainty asks again.
/// </summary>
public sealed partial class UINagivator : Component
{
    static readonly Dictionary<string, UINagivator> _instances = [];

    readonly Dictionary<int, Stack<SceneObject>> _builtInMethodObjects = [];
    string _linkScene = "";

    static UINagivator() => Engine.Changed += static () =>
    {
        _instances.Clear();
        _pathSaves.Clear();
    };

    /// <summary>The navigator of the active scene, or null.</summary>
    public static UINagivator? Instance => _instances.GetValueOrDefault(Scenes.Active.Name);

    /// <summary>A sheet is coming, whoever asked for it. Tells its template key.</summary>
    public event Action<string>? OnSheetPushedEvent;

    public SheetContainer SheetContainer { get; } = new();
    /// <summary>By layer, the lowest first.</summary>
    public PageContainer[] PageContainers { get; } = [new(0), new(1)];
    public ModalContainer ModalContainer { get; } = new();
    public Group BuiltInContainer { get; } = new("Built-ins");
    /// <summary>The bottom bar with its tabs, if the scene has one.</summary>
    public UiObject? NavigatorButtons { get; init; }

    /// <summary>Whether the pages that are open at the end open again when the player comes back. Left out: not in a run, since the next one is another.</summary>
    public bool? SaveOnDestroy { get; init; }
    public bool UseAnim { get; set; } = true;
    /// <summary>The scene to answer for; left out, it is the one that holds the navigator.</summary>
    public string SceneName { get; init; } = "";

    // ---- opening ----

    /// <returns>Whether the screen is open now.</returns>
    public bool Push(string name, int layer = 0) => Push<GameScreen>(name, layer);

    public bool Push(Enum name, int layer = 0) => Push(name.ToString(), layer);

    /// <param name="onLoad">Gets the screen's component before that starts. Sheets, which live on, have no such call.</param>
    public bool Push<T>(string name, int layer = 0, Action<T>? onLoad = null) where T : class
    {
        if (!UISystemLoader.TryGetPath(name, out var path, out var type)) return NotFound("Path", name);
        switch (type)
        {
            case UIType.Sheet: return PushSheet(path);
            case UIType.Page: return PushPage(path, layer, onLoad);
            case UIType.Modal: return PushModal(name, onLoad);
            default:
                Log.Error($"UI Type of {name} is not supported in UINavigator.");
                return false;
        }
    }

    public bool Push<T>(Enum name, int layer = 0, Action<T>? onLoad = null) where T : class => Push(name.ToString(), layer, onLoad);

    public bool PushSheet(string path)
    {
        if (SheetContainer.ActiveSheet?.Name == path) return true;
        if (!SheetContainer.Show(path, UseAnim)) return false;
        OnSheetPushedEvent?.Invoke(path);
        return true;
    }

    public bool PushPage(string path, int layer) => PushPage<GameScreen>(path, layer, null);
    public bool PushPage<T>(string path, int layer, Action<T>? onLoad) where T : class => Loaded(PageContainers[layer].Push(path, UseAnim), onLoad);

    /// <summary>A page that doesn't come back when another is opened over it.</summary>
    public bool PushNonStackPage<T>(string name, int layer = 0, Action<T>? onLoad = null) where T : class
    {
        if (!UISystemLoader.TryGetPath(name, out var path, out _)) return NotFound("Page", name);
        return Loaded(PageContainers[layer].Push(path, UseAnim, stays: false), onLoad);
    }

    public bool PushModal(string key) => PushModal<GameScreen>(key, null);
    public bool PushModal<T>(string key, Action<T>? onLoad) where T : class => Loaded(ModalContainer.Push(key, UseAnim), onLoad);

    /// <summary>A small popup that lies above everything and never waits for others.</summary>
    public bool PushBuiltInMethod<T>(string name, int layer = 0, Action<T>? onLoad = null) where T : class
    {
        if (!UISystemLoader.TryGetPath(name, out var path, out _)) return NotFound("Path", name);
        try
        {
            PushBuiltin(() => Templates.Instantiate(path), layer, onLoad);
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error, $"Opening the built-in screen {name}");
            return false;
        }
    }

    public void PushBuiltin<T>(Func<SceneObject> template, int layer = 0, Action<T>? onLoad = null) where T : class
    {
        var screen = template();
        BuiltInContainer.Add(screen);
        if (!_builtInMethodObjects.TryGetValue(layer, out var open)) _builtInMethodObjects[layer] = open = [];
        open.Push(screen);
        Loaded(screen, onLoad);
    }

    // ---- closing ----

    public bool PopPage(int layer = 0) => PageContainers[layer].Pop(UseAnim);
    public bool PopAllPages(int layer = 0) => PageContainers[layer].Pop(UseAnim, int.MaxValue);
    /// <summary>Closes the page or modal that holds this component, whatever lies above it. For a screen's own buttons.</summary>
    public void Close(Component part)
    {
        for (var at = part.Object; at is not null; at = at.Parent)
            if (at is GameScreen { Parent: ScreenStack stack } screen) stack.Close(screen, UseAnim);
    }

    public bool PopModal() => ModalContainer.Pop(UseAnim);
    public bool PopAllModals() => ModalContainer.Pop(UseAnim, int.MaxValue);

    /// <summary>Whether neither pages nor modals are open or still moving.</summary>
    public bool IsClear => Array.TrueForAll(PageContainers, static layer => layer is { IsInTransition: false, Pages.Count: 0 }) && ModalContainer is { IsInTransition: false, Modals.Count: 0 };

    /// <summary>The page or modal that the player looks at, or null.</summary>
    public GameScreen? FrontScreen => ModalContainer.Modals.LastOrDefault() ?? PageContainers.Reverse().Select(static layer => layer.Pages.LastOrDefault()).FirstOrDefault(static page => page is not null);

    /// <summary>Closes all pages and modals. Ends when they are gone.</summary>
    public async Task CloseAll()
    {
        while (this.Exists() && !IsClear)
        {
            PopAllModals();
            for (var layer = 0; layer < PageContainers.Length; layer++) PopAllPages(layer);
            await Frame.Next();
        }
    }

    public void PopBuiltInMethod(int layer = 0)
    {
        if (!_builtInMethodObjects.TryGetValue(layer, out var open)) return;
        while (open.TryPop(out var top))
        {
            if (!top.Exists()) continue;
            top.Destroy();
            return;
        }
    }

    // ---- the bottom bar ----

    /// <summary>Turns on the tab that leads to a sheet.</summary>
    public void UseNavigatorButton(string name)
    {
        if (FindTab(name) is { } tab) tab.Toggle.IsOn = true;
    }

    public void ShowNavigatorButtons() => SetNavigatorButtons(true);
    public void HideNavigatorButtons() => SetNavigatorButtons(false);

    protected override void OnCreate()
    {
        _linkScene = SceneName != "" ? SceneName : Object.Scene!.Name;
        _instances[_linkScene] = this;
        Object.Add(SheetContainer);
        if (NavigatorButtons is not null) Object.Add(NavigatorButtons);
        foreach (var layer in PageContainers) Object.Add(layer);
        Object.Add(ModalContainer);
        Object.Add(BuiltInContainer);
        Ui.Back += OnBack;
    }

    protected override void OnStart() => Run(LoadSave);

    protected override void OnDestroy()
    {
        Ui.Back -= OnBack;
        // A younger one may answer for this scene already.
        if (_instances.GetValueOrDefault(_linkScene) == this) _instances.Remove(_linkScene);
        if (SaveOnDestroy ?? _linkScene is not ("Gameplay" or "EventDungeonGameplay")) Save();
    }

    void OnBack()
    {
        if (Instance != this) return;
        var front = FrontScreen ?? SheetContainer.ActiveSheet;
        if (front?.CloseButton is { IsInteractable: true } button && IsInReach(front, button)) button.Click();
    }

    /// <summary>Whether a tap would get to the screen: an advert or a loading screen may lie over everything.</summary>
    static bool IsInReach(GameScreen screen, Button button)
    {
        for (SceneObject? at = Ui.At(button.Middle); at is not null; at = at.Parent)
            if (at == screen) return true;
        return false;
    }

    void SetNavigatorButtons(bool shown)
    {
        if (NavigatorButtons is not { } bar) return;
        bar.Alpha = shown ? 1 : 0;
        bar.Interactable = bar.BlocksHits = shown;
    }

    NavigationHomeButton? FindTab(string screen) =>
        NavigatorButtons?.GetAllInChildren<NavigationHomeButton>(includeInactive: true).FirstOrDefault(tab => tab.Path == screen);

    static bool Loaded<T>(SceneObject? screen, Action<T>? onLoad) where T : class
    {
        if (screen is null) return false;
        if (onLoad is null) return true;
        if ((screen as T ?? screen.GetInChildren<T>(includeInactive: true)) is { } part) onLoad(part);
        else Log.Error($"The screen {screen.Name} has no {typeof(T).Name}");
        return true;
    }

    static bool NotFound(string what, string name)
    {
        Log.Error($"{what} {name} not found in UINavigator.");
        return false;
    }
}
