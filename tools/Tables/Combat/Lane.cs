namespace Mislaid.Tables.Combat;

/// <summary>
/// How much room those who fight take on the field, in world units. Reaches in the facts count from one body to the other;
/// the game measures from middle to middle.
/// </summary>
internal static class Lane
{
    /// <summary>From the hero's feet to where Keepers stop: before her body, with room for the weapons that circle her.</summary>
    public const double Hero = 2.4;

    /// <summary>Half of a Keeper of scale 1.</summary>
    public const double Keeper = 1;

    /// <summary>What gears need on top: a boss in the nearest lane is that much farther away than its place along the way, and swords must reach it.</summary>
    public const double Lanes = 2.3;
}
