using Game.Data;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>How likely the trait offers are of each rarity. A set serves several chapters, a band two waves.</summary>
internal static class TraitShops
{
    public const int FirstRun = 1;

    /// <summary>
    /// In the third wave something odd is offered, as soon as there is enough of it: few rare traits are plain figures, most of them
    /// ask for gears of their own kind. So the Bag has a plan while there is still room for one.
    /// </summary>
    const int Odd = 2, OddWave = 3, OddFrom = 3;

    /// <summary>Third set, third band.</summary>
    public const int Dungeon = 33;

    static readonly int[][][] Sets =
    [
        [[80, 20, 0, 0, 0, 0], [55, 40, 5, 0, 0, 0], [35, 45, 20, 0, 0, 0], [20, 45, 30, 5, 0, 0], [0, 45, 45, 10, 0, 0]],
        [[70, 30, 0, 0, 0, 0], [45, 42, 13, 0, 0, 0], [25, 42, 27, 6, 0, 0], [10, 35, 38, 14, 3, 0], [0, 25, 45, 24, 6, 0]],
        [[65, 35, 0, 0, 0, 0], [38, 44, 16, 2, 0, 0], [18, 40, 32, 9, 1, 0], [5, 30, 40, 19, 5, 1], [0, 20, 40, 28, 9, 3]],
    ];

    /// <summary>One pick a wave from the second on, and two in the sixth, as thanks for the elite.</summary>
    public static string For(int chapter, int wave)
    {
        if (wave == 1) return "";
        if (wave == OddWave && chapter >= OddFrom) return $"{Odd}";
        var set = chapter <= 3 ? 1 : chapter <= 6 ? 2 : 3;
        var shop = 10 * set + wave / 2;
        return wave == 6 ? $"{shop};{shop}" : $"{shop}";
    }

    public static IEnumerable<ExcelCombatChestData> Rows() =>
        Sets.SelectMany((set, index) => set.Select((rates, band) => Row(10 * (index + 1) + band + 1, $"Set {index + 1}, band {band + 1}", rates)))
            .Prepend(Row(Odd, "Something odd", [0, 0, 85, 15, 0, 0])).Prepend(Row(FirstRun, "First run", [100, 0, 0, 0, 0, 0]));

    static ExcelCombatChestData Row(int id, string note, int[] rates) => new()
    {
        ID = id,
        Asset = "wrapped-gift",
        Note = note,
        Common_rate = rates[0],
        Uncommon_rate = rates[1],
        Rare_rate = rates[2],
        Epic_rate = rates[3],
        Legend_rate = rates[4],
        Mystic_rate = rates[5],
    };
}
