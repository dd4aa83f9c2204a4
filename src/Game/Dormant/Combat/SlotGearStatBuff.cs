/*
 * Apply puts one prebuilt modifier on the gear's stat, and Remove finds it again by its source,
 * which is this buff.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Changes a stat of the gear on a square.</summary>
public class SlotGearStatBuff : ISlotBuff
{
    readonly StatName _gearStat;
    readonly StatModifier _modifier;
    readonly SlotBuffCondition? _condition;

    public SlotGearStatBuff(StatName gearStat, float value, ModificationType modificationType, SlotBuffCondition? condition)
    {
        _gearStat = gearStat;
        _modifier = new(value, modificationType, this);
        _condition = condition;
    }

    public bool Apply(Gear gear)
    {
        // Without a condition the result is null, not false, so the gear passes.
        if (_condition?.Invoke(gear) == false) return false;
        var stat = gear.StatHolder.Get(_gearStat);
        // Applying again doesn't stack the modifier, but still returns true.
        if (!stat.HasAnyModifiersFromSource(this)) stat.AddModifier(_modifier);
        return true;
    }

    public void Remove(Gear gear) => gear.StatHolder.Get(_gearStat).RemoveAllModifiersFromSource(this);
}
