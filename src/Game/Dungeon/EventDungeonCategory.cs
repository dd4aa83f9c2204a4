namespace Game.EventDungeon;

/// <summary>The kinds of dungeon that code asks for by name.</summary>
public enum EventDungeonCategory
{
    undefined = 0,
    Dungeon_Challenge = 1,
    Elemental_Trial = 2,
}
