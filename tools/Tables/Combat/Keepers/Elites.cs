/*
 * Lists the six elites, all at scale 1.5, with what sets each apart from its class. KeeperTables
 * turns every entry into a monster row and its skills: the attack takes slot 0, the specials
 * follow from slot 1 in the order written here, and the late loss of temper comes after them.
 */
using static Game.Elemental;
using static Mislaid.Tables.Combat.Effect;
using static Mislaid.Tables.Combat.Keepers.KeeperClass;
using static Mislaid.Tables.Combat.Keepers.Specials;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>The large ones in the middle of a chapter.</summary>
internal static class Elites
{
    /// <summary>
    /// The peacock's Reach replaces the class's 1.3 at both ends. Its three feathers do 0.5 each,
    /// so 1.5 if all of them hit.
    /// </summary>
    public static readonly Keeper[] All =
    [
        new(201, "Ram With a Grievance", Elite, Physical, "Linear", 1.5, "Bleat") { Specials = [Charge()] },
        new(202, "Dodo (Also Lost)", Elite, Plant, "Waddle", 1.5, "Quack")
        {
            // Stops to ask the way.
            Specials = [Every(5, 3, Buff(StatName.MoveSpeed, Override, 0, 1))],
        },
        new(203, "Hippo in a Hurry", Elite, Ice, "Linear", 1.5, "Grunt") { Specials = [Times(6, Every(2, 2, Buff(StatName.MoveSpeed, PercentAdd, 0.1)))] },
        new(204, "Proud Peacock", Elite, Plant, "Waddle", 1.5, "Chirp")
        {
            Attack = new("Bullet", "feather", "Sound_Skill_Shoot") { Effects = Damage(0.5, Plant), Shots = 3, Fan = 8 },
            Reach = (1.8, 2),
            Specials = [Times(2, Every(8, 3, Shield(0, 0.1))).Sounding("Sound_Skill_Shield")],
        },
        new(205, "Rhino Looking for His Glasses", Elite, Electric, "Linear", 1.5, "Grunt")
        {
            Specials = [Charge()],
        },
        new(206, "The Turkey That Got Away", Elite, Fire, "Scuttle", 1.5, "Quack")
        {
            Specials = [OnceBelow(0.5, Join(Buff(StatName.AttackSpeed, PercentAdd, 0.4), Buff(StatName.MoveSpeed, PercentAdd, 0.4)))],
        },
    ];

    /// <summary>
    /// Built afresh for each caller, because Sounding changes the very skill it is given.
    /// </summary>
    static Game.Data.ExcelSkillData Charge() => Every(6, 3, Buff(StatName.MoveSpeed, PercentAdd, 1.5, 1.2)).Sounding("Sound_Skill_Charge");
}
