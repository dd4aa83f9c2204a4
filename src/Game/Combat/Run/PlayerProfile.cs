namespace Game;

/// <summary>A player in a run.</summary>
public class PlayerProfile
{
    public int Id { get; init; }
    public required IStatOwner PlayerUnit { get; init; }
}
