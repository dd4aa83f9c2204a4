namespace Game.Shop;

// How a pack reaches the player, whoever sells or gives it.
public partial class ShopPackData
{
    /// <summary>Gives the content and counts it. What the pack costs is paid before.</summary>
    public void Claim()
    {
        var rewards = RewardPack.GetReward();
        // Bars and icons tell enough of what was bought as such.
        var isShown = rewards.Count > 0 && Category is not (ShopCategory.TopUp or ShopCategory.TopUpGold or ShopCategory.TopUpAds or ShopCategory.Wish);
        RewardManager.Instance.Reward(rewards, null, GetPlacement(), claim: true, isShown);
        // The store may deliver on another day than that of the last claim.
        CheckResetClaimCountNextDay();
        PInfo.UpdateShopPackLatestClaimTime(Id);
        PInfo.IncreaseShopPackClaimCount(Id);
        Subscribe();
        PInfo.DeliverOffer(this);
        if (IsIap)
            foreach (var reward in rewards) QuestSystemManager.Instance.TrackShopIAPReceived(reward.Id, reward.Value, Category.ToString());
        OnClaimed.OnNext(this);
    }

    /// <summary>The source of its content and of what is paid for it, for the statistics.</summary>
    public string GetPlacement() => Id switch
    {
        GlobalConfigs.PackIdCardLifeTime or GlobalConfigs.PackIdCardLifeTimeDiscount => "card_lifetime",
        GlobalConfigs.PackIdCardMonthly => "card_monthy",
        GlobalConfigs.PackIdMidasLifeTime or GlobalConfigs.PackIdMidasLifeTimeDiscount => "card_midas_lifetime",
        GlobalConfigs.PackIdMidasMonthly => "card_midas_monthy",
        _ => Category switch
        {
            ShopCategory.TopUp or ShopCategory.TopUpGold or ShopCategory.TopUpAds => "shop_top_up",
            ShopCategory.ChapterPack => "chapter_pack",
            ShopCategory.SevenDayChallengeBundle => "sevenday_bundle",
            ShopCategory.Privilege => "privilege",
            ShopCategory.Wish => "shop_wish",
            _ => "shop_pack",
        },
    };
}
