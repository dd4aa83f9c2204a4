/*
 * Writes the wording that players read about gears, picked by the family's Id. GearTables.AddTexts
 * calls Useful for each of the five levels and puts the member's character sentence after it, then
 * calls AtLevelFive once per family for the icon, name and text of the top skill.
 * GearTables.Skills reads the same tuple to decide which skill rows get display keys. Some numbers
 * are computed from the tables that also build the skills, others are typed into the sentences and
 * have to be kept in step by hand.
 */
namespace Mislaid.Tables.Combat.Gears;

/// <summary>The useful half of a gear's description, with the numbers of its rows, and the skill that level 5 adds.</summary>
internal static class Descriptions
{
    /// <summary>
    /// Level runs from 1 to 5. The arms that look up a table throw outside that range, while arms
    /// that only compare treat anything above 5 as level 5. Family 2 finds its percentage by
    /// position in Synergy.All, not by Id, so the order of that list matters here. A new family
    /// needs an arm, or building the texts throws.
    /// </summary>
    public static string Useful(Family family, int level) => family.Id switch
    {
        1 => level < 5 ? "Cuts everything in front of you." : "Cuts everything in front of you and sends red arcs after the rest.",
        2 => $"Weapons beside them hit {Synergy.All[1].ByLevel[level - 1].Percent()} harder.",
        3 => level switch { < 3 => "Flies at the nearest Keeper.", < 5 => "Flies through one Keeper and on to the next.", _ => "Three at once, each for another Keeper." },
        4 => "Hits on the way out and on the way back.",
        5 => $"Heals {Share(family, level, Attacks.TeaHeal)} of your health every {(level < 3 ? 6 : 5)} seconds.",
        6 => "Breathes fire at everybody close by.",
        7 => level < 3 ? "Pokes everybody in a line." : "Pokes everybody in a line and pushes them back.",
        8 => $"Tap to stun every Keeper for {Extras.FreezeSeconds(level).Cell()} seconds.",
        9 => $"A shield of {(Attacks.TeddyShield * GearTables.Power(family, level) + Attacks.TeddyHug).Percent()} of your health every {(level < 3 ? 8 : 7)} seconds.",
        10 => "Splashes everybody round its target and slows them by 25%.",
        11 => $"+{Extras.GoldPerWave(level)} pocket change after every wave. Cells cost {Extras.Discount(level)} less.",
        12 => $"Pricks on its way, and goes on stinging for {(level < 3 ? "3" : "4.5")} seconds.",
        13 => level < 3 ? "Its spark jumps on to one more Keeper." : $"Its spark jumps on to {(level < 5 ? 2 : 3)} more Keepers.",
        14 => (level < 3 ? "Circles and cuts." : "Circles, cuts and slows.") + " A win makes it 25% faster for 4 seconds.",
        15 => $"Sends out {(level < 5 ? "two" : "three")} bees who choose for themselves.",
        16 => "Burns a straight line through everybody.",
        _ => throw new ArgumentException($"Nothing describes family {family.Id}"),
    };

    /// <summary>
    /// Skill has to be the number of a row that GearTables.Skills yields, since the display keys
    /// are matched by it. Family 7 gives Skill(5, 2) = 100000 + 7000 + 500 + 20 = 107520. The
    /// figures in the texts are literals: the 12% of family 9 repeats the 0.12 in
    /// Extras.WaveShield, so change both together.
    /// </summary>
    public static (int Skill, string Icon, string Name, string Text) AtLevelFive(Family family) => family.Id switch
    {
        1 => (Attacks.RedSword, "comet", "Red Arcs", "Each hit has a 34% chance for each of three red arcs."),
        2 => (family.Skill(5, 1), "four-leaf-clover", "Lucky Pair", "Weapons beside them also get +6% critical rate."),
        3 => (family.Skill(5), "bullseye", "Three at Once", "Three pens fly, each at another Keeper."),
        4 => (family.Skill(5), "hourglass-not-done", "One More Thing", "Stops at its target for half a second and keeps hitting."),
        5 => (family.Skill(5), "shield", "Saucer", "Half of what it heals comes as a shield, too."),
        6 => (family.Skill(5), "fire", "Aftertaste", "Whoever it touches burns on for 3 seconds."),
        7 => (family.Skill(5, 2), "cloud-with-lightning", "Out of a Clear Sky", "Hits have a 35% chance to call lightning on three Keepers."),
        8 => (family.Skill(5), "loudspeaker", "All-Staff Meeting", "Hits twice as hard, and the whole fight holds its breath."),
        9 => (family.Skill(5, 2), "bed", "Tucked In", "A shield of 12% of your health at the start of every wave."),
        10 => (family.Skill(5), "snowflake", "Seconds", "Bounces once more, and may freeze for 0.8 seconds."),
        11 => (family.Skill(5, 2), "game-die", "Loose Change", "One free reroll after every wave."),
        12 => (family.Skill(5), "collision", "Ouch, Everyone", "Those close to whom it pricks get 40% of it."),
        13 => (family.Skill(5), "electric-plug", "Long Wire", "The spark jumps on to three more Keepers."),
        14 => (family.Skill(5), "ice-skate", "The Other Skate", "It has found its partner, half a turn behind."),
        15 => (family.Skill(5), "honeybee", "Third Bee", "There is always one more bee."),
        16 => (family.Skill(5), "sun", "Sunburn", "Whoever the ray touches burns on for 3 seconds."),
        _ => throw new ArgumentException($"Nothing describes level 5 of family {family.Id}"),
    };

    /// <summary>
    /// Scales a share given per unit of power by the gear's power at this level. The shield of
    /// family 9 doesn't go through here because it adds a fixed part after the multiplication.
    /// </summary>
    static string Share(Family family, int level, double perPower) => (perPower * GearTables.Power(family, level)).Percent();
}
