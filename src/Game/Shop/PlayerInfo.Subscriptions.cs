namespace Game;

// The two cards, each for a month or for life, and what they open on the board.
public partial class PlayerInfo
{
    /// <summary>The subscription's id, and how long it lasts altogether.</summary>
    public event Action<int, TimeSpan>? OnSubscribedEvent;
    public event Action<int>? OnSubscriptionDailyClaimedEvent;

    // 0 when the shop has no such card: it is never active then.
    public int SubscriptionIdCardLifeTime { get; private set; }
    public int SubscriptionIdCardMonthly { get; private set; }
    public int SubscriptionIdMidasLifeTime { get; private set; }
    public int SubscriptionIdMidasMonthly { get; private set; }

    /// <summary>Learns the cards' subscriptions from the shop, and listens for the bundle that holds both.</summary>
    public void InitializeSubscriptions()
    {
        SubscriptionIdCardLifeTime = IdOf(GlobalConfigs.PackIdCardLifeTime);
        SubscriptionIdCardMonthly = IdOf(GlobalConfigs.PackIdCardMonthly);
        SubscriptionIdMidasLifeTime = IdOf(GlobalConfigs.PackIdMidasLifeTime);
        SubscriptionIdMidasMonthly = IdOf(GlobalConfigs.PackIdMidasMonthly);
        Database.AllShopPacks.GetValueOrDefault(GlobalConfigs.PackIdCardNMidasBundle)?.OnClaimed.Subscribe(static _ =>
        {
            Database.AllShopPacks[GlobalConfigs.PackIdCardLifeTime].Subscribe();
            Database.AllShopPacks[GlobalConfigs.PackIdMidasLifeTime].Subscribe();
        }).AddTo(_disposableBag);

        static int IdOf(int packId) => Database.AllShopPacks.GetValueOrDefault(packId)?.SubscriptionId ?? 0;
    }

    /// <summary>Switches the better bench and recycle area. Only at scene changes: a run keeps what it began with.</summary>
    public void FetchSubscriptions()
    {
        CheckBenchPremium();
        CheckRecyclePremium();
    }

    public void CheckBenchPremium() => SetBenchPremium(InMidasSubscription());
    public void CheckRecyclePremium() => SetRecyclePremium(InMidasSubscription());
    public bool InMidasSubscription() => IsSubscribed(SubscriptionIdMidasMonthly) || IsSubscribed(SubscriptionIdMidasLifeTime);

    public bool IsBenchPremium() => PlayerData.BenchTier == 1;
    public bool IsRecyclePremium() => PlayerData.RecycleTier == 1;

    public void SetBenchPremium(bool premium)
    {
        PlayerData.BenchTier = premium ? 1 : 0;
        SavePlayerData();
    }

    public void SetRecyclePremium(bool premium)
    {
        PlayerData.RecycleTier = premium ? 1 : 0;
        SavePlayerData();
    }

    /// <summary>A running subscription gets longer, one that has ended begins anew. A beginning brings a daily bonus at once.</summary>
    public void AddSubscription(int subscriptionId, TimeSpan duration)
    {
        if (subscriptionId <= 0) return;
        var subscription = GetSubscriptionData(subscriptionId);
        if (subscription is null) PlayerData.Subscriptions.Add(subscription = new() { Id = subscriptionId });
        if (GetSubcriptionRemainDuration(subscription) > TimeSpan.Zero) subscription.DurationInMinutes += duration.TotalMinutes;
        else
        {
            subscription.LatestSubscriptionTime = GetTimeNowInLong();
            subscription.LatestDailyClaimTime = GetTimeNowSub1DayInLong();
            subscription.DurationInMinutes = duration.TotalMinutes;
        }
        SavePlayerData();
        OnSubscribedEvent?.Invoke(subscriptionId, subscription.Duration);
    }

    public SubscriptionData? GetSubscriptionData(int subscriptionId) => PlayerData.Subscriptions.Find(subscription => subscription.Id == subscriptionId);

    public bool IsSubscribed(int subscriptionId) => GetSubcriptionRemainDuration(subscriptionId) > TimeSpan.Zero;

    public TimeSpan GetSubcriptionRemainDuration(int subscriptionId) =>
        subscriptionId > 0 && GetSubscriptionData(subscriptionId) is { } subscription ? GetSubcriptionRemainDuration(subscription) : TimeSpan.Zero;

    /// <summary>Zero when it has ended.</summary>
    public TimeSpan GetSubcriptionRemainDuration(SubscriptionData subscription) =>
        NeverNegative(subscription.Duration - GetSubscriptionPassedTime(subscription));

    public TimeSpan GetSubscriptionPassedTime(SubscriptionData subscription) => GetTimePassedSince(subscription.LatestSubscriptionTime);

    /// <param name="timePassed">Since it last began.</param>
    /// <returns>Whether the player ever had it.</returns>
    public bool GetSubscriptionInfo(int subscriptionId, out bool isSubscribed, out TimeSpan timePassed)
    {
        var subscription = subscriptionId > 0 ? GetSubscriptionData(subscriptionId) : null;
        isSubscribed = subscription is not null && GetSubcriptionRemainDuration(subscription) > TimeSpan.Zero;
        timePassed = subscription is null ? TimeSpan.Zero : GetSubscriptionPassedTime(subscription);
        return subscription is not null;
    }

    /// <summary>Also true for a subscription that has ended: ask <see cref="IsSubscribed"/> as well.</summary>
    /// <param name="dayPassed">Midnights since the last claim.</param>
    public bool IsSubscriptionDailyClaimable(int subscriptionId, out bool isClaimedToday, out int dayPassed)
    {
        (isClaimedToday, dayPassed) = (false, 0);
        if (subscriptionId <= 0 || GetSubscriptionData(subscriptionId) is not { } subscription) return false;
        dayPassed = (NetworkTime.TimeNow.Date - TypeConverter.ConvertEpochToDateTime(subscription.LatestDailyClaimTime).Date).Days;
        isClaimedToday = dayPassed == 0;
        return dayPassed > 0;
    }

    public void SetSubscriptionDailyClaimTimeNow(int subscriptionId)
    {
        if (subscriptionId <= 0 || GetSubscriptionData(subscriptionId) is not { } subscription) return;
        subscription.LatestDailyClaimTime = GetTimeNowInLong();
        SavePlayerData();
        OnSubscriptionDailyClaimedEvent?.Invoke(subscriptionId);
    }

    // When the cards were offered.
    public bool WasSubscriptionShown() => PlayerData.FirstSubscriptionShownTime > 0;

    public void SetSubscriptionShown()
    {
        PlayerData.LatestSubscriptionShownTime = GetTimeNowInLong();
        if (!WasSubscriptionShown()) PlayerData.FirstSubscriptionShownTime = PlayerData.LatestSubscriptionShownTime;
        SavePlayerData();
    }

    // When the cards for life were offered for less.
    public bool IsSubscriptionCardDiscountShown() => PlayerData.LatestSubscriptionCardDiscountShownTime > 0;
    public bool IsSubscriptionMidasDiscountShown() => PlayerData.LatestSubscriptionMidasDiscountShownTime > 0;

    public TimeSpan GetSubscriptionCardDiscountShownTimePassed() =>
        IsSubscriptionCardDiscountShown() ? GetTimePassedSince(PlayerData.LatestSubscriptionCardDiscountShownTime) : TimeSpan.Zero;
    public TimeSpan GetSubscriptionMidasDiscountShownTimePassed() =>
        IsSubscriptionMidasDiscountShown() ? GetTimePassedSince(PlayerData.LatestSubscriptionMidasDiscountShownTime) : TimeSpan.Zero;

    /// <summary>
    /// How long a card for life costs less: for a day now and then, for players who have had the other one for some days.
    /// The first day begins when somebody asks.
    /// </summary>
    /// <param name="packId">The card at its usual price.</param>
    public TimeSpan GetLifeTimeDiscountRemain(int packId)
    {
        var isMidas = packId == GlobalConfigs.PackIdMidasLifeTime;
        var (isActive, afterDays, hours, other) = isMidas
            ? (GlobalConfigs.PackMidasLifeTimeDiscountActive, GlobalConfigs.PackMidasLifeTimeDiscountAfterDays, GlobalConfigs.PackMidasLifeTimeDiscountDurationInHours, SubscriptionIdCardLifeTime)
            : (GlobalConfigs.PackCardLifeTimeDiscountActive, GlobalConfigs.PackCardLifeTimeDiscountAfterDays, GlobalConfigs.PackCardLifeTimeDiscountDurationInHours, SubscriptionIdMidasLifeTime);
        GetSubscriptionInfo(other, out var hasOther, out var hadFor);
        if (!isActive || !hasOther || hadFor.TotalDays < afterDays) return TimeSpan.Zero;

        var duration = TimeSpan.FromHours(hours);
        if (!(isMidas ? IsSubscriptionMidasDiscountShown() : IsSubscriptionCardDiscountShown()))
        {
            if (isMidas) SetSubscriptionMidasDiscountShowTimeNow();
            else SetSubscriptionCardDiscountShowTimeNow();
            return duration;
        }
        var since = NeverNegative(isMidas ? GetSubscriptionMidasDiscountShownTimePassed() : GetSubscriptionCardDiscountShownTimePassed());
        return NeverNegative(duration - TimeSpan.FromTicks(since.Ticks % (duration + TimeSpan.FromDays(afterDays)).Ticks));
    }

    public void SetSubscriptionCardDiscountShowTimeNow()
    {
        PlayerData.LatestSubscriptionCardDiscountShownTime = GetTimeNowInLong();
        SavePlayerData();
    }

    public void SetSubscriptionMidasDiscountShowTimeNow()
    {
        PlayerData.LatestSubscriptionMidasDiscountShownTime = GetTimeNowInLong();
        SavePlayerData();
    }
}
