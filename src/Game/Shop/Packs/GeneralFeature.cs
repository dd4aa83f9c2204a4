/*
 * Gives the newbie pack and the chain pack fixed numbers.
 */
namespace Game.Data;

public enum GeneralFeature
{
    NewbiePack = 0,
    ChainPack = 1,
}
