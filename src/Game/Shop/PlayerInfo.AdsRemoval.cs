namespace Game;

// Adverts bought away for a time that counts from the latest purchase, and the discounts that come and go until then.
public partial class PlayerInfo
{
    /// <summary>An offer that removes adverts was bought.</summary>
    public event Action? OnAdsRemovalPurchasedEvent;
    public void InvokeAdsRemovalPurchasedEvent() => OnAdsRemovalPurchasedEvent?.Invoke();

    /// <summary>Whether the pack removes adverts and was ever bought.</summary>
    public bool IsAdsRemoval1Pack(ShopPackData pack, [NotNullWhen(true)] out PlayerDataShopPack? history)
    {
        history = null;
        return IAPManager.IsAdsRemoval1(pack.IapProductId) && TryGetShopPackHistory(pack.Id, out history);
    }

    public bool InAdsRemoval1() => Database.AllShopPacks.Values.Any(pack =>
        IsAdsRemoval1Pack(pack, out var history) && history.TotalClaimCount > 0 && GetRemainDurationAdsRemoval1(pack, history) > TimeSpan.Zero);

    /// <summary>Of the purchase that lasts longest; zero when none is in force.</summary>
    public TimeSpan GetRemainDurationAdsRemoval1()
    {
        var longest = TimeSpan.Zero;
        foreach (var pack in Database.AllShopPacks.Values)
            if (IsAdsRemoval1Pack(pack, out var history) && GetRemainDurationAdsRemoval1(pack, history) is var remain && remain > longest) longest = remain;
        return longest;
    }

    /// <summary>
    /// The discount that is on now: 0 for none, else 1 or 2. The first question on a new day may begin the next one, and it
    /// runs from that moment: ask when the offer is shown, not in every frame.
    /// </summary>
    public int GetAdsRemoval1OfferType()
    {
        if (GlobalConfigs.IsDeveloperMode) return Rng.Range(0, 3);
        if (GetMainCampaignProgress() < GlobalConfigs.AdsRemovalDiscount1AppearAtChapter) return 0;
        if (PlayerData.AdsRemovalAppearTime == 0) return Enter(0);

        var appeared = TypeConverter.ConvertEpochToDateTime(PlayerData.AdsRemovalAppearTime);
        var days = Math.Abs((NetworkTime.TimeNow.Date - appeared.Date).Days);
        var hours = Math.Abs((NetworkTime.TimeNow - appeared).TotalHours);
        return PlayerData.AdsRemovalLastOfferType switch
        {
            0 => days < GlobalConfigs.AdsRemovalDiscount1AppearDelayInDays ? 0 : Enter(1),
            1 when days >= GlobalConfigs.AdsRemovalDiscount2AppearDelayAfter1InDays => Enter(2),
            1 => hours < GlobalConfigs.AdsRemovalDiscount1DurationInHours ? 1 : 0,
            2 when days >= GlobalConfigs.AdsRemovalDiscountCycleInDays => Enter(0),
            2 => hours < GlobalConfigs.AdsRemovalDiscount2DurationInHours ? 2 : 0,
            _ => 0,
        };

        int Enter(int type)
        {
            SetAdsRemovalOfferState(type);
            return type;
        }
    }

    public void SetAdsRemovalOfferState(int type)
    {
        PlayerData.AdsRemovalLastOfferType = type;
        PlayerData.AdsRemovalAppearTime = GetTimeNowInLong();
        SavePlayerData();
    }

    /// <summary>Moves the discounts on like <see cref="GetAdsRemoval1OfferType"/>.</summary>
    public bool ShouldShowAdsRemoval1Discount2() => GetAdsRemoval1OfferType() == 2;

    /// <summary>Until the discount ends; zero when it is over or there is none.</summary>
    public TimeSpan GetAdsRemovalDiscountRemainTime(int offerType)
    {
        var hours = offerType switch
        {
            1 => GlobalConfigs.AdsRemovalDiscount1DurationInHours,
            2 => GlobalConfigs.AdsRemovalDiscount2DurationInHours,
            _ => 0,
        };
        return hours == 0 ? TimeSpan.Zero : NeverNegative(TimeSpan.FromHours(hours) - GetTimePassedSince(PlayerData.AdsRemovalAppearTime));
    }

    public string GetAdsRemoval1ProductIdFromDiscount(int discount) => discount switch
    {
        1 => "offer_ad_removal_1_1_nc",
        2 => "offer_ad_removal_1_2_nc",
        _ => "offer_ad_removal_1_0_nc",
    };

    /// <summary>Always zero: the first discount has no wait of its own.</summary>
    public TimeSpan GetTimeSpanFromAdsRemoval1Discount1Appear() => TimeSpan.Zero;

    static TimeSpan GetRemainDurationAdsRemoval1(ShopPackData pack, PlayerDataShopPack history)
    {
        var days = pack.IapProductId == "offer_ad_removal_1" ? GlobalConfigs.AdsRemoval1DurationInDays : GlobalConfigs.AdsRemoval1DurationInDays_New;
        return TimeSpan.FromDays(days) - GetTimePassedSince(history.ClaimLatestTime);
    }
}
