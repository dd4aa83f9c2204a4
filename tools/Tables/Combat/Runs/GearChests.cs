using Game.Data;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>How likely the offered gears are of each level, and how often luck raises one further. Chapters use the row of their wave.</summary>
internal static class GearChests
{
    public const int FirstRun = 11;

    /// <summary>The three waves of a dungeon.</summary>
    public const int Dungeon = 21;

    static readonly (int[] Rates, double Luck)[] Waves =
    [
        ([100, 0, 0], 0.01), ([100, 0, 0], 0.01), ([92, 8, 0], 0.02), ([85, 15, 0], 0.02), ([78, 20, 2], 0.03),
        ([70, 26, 4], 0.03), ([54, 38, 8], 0.04), ([46, 42, 12], 0.04), ([38, 46, 16], 0.05), ([30, 50, 20], 0.05),
    ];

    static readonly int[][] Dungeons = [[45, 38, 17], [38, 40, 22], [30, 42, 28]];

    // A restock for an advert is as good as one two waves later.
    public static IEnumerable<ExcelChestData> Rows() =>
    [
        .. Waves.Select((wave, index) => Row(index + 1, wave.Rates, wave.Luck, Waves[Math.Min(index + 2, 9)].Rates)),
        Row(FirstRun, [100, 0, 0], 0, [100, 0, 0]),
        .. Dungeons.Select((rates, index) => Row(Dungeon + index, rates, 0.05, Dungeons[^1])),
    ];

    static ExcelChestData Row(int id, int[] rates, double luck, int[] adverts) => new()
    {
        ID = id,
        Asset = "left-luggage",
        Common_rate = rates[0],
        Uncommon_rate = rates[1],
        Rare_rate = rates[2],
        Lucky_rate = (float)luck,
        Ads_Common_rate = adverts[0],
        Ads_Uncommon_rate = adverts[1],
        Ads_Rare_rate = adverts[2],
    };
}
