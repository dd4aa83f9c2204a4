/*
 * Reads a trigger's parameters by position and turns them into typed values. Most getters go
 * through GetString, which makes a missing parameter look like an empty one, and hand their
 * default to TypeConverter.
 */
namespace Game.Combat.SkillSystem;

/// <summary>A trigger word and its parameters, by position.</summary>
public class ValueParams(string[] values)
{
    public int Count => values.Length;

    public string GetString(int index) => index < values.Length ? values[index] : "";

    /// <summary>
    /// An empty parameter takes the default just as a missing one does.
    /// </summary>
    public string GetString(int index, string defaultValue)
    {
        var value = GetString(index);
        return value.Length == 0 ? defaultValue : value;
    }

    public int GetInt(int index, int defaultValue = 0) => TypeConverter.ToInt(GetString(index), defaultValue);
    /// <summary>Unlike <see cref="GetInt"/>, refuses a parameter that is there but empty.</summary>
    public float GetFloat(int index) => index < values.Length ? TypeConverter.ParseFloat(values[index]) : 0;
    public float GetFloat(int index, float defaultValue) => TypeConverter.ToFloat(GetString(index), defaultValue);
    public bool GetBool(int index, bool defaultValue) => TypeConverter.ToBool(GetString(index), defaultValue);
    public T GetEnum<T>(int index, T defaultValue) where T : struct, Enum => TypeConverter.ToEnum(GetString(index), defaultValue);

    public string[] GetTags(int index)
    {
        var value = GetString(index);
        // Splitting "" would give one empty tag, hence the empty array; "a,b" gives two tags.
        return value.Length == 0 ? [] : value.Split(',');
    }
}
