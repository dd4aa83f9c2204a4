using static Game.Elemental;
using static Mislaid.Tables.Combat.Effect;
using static Mislaid.Tables.Combat.Keepers.KeeperClass;
using static Mislaid.Tables.Combat.Keepers.Specials;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>Those at the end of a chapter, and those who come back.</summary>
internal static class Bosses
{
    static readonly Keeper Octavia = new(302, "Octavia Brolly", Boss, Ice, "Waddle", 2, "Bellow")
    {
        Specials = [Times(3, Every(9, 4, Shield(0, 0.08))).Friends(3, "Sound_Skill_Shield"), .. Tantrum("droplet", "Sound_Skill_Shield", 4, 3, Damage(0.12, Ice))],
    };

    static readonly Keeper Train = new(303, "The 8:15", Boss, Electric, "Linear", 2, "Bellow")
    {
        // Late, then in a hurry, and never to be stopped.
        Specials = [Once(0.1, Buff(StatName.MoveSpeed, Override, 0, 4)), Once(4, Buff(StatName.MoveSpeed, PercentAdd, 1.2, 15)).Sounding("Sound_Skill_Whistle").Showing(Visuals.Alarm, "0;4.8"), .. Tantrum("ticket", "Sound_Skill_Whistle", 3, 3, Damage(0.15, Electric))],
        PushResistance = 1,
    };

    static readonly Keeper Mittens = new(305, "Mittens the Mammoth", Boss, Ice, "Linear", 2, "Bellow")
    {
        Specials = [Act(), Stamp],
    };

    static readonly Keeper Tuppence = new(306, "Tuppence the Dragon", Boss, Fire, "Linear", 2, "Bellow")
    {
        Attack = new("Empty", "", "Sound_Skill_Flame") { Effects = Join(Damage(1, Fire), Effect.Gold(-2)) },
        Reach = (1.7, 1.7),
        // In the end he pays back, in small change.
        Specials = [Reaction("ondeath", Effect.Gold(30)), Act(Shield(0, 0.06)).Sounding("Sound_Skill_Shield"), Throws("coin", 4, 3, Damage(0.2, Fire))],
    };

    public static readonly Keeper[] All =
    [
        new(301, "Madame Honk", Boss, Physical, "Waddle", 2, "Quack")
        {
            Specials = [Every(7, 4, Buff(StatName.AttackSpeed, PercentAdd, -0.15, 1.5), "player").Sounding("Sound_Monster_Quack").Showing(Visuals.Stomp), .. Tantrum("egg", "Sound_Monster_Quack", 3, 2.5, Damage(0.2))],
        },
        Octavia,
        Train,
        new(304, "Queen Crumb", Boss, Physical, "Scuttle", 2, "Buzz") { Specials = Tantrum("candy", "Sound_Monster_Squeak", 3, 2.5, Damage(0.2)) },
        Mittens,
        Tuppence,
        new(307, "The Uneaten Broccoli", Boss, Plant, "Linear", 2, "Huff")
        {
            // Grows again, on its own clock: back above the act's threshold, it would break its own stance.
            Specials = [Act(), Times(3, Every(5, 9, Heal(0, 0.06)))],
        },
        new(308, "Baron Pinch", Boss, Fire, "Linear", 2.5, "Bellow")
        {
            Behaviour = BaronPinch.Behaviour,
            // Half of him is what he holds up: he may be larger than the others, and stands no farther away.
            Reach = (1.2, 1.2),
            // He moves only one frame between two decisions; this makes up for the pauses. A buff would make him look furious all the time.
            Specials = [Once(0.1, Feed(StatName.AttackSpeed, StatName.MoveSpeed)), Act(Shield(0, 0.04)).Sounding("Sound_Skill_Shield")],
        },
        // She has more umbrellas by now, and lends them to everybody. In a crowd others are nearer than she is to herself, so she keeps one.
        Octavia with
        {
            Id = 312, Name = "Octavia on Ice",
            Specials = [Act(), Act(Shield(0, 0.06)).Friends(4, "Sound_Skill_Shield"), Throws("snowflake", 4, 3, Damage(0.2, Ice))],
        },
        Train with
        {
            Id = 313, Name = "The 8:15 (Replacement Service)",
            Specials = [Train.Specials[0], Train.Specials[1], Act().Sounding("Sound_Skill_Whistle"), Throws("ticket", 3, 3, Damage(0.25, Electric))],
        },
        Mittens with { Id = 315, Name = "Mittens, Mislaid in Fog", Specials = [Act(Vanish(1.5)), Stamp] },
        // What he breathes keeps burning.
        Tuppence with
        {
            Id = 316, Name = "Tuppence, Toasted",
            Specials = [.. Tuppence.Specials, Act(Poison(0.12, Fire, 3), "player").Sounding("Sound_Skill_Flame")],
        },
    ];

    static Game.Data.ExcelSkillData Stamp => Act(Buff(StatName.AttackSpeed, PercentAdd, -0.4, 3), "player").Sounding("Sound_Skill_Charge").Showing(Visuals.Stomp);
}
