namespace Game;

/// <summary>A typeface to make ready at the start, and whom it serves.</summary>
public sealed class FontEntry
{
    /// <summary>An entry without one is left out.</summary>
    public Face? Font { get; init; }
    /// <summary>Codes between semicolons; empty for every language.</summary>
    public string Languages { get; init; } = "";
}
