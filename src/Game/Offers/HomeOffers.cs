namespace Game.Offers;

/// <summary>Begins offers at home when the player has come far enough, and announces them. Without a network there is no store, and nothing begins.</summary>
public sealed class HomeOffers : Component
{
    protected override void OnStart() => Run(async () =>
    {
        await Frame.Until(static () => NetworkTime.FirstChecked);
        if (!NetworkTime.HasInternetConnection)
        {
            Log.Warning("No internet connection");
            return;
        }
        NewbieManager.Begin();
        ChainPackManager.Begin();
        OfferButton.RefreshAll();
    });

    internal static bool IsDue(GeneralPackData offer) => offer.Unlock_Chapter <= 0 || Globals.PlayerInfo.GetMainCampaignProgress() >= offer.Unlock_Chapter;
    internal static List<GeneralPackData> Of(GeneralFeature feature) => Database.AllGeneralPackData.GetValueOrDefault(feature) ?? [];
}
