namespace Toybox;

/// <summary>The two faces of the game: titles, buttons and numbers in one, running text in the other.</summary>
public enum Face { Text, Title }
