namespace Game;

/// <summary>The publisher's services.</summary>
public static class Brelvo
{
    /// <summary>Read it anew at every use: it may change while the game runs.</summary>
    public static BrelvoGameConfig gameConfig { get; set; } = new();
}
