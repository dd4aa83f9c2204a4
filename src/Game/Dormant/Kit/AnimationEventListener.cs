namespace Game;

/// <summary>Passes what clips tell by name on to whoever asked for that name.</summary>
public sealed class AnimationEventListener : Component
{
    readonly Dictionary<string, List<Action>> _events = [];

    public List<Action> GetEvent(string eventName) => _events.TryGetValue(eventName, out var calls) ? calls : _events[eventName] = [];
    /// <summary>Forgets what listened under that name before.</summary>
    public void AddEvent(string eventName) => _events[eventName] = [];

    public void TriggerEvent(string eventName)
    {
        if (!_events.TryGetValue(eventName, out var calls))
        {
            Log.Warning($"[AnimationEventListener] {Object.Path} has no event '{eventName}'");
            return;
        }
        foreach (var call in calls.ToArray()) call();
    }

    protected override void OnCreate()
    {
        if (Object.Get<Animator>() is { } animator) animator.Happened += (name, _) => TriggerEvent(name);
    }
}
