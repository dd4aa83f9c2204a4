namespace Game.Combat;

/// <summary>The notable moments of a run, told at once to all who listen, in the order in which they began to.</summary>
public static class PlayerActionEvent
{
    static Subject<PlayerActionEventData> _actions = new();

    static PlayerActionEvent() => Engine.Changed += static () => _actions = new();

    public static Observable<PlayerActionEventData> PlayerActionObserver => _actions;

    public static void Trigger(PlayerActionEventType type) => Trigger(new PlayerActionEventData { EventType = type });
    public static void Trigger(PlayerActionEventData data) => _actions.OnNext(data);
}
