namespace Game.Combat;

public enum GearState
{
    /// <summary>In the player's hand, or nowhere yet.</summary>
    None = 0,
    InCounter = 1,
    InBag = 2,
    InBench = 3,
    Destroyed = 4,
}
