namespace Game;

/// <summary>A hole in the dark.</summary>
/// <param name="position">Its middle on the canvas, y up.</param>
public readonly record struct HighlightObjectData(Vector2 position, Vector2 size);
