namespace Game;

/// <summary>How a reward stands with the player.</summary>
public enum ResourcesState { None = 0, Claimable = 1, Claimed = 2, Locked = 3 }
