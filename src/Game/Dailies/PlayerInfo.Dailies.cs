/*
 * Reads and changes the player's saved state of the daily gifts and the login calendar. Gifts run
 * in cycles: StartNewDailyGiftCycle stamps the time and empties the offers, AddDailyGiftOffers
 * fills them, and two counters per gift rise until the cycle has expired. The calendar is a count
 * of claimed days plus the time of the last claim, and a claim has to change both. Methods that
 * change something save it at once.
 */
namespace Game;

// The gifts of the day and the login calendar.
public partial class PlayerInfo
{
    /// <summary>The gift, and how often it was claimed in this cycle.</summary>
    public event Action<int, int>? OnDailyGiftClaimedEvent;

    /// <summary>
    /// The live object, not a copy: whoever changes it must call SaveDailyGift afterwards.
    /// </summary>
    public PlayerDataDailyGift GetDailyGiftSaveData() => PlayerData.DailyGift;
    public DateTime GetDailyGiftCycleStartTime() => TypeConverter.ConvertEpochToDateTime(PlayerData.DailyGift.CycleStartTime);
    public IReadOnlyList<int> GetDailyGiftOfferIds() => PlayerData.DailyGift.GiftIds.ConvertAll(offer => offer.GiftId);
    public bool IsDailyGiftEmpty() => PlayerData.DailyGift.GiftIds.Count == 0;

    /// <summary>Begins now, without any gifts.</summary>
    public void StartNewDailyGiftCycle()
    {
        PlayerData.DailyGift.CycleStartTime = GetTimeNowInLong();
        PlayerData.DailyGift.GiftIds.Clear();
        SaveDailyGift();
    }

    /// <summary>Also before the first cycle.</summary>
    public bool IsDailyGiftCycleExpired() => PlayerData.DailyGift.CycleStartTime == 0 || GetDailyGiftRemainTimeUntilNextRefresh() == TimeSpan.Zero;

    /// <summary>
    /// IsDailyGiftCycleExpired compares with exactly zero, so an overdue cycle must not come out
    /// negative: 24 hours less 25 passed has to give zero, not -1 hour.
    /// </summary>
    public TimeSpan GetDailyGiftRemainTimeUntilNextRefresh() =>
        NeverNegative(TimeSpan.FromHours(GlobalConfigs.DailyGiftCycleDurationInHours) - GetTimePassedSince(PlayerData.DailyGift.CycleStartTime));

    public void AddDailyGiftOffers(List<DailyGiftData> giftDatas)
    {
        // Appends without looking for ids already offered. Look-ups take the first match, so a
        // second entry with the same id would never be counted; start a new cycle before offering
        // a gift again.
        PlayerData.DailyGift.GiftIds.AddRange(giftDatas.Select(gift => new DailyGiftProgress { GiftId = gift.Id }));
        SaveDailyGift();
    }

    public bool TryGetDailyGiftOfferProgress(int giftId, [NotNullWhen(true)] out DailyGiftProgress? offer)
    {
        offer = PlayerData.DailyGift.GiftIds.Find(offer => offer.GiftId == giftId);
        return offer is not null;
    }

    /// <summary>Both are 0 for a gift that isn't offered.</summary>
    public void GetDailyGiftOfferStatus(int giftId, out int progress, out int claimed) =>
        (progress, claimed) = TryGetDailyGiftOfferProgress(giftId, out var offer) ? (offer.Progress, offer.ClaimedCount) : (0, 0);

    public int GetDailyGiftOfferProgress(int giftId) => TryGetDailyGiftOfferProgress(giftId, out var offer) ? offer.Progress : 0;
    public int GetDailyGiftOfferClaimedCount(int giftId) => TryGetDailyGiftOfferProgress(giftId, out var offer) ? offer.ClaimedCount : 0;

    /// <summary>One more advert was watched for it.</summary>
    public int IncreaseDailyGiftOfferProgress(int giftId)
    {
        // A gift that isn't offered gives 0, and nothing is saved.
        if (!TryGetDailyGiftOfferProgress(giftId, out var offer)) return 0;
        offer.Progress++;
        SaveDailyGift();
        return offer.Progress;
    }

    public int IncreaseDailyGiftClaimedCount(int giftId)
    {
        if (!TryGetDailyGiftOfferProgress(giftId, out var offer)) return 0;
        offer.ClaimedCount++;
        SaveDailyGift();
        // Raised after the count has risen and been saved, so listeners that ask PlayerInfo get
        // the new value. A gift that isn't offered raises nothing.
        OnDailyGiftClaimedEvent?.Invoke(giftId, offer.ClaimedCount);
        return offer.ClaimedCount;
    }

    public void SaveDailyGift() => SavePlayerData();

    /// <summary>How many of the calendar's rewards were claimed.</summary>
    public int GetDailyLoginDay() => PlayerData.DailyLoginDay;
    /// <summary>
    /// True from the seventh claim on. The 7 is fixed here, so a calendar of another length needs
    /// this changed along with the default _lastDay of DailyLoginCTA.
    /// </summary>
    public bool IsDailyLoginAllClaimed() => PlayerData.DailyLoginDay > 6;
    public DateTime GetDailyLoginLastClaimedTime() => TypeConverter.ConvertEpochToDateTime(PlayerData.DailyLoginLastClaimedTime);
    /// <summary>
    /// A time of 0 stands for no claim yet; ClearDailyLoginSave brings that back.
    /// </summary>
    public bool IsDailyLoginFirstClaim() => PlayerData.DailyLoginLastClaimedTime == 0;
    /// <summary>A clock that went back gives no second claim.</summary>
    public bool WasDailyLoginClaimedToday() => NetworkTime.TimeNow.Date <= GetDailyLoginLastClaimedTime().Date;

    public void UpdateDailyLoginLastClaimedTime()
    {
        PlayerData.DailyLoginLastClaimedTime = GetTimeNowInLong();
        SaveDailyLogin();
    }

    /// <summary>
    /// Doesn't touch the time of the claim. Without UpdateDailyLoginLastClaimedTime the next day
    /// would be ready at once.
    /// </summary>
    public void IncreaseDailyLoginDay()
    {
        PlayerData.DailyLoginDay++;
        SaveDailyLogin();
    }

    public void ClearDailyLoginSave()
    {
        PlayerData.DailyLoginLastClaimedTime = PlayerData.DailyLoginDay = 0;
        SaveDailyLogin();
    }

    /// <summary>For testers: today's claim was yesterday's.</summary>
    public void CheatDailyLoginTimeByDay()
    {
        // The time is kept in seconds, so a day is 86400. The count of days stays, which lets the
        // next leaf open.
        PlayerData.DailyLoginLastClaimedTime -= (long)TimeSpan.FromDays(1).TotalSeconds;
        SaveDailyLogin();
    }

    public void SaveDailyLogin() => SavePlayerData();
}
