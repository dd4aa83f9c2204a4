namespace Game.Combat;

/// <summary>How a coin bounces out. Ranges are from and to, in world units.</summary>
public readonly record struct FirstSpawnAnimOptions
{
    /// <summary>The heights of all three jumps together, and their time.</summary>
    public float jumpPower { get; init; }
    public float jumpDuration { get; init; }
    public Ease jumpEase { get; init; }
    public float scaleDuration { get; init; }
    public Ease scaleEase { get; init; }
    /// <summary>The direction.</summary>
    public Vector2 randomXRange { get; init; }
    public Vector2 randomYRange { get; init; }
    /// <summary>How far it comes.</summary>
    public Vector2 jumpRange { get; init; }
}
