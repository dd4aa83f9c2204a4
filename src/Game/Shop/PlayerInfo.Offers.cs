/*
 * Keeps count of what the player took from the shop, per pack in PlayerDataShop and for energy in
 * PlayerData. Each pack has a total and a count for the current period, and the limits are checked
 * against both. The counts don't reset by themselves: CheckResetClaimCountNextDay and
 * CheckAndResetEnergyCounts must be called before the counts are read. Methods that change a count
 * save it at once.
 */
namespace Game;

// What the shop has sold: packs, and energy for the day.
public partial class PlayerInfo
{
    // The shop's periods. They aren't saved: each start of the game begins with all three due.
    public ShopRefreshTime ShopRefreshTimeByDay { get; } = new(RefreshType.Daily);
    public ShopRefreshTime ShopRefreshTimeByWeek { get; } = new(RefreshType.Weekly);
    /// <summary>
    /// The reset of a pack's count doesn't use these three; it asks ShopRefreshTime.BeginningOf and
    /// the pack's own latest claim.
    /// </summary>
    public ShopRefreshTime ShopRefreshTimeByMonth { get; } = new(RefreshType.Monthly);

    void InitializeOffers()
    {
        InitializeSubscriptions();
        FetchSubscriptions();
    }

    public bool TryGetShopPackHistory(int packId, [NotNullWhen(true)] out PlayerDataShopPack? history)
    {
        history = PlayerDataShop.ShopPackHistory.Find(entry => entry.Id == packId);
        return history is not null;
    }

    /// <summary>
    /// A new entry is added but not saved here; the callers below save after they have changed it.
    /// </summary>
    public PlayerDataShopPack GetOrAddShopPackHistory(int packId)
    {
        if (TryGetShopPackHistory(packId, out var history)) return history;
        PlayerDataShop.ShopPackHistory.Add(history = new() { Id = packId });
        return history;
    }

    /// <summary>Today's claims, once <see cref="CheckResetClaimCountNextDay"/> has seen the day.</summary>
    public int GetShopPackClaimCount(int packId) => TryGetShopPackHistory(packId, out var history) ? history.ClaimCount : 0;
    public int GetShopPackTotalClaimCount(int packId) => TryGetShopPackHistory(packId, out var history) ? history.TotalClaimCount : 0;
    /// <summary>
    /// A pack without a history is treated as claimed at time 0.
    /// </summary>
    public DateTime GetShopPackLatestClaimTime(int packId) => TypeConverter.ConvertEpochToDateTime(TryGetShopPackHistory(packId, out var history) ? history.ClaimLatestTime : 0);

    /// <summary>Counts as <see cref="GetShopPackClaimCount"/> does.</summary>
    public bool CanPurchaseShopPackToday(int packId, int maxPurchaseInDay, int maxPurchaseTotal) =>
        GetShopPackClaimCount(packId) < maxPurchaseInDay && GetShopPackTotalClaimCount(packId) < maxPurchaseTotal;

    /// <summary>Begins the pack's new day, or its new week or month, if there is one. Whoever reads its count calls this before.</summary>
    public void CheckResetClaimCountNextDay(int packId, RefreshType period = RefreshType.Daily)
    {
        // A count of 0 needs no reset, which spares a save. A claim made exactly at the period's
        // beginning belongs to the new period and stays counted. The total is left as it is.
        if (GetShopPackClaimCount(packId) != 0 && ShopRefreshTime.BeginningOf(period) > GetShopPackLatestClaimTime(packId)) ResetShopPackClaimCount(packId);
    }

    /// <summary>
    /// Doesn't touch ClaimLatestTime. The reset compares with that time, so a claim also needs
    /// UpdateShopPackLatestClaimTime, or the new count would be judged by an older claim.
    /// </summary>
    public void IncreaseShopPackClaimCount(int packId)
    {
        var history = GetOrAddShopPackHistory(packId);
        history.TotalClaimCount++;
        history.ClaimCount++;
        SaveShop();
    }

    public void UpdateShopPackLatestClaimTime(int packId)
    {
        GetOrAddShopPackHistory(packId).ClaimLatestTime = GetTimeNowInLong();
        SaveShop();
    }

    /// <summary>
    /// For a pack without a history nothing is created or saved.
    /// </summary>
    public void ResetShopPackClaimCount(int packId)
    {
        if (!TryGetShopPackHistory(packId, out var history)) return;
        history.ClaimCount = 0;
        SaveShop();
    }

    /// <summary>
    /// Clears the period's count too, so that it can't exceed the total.
    /// </summary>
    public void ResetShopPackTotalClaimCount(int packId)
    {
        if (!TryGetShopPackHistory(packId, out var history)) return;
        history.TotalClaimCount = history.ClaimCount = 0;
        SaveShop();
    }

    public int GetDailyEnergyPurchaseCountToday() => PlayerData.DailyEnergyPurchaseCount;
    public int GetDailyEnergyAdsRewardCountToday() => PlayerData.DailyEnergyAdsRewardCount;
    /// <summary>
    /// With a limit of 3, counts of 0, 1 and 2 still allow a purchase; at 3 it ends.
    /// </summary>
    public bool CanPurchaseEnergy() => PlayerData.DailyEnergyPurchaseCount < GlobalConfigs.MaxEnergyPurchasePerDay;
    public bool CanReceiveEnergyFromAds() => PlayerData.DailyEnergyAdsRewardCount < GlobalConfigs.MaxEnergyAdsReceivePerDay;

    public void IncreaseDailyEnergyPurchaseCount()
    {
        PlayerData.DailyEnergyPurchaseCount++;
        SaveDailyEnergy();
    }

    public void IncreaseDailyEnergyAdsRewardCount()
    {
        PlayerData.DailyEnergyAdsRewardCount++;
        SaveDailyEnergy();
    }

    /// <summary>Begins a new day for energy, if there is one.</summary>
    public bool CheckAndResetEnergyCounts()
    {
        if (!PlayerData.EnergyPurchaseTime.ShouldRefresh) return false;
        // Purchases and adverts share one refresh time, so both counts start again together, and
        // one save stores them with that time.
        PlayerData.DailyEnergyPurchaseCount = PlayerData.DailyEnergyAdsRewardCount = 0;
        PlayerData.EnergyPurchaseTime.SaveLastRefreshTime();
        SaveDailyEnergy();
        return true;
    }

    /// <summary>
    /// The energy counts are part of PlayerData, so the whole of it is saved.
    /// </summary>
    public void SaveDailyEnergy() => SavePlayerData();

    /// <param name="time">As the profile stores it.</param>
    static TimeSpan GetTimePassedSince(long time) => NetworkTime.TimeNow - TypeConverter.ConvertEpochToDateTime(time);
    static TimeSpan NeverNegative(TimeSpan time) => time > TimeSpan.Zero ? time : TimeSpan.Zero;
}
