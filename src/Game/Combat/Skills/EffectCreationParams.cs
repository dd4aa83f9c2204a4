namespace Game.Combat.SkillSystem;

/// <summary>All that one effect is made from.</summary>
public record struct EffectCreationParams
{
    public IEffectCaster? Caster;
    public IEffectGear? Gear;
    /// <summary>The skill. Statuses and modifiers are known by it.</summary>
    public object? EffectSource;
    /// <summary>Only these modifiers count; null in a fight.</summary>
    public Stat.GetValueCustomDelegate? StatModifierFilter;
    public EffectData EffectData;
    /// <summary>What the same run has made before.</summary>
    public List<IEffect>? Effects;
    public Vector2 Origin;
    public float Angle;
    public bool NonCrit;
}
