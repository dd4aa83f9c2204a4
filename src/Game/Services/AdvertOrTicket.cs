namespace Game.Combat;

/// <summary>A reward for an advert. Who owns a ticket spends it instead and needn't watch.</summary>
static class AdvertOrTicket
{
    /// <param name="closed">Always, after the reward if there was one.</param>
    public static void Earn(string placement, Action reward, Action closed)
    {
        if (!Globals.PlayerInfo.TryUsingAdsTicket())
        {
            AdsService.ShowRewardAds(reward, _ => closed(), placement);
            return;
        }
        reward();
        closed();
    }
}
