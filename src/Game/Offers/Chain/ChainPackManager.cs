namespace Game.Offers;

/// <summary>The chains of gifts. Each begins once, and never again.</summary>
static class ChainPackManager
{
    public static void Begin()
    {
        var player = Globals.PlayerInfo;
        var due = HomeOffers.Of(GeneralFeature.ChainPack).FindAll(offer => !player.ChainPackContainsGroup(offer.GroupID) && HomeOffers.IsDue(offer));
        foreach (var offer in due) player.ChainPackInitialize(offer.GroupID, offer.Duration);
        player.CheckChainPackExpired();
        player.SaveChainPack();
        if (due.Count > 0) UnlockPopup.Instance?.ShowEventUnlockPopup(EventIds.ChainPack, nameof(UINameType.Page_ChainPackPopup), null);
    }
}
