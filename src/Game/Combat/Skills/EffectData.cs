namespace Game.Combat.SkillSystem;

/// <summary>One effect of a skill.</summary>
public class EffectData(string type, string tag, string successChance, string hitVfx, IEnumerable<string> parameters)
{
    /// <summary>In upper case.</summary>
    public string Type { get; } = type.ToUpperInvariant();
    /// <summary>In lower case.</summary>
    public string Tag { get; } = tag.ToLowerInvariant();
    public float SuccessChance { get; } = TypeConverter.ToFloat(successChance, 1);
    public string HitVfxName { get; } = hitVfx;
    public EffectParams Params { get; } = new(parameters.ToArray());
}
