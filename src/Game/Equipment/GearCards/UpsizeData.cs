namespace Game;

/// <summary>A step in size of a star-break pack: its weight, and the cards it adds.</summary>
public class UpsizeData
{
    public float Weight { get; init; }
    public int Value { get; init; }
}
