namespace Game.EventDungeon;

public enum EventDungeonType
{
    /// <summary>A gold cave: its gold is shaken out of the monsters.</summary>
    Type_1 = 1,
    Type_2 = 2,
}
