/*
 * Sells energy in two offers, one for watching an advert and one for a price, each with a daily
 * limit. Cost and rewards are looked up in tables by today's counts, which the profile keeps, so
 * each use can move an offer to its next entry. WatchAdsReward and Purchase therefore hand out
 * first, then raise the count, then call Refresh to show what comes next. OnStart and OnUpdate let
 * the profile reset the counts when their day is over.
 */
using Game.Combat;

namespace Game;

/// <summary>More sandwiches: a few for an advert, many for gems. Each day has its own number of both.</summary>
public sealed class EnergyPurchasePopup : Component
{
    const float OfferWidth = 370, OfferHeight = 590;

    readonly Offer _watchAds = new("Advert"), _purchase = new("Gems");
    readonly PriceTag _cost = new(56);
    /// <summary>
    /// Set from the tap until the advert's last callback, so that further taps don't ask for a
    /// second advert.
    /// </summary>
    bool _isWatching;

    static PlayerInfo PInfo => Globals.PlayerInfo;
    /// <summary>
    /// Worked out anew at each reading. In a table of three prices, counts 0, 1 and 2 take their
    /// own entry, and a count of 5 still takes the third.
    /// </summary>
    static ResourceRequireData PurchaseCost => AtDay(GlobalConfigs.EnergyPurchaseCost, PInfo.GetDailyEnergyPurchaseCountToday());
    static RewardPack PurchaseReward => AtDay(GlobalConfigs.EnergyPurchaseRewards, PInfo.GetDailyEnergyPurchaseCountToday());
    static RewardPack AdsReward => AtDay(GlobalConfigs.EnergyWatchAdsRewards, PInfo.GetDailyEnergyAdsRewardCountToday());

    internal static SceneObject Build()
    {
        var popup = new EnergyPurchasePopup();
        popup._watchAds.Button.OnClick = popup.WatchAdsReward;
        popup._watchAds.Button.Add(new Row(spacing: 14) { Y = 6, Children = [new AdvertMark(78), new Label("ENERGY/Free", Style.Button with { Size = 54 }) { Wraps = false }] });
        popup._purchase.Button.OnClick = popup.Purchase;
        popup._cost.Y = 6;
        popup._purchase.Button.Add(popup._cost);
        var card = new PopupCard("ENERGY/Title", close: () => UINagivator.Instance?.Close(popup));
        card.Add(new Label("ENERGY/Text", Style.Body with { Size = 38 }) { Width = 740 });
        card.Add(new Row(spacing: 28) { popup._watchAds, popup._purchase });
        return new Popup(nameof(UINameType.Page_EnergyPurchasePopup), card) { ClosesOutside = true, Components = [popup] };
    }

    public void WatchAdsReward()
    {
        if (_isWatching) return;
        // A used-up limit is told to the player at once, without starting an advert.
        if (!PInfo.CanReceiveEnergyFromAds()) Say("DUNGEONVIEW/Noti1");
        else
        {
            _isWatching = true;
            AdvertOrTicket.Earn(AdsService.PLACEMENT_RW_MORE_ENERGY, Grant, () => _isWatching = false);
        }

        void Grant()
        {
            // Kept before the count rises: afterwards AdsReward may already give the next entry,
            // and the popup would show something other than what was handed out.
            var reward = AdsReward;
            reward.Reward("energy_shop_ads");
            PInfo.IncreaseDailyEnergyAdsRewardCount();
            RewardReceivedPopup.Show(reward);
            Refresh();
        }
    }

    public void Purchase()
    {
        if (!PInfo.CanPurchaseEnergy()) Say("DUNGEONVIEW/Noti2");
        else if (!PurchaseCost.IsEnough) Say("TALENTVIEW/Toast_NotEnoughResources");
        else
        {
            // Reward and cost both belong to the count before this purchase, so both are used
            // before it is raised.
            var reward = PurchaseReward;
            PurchaseCost.Cost("energy_shop_gem");
            reward.Reward("energy_shop_gem");
            PInfo.IncreaseDailyEnergyPurchaseCount();
            RewardReceivedPopup.Show(reward);
            Refresh();
        }
    }

    protected override void OnStart()
    {
        // Comes before Refresh, which would otherwise show the counts of an earlier day.
        PInfo.CheckAndResetEnergyCounts();
        Refresh();
        if (PInfo.CanReceiveEnergyFromAds()) TrackingServices.SendAdsRewardOffer(AdsService.PLACEMENT_RW_MORE_ENERGY);
    }

    protected override void OnUpdate()
    {
        // Midnight may come while it is open.
        if (PInfo.CheckAndResetEnergyCounts()) Refresh();
    }

    void Refresh()
    {
        // Grant can arrive after the popup was closed; the reward is given all the same, only the
        // drawing is left out.
        if (!this.Exists()) return;
        // The advert has no price, so only the number left can turn its button grey.
        _watchAds.Show(AdsReward, GlobalConfigs.MaxEnergyAdsReceivePerDay - PInfo.GetDailyEnergyAdsRewardCountToday(), Tone.Gold, isPayable: true);
        _purchase.Show(PurchaseReward, GlobalConfigs.MaxEnergyPurchasePerDay - PInfo.GetDailyEnergyPurchaseCountToday(), Tone.Green, PurchaseCost.IsEnough);
        _cost.Show(PurchaseCost);
    }

    static void Say(string text) => ToastNotification.Show(GameMessageType.Toast, text, 2);

    /// <summary>The last entry counts for all later ones.</summary>
    static T AtDay<T>(T[] table, int count) => table[Math.Clamp(count, 0, table.Length - 1)];

    sealed class Offer : UiObject
    {
        readonly UiObject _reward = ResourceView.Build(216);
        readonly Label _left = new("ENERGY/Left", Style.Quiet) { Anchor = Anchor.Top, Y = -326, Wraps = false };

        public Offer(string name) : base(name, Style.Well)
        {
            Size = new(OfferWidth, OfferHeight);
            (_reward.Anchor, _reward.Y) = (Anchor.Top, -64);
            // Button can be added here because property initializers run before the constructor's
            // body.
            foreach (var part in (UiObject[])[_reward, _left, Button]) Add(part);
        }

        public Button Button { get; } = new(Tone.Gold) { Anchor = Anchor.StretchBottom, Margin = new(28, 0, 28, 0), Y = 34, Height = 150, Radius = 42 };

        /// <param name="left">How often it can be had today.</param>
        public void Show(RewardPack reward, int left, Tone tone, bool isPayable)
        {
            // Shows only the first reward of the pack, which must therefore hold at least one.
            _reward.Require<ResourceView>().UpdateInfo(reward.Rewards[0].Id, reward.Rewards[0].Value);
            _left.Values = [left];
            // It still answers when it is grey, and says why.
            Button.Tone = left > 0 && isPayable ? tone : Tone.Slate;
        }
    }
}
