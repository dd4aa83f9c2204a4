/*
 * Offers the removal of adverts at home and changes what a tap does. OnCreate keeps the handler
 * the button came with and puts ShowOffer in its place, which calls the old one only when no days
 * are left. Until then a tap gives just a short message.
 */
namespace Game.Offers;

/// <summary>The button that offers to remove adverts. Once they are gone, it says for how long.</summary>
public sealed class AdsRemovalButton : OfferButton
{
    const int Fortnight = 14;

    Action? _open;

    static PlayerInfo Player => Globals.PlayerInfo;
    /// <summary>
    /// Rounds up: half an hour left is still 1 day, and 0 means that nothing is left.
    /// </summary>
    static int DaysLeft => (int)Math.Ceiling(Player.GetRemainDurationAdsRemoval1().TotalDays);

    protected override bool HasSomething => IsUnlocked();
    protected override bool HasNews => false;
    /// <summary>
    /// 14 days left still show as a number; from 15 on the text is the one without a count.
    /// </summary>
    protected override string Time => DaysLeft switch
    {
        <= 0 => Countdown((long)Player.GetAdsRemovalDiscountRemainTime(Player.GetAdsRemoval1OfferType()).TotalSeconds),
        > Fortnight => Texts.Get("OFFER/NoAds_Ever"),
        var days => Texts.Get("OFFER/NoAds_Days", days),
    };

    public static bool IsUnlocked() => Player.GetMainCampaignProgress() >= GlobalConfigs.AdsRemovalUnlockAtChapter;

    protected override void OnCreate()
    {
        base.OnCreate();
        var button = (Button)Object;
        _open = button.OnClick;
        button.OnClick = ShowOffer;
        Player.OnAdsRemovalPurchasedEvent += Refresh;
    }

    protected override void OnDestroy() => Player.OnAdsRemovalPurchasedEvent -= Refresh;

    void ShowOffer()
    {
        if (DaysLeft > 0) ToastNotification.Show(GameMessageType.Toast, "OFFER/NoAds_Quiet", 1.5f);
        else _open?.Invoke();
    }
}
