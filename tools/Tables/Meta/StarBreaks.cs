/*
 * Writes one row for each of the three parcel tiers, with the weights that decide what a tap does.
 */
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Parcels of gear cards. Each tap fails, adds a size, or lifts the parcel to the next tier.</summary>
internal static class StarBreaks
{
    /// <summary>
    /// The ids must follow the order of the tiers, since a row names id + 1 as its next tier.
    /// </summary>
    public static void AddTo(ContentFiles files) => files.Table("StarBreak", new[]
    {
        Row(1, "Epic", Currency.EpicParcel, 10, [3, 5, 8, 12], 50, 15),
        Row(2, "Legend", Currency.LegendParcel, 25, [8, 12, 20, 30], 55, 10),
        Row(3, "Mythic", Currency.MythicParcel, 60, [20, 30, 45, 70], 60, 5),
    });

    /// <summary>
    /// Needs four sizes, smallest first; their weights add up to 100. So do fail, size and tier in
    /// each row: 35 + 50 + 15 for Epic.
    /// </summary>
    static ExcelStarBreakData Row(int id, string name, int currency, int cards, int[] sizes, float size, float tier) => new()
    {
        ID = id,
        Name = name,
        Base_Cards = cards,
        UpSize_Weight_1 = 50,
        UpSize_1 = sizes[0],
        UpSize_Weight_2 = 30,
        UpSize_2 = sizes[1],
        UpSize_Weight_3 = 15,
        UpSize_3 = sizes[2],
        UpSize_Weight_4 = 5,
        UpSize_4 = sizes[3],
        Fail_Weight = 35,
        SizeUpgrade_Weight = size,
        TierUpgrade_Weight = tier,
        Currency_ID = currency,
        NextTierID = id + 1,
    };
}
