namespace Game;

/// <summary>The badge of the login calendar, while a day can be taken. With the last one its button goes.</summary>
public sealed class DailyLoginCTA : Component
{
    bool? _isShown;

    public required UiObject _notification { get; init; }
    public bool _hasEventListener { get; init; } = true;
    public int _lastDay { get; init; } = 7;

    /// <summary>The first answer, and each change.</summary>
    public event Action<bool>? _onNotificationEvent;

    public void Check()
    {
        var player = Globals.PlayerInfo;
        if (player.GetDailyLoginDay() >= _lastDay)
        {
            _notification.Active = false;
            Object.Get<FeatureUI>()?.SetHided(true);
            return;
        }
        var isShown = !player.WasDailyLoginClaimedToday();
        if (isShown == _isShown) return;
        _isShown = _notification.Active = isShown;
        _onNotificationEvent?.Invoke(isShown);
    }

    protected override void OnStart()
    {
        Check();
        if (_hasEventListener) Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => Check()).RegisterTo(DestroyToken);
    }
}
