using Game;
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>A lasting gift to the player: what it says and the stats it changes. In the tables it is a skill.</summary>
internal sealed record Perk(string Text, params Perk.Buff[] Buffs)
{
    /// <param name="Scales">The value is a share of the stat itself, such as 10% more attack, instead of being added to it.</param>
    public sealed record Buff(StatName Stat, double Value, bool Scales = false);

    public static readonly StatName[] AllElements = [StatName.FireDamageScaleBonus, StatName.PlantDamageScaleBonus, StatName.ElectricDamageScaleBonus, StatName.IceDamageScaleBonus];

    /// <summary>One perk for each value. Whole numbers are added as they are.</summary>
    public static Perk[] Number(string text, StatName stat, params int[] values) =>
        [.. values.Select(value => new Perk(string.Format(text, value), new Buff(stat, value)))];

    /// <summary>One perk for each value, in percent, for stats that are shares already.</summary>
    public static Perk[] Percent(string text, StatName[] stats, params int[] values) =>
        [.. values.Select(value => new Perk(string.Format(text, value), [.. stats.Select(stat => new Buff(stat, value / 100.0))]))];

    public static Perk[] Percent(string text, StatName stat, params int[] values) => Percent(text, [stat], values);

    /// <summary>One perk for each value, in percent of what the player has.</summary>
    public static Perk[] Share(string text, StatName stat, params int[] values) =>
        [.. values.Select(value => new Perk(string.Format(text, value), new Buff(stat, value / 100.0, Scales: true)))];

    /// <summary>The profile itself adds effects of the kind "Metastat" to its stats.</summary>
    public ExcelSkillData ToSkill(int id) => new()
    {
        ID = id,
        PassiveOptions = "Metastat",
        EffectDatas = string.Join(";", Buffs.Select(buff => FormattableString.Invariant($"STATBUFF,,1,,{(int)buff.Stat},{(buff.Scales ? 1 : 0)},{buff.Value},0,false"))),
    };
}
