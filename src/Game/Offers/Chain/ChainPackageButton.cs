/*
 * Tells the offer button, from the player's chains, whether to show, whether to hint at news and
 * what time remains.
 */
namespace Game.Offers;

/// <summary>The button of the chains of gifts.</summary>
public sealed class ChainPackageButton : OfferButton
{
    static PlayerInfo Player => Globals.PlayerInfo;

    protected override bool HasSomething => Player.HasUnclaimedChainPack();
    protected override bool HasNews => Player.IsChainPackEnableNotify();
    protected override string Time => Countdown(Player.ChainPackGetRemainingTime());
}
