namespace Game;

/// <summary>A badge that is seen once: where it appears again before the game is closed, it hides.</summary>
public sealed class OnetimeCTANotification : Component
{
    static readonly HashSet<OnetimeCTANotificationType> _shown = [];

    static OnetimeCTANotification() => Engine.Changed += static () =>
    {
        _shown.Clear();
        OnCTANotificationShown = new();
    };

    /// <summary>Emits the key of a badge that has just been seen for the first time.</summary>
    public static Subject<OnetimeCTANotificationType> OnCTANotificationShown { get; private set; } = new();

    public required UiObject _notification { get; init; }
    /// <summary>Badges of the same key count as one. Without any it always shows.</summary>
    public OnetimeCTANotificationType _key { get; init; }

    public static bool HasBeenShown(OnetimeCTANotificationType key) => _shown.Contains(key);

    protected override void OnStart()
    {
        if (_key == OnetimeCTANotificationType.None) return;
        if (_shown.Add(_key)) OnCTANotificationShown.OnNext(_key);
        else _notification.Active = false;
    }
}
