namespace Game;

/// <summary>A reward for an advert. Who owns a ticket spends it instead and needn't watch.</summary>
static class AdvertOrTicket
{
    /// <param name="closed">Always, after the reward if there was one.</param>
    public static void Earn(string placement, Action reward, Action? closed = null) => Earn(placement, _ => reward(), closed);

    /// <param name="reward">Learns whether a ticket paid for it.</param>
    public static void Earn(string placement, Action<bool> reward, Action? closed = null)
    {
        if (!Globals.PlayerInfo.TryUsingAdsTicket())
        {
            AdsService.ShowRewardAds(() => Give(withTicket: false), _ => closed?.Invoke(), placement);
            return;
        }
        Give(withTicket: true);
        closed?.Invoke();

        void Give(bool withTicket)
        {
            reward(withTicket);
            // It may not be offered a second time.
            SaveManager.Instance.ContinueSaveLocal();
        }
    }
}
