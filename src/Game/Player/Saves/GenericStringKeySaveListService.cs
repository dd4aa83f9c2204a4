/*
 * Works on the given list itself, so a change is at once in the record that holds it. Reads find
 * their entry through TryGetKeySave; writes go through Set, which changes the entry found or
 * appends one. Times share the text form of the numbers, as epoch values.
 */
namespace Game;

/// <summary>Reads and writes such a list as numbers and times. A value that is changed keeps its place.</summary>
public class GenericStringKeySaveListService(GenericStringKeySaveList save)
{
    readonly GenericStringKeySaveList _save = save;

    public bool TryGetKeySave(string key, [NotNullWhen(true)] out GenericStringKeySave? found)
    {
        found = _save.Saves.Find(entry => entry.Key == key);
        return found is not null;
    }

    public int GetIntValue(string key, int defaultValue) => TryGetKeySave(key, out var found) ? TypeConverter.ToInt(found.Value, defaultValue) : defaultValue;
    public void SetIntValue(string key, int value) => Set(key, value);
    /// <summary>
    /// A missing key counts from 0: adding 3 stores "3".
    /// </summary>
    public void AddIntValue(string key, int valueToAdd) => Set(key, GetIntValue(key, 0) + valueToAdd);

    /// <summary>
    /// The default stands only for a missing key; text that is no whole number throws.
    /// </summary>
    public DateTime GetDateTimeValue(string key, DateTime defaultValue) =>
        TryGetKeySave(key, out var found) ? TypeConverter.ConvertEpochToDateTime(long.Parse(found.Value, CultureInfo.InvariantCulture)) : defaultValue;

    public DateTime SetDateTimeValue(string key, DateTime value)
    {
        Set(key, TypeConverter.ConvertDateTimeToEpoch(value));
        return value;
    }

    public bool Remove(string key) => TryGetKeySave(key, out var found) && _save.Saves.Remove(found);

    void Set(string key, long value)
    {
        // The culture must match the one GetDateTimeValue parses with.
        var text = value.ToString(CultureInfo.InvariantCulture);
        if (TryGetKeySave(key, out var found)) found.Value = text;
        else _save.Saves.Add(new(key, text));
    }
}
