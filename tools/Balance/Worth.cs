/*
 * Puts rough numbers on gears, neighbours and traits, read from the game's own data, for players
 * to choose by. A gear's worth is the base: a trait is weighed by how much of the bag's weapon
 * worth it fits. Stat bonuses of traits and neighbours go through the same scale, so the two can
 * be compared. Worths and gifts are worked out once and then kept.
 */
using Game;
using Game.Combat;
using Game.Combat.SkillSystem;

namespace Mislaid.Balance;

/// <summary>What players think things are worth, from what the cards say: hits count, health a little less, the rest by feeling.</summary>
static class Worth
{
    /// <summary>
    /// Kept as long as the process lives, across its runs, so nothing that changes during a run may
    /// enter these values.
    /// </summary>
    static readonly Dictionary<GearData, double> Gears = [];
    static readonly Dictionary<(GearData, GearData), (double ToSelf, double ToOther)> Gifts = [];

    /// <summary>Of a gear alone, in attacks a second.</summary>
    public static double Of(GearData gear)
    {
        // Four families have a fixed worth in place of damage: power 2 in family 9 gives 3.2.
        if (!Gears.TryGetValue(gear, out var worth)) Gears[gear] = worth = gear.GearPower * (gear.GroupId switch { 5 => .45, 8 => .9, 9 => 1.6, 11 => .35, _ => Damage(gear) });
        return worth;
    }

    /// <summary>What two neighbours add to each other, as shares of what they are worth.</summary>
    public static (double ToSelf, double ToOther) Gift(GearData gear, GearData other)
    {
        // The order of the pair matters, as only the first gear's passive skills are read. For
        // both directions ask twice.
        if (!Gifts.TryGetValue((gear, other), out var gift)) Gifts[(gear, other)] = gift = Find(gear, other);
        return gift;
    }

    /// <summary>The cells from which neighbours count, from the gear's anchor.</summary>
    public static IEnumerable<Vector2Int> Around(GearData gear) => gear.PassiveSkillData.SelectMany(static skill => skill.NearbyPositions).Distinct();

    /// <param name="bag">What it would work on.</param>
    public static double Of(BuffData trait, IReadOnlyList<GearData> bag)
    {
        var (all, fitting) = (0d, 0d);
        foreach (var gear in bag.Where(static gear => gear.IsWeapon()))
        {
            all += Of(gear);
            if (trait.BuffGearTags.Any(gear.Tags.Contains)) fitting += Of(gear);
        }
        // With weapons worth 3 and 2 of which only the first fits, the share is .6. Without
        // weapons of any worth it is a half, so traits can still be told apart.
        var share = all > 0 ? fitting / all : .5;
        return share * trait.SkillDatas.Sum(static skill => skill.EffectDatas.Sum(static effect => effect.Type == "STATBUFF" ? Of(effect) : .1));
    }

    /// <summary>
    /// Only the first hitting effect counts: 1.5 a hit with a DpsMod of 2 and a cooldown of 1.5
    /// gives 2. Without one the gear is worth 0.
    /// </summary>
    static double Damage(GearData gear)
    {
        if (gear.ActiveSkillData is not { } skill) return 0;
        var hit = skill.EffectDatas.FirstOrDefault(static effect => effect.Type is "DMG" or "BLAST");
        return hit is null ? 0 : hit.Params.GetFloat(0) * skill.DpsMod / skill.Cooldown;
    }

    static (double, double) Find(GearData gear, GearData other)
    {
        // A skill counts if the other gear bears one of the tags it asks for. Its target then
        // decides who gains: the neighbour, or the gear itself.
        var (toSelf, toOther) = (0d, 0d);
        foreach (var skill in gear.PassiveSkillData)
        {
            if (skill.PassiveOptions.GetString(0) != "activeifanygearnearby" || !skill.PassiveOptions.GetTags(2).Any(other.Tags.Contains)) continue;
            var gift = skill.EffectDatas.Where(static effect => effect.Type == "STATBUFF").Sum(Of);
            if (skill.TargetType.StartsWith("gearnearby", StringComparison.Ordinal)) toOther += gift;
            else toSelf += gift;
        }
        return (toSelf, toOther);
    }

    static double Of(EffectData buff)
    {
        // The switch binds before the product, so it picks the factor for the stat: .2 of
        // MaxHealth is worth .16, and 10 of GoldGainPerWave .15.
        var value = buff.Params.GetFloat(2);
        return value * (StatName)buff.Params.GetInt(0) switch
        {
            StatName.Attack or StatName.AttackSpeed or StatName.CritRate or StatName.None => 1,
            StatName.MaxHealth or StatName.Defense or StatName.PhysicalDamageScaleBonus or StatName.FireDamageScaleBonus or StatName.PlantDamageScaleBonus
                or StatName.ElectricDamageScaleBonus or StatName.IceDamageScaleBonus => .8,
            StatName.CritDamage or StatName.MaxBounce or StatName.MaxPierce => .15,
            StatName.GoldGainPerWave or StatName.SlotBuyDiscount => .015,
            StatName.MaxProjectileDurationFlat => .12,
            _ => .4,
        };
    }
}
