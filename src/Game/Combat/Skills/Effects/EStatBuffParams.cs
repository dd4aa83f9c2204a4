/*
 * Holds the settings of one stat buff and works out which status type it counts as. An override
 * wins; otherwise the sign of the value and the kind of stat decide.
 */
namespace Game.Combat.SkillSystem;

public record struct EStatBuffParams
{
    public object? Source;
    public StatName StatName;
    public ModificationType ModificationType;
    public float Value;
    /// <summary>0 or less lasts until it is taken back.</summary>
    public float Duration;
    /// <summary>Stays when the skill takes its effects back.</summary>
    public bool Permanent;
    public bool AllowStackSameSource;
    public StatusType OverrideStatusType;

    public readonly StatusType GetStatusType()
    {
        if (OverrideStatusType != StatusType.None || Value == 0) return OverrideStatusType;
        var isResistance = StatName is >= StatName.PhysicalDamageResistance and <= StatName.IceDamageResistance;
        if (!isResistance) return Value > 0 ? StatusType.StatBuff : StatusType.StatDebuff;
        // Adds the stat's distance from PhysicalDamageResistance to the first status type, so the
        // resistances must stand in the same order in both enums.
        return (Value > 0 ? StatusType.BuffResistancePhysical : StatusType.DebuffResistancePhysical) + (StatName - StatName.PhysicalDamageResistance);
    }
}
