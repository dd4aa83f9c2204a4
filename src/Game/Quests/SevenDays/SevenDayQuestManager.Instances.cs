/*
 * Keeps one manager and one data provider per event id in static dictionaries. Create registers,
 * attaches and initializes a manager; Remove destroys its object, and the manager's OnDestroy then
 * takes it out of the dictionary. Providers stay cached until Engine.Changed clears all static
 * state, after which the factory must be set again.
 */
namespace Game.SevenDayQuest;

public sealed partial class SevenDayQuestManager
{
    static bool _ready;
    static readonly OrderedDictionary<int, SevenDayQuestManager> _instances = [];
    static readonly Dictionary<int, IDataProvider> _dataProviderCache = [];

    static SevenDayQuestManager() => Engine.Changed += static () =>
    {
        (_ready, DataProviderFactory, OnRefreshedEvent) = (false, null, null);
        _instances.Clear();
        _dataProviderCache.Clear();
    };

    /// <summary>An event looks different from before: a day, a loop or the event itself has begun or ended.</summary>
    public static event Action<SevenDayQuestManager>? OnRefreshedEvent;

    public static Func<int, IDataProvider>? DataProviderFactory { get; set; }
    /// <summary>
    /// The manager registered earliest among those still there, or null.
    /// </summary>
    public static SevenDayQuestManager? Instance => _instances.Values.FirstOrDefault();

    /// <summary>All events that run at the start of the game have their managers.</summary>
    public static bool IsReady() => _ready;
    public static void SetReady(bool value) => _ready = value;

    public static SevenDayQuestManager? GetInstance(int eventId) => _instances.GetValueOrDefault(eventId);
    public static IReadOnlyCollection<SevenDayQuestManager> GetAllInstances() => [.. _instances.Values];

    public static IDataProvider GetDataProvider(int eventId)
    {
        if (_dataProviderCache.TryGetValue(eventId, out var known)) return known;
        var provider = DataProviderFactory?.Invoke(eventId) ?? throw new InvalidOperationException("Nobody knows the seven-day events yet.");
        return _dataProviderCache[eventId] = provider;
    }

    public static SevenDayQuestManager Create(int eventId)
    {
        if (GetInstance(eventId) is { } known) return known;
        var manager = new SevenDayQuestManager(eventId);
        // Registered before Initialize, because its Refresh raises OnRefreshedEvent and listeners
        // may look the manager up by id.
        _instances[eventId] = manager;
        Scenes.Persistent.Add(new SceneObject($"SevenDayQuestManager_Event{eventId}") { manager });
        manager.Initialize();
        return manager;
    }

    public static bool Remove(int eventId)
    {
        if (GetInstance(eventId) is not { } manager) return false;
        manager.Object.Destroy();
        return true;
    }

    public static void CheckStartingEvents()
    {
        // Goes through a copy, so managers may be created or removed while Activate informs its
        // listeners.
        foreach (var manager in GetAllInstances())
            if (manager.DataProvider.IsEligibleToStart()) manager.Activate();
    }
}
