using static Mislaid.Tables.Combat.Runs.Weather;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>The chapters from the second on. The first is a guided run of its own.</summary>
internal static class Chapters
{
    public static readonly Chapter[] All =
    [
        new(2, "Umbrella Woods", 12, 104, 102, 106, 105, 102, 103, 201, 201, 302,
            GearsHit("cloud-with-rain", "Rain", 0.15, Elemental.Electric), GearsHit("cloud-with-rain", "Rain", -0.10, Elemental.Fire))
            { Offers = new() { [1] = "146,21,41", [2] = "21,6,11" } },
        new(3, "Platform Nought", 14, 107, 108, 106, 105, 102, 103, 201, 202, 303) { Offers = new() { [1] = "146,1,41", [2] = "26,21,11" } },
        new(4, "The Left-Behind Picnic", 17, 101, 108, 109, 105, 102, 110, 202, 202, 304) { Offers = new() { [1] = "146,36,1", [2] = "6,11,41" } },
        new(5, "Single Glove Glacier", 20, 111, 108, 109, 112, 102, 110, 203, 201, 305,
            GearsHit("snowflake", "Snow", 0.15, Elemental.Ice), Player("snowflake", "Snow: Keepers walk 8% slower.", StatName.EnemySlowBonus, 0.08))
            { Offers = new() { [1] = "146,31,41" } },
        new(6, "Small Change Canyon", 24, 107, 114, 109, 112, 113, 110, 202, 204, 306) { Offers = new() { [1] = "146,46,1" } },
        new(7, "The Unwatered Greenhouse", 28, 104, 114, 115, 116, 113, 103, 204, 203, 307,
            GearsHit("sweat-droplets", "Damp air", 0.15, Elemental.Plant), Player("sweat-droplets", "Damp air: heals are 15% weaker.", StatName.HealingProficiency, -0.15))
            { Offers = new() { [1] = "146,51,41" } },
        new(8, "Flat Battery Flats", 33, 117, 118, 115, 116, 113, 110, 205, 204, 313,
            GearsHit("high-voltage", "Static", 0.20, Elemental.Electric), Lightning("high-voltage", "Static: every 10 seconds lightning takes 8% of a Keeper's health."))
            { Offers = new() { [1] = "146,56,41" } },
        new(9, "Half-a-Pair Lake", 39, 111, 114, 106, 112, 113, 119, 203, 206, 312,
            GearsHit("ice", "Thin ice", 0.15, Elemental.Ice), GearsHit("ice", "Thin ice", -0.10, Elemental.Plant))
            { Offers = new() { [1] = "146,61,41" } },
        new(10, "Mount Burnt Toast", 46, 101, 120, 121, 116, 113, 110, 206, 203, 316,
            GearsHit("hot-face", "Heat", 0.20, Elemental.Fire), GearsHit("hot-face", "Heat", -0.10, Elemental.Ice))
            { Offers = new() { [1] = "146,66,41" } },
        new(11, "Lost Glasses Heights", 54, 111, 118, 121, 112, 123, 122, 205, 202, 315,
            Player("cloud", "Fog: 5% less critical rate.", StatName.CritRate, -0.05))
            { Offers = new() { [1] = "146,71,41" } },
        new(12, "The Tip of the Tongue", 63, 117, 120, 115, 124, 123, 122, 206, 205, 308,
            GearsHit("shushing-face", "Hush", 0.10, Elemental.Fire, Elemental.Plant, Elemental.Electric, Elemental.Ice))
            { Offers = new() { [1] = "146,71,41" } },
    ];
}
