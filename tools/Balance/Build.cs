using Game;

namespace Mislaid.Balance;

/// <summary>A way to win that a player has set their heart on.</summary>
/// <param name="Gears">The families of its core.</param>
/// <param name="Traits">The groups of traits that serve it best.</param>
sealed record Build(string Name, int FromChapter, int[] Gears, int[] Traits)
{
    /// <summary>How much more its things seem worth to somebody who believes in it.</summary>
    const double Faith = 1.7;

    public static readonly Build[] All =
    [
        new("Cutlery", 2, [1, 3, 7, 12, 14, 2], [9, 4, 24, 5]),
        new("Weather", 3, [7, 8, 13, 16, 2], [11, 21, 17, 26]),
        new("NapTime", 4, [9, 5, 2, 4], [12, 23, 28, 6]),
        new("Kitchen", 5, [6, 10, 15, 5, 2], [10, 13, 19, 22]),
        new("Thrown", 5, [4, 10, 12, 11, 2], [17, 30, 31, 18]),
    ];

    public static Build? Find(string name) => Array.Find(All, build => build.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    public double Liking(GearData gear) => Gears.Contains(gear.GroupId) ? Faith : 1 / Faith;
    public double Liking(BuffData trait) => Traits.Contains(trait.GroupId) ? Faith : 1;
}
