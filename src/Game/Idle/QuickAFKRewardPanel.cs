/*
 * Offers quick patrols for an advert or for energy, each with its own daily limit. OnUpdate
 * compares the remaining chances with those last shown and repaints the buttons only on a change.
 * Both ways of paying end in AFKRewardManager, which hands out the finds, raises the counters and
 * rolls the next finds; the list is then refreshed from the profile.
 */
namespace Game.AFKRewardSystem;

/// <summary>Six hours of patrol at once, a few times a day.</summary>
public sealed class QuickAFKRewardPanel : Component
{
    public const float Height = 330;

    readonly List<ResourceView> _rewardViews = [];
    readonly Button _watchAdsButton, _purchaseButton;
    readonly Badge _watchAdsChanceCountText = new("", calm: true) { X = -56 }, _purchaseChanceCountText = new("", calm: true) { X = -56 };
    (int Adverts, int Energy)? _shown;

    /// <summary>
    /// The buttons are made here and not in field initializers, because their clicks call methods
    /// of this instance.
    /// </summary>
    QuickAFKRewardPanel()
    {
        _watchAdsButton = Chance("Watch", "clapper-board", "PATROL/Watch", 268, _watchAdsChanceCountText, WatchAdsReward);
        var isNew = new Badge("GEARSHOW/New", calm: true) { Anchor = Anchor.Bottom, Position = default };
        _watchAdsButton.Add(isNew);
        _watchAdsButton.Add(new OnetimeCTANotification { _notification = isNew, _key = OnetimeCTANotificationType.QuickPatrolAdsClaim });
        _purchaseButton = Chance("Buy", "sandwich", $"{GlobalConfigs.QuickHuntEnergyCost.Value}", 614, _purchaseChanceCountText, PurchaseReward);
    }

    static PlayerInfo Player => Globals.PlayerInfo;
    public int RemainingWatchAdsCount => Player.GetRemainQuickAFKByWatchAdsToday();
    public int RemainingPurchaseCount => Player.GetRemainQuickAFKBySpendEnergyToday();

    public static UiObject Build()
    {
        var panel = new QuickAFKRewardPanel();
        var find = ResourceView.Build(190);
        find.Rect = new(44, 62, 190, 190);
        panel._rewardViews.Add(find.Require<ResourceView>());
        return new Panel("Quick", Style.Sheet)
        {
            Size = new(AFKRewardPanel.Width, Height), Components = [panel],
            Children =
            [
                find,
                new Label("PATROL/Quick", Style.Heading with { Size = 48, Align = SKTextAlign.Left }) { Rect = new(272, 34, 660, 60), Wraps = false },
                new Label("PATROL/Quick_Text", Style.Quiet with { Align = SKTextAlign.Left }) { Rect = new(272, 92, 660, 46), Wraps = false },
                panel._watchAdsButton, panel._purchaseButton,
            ],
        };
    }

    protected override void OnEnable() => UpdateRewardList();

    protected override void OnUpdate()
    {
        // Comes before the counts are read, so that a panel left open over the daily refresh shows
        // the new chances.
        Player.CheckAndResetQuickAFKRewardCounts();
        var left = (RemainingWatchAdsCount, RemainingPurchaseCount);
        // Nothing has been shown at first, so the first frame always paints, even with no chances
        // left.
        if (_shown == left) return;
        _shown = left;
        OnRemainWatchAdsCountChanged(left.RemainingWatchAdsCount);
        OnRemainPurchaseCountChanged(left.RemainingPurchaseCount);
    }

    /// <summary>
    /// Only the gold is shown, though a claim pays out the whole list.
    /// </summary>
    public void UpdateRewardList() => _rewardViews.UpdateInfo([.. Player.GetQuickRewards().Where(static find => find.Id == ResourceId.Gold)], sort: false);

    public void OnRemainWatchAdsCountChanged(int remainingCount)
    {
        ShowChances(_watchAdsButton, _watchAdsChanceCountText, remainingCount);
        // Sent when either count changes while adverts are left, not every frame.
        if (remainingCount > 0) TrackingServices.SendAdsRewardOffer("quick_mine");
    }

    public void OnRemainPurchaseCountChanged(int remainingCount) => ShowChances(_purchaseButton, _purchaseChanceCountText, remainingCount);

    public void PurchaseReward()
    {
        if (RemainingPurchaseCount <= 0)
        {
            ToastNotification.Show(GameMessageType.Toast, "PATROL/NoPurchase", 2);
            return;
        }
        // Checked before the energy is taken: with nothing to hand out, the claim would fail and
        // the price would be lost.
        if (!Player.HasQuickAFKRewards()) return;
        var cost = GlobalConfigs.QuickHuntEnergyCost;
        // Too little energy leads to the purchase popup, and no chance is used up.
        if (!Player.HasResource(cost.Id, cost.Value))
        {
            UINagivator.Instance?.Push(UINameType.Page_EnergyPurchasePopup);
            return;
        }
        // A negative amount takes the energy away. The chance itself is counted by the manager,
        // once the claim has succeeded.
        Player.ReceiveResource(cost.Id, -cost.Value, "patrol_quick");
        AFKRewardManager.Instance.ClaimQuickAFKRewardByEnergy();
        // The claim has rolled new finds, so the view would otherwise show those just taken.
        UpdateRewardList();
    }

    public void WatchAdsReward()
    {
        if (RemainingWatchAdsCount <= 0) ToastNotification.Show(GameMessageType.Toast, "PATROL/NoAdvert", 2);
        else if (!Player.HasQuickAFKRewards()) return;
        else AdvertOrTicket.Earn("quick_mine", Claim);

        // Runs when the advert or ticket is earned, by which time the panel may be closed. The
        // finds are paid out regardless; only the repaint needs a living panel.
        void Claim()
        {
            AFKRewardManager.Instance.ClaimQuickAFKRewardByAds();
            if (!IsDestroyed) UpdateRewardList();
        }
    }

    static void ShowChances(Button button, Badge count, int left)
    {
        // A grey button can still be pressed, and then a toast explains that no chances are left.
        button.Tone = left > 0 ? Tone.Gold : Tone.Slate;
        count.Text = Texts.Get("PATROL/Left", Math.Max(0, left));
    }

    /// <summary>
    /// Both buttons share this layout and differ in place, icon, price and action; the count is
    /// laid over the corner as a badge.
    /// </summary>
    static Button Chance(string name, string icon, string price, float x, Badge count, Action onClick) => new(Tone.Gold)
    {
        Name = name, Rect = new(x, 160, 322, 128), Radius = 42, OnClick = onClick,
        Children = [new Row(spacing: 12) { Y = 7, Children = [new Image(icon, 72), new Label(price, Style.Cost)] }, count],
    };
}
