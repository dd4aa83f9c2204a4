namespace Game;

/// <summary>The stats of a scene object.</summary>
public class SimpleStatHolder : Component, IStatHolder
{
    readonly Dictionary<StatName, Stat> _stats = [];

    /// <summary>What stats begin with that are not 0 at first.</summary>
    public IReadOnlyList<StatDefault> InitList { get; init; } = [];

    public Stat Get(StatName statName) => _stats.TryGetValue(statName, out var stat) ? stat : Create(statName);

    public void Set(StatName statName, Stat stat) => _stats[statName] = stat;

    // Apart from the look-up: its question would cost memory at every read of a stat.
    Stat Create(StatName statName)
    {
        var start = InitList.FirstOrDefault(entry => entry.StatName == statName).Value;
        return _stats[statName] = new Stat(start, (int)statName, null, statName.ToString(), Database.GetStat(statName).CpModifier);
    }

    public void TestLogStats()
    {
        foreach (var (name, stat) in _stats)
            if (stat.Value != 0) Log.Info($"{name}: {stat.Value}");
    }
}
