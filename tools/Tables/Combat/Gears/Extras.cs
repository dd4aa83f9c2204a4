/*
 * Builds the additional skill rows of the few families that have them, and holds the per-level
 * numbers behind them. GearTables.SkillsOf asks Of for these rows and places them after the attack
 * and before the synergy. Descriptions reads the gold, discount and freeze numbers through the
 * same three lookups as the rows do, so text and effect change together.
 */
using Game.Data;
using static Mislaid.Tables.Combat.Effect;

namespace Mislaid.Tables.Combat.Gears;

/// <summary>What some gears do besides attack and synergy.</summary>
internal static class Extras
{
    /// <summary>
    /// Indexed by level - 1, like the two arrays below, so each needs five entries. A level 4 purse
    /// gives 13 gold and a discount of 5.
    /// </summary>
    static readonly int[] PurseGold = [3, 5, 8, 13, 21];
    static readonly int[] PurseDiscount = [1, 2, 3, 5, 8];
    static readonly double[] AlarmFreeze = [1.5, 1.8, 2.1, 2.5, 3];

    /// <summary>
    /// Family 9 below level 5 falls through to the empty list. The order inside a list survives
    /// into the gear's Passive_Skill_ID. Each call builds new rows, so GearTables.Skills can write
    /// display keys into its own without touching others.
    /// </summary>
    public static IEnumerable<ExcelSkillData> Of(Family family, int level) => family.Id switch
    {
        8 => [Alarm(family, level)],
        9 when level == 5 => [WaveShield(family)],
        11 => [Discount(family, level), EndOfWave(family, level)],
        14 => [Applause(family, level)],
        _ => [],
    };

    public static int GoldPerWave(int level) => PurseGold[level - 1];

    public static int Discount(int level) => PurseDiscount[level - 1];

    public static double FreezeSeconds(int level) => AlarmFreeze[level - 1];

    /// <summary>
    /// A passive skill, because the start of a fight casts every attack that is ready: the alarm would go off by itself.
    /// It stands first among the gear's skills, which is where the bar of buttons begins to count.
    /// </summary>
    static ExcelSkillData Alarm(Family family, int level) => new()
    {
        ID = family.Skill(level),
        Active_Skill_Icon = family.Art(level),
        ManualCast = true,
        InitialDelay = 5,
        CD = "24",
        MinCD = "9.6",
        Target_type = "enemy.nearest",
        Range = "12",
        SpreadProjectileNumber = "30",
        PassiveOptions = "activeskillbutton",
        KeepEffectNextWave = true,
        CastingTime = level < 5 ? 0 : 0.6f,
        FreezeTimeOnCast = level == 5,
        ActivateVfx = Visuals.Alarm,
        ActivateVfxPositionType = "Caster",
        ActivateVfxPositionOffset = "3.2;2.6",
        EffectDatas = Join(Damage(level < 5 ? 3 : 5, Elemental.Electric), Freeze(FreezeSeconds(level))),
        ActivateSfx = "Sound_Skill_Alarm",
        FloatGearAnimation = "animator,shake",
    };

    /// <summary>
    /// Exists at level 5 only, hence the fixed 5 in its number, 109520. Descriptions.AtLevelFive
    /// names the same number, which is how this row gets its name and text.
    /// </summary>
    static ExcelSkillData WaveShield(Family family) => new()
    {
        ID = family.Skill(5, 2),
        ManualCast = true,
        Target_type = "player",
        PassiveOptions = "startwave",
        EffectDatas = Shield(0, 0.12),
    };

    /// <summary>Whoever falls to it claps.</summary>
    static ExcelSkillData Applause(Family family, int level) => new()
    {
        ID = family.Skill(level, 2),
        ManualCast = true,
        CD = "4",
        Target_type = "self",
        PassiveOptions = "onkill",
        EffectDatas = Buff(StatName.AttackSpeed, PercentAdd, 0.25, 4, tag: "buff"),
    };

    /// <summary>
    /// Shares its name with the lookup above; Discount(level) in the last line picks that one by
    /// its single argument. It takes slot 1, so at level 3 its number is 111310 and its discount 3.
    /// </summary>
    static ExcelSkillData Discount(Family family, int level) => new()
    {
        ID = family.Skill(level, 1),
        ManualCast = true,
        Target_type = "player",
        PassiveOptions = "inbag",
        KeepEffectNextWave = true,
        EffectDatas = Buff(StatName.SlotBuyDiscount, Flat, Discount(level)),
    };

    /// <summary>
    /// Gold and the free reroll share one row. Below level 5 the second half of the join is empty
    /// and only the gold remains; at level 5 this is row 111520, the one described as Loose Change.
    /// </summary>
    static ExcelSkillData EndOfWave(Family family, int level) => new()
    {
        ID = family.Skill(level, 2),
        ManualCast = true,
        Target_type = "player",
        PassiveOptions = "endwave",
        ActivateVfx = Visuals.Appear(family.Art(level)),
        ActivateVfxPositionType = "World",
        ActivateVfxPositionOffset = "4.4;-5.6",
        EffectDatas = Join(Gold(GoldPerWave(level)), level < 5 ? "" : FreeReroll(1)),
    };
}
