namespace Game.Combat.SkillSystem;

/// <summary>What a row says about its damage.</summary>
public record struct EDamageParams
{
    /// <summary>The skill.</summary>
    public object? Source;
    public float BaseDamage;
    /// <summary>The share that heals whoever deals it.</summary>
    public float LifeSteal;
    public Elemental DamageType;
    public EDamageFormula Formula;
    public EDamageAttackType AttackType;
    public bool NoCrit;
    public bool Dodgeable;
    /// <summary>The point of the hit.</summary>
    public Vector2 Position;
    public int FloatingTextChannel;

    public static EDamageParams From(in EffectCreationParams param, bool dodgeable = true) => new()
    {
        Source = param.EffectSource,
        BaseDamage = param.EffectData.Params.GetFloat(0),
        LifeSteal = param.EffectData.Params.GetFloat(1),
        DamageType = TypeConverter.ToEnum(param.EffectData.Params.GetString(2), Elemental.Physical),
        NoCrit = param.NonCrit,
        Dodgeable = dodgeable,
        Position = param.Origin,
        FloatingTextChannel = (param.EffectSource as SimpleSkill)?.Data.FloatingTextChannel ?? 0,
    };
}
