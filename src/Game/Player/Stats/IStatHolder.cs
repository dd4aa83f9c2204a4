namespace Game;

/// <summary>Whoever has stats. A stat that was never set comes into being when it is asked for.</summary>
public interface IStatHolder
{
    Stat Get(StatName statName);
    void Set(StatName statName, Stat stat);
}
