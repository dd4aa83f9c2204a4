namespace Game;

/// <summary>What flies to a target.</summary>
public enum ReturnUIType { Currency = 0, Equipment = 1 }
