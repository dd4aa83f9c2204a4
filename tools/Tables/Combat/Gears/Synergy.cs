using Game.Data;

namespace Mislaid.Tables.Combat.Gears;

/// <summary>
/// What neighbours do for each other. A giving gear lends the change to every neighbour with one of the tags,
/// any other takes it for itself, once for each of them.
/// </summary>
internal sealed record Synergy(int Family, bool Gives, string Tags, StatName Stat, ModificationType Change, string Gain, params double[] ByLevel)
{
    public static readonly Synergy[] All =
    [
        new(1, false, "pointy", StatName.Attack, PercentAdd, "damage", 0.06, 0.08, 0.10, 0.13, 0.17),
        new(2, true, "weapon", StatName.Attack, PercentAdd, "damage", 0.10, 0.15, 0.22, 0.32, 0.45),
        new(3, false, "pointy", StatName.AttackSpeed, PercentAdd, "speed", 0.06, 0.08, 0.10, 0.13, 0.17),
        new(4, false, "cosy", StatName.Attack, PercentAdd, "damage", 0.10, 0.13, 0.17, 0.22, 0.30),
        new(5, false, "cosy", StatName.AttackSpeed, PercentAdd, "speed", 0.10, 0.12, 0.14, 0.17, 0.20),
        new(6, true, "kitchen", StatName.Attack, PercentAdd, "damage", 0.10, 0.14, 0.19, 0.26, 0.35),
        new(7, false, "gadget", StatName.Attack, PercentAdd, "damage", 0.08, 0.10, 0.13, 0.17, 0.22),
        new(8, false, "gadget", StatName.AttackSpeed, PercentAdd, "speed", 0.10, 0.12, 0.15, 0.18, 0.22),
        new(9, false, "cosy", StatName.None, PercentAdd, "shield", 0.12, 0.14, 0.17, 0.20, 0.25),
        new(10, false, "kitchen", StatName.AoeSize, Flat, "area", 0.08, 0.10, 0.12, 0.15, 0.20),
        new(12, true, "pointy", StatName.CritRate, Flat, "critical rate", 0.04, 0.06, 0.08, 0.11, 0.15),
        new(13, true, "weapon", StatName.AttackSpeed, PercentAdd, "speed", 0.06, 0.09, 0.13, 0.19, 0.27),
        new(14, false, "pointy", StatName.CritDamage, Flat, "critical damage", 0.15, 0.18, 0.22, 0.28, 0.35),
        new(15, false, "kitchen", StatName.MaxProjectileDurationFlat, Flat, "bee time", 0.5, 0.6, 0.7, 0.9, 1.2),
        new(16, false, "gadget,fire", StatName.Attack, PercentAdd, "damage", 0.08, 0.10, 0.13, 0.17, 0.22),
    ];

    /// <summary>The words for the neighbours, as the tags' own names say them.</summary>
    string Neighbour => Tags == "weapon" ? "weapon" : Tags.Replace(",", " or ") + " gear";

    string Amount(int level) => Stat == StatName.MaxProjectileDurationFlat ? $"{ByLevel[level - 1].Cell()} s" : ByLevel[level - 1].Percent();

    public string Callout(int level) => $"+{Amount(level)} {Gain}";

    public string Describe(int level) => Gives
        ? $"Gives +{Amount(level)} {Gain} to every {Neighbour} beside it."
        : $"+{Amount(level)} {Gain} for each {Neighbour} beside it.";

    /// <summary>Cast anew at every change of the bag, so that a moved gear takes its gift along.</summary>
    public ExcelSkillData Skill(Family family, int level) => new()
    {
        ID = family.Skill(level, 1),
        ManualCast = true,
        Target_type = Gives ? $"gearnearby;-1;{Tags}" : "self",
        PassiveOptions = $"activeifanygearnearby;-1;{Tags}",
        NearbyPositions = family.Shape.Around,
        KeepEffectNextWave = true,
        SynercyText = $"SKILL/Callout_{family.Skill(level, 1)}",
        EffectDatas = Effect.Join(
            Effect.Buff(Stat, Change, ByLevel[level - 1], tag: "buff"),
            // Bees fly for five seconds.
            Stat == StatName.MaxProjectileDurationFlat ? Effect.Estimate(ByLevel[level - 1] / 5) : "",
            family.Id == 2 && level == 5 ? Effect.Buff(StatName.CritRate, Flat, 0.06, tag: "buff") : ""),
    };
}
