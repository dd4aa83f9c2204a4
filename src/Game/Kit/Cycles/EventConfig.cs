namespace _Game.Events.Model;

/// <summary>One event that runs in seasons. Features make theirs in code, so no type is ever named by a file.</summary>
public sealed class EventConfig
{
    public required string eventId { get; init; }
    public bool enable { get; init; } = true;
    public int order { get; init; }
    public ICycleDefinition? cycleDefinition { get; init; }
    public ICycleParseTime? cycleParseTime { get; init; }
}
