using Game.Data;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>
/// The guided first chapter. Its lessons are left out where there is nothing to show, so every line here is needed:
/// three different gears first, one of them the socks (41); then the sword that already lies in the Bag, and an equal pair
/// after the reroll; a cell that can be paid; at last the socks again, and swords that merge up to the Red One, with every reroll others.
/// </summary>
internal static class FirstRun
{
    /// <summary>
    /// More than the gold can pay, also for those who come back rich. After them chance takes over, and a second pair
    /// of socks before the last wave, or a last wave without swords, would take its lesson away.
    /// </summary>
    const int Restocks = 12;

    static readonly (string[] Offers, string Traits, int Gold, Group[] Groups, int[] Monsters)[] All =
    [
        (["146,41,1"], "", 10, [new(Role.Grunt, 1, 6, 1.8, 0)], [101]),
        (["146,1,11", "1,1,11"], "101,201,301", 14, [new(Role.Grunt, 1, 6, 2.0, 0), new(Role.Flyer, 1, 4, 2.4, 3)], [101, 102]),
        (["16,1,11", "146,1,11"], "801,601,101", 20, [new(Role.Grunt, 1, 5, 2.2, 0), new(Role.Flyer, 1, 4, 2.2, 2), new(Role.Tank, 1, 2, 4, 4)], [101, 102, 103]),
        (["41,1,11", "147,147,148", "148,148,17", "12,148,148", "148,2,148"], "401,501,201", 30, [new(Role.Grunt, 1, 4, 2.5, 0), new(Role.Boss, 1, 1, 1, 4), new(Role.Flyer, 1, 4, 2, 6)], [101, 301, 102]),
    ];

    public static IEnumerable<ExcelLevelData> Levels() => All.Select((wave, index) => new ExcelLevelData
    {
        ID = 1,
        Wave_ID = index + 1,
        Spawn_Group_ID = 101 + index,
        // The last offer is repeated.
        InitialGearsPool = string.Join(",", index == 0 ? wave.Offers : [.. wave.Offers, .. Enumerable.Repeat(wave.Offers[^1], Restocks - wave.Offers.Length)]),
        InitialBuffPool = wave.Traits,
        DropBundleIds = "2001|2",
        CUR = Waves.Pay(1, 10, last: false),
        Shop_ID = index == 0 ? "" : $"{TraitShops.FirstRun}",
        Chest_ID = GearChests.FirstRun,
        Chest = [102, wave.Gold],
        Boss_Wave = index == 3,
        Milestone_reward = index is 1 or 3 ? 902101 + index : 0,
        ActiveSkillPowerMod = "1",
    });

    public static IEnumerable<ExcelSpawnData> Spawns() => All.SelectMany((wave, index) =>
        wave.Groups.Select((group, row) => group.Row(101 + index, row + 1, wave.Monsters[row], index + 1)));
}
