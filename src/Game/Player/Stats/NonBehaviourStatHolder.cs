namespace Game;

/// <summary>The stats of something that is no object of a scene.</summary>
public class NonBehaviourStatHolder : IStatHolder
{
    readonly Dictionary<StatName, Stat> _stats = [];

    public Stat Get(StatName statName)
    {
        if (_stats.TryGetValue(statName, out var stat)) return stat;
        return _stats[statName] = new Stat(0, (int)statName, null, statName.ToString(), Database.GetStat(statName).CpModifier);
    }

    public void Set(StatName statName, Stat stat) => _stats[statName] = stat;
}
