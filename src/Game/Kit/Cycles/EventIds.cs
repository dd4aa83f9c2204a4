/*
 * Holds event ids as constants; EventProcessor compares ids exactly, case included.
 */
namespace _Game.Events.Model;

public static class EventIds
{
    public const string BattlePass = "battle_pass", NewbiePackage = "newbie_package", ChainPack = "chain_pack";
}
