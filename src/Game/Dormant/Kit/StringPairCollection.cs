namespace Game;

/// <summary>A data asset of texts by key; blanks around keys and their letter case don't matter.</summary>
public sealed class StringPairCollection
{
    public List<Pair> _stringPairs = [];

    public readonly record struct Pair(string Key, string Value);

    public string? GetValue(string key)
    {
        foreach (var pair in _stringPairs)
            if (pair.Key.Trim().Equals(key.Trim(), StringComparison.OrdinalIgnoreCase)) return pair.Value;
        return null;
    }
}
