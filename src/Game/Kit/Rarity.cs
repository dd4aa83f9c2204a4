/*
 * Ranks that rise from 0 to 8, so casting to int orders them.
 */
namespace Game.Constant;

public enum Rarity
{
    Common = 0,
    Uncommon = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
    Mystic = 5,
    Chaotic = 6,
    Godly = 7,
    Immortal = 8,
}
