namespace Game.DailyGift;

/// <summary>
/// The gifts of twelve hours: one of each group, opened one after the other. The profile holds them; each screen has a
/// service of its own, and a cycle that has ended is noticed when one of them looks.
/// </summary>
public sealed class DailyGiftService
{
    List<DailyGiftData> _currentDailyGifts = [];

    /// <summary>Its rewards were shown.</summary>
    public event Action<DailyGiftData>? OnClaimedEvent;
    /// <summary>An advert was counted; true when a ticket took its place.</summary>
    public event Action<DailyGiftData, bool>? OnWatchAdsSuccessEvent;

    static PlayerInfo Player => Globals.PlayerInfo;

    public void UpdateNRefresh()
    {
        if (Player.IsDailyGiftCycleExpired() || Player.IsDailyGiftEmpty()) RefreshNewDailyGift();
        else LoadDailyGift();
    }

    public void RefreshNewDailyGift()
    {
        var drawn = DivineDailyGiftByGroup().Select(static group => group[Rng.Range(0, group.Count)]).OrderBy(static gift => gift.Order).ToList();
        Player.StartNewDailyGiftCycle();
        Player.AddDailyGiftOffers(drawn);
        _currentDailyGifts = drawn;
    }

    public void LoadDailyGift() => _currentDailyGifts = [.. Player.GetDailyGiftOfferIds().Select(Database.AllDailyGifts.GetValueOrDefault).OfType<DailyGiftData>()];

    public IReadOnlyCollection<DailyGiftDisplayData> GetDailyGiftDisplayDatas()
    {
        var gifts = new List<DailyGiftDisplayData>();
        var isLocked = false;
        foreach (var gift in _currentDailyGifts)
        {
            var shown = Display(gift, isLocked);
            gifts.Add(shown);
            isLocked |= shown.ClaimedCount < 1;
        }
        return gifts;
    }

    public DailyGiftDisplayData? GetDailyGiftDisplayData(int id, bool isLocked) =>
        _currentDailyGifts.Find(gift => gift.Id == id) is { } gift ? Display(gift, isLocked) : null;

    /// <summary>Whether the next gift can be taken without another advert.</summary>
    public bool AnyFreeClaimable() => GetDailyGiftDisplayDatas().FirstOrDefault(static gift => gift.ClaimedCount < gift.Data.MaxPerDay) is { } next && next.Progress >= next.Data.AdsRequire;

    public TimeSpan GetRemainTime() => Player.GetDailyGiftRemainTimeUntilNextRefresh();

    /// <summary>An advert, or a ticket in its place.</summary>
    public void WatchAds(DailyGiftData gift)
    {
        if (StateOf(gift) != DailyGiftDisplayData.State.AdsRequire) return;
        var (cycle, isLast) = (Player.GetDailyGiftCycleStartTime(), Player.GetDailyGiftOfferProgress(gift.Id) + 1 >= gift.AdsRequire);
        AdvertOrTicket.Earn("dailygift", withTicket =>
        {
            if (cycle == Player.GetDailyGiftCycleStartTime()) Count(gift, withTicket);
            // The next gifts came during the advert. It was watched for this one.
            else if (isLast) Give(gift);
        });
    }

    public void IncreaseProgressNClaim(DailyGiftData gift)
    {
        if (Player.IncreaseDailyGiftOfferProgress(gift.Id) >= gift.AdsRequire) Claim(gift);
    }

    /// <summary>Does nothing for a gift that can't be taken now: the cycle may have ended under an open page.</summary>
    public void Claim(DailyGiftData gift)
    {
        if (StateOf(gift) != DailyGiftDisplayData.State.Claimable) return;
        Player.IncreaseDailyGiftClaimedCount(gift.Id);
        Give(gift);
    }

    void Give(DailyGiftData gift) => RewardManager.Instance.Reward(gift.Rewards.GetReward(), _ => OnClaimedEvent?.Invoke(gift), "daily_gift", claim: true, showRewardPopup: true);

    void Count(DailyGiftData gift, bool withTicket)
    {
        IncreaseProgressNClaim(gift);
        OnWatchAdsSuccessEvent?.Invoke(gift, withTicket);
    }

    DailyGiftDisplayData.State? StateOf(DailyGiftData gift)
    {
        LoadDailyGift();
        return GetDailyGiftDisplayDatas().FirstOrDefault(shown => shown.Data.Id == gift.Id)?.CurrentState;
    }

    static DailyGiftDisplayData Display(DailyGiftData gift, bool isLocked)
    {
        Player.GetDailyGiftOfferStatus(gift.Id, out var progress, out var claimed);
        var state = isLocked ? DailyGiftDisplayData.State.Locked
            : claimed >= gift.MaxPerDay ? DailyGiftDisplayData.State.Claimed
            : progress >= gift.AdsRequire ? DailyGiftDisplayData.State.Claimable : DailyGiftDisplayData.State.AdsRequire;
        return new() { Data = gift, Progress = progress, ClaimedCount = claimed, CurrentState = state };
    }

    static IEnumerable<List<DailyGiftData>> DivineDailyGiftByGroup() =>
        Database.AllDailyGifts.Values.Where(static gift => gift.IsUnlocked()).GroupBy(static gift => gift.GroupId).Select(static group => group.ToList());
}
