namespace Toybox;

/// <summary>Something the game is told at a moment of a clip.</summary>
public readonly record struct ClipEvent(float Time, string Name, string Argument = "");
