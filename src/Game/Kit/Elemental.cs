namespace Game;

/// <summary>The element of a gear, a hit or a monster; the numbers are rows and columns of the counter table.</summary>
public enum Elemental
{
    Physical = 0,
    Fire = 1,
    Plant = 2,
    Electric = 3,
    Ice = 4,
}
