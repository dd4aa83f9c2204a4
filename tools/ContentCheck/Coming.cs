namespace Mislaid.ContentCheck;

/// <summary>
/// Knows the templates, data assets and effects. The tables were written before much of the game: what they name
/// already, but arrives with a later feature, stands in that feature's file of the folder "Coming", below what it waits
/// for. An entry that has arrived, or that nothing names any more, is a finding.
/// </summary>
sealed class Coming
{
    static readonly (string File, string WaitsFor, string[] Keys)[] All = [.. typeof(Coming).Assembly.GetManifestResourceNames().Order().Select(Read)];

    readonly HashSet<string> _named = [];

    public static string Summary => $"{All.Sum(entry => entry.Keys.Length)} of its names still wait for {string.Join(", ", All.Select(entry => entry.WaitsFor))}.";

    public bool Has(string key)
    {
        _named.Add(key);
        return IsThere(key) || All.Any(entry => entry.Keys.Contains(key));
    }

    public void Check(DataReport report)
    {
        foreach (var (file, key) in All.SelectMany(entry => entry.Keys.Select(key => (entry.File, key))))
        {
            if (IsThere(key)) report($"tools/ContentCheck/Coming/{file}", 0, key, "has arrived: take it out of the list");
            else if (!_named.Contains(key)) report($"tools/ContentCheck/Coming/{file}", 0, key, "is no longer named by any table: take it out of the list");
        }
    }

    static bool IsThere(string key) =>
        key.StartsWith("Effects/") ? EffectFactory.Has(key["Effects/".Length..])
        // Some are asked for with the ending that the tables' tool gave them.
        : Templates.Has(key) || Templates.Has(key + ".prefab") || Assets.Text(key) != null;

    static (string File, string WaitsFor, string[] Keys) Read(string file)
    {
        using var reader = new StreamReader(typeof(Coming).Assembly.GetManifestResourceStream(file)!);
        var lines = reader.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return (file, lines[0], lines[1..]);
    }
}
