/*
 * Keeps the badge and the countdown of the home's gift button up to date. RefreshCta lets the
 * service load or draw the gifts and then sets the badge through SetNotification. It runs on
 * enabling, after a claim, on unlocking and when the cycle has expired, while the countdown is
 * rewritten each second.
 */
namespace Game.DailyGift;

/// <summary>What the home's gift button tells: whether one can be taken, and when the next ones come.</summary>
public sealed class DailyGiftButton : Component
{
    readonly DailyGiftService _dailyGiftService = new();
    readonly Label _remainTimeText = new("", Style.Caption with { Size = Style.SmallestText }) { Anchor = Anchor.Top, Pivot = new(.5f), Y = 28, Size = new(148, 34), SmallestSize = 18, Wraps = false };

    public required UiObject _notification { get; init; }

    public event Action<bool>? _onNotificationEvent;

    protected override void OnCreate() => Object.Add(_remainTimeText);

    protected override void OnEnable()
    {
        var player = Globals.PlayerInfo;
        RefreshCta();
        UpdateTimer();
        player.OnDailyGiftClaimedEvent += OnDailyGiftClaimed;
        player.OnFeatureUnlockedEvent += OnFeatureUnlocked;
        RunWhileActive(async () =>
        {
            while (true)
            {
                await Frame.RealSeconds(1);
                // Only an expired cycle needs the service here; claims and unlocking arrive as
                // events.
                if (player.IsDailyGiftCycleExpired()) RefreshCta();
                UpdateTimer();
            }
        });
    }

    protected override void OnDisable()
    {
        // Unsubscribing works because the profile is the same object as in OnEnable.
        var player = Globals.PlayerInfo;
        player.OnDailyGiftClaimedEvent -= OnDailyGiftClaimed;
        player.OnFeatureUnlockedEvent -= OnFeatureUnlocked;
    }

    public void RefreshCta()
    {
        // Returns before the service is asked, so no gifts are drawn while the feature is locked.
        if (!Globals.PlayerInfo.IsDailyGiftUnlocked())
        {
            SetNotification(false);
            return;
        }
        _dailyGiftService.UpdateNRefresh();
        SetNotification(_dailyGiftService.AnyFreeClaimable());
    }

    public void SetNotification(bool value)
    {
        // Listeners hear of changes only, not of each refresh.
        if (_notification.Active == value) return;
        _notification.Active = value;
        _onNotificationEvent?.Invoke(value);
    }

    void UpdateTimer() => _remainTimeText.Text = Globals.PlayerInfo.IsDailyGiftUnlocked() ? Helper.FormatTimeHM(_dailyGiftService.GetRemainTime()) : "";

    void OnDailyGiftClaimed(int giftId, int claimedCount) => RefreshCta();

    void OnFeatureUnlocked(string feature)
    {
        if (feature != "Daily Gift") return;
        // The cycle starts at the unlocking, before RefreshCta looks at the gifts.
        Globals.PlayerInfo.StartNewDailyGiftCycle();
        RefreshCta();
    }
}
