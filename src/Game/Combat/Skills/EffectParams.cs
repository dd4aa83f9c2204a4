namespace Game.Combat.SkillSystem;

/// <summary>The parameter texts of an effect. What is missing reads as 0, as an empty text or as the given default.</summary>
public class EffectParams(IReadOnlyList<string> parameters)
{
    public int Count => parameters.Count;

    public string GetString(int index) => index < parameters.Count ? parameters[index] : "";
    public float GetFloat(int index) => index < parameters.Count ? TypeConverter.ParseFloat(parameters[index]) : 0;
    public int GetInt(int index) => index < parameters.Count ? TypeConverter.ParseInt(parameters[index]) : 0;
    public bool GetBool(int index, bool defaultValueIfEmpty) => TypeConverter.ToBool(GetString(index), defaultValueIfEmpty);
}
