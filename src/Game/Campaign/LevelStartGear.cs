namespace Game;

/// <summary>A gear and the cell of the bag in which its first cell lies.</summary>
public readonly record struct LevelStartGear(int Id, Vector2Int GridPosition0);
