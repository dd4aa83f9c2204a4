/*
 * Holds one small value as text, under the key that finds it.
 */
namespace Game;

public class GenericStringKeySave(string key, string value)
{
    public string Key { get; set; } = key;
    public string Value { get; set; } = value;
}
