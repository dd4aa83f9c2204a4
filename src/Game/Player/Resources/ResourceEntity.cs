namespace Game;

/// <summary>Whatever the player can own, gain or spend.</summary>
public class ResourceEntity
{
    public int Id { get; init; }
}
