namespace _Game.Events.Model;

/// <summary>The player's season of one event. All times are Unix seconds. Member order is that of the stored text.</summary>
public struct CycleLifeSnapshot
{
    public int seasonId;
    public long cycleStartUtc;
    public long cycleEndUtc;
    public bool hasJoined;
}
