namespace Game;

// When a run may show adverts, and when their removal is offered.
public static partial class Globals
{
    /// <summary>Adverts seen on leaving a run since their removal was offered.</summary>
    public static int InterAdsCount { get; private set; }

    public static bool IsAdsRemoval1OfferAvailable() =>
        !WendleServices.WendleServices.HasAdsRemoval1()
        && PlayerInfo.GetRemainDurationAdsRemoval1() == TimeSpan.Zero
        && PlayerInfo.GetMainCampaignProgress() >= GlobalConfigs.AdsRemovalUnlockAtChapter;

    /// <param name="goHome">Called once in any case, after the advert if there is one.</param>
    public static void CheckShowInterAdsWhenBossDied(Action? goHome)
    {
        const string placement = AdsService.PLACEMENT_INTER_BOSS_DEATH;
        var due = Level.BossWave && !IsLastLevel && PlayerInfo.GetMainCampaignProgress() >= AdsService.GetInterAdsStartLevel()
            && AdsService.IsInterAdsAvailable(placement) && GetCurrentCampaign()!.Index >= AdsService.GetInterAdsAfterBossStartLevel();
        if (due) AdsService.ShowInterAds(goHome, placement);
        else goHome?.Invoke();
    }

    /// <param name="goHome">Called once in any case, after the advert if there is one.</param>
    /// <param name="levelOffset">How far the chapter that counts lies below the one that the player has reached.</param>
    public static void CheckShowInterAdsWhenLeaveGameplay(string placement, Action? goHome, int levelOffset)
    {
        if (PlayerInfo.GetMainCampaignProgress() - levelOffset < AdsService.GetInterAdsStartLevel() || !AdsService.IsInterAdsAvailable(placement))
        {
            goHome?.Invoke();
            return;
        }
        var shown = false;
        shown = AdsService.ShowInterAds(() =>
        {
            if (shown && ++InterAdsCount >= GlobalConfigs.AdsRemovalRepeatOfferAfterInterCount)
            {
                InterAdsCount = 0;
                PostHomeOpenScreens.SetShouldOfferAdsRemoval();
            }
            goHome?.Invoke();
        }, placement);
    }
}
