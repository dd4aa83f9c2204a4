namespace Game;

/// <summary>A row of the screen table.</summary>
/// <param name="Name">What callers ask for.</param>
/// <param name="Path">The key of its template.</param>
public sealed record UIInfo(string Name, string Path, UIType Type, ScreenLocation Location = ScreenLocation.None);
