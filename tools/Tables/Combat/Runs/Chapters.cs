/*
 * Holds the hand-written data of chapters 2 to 12, one Chapter record each: Keeper ids by role,
 * weather, first offers and waves of its own. Chapter.MonsterOf turns a role into one of these
 * ids, and Chapter.GroupsOf takes a wave from here or, where none is given, from Group.Plan.
 * DungeonWaves borrows the same ids for the dungeons that are no elemental trials. The strength of
 * the Keepers is not set here but in Balance, whose tables run over the same chapters, so a
 * chapter added here needs its row there too.
 */
using static Mislaid.Tables.Combat.Runs.Weather;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>The chapters from the second on. The first is a guided run of its own.</summary>
internal static class Chapters
{
    /// <summary>
    /// Read by position, chapter minus 2, so the order must stay without gaps: chapter 7 is All[5].
    /// After name and patrol gold come grunt, runner, swarm, shooter, flyer, tank, the elite of
    /// wave 5, the other elite and the boss. An entry in Waves replaces the whole planned wave: in
    /// chapter 6, wave 2 is four runners (114) at a time, five times, 2.3 seconds apart, twenty in
    /// all and no grunts. None replaces wave 5, 8 or 10, which bring the elites and the boss;
    /// dungeons take those from Group.Plan directly and would not follow a change here.
    /// </summary>
    public static readonly Chapter[] All =
    [
        new(2, "Umbrella Woods", 12, 104, 102, 106, 105, 102, 103, 201, 201, 302,
            GearsHit("cloud-with-rain", "Rain", 0.15, Elemental.Electric), GearsHit("cloud-with-rain", "Rain", -0.10, Elemental.Fire))
            { Offers = new() { [1] = "146,21,41", [2] = "21,6,11" } },
        new(3, "Platform Nought", 14, 107, 108, 106, 105, 102, 103, 201, 202, 303) { Offers = new() { [1] = "146,1,41", [2] = "26,21,11" } },
        new(4, "The Left-Behind Picnic", 17, 101, 108, 109, 105, 102, 110, 202, 202, 304) { Offers = new() { [1] = "146,36,16", [2] = "6,11,41" } },
        new(5, "Single Glove Glacier", 20, 111, 108, 109, 112, 102, 110, 203, 201, 305,
            GearsHit("snowflake", "Snow", 0.15, Elemental.Ice), Player("snowflake", "Snow: Keepers walk 8% slower.", StatName.EnemySlowBonus, 0.08))
            {
                Offers = new() { [1] = "31,21" },
                // Flocks, and a snowball fight.
                Waves = new()
                {
                    [3] = [new(Role.Grunt, 3, 3, 4.5, 0), new(Role.Swarm, 3, 2, 5, 3)],
                    [7] = [new(Role.Shooter, 2, 6, 3, 0), new(Role.Tank, 1, 4, 4.5, 2)],
                },
            },
        new(6, "Small Change Canyon", 24, 107, 114, 109, 112, 113, 110, 202, 204, 306)
            {
                Offers = new() { [1] = "46,21" },
                // Wherever there is money, crabs come running and jays come flying.
                Waves = new()
                {
                    [2] = [new(Role.Runner, 4, 5, 2.3, 0)],
                    [6] = [new(Role.Flyer, 4, 4, 4.8, 0), new(Role.Tank, 1, 2, 6, 3), new(Role.Runner, 1, 5, 2.5, 4)],
                },
            },
        new(7, "The Unwatered Greenhouse", 28, 104, 114, 115, 116, 113, 103, 204, 203, 307,
            GearsHit("sweat-droplets", "Damp air", 0.15, Elemental.Plant), Player("sweat-droplets", "Damp air: heals are 15% weaker.", StatName.HealingProficiency, -0.15))
            {
                Offers = new() { [1] = "51" },
                // Ladybirds collect together, hoses spray from behind the snails.
                Waves = new()
                {
                    [3] = [new(Role.Swarm, 8, 5, 2.4, 0)],
                    [9] = [new(Role.Tank, 1, 4, 4, 0), new(Role.Shooter, 2, 6, 3, 2), new(Role.Swarm, 5, 3, 5, 4)],
                },
            },
        new(8, "Flat Battery Flats", 33, 117, 118, 115, 116, 113, 110, 205, 204, 313,
            GearsHit("high-voltage", "Static", 0.20, Elemental.Electric), Lightning("high-voltage", "Static: every 10 seconds lightning takes 8% of a Keeper's health."))
            {
                Offers = new() { [1] = "56" },
                // Toys race, as long as they are wound up.
                Waves = new()
                {
                    [4] = [new(Role.Runner, 5, 5, 2.5, 0)],
                    [6] = [new(Role.Grunt, 3, 5, 2.8, 0), new(Role.Swarm, 5, 5, 2.5, 2)],
                },
            },
        new(9, "Half-a-Pair Lake", 39, 111, 114, 106, 112, 113, 119, 203, 206, 312,
            GearsHit("ice", "Thin ice", 0.15, Elemental.Ice), GearsHit("ice", "Thin ice", -0.10, Elemental.Plant))
            {
                Offers = new() { [1] = "61" },
                // Clouds of mosquitoes; and swans, who come in pairs.
                Waves = new()
                {
                    [3] = [new(Role.Swarm, 4, 5, 2.1, 0), new(Role.Flyer, 2, 5, 1.9, 2)],
                    [6] = [new(Role.Tank, 2, 3, 6, 0), new(Role.Grunt, 1, 5, 2.8, 3)],
                },
            },
        new(10, "Mount Burnt Toast", 46, 101, 120, 121, 116, 113, 110, 206, 203, 316,
            GearsHit("hot-face", "Heat", 0.20, Elemental.Fire), GearsHit("hot-face", "Heat", -0.10, Elemental.Ice))
            {
                Offers = new() { [1] = "66" },
                // Breakfast is served all at once.
                Waves = new()
                {
                    [4] = [new(Role.Runner, 3, 5, 2.2, 0), new(Role.Swarm, 5, 4, 2.5, 2)],
                    [7] = [new(Role.Swarm, 9, 6, 2.4, 0), new(Role.Shooter, 1, 6, 1.7, 3)],
                },
            },
        new(11, "Lost Glasses Heights", 54, 111, 118, 121, 112, 123, 122, 205, 202, 315,
            Player("cloud", "Fog: 5% less critical rate.", StatName.CritRate, -0.05))
            {
                Offers = new() { [1] = "71" },
                // Owls over the sheep, and goats side by side.
                Waves = new()
                {
                    [6] = [new(Role.Flyer, 3, 6, 2.1, 0), new(Role.Grunt, 3, 4, 3, 2)],
                    [9] = [new(Role.Tank, 2, 3, 6, 0), new(Role.Shooter, 2, 3, 5, 3), new(Role.Runner, 3, 3, 5, 4)],
                },
            },
        new(12, "The Tip of the Tongue", 63, 117, 120, 115, 124, 123, 122, 206, 205, 308,
            GearsHit("shushing-face", "Hush", 0.10, Elemental.Fire, Elemental.Plant, Elemental.Electric, Elemental.Ice))
            {
                Offers = new() { [1] = "71" },
                // A choir of parrots; and before the end, everybody.
                Waves = new()
                {
                    [4] = [new(Role.Shooter, 3, 6, 2.1, 0)],
                    [9] = [new(Role.Grunt, 2, 3, 5, 0), new(Role.Runner, 2, 2, 6, 2), new(Role.Swarm, 4, 2, 6, 4), new(Role.Tank, 1, 3, 4.5, 5), new(Role.Flyer, 2, 2, 5, 7), new(Role.Shooter, 1, 3, 3, 8)],
                },
            },
    ];
}
