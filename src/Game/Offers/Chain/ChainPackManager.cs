namespace Game.Offers;

/// <summary>The chains of gifts. Each begins once, in the visit that announces it, and never again.</summary>
static class ChainPackManager
{
    public static void Begin()
    {
        var player = Globals.PlayerInfo;
        player.CheckChainPackExpired();
        player.SaveChainPack();
        var due = HomeOffers.Of(GeneralFeature.ChainPack).FindAll(offer => !player.ChainPackContainsGroup(offer.GroupID) && HomeOffers.IsDue(offer));
        if (due.Count > 0) UnlockPopup.Instance?.ShowEventUnlockPopup(EventIds.ChainPack, nameof(UINameType.Page_ChainPackPopup), null, screen =>
        {
            foreach (var offer in due) player.ChainPackInitialize(offer.GroupID, offer.Duration);
            player.SaveChainPack();
            screen.Require<ChainPackPopup>().ShowDefault(0);
        });
    }
}
