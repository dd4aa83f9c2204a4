namespace Game.Combat;

/// <summary>What happened to somebody's health, how much of it, and where.</summary>
public readonly record struct CommonData(object? Source, float Value, Vector2 Position, Health EffectedHealth);
