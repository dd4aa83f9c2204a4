namespace Game.Combat;

/// <summary>The player's own stats, to be read only.</summary>
public class KingdomPlayerStatHolder : Component, IStatHolder
{
    public Stat Get(StatName statName) => Globals.PlayerInfo.GetStat((int)statName) ?? new(0, 0);
    public void Set(StatName statName, Stat stat) => Log.Error("Cannot set KingdomPlayerStatHolder, uses Get and set value!");
}
