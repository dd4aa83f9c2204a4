namespace Game.AFKRewardSystem;

/// <summary>The badge on the patrol's button: finds that are worth a visit, or else how many quick patrols are left today.</summary>
public sealed class AFKRewardCTANotification : Component
{
    /// <summary>Shows the count of quick patrols, calmly, where the finds' call stands otherwise.</summary>
    readonly Badge _notificationQuickMine = new("", calm: true) { Active = false };

    public required UiObject _notification { get; init; }
    public bool _hasEventListener { get; init; } = true;

    public void Check()
    {
        var player = Globals.PlayerInfo;
        if (!player.IsFeatureMineUnlocked())
        {
            _notification.Active = _notificationQuickMine.Active = false;
            return;
        }
        player.CheckAndResetQuickAFKRewardCounts();
        var left = Math.Max(0, player.GetRemainQuickAFKByWatchAdsToday()) + Math.Max(0, player.GetRemainQuickAFKBySpendEnergyToday());
        _notification.Active = AFKRewardManager.Instance.ShouldClaimAFK();
        _notificationQuickMine.Active = !_notification.Active && player.GetMainCampaignProgress() >= GlobalConfigs.QuickMineChapterUnlock && left > 0;
        _notificationQuickMine.Text = $"{left}";
    }

    protected override void OnStart()
    {
        Object.Add(_notificationQuickMine);
        Check();
        if (_hasEventListener) Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => Check()).RegisterTo(DestroyToken);
    }
}
