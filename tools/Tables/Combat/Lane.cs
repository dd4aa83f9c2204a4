namespace Mislaid.Tables.Combat;

/// <summary>
/// How much room those who fight take on the field, in world units. Reaches in the facts count from one body to the other;
/// the game measures from middle to middle.
/// </summary>
internal static class Lane
{
    /// <summary>From the hero's feet to where her body ends.</summary>
    public const double Hero = 1.7;

    /// <summary>Half of a Keeper of scale 1.</summary>
    public const double Keeper = 1;

    /// <summary>What gears need on top: Keepers stand in several lanes, and those are farther away than their place along the way.</summary>
    public const double Lanes = 1.8;
}
