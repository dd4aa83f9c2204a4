namespace WendleServices;

/// <summary>Shows adverts under named placements. What callers hand over is called during a frame's updates.</summary>
public static class AdsService
{
    public const string PLACEMENT_RW_QUICK_MINE = "quick_mine";
    public const string PLACEMENT_RW_MORE_ENERGY = "more_energy";
    public const string PLACEMENT_RW_DUNGEON_TICKET = "dungeon_ticket";
    public const string PLACEMENT_RW_SHOP_GACHA_CHEST = "shop_gacha_chest";
    public const string PLACEMENT_RW_DAILYGIFT = "dailygift";
    public const string PLACEMENT_RW_GAMEPLAY_SLOT_BUY = "gameplay_slot_buy";
    public const string PLACEMENT_RW_GAMEPLAY_GEAR_REROLL = "gameplay_gear_reroll";
    public const string PLACEMENT_RW_GAMEPLAY_REVIVE = "gameplay_revive";
    public const string PLACEMENT_RW_GAMEPLAY_BUFF_REROLL = "gameplay_buff_reroll";
    public const string PLACEMENT_RW_GAMEPLAY_BUFF_TAKEALL = "gameplay_buff_takeall";
    public const string PLACEMENT_RW_GAMEPLAY_RESULT_REWARD = "gameplay_result_reward";
    public const string PLACEMENT_RW_DEFAULT = "default";
    public const string PLACEMENT_RW_GAMEPLAY_REFILL_BENCH = "gameplay_refill_bench";
    public const string PLACEMENT_RW_GAMEPLAY_REFILL_RECYCLE = "gameplay_refill_recycle";

    public const string PLACEMENT_INTER_BOSS_DEATH = "gameplay_boss_death";
    public const string PLACEMENT_INTER_GAMEPLAY_PAUSE = "gameplay_pause";
    public const string PLACEMENT_INTER_GAMEPLAY_RESULT = "gameplay_result";
    public const string PLACEMENT_INTER_TUT_DAILY_LOGIN = "tut_dailylogin";
    public const string PLACEMENT_INTER_DEFAULT = "default";

    /// <param name="rewardedCallback">Only when the player has earned the reward.</param>
    /// <param name="closedCallback">Always, after the reward: the advert is over. Its argument says nothing.</param>
    public static void ShowRewardAds(Action rewardedCallback, Action<bool>? closedCallback, string placement)
    {
        var place = "ad_rewarded_" + placement;
        var isThere = Brelvo.isRewardedAvailable(place);
        Brelvo.showRewarded(place, rewarded => Frame.Post(() =>
        {
            try
            {
                if (rewarded) rewardedCallback();
                else ToastNotification.Show(GameMessageType.Toast, isThere ? "ADVERT/TooShort" : "ADVERT/None", 2);
                closedCallback?.Invoke(false);
            }
            finally { TrackingServices.ResetTrackAdsRewardOffer(placement); }
        }));
    }

    /// <param name="closeCallback">Always once: within this call when the player has no adverts, else on a later frame, also when none could be shown.</param>
    /// <returns>Whether an advert shows.</returns>
    public static bool ShowInterAds(Action? closeCallback, string placement)
    {
        if (LoadingScreen.CheckAdsRemoval1() || Brelvo.isPremium)
        {
            closeCallback?.Invoke();
            return false;
        }
        void Continue() => Frame.Post(() => closeCallback?.Invoke());
        if (Brelvo.showInterstitial("ad_interstitial_" + placement, Continue)) return true;
        Continue();
        return false;
    }

    public static bool IsRewardAdsAvailable(string placement) => Brelvo.isRewardedAvailable(placement);
    public static bool IsInterAdsAvailable(string placement) => Brelvo.isInterstitialAvailable(placement, 0);

    /// <summary>The chapter that the player must have reached before interstitials show.</summary>
    public static int GetInterAdsStartLevel() => Brelvo.gameConfig.InterAdsStartLevel;
    /// <summary>The chapter from which one may follow a boss.</summary>
    public static int GetInterAdsAfterBossStartLevel() => Brelvo.gameConfig.InterAdsAfterBossStartLevel;
}
