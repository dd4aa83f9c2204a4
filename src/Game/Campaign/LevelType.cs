/*
 * Kinds of a Campaign, which has None unless one is given.
 */
namespace Game;

public enum LevelType
{
    None = 0,
    Easy = 1,
    Hard = 2,
}
