/*
 * Sorts the daily events; only Dungeon and Challenge have an entry button and a menu.
 */
namespace Game;

public enum EventType
{
    Dungeon = 0,
    Challenge = 1,
    Arena = 2,
}
