namespace Game.DailyGift;

/// <summary>What the home's gift button tells: whether one can be taken.</summary>
public sealed class DailyGiftButton : Component
{
    readonly DailyGiftService _dailyGiftService = new();

    public required UiObject _notification { get; init; }

    public event Action<bool>? _onNotificationEvent;

    protected override void OnEnable()
    {
        var player = Globals.PlayerInfo;
        RefreshCta();
        player.OnDailyGiftClaimedEvent += OnDailyGiftClaimed;
        player.OnFeatureUnlockedEvent += OnFeatureUnlocked;
        RunWhileActive(async () =>
        {
            while (true)
            {
                await Frame.RealSeconds(1);
                if (player.IsDailyGiftCycleExpired()) RefreshCta();
            }
        });
    }

    protected override void OnDisable()
    {
        var player = Globals.PlayerInfo;
        player.OnDailyGiftClaimedEvent -= OnDailyGiftClaimed;
        player.OnFeatureUnlockedEvent -= OnFeatureUnlocked;
    }

    public void RefreshCta()
    {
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
        if (_notification.Active == value) return;
        _notification.Active = value;
        _onNotificationEvent?.Invoke(value);
    }

    void OnDailyGiftClaimed(int giftId, int claimedCount) => RefreshCta();

    void OnFeatureUnlocked(string feature)
    {
        if (feature != "Daily Gift") return;
        Globals.PlayerInfo.StartNewDailyGiftCycle();
        RefreshCta();
    }
}
