/*
 * Feeds OfferButton from the player's welcomes: the button stays until IsNewbieDone, and Countdown
 * turns the remaining seconds into its text.
 */
namespace Game.Offers;

/// <summary>The button of the warm welcomes.</summary>
public sealed class NewbiePackageButton : OfferButton
{
    static PlayerInfo Player => Globals.PlayerInfo;

    protected override bool HasSomething => !Player.IsNewbieDone();
    protected override bool HasNews => Player.IsNewbieEnableNotify();
    protected override string Time => Countdown(Player.NewbieGetRemainingTime());
}
