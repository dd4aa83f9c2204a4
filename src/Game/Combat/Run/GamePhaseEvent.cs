namespace Game;

/// <summary>Says that a phase of the run begins, also when it is the same kind as before.</summary>
public readonly record struct GamePhaseEvent(GamePhase Phase)
{
    static GamePhaseEvent() => Engine.Changed += static () => Triggered = null;

    public static event Action<GamePhaseEvent>? Triggered;

    public static void Trigger(GamePhase phase) => Triggered?.Invoke(new(phase));
}
