namespace Game;

/// <summary>
/// Short messages at the screen's edge, one at a time. Each scene has one of these on a canvas above its screens; the
/// game only calls <see cref="Show(GameMessageType, string)"/>.
/// </summary>
public sealed class ToastNotification : Component
{
    static readonly IReadOnlyDictionary<string, string> Icons = new Dictionary<string, string>
    {
        ["Info"] = "information", ["Done"] = "check-mark-button", ["Locked"] = "locked",
    };

    const int AboveScreens = 100;
    const float RoomForMessage = 150, TitleGap = 16;

    static ToastNotification? _current;

    ToastNotificationMessage? _message;

    public IReadOnlyList<ToastType> ToastTypes { get; init; } = [new(GameMessageType.Toast, Tone.Plum, Icons), new(GameMessageType.Feedback, Tone.Green, Icons)];
    public bool ShowTimerRender { get; init; } = true;
    public bool DarkTheme { get; init; } = true;
    /// <summary>Seconds of a message whose caller doesn't say.</summary>
    public float MinimumMessageTime { get; init; } = 3;
    public Vector2 Margin { get; init; } = new(20);
    /// <summary>Whether the time stands still while the pointer is over the message.</summary>
    public bool StopOnOver { get; init; } = true;
    public bool HideOnClick { get; init; } = true;
    public MessageScreenPosition MessageScreenPosition { get; init; } = MessageScreenPosition.TopRight;
    public TimerDirection TimerDirection { get; init; }

    /// <summary>What every scene with screens has: messages below the bars at the top, in front of everything.</summary>
    public static Canvas Build() => new("Toasts", AboveScreens) { new ToastNotification { MessageScreenPosition = MessageScreenPosition.TopCenter, Margin = new(20, 150) } };

    public static void Show(GameMessageType type, string messageText) => Show(type, messageText, -1, "");
    public static void Show(GameMessageType type, string messageText, string iconName) => Show(type, messageText, -1, iconName);

    /// <param name="timerInSeconds">0 stays until it is tapped or replaced.</param>
    public static void Show(GameMessageType type, string messageText, float timerInSeconds, string iconName = "")
    {
        HideToast();
        if (_current.OrNull() is { } root) root.Add(type, messageText, timerInSeconds, iconName);
        else Log.Warning($"Nobody can show the message \"{messageText}\"");
    }

    public static void HideToast() => _current.OrNull()?._message?.Destroy();

    protected override void OnCreate() => _current = this;

    protected override void OnDestroy()
    {
        if (_current == this) _current = null;
    }

    void Add(GameMessageType type, string text, float seconds, string iconName)
    {
        if (ToastTypes.LastOrDefault(known => known.Type == type) is not { } look) return;
        var anchor = AnchorOf(MessageScreenPosition);
        _message = new(text, look, look.FindIcon(iconName), DarkTheme)
        {
            Duration = seconds <= -1 ? MinimumMessageTime : seconds,
            ShowsTimer = ShowTimerRender,
            TimerDirection = TimerDirection,
            StopsOnOver = StopOnOver,
            HidesOnClick = HideOnClick,
            Anchor = anchor,
            // The margin counts from the edges that it holds to.
            Position = new Vector2(1 - 2 * anchor.Min.X, 1 - 2 * anchor.Min.Y) * Margin,
        };
        if (MessageScreenPosition == MessageScreenPosition.TopCenter && UINagivator.Instance?.FrontScreen is { } screen && TitleOf(screen) is { } title) KeepClearOf(title.CanvasBounds);
        Object.Add(_message);
        DefaultSoundConfig.PlaySound("UI_Toast");
    }

    static Ribbon? TitleOf(SceneObject screen) => screen as Ribbon ?? screen.Children.Where(static part => part.Active).Select(TitleOf).FirstOrDefault(static title => title is not null);

    /// <summary>Above the title, or below where the window ends.</summary>
    void KeepClearOf(SKRect title)
    {
        var edge = Engine.Current.Screen.Height;
        var isAbove = edge - title.Bottom > RoomForMessage;
        _message!.Pivot = new(.5f, isAbove ? 0 : 1);
        _message.Y = isAbove ? title.Bottom + TitleGap - edge : title.Top - TitleGap - edge;
    }

    static Anchor AnchorOf(MessageScreenPosition position) => position switch
    {
        MessageScreenPosition.TopLeft => Anchor.TopLeft,
        MessageScreenPosition.TopCenter => Anchor.Top,
        MessageScreenPosition.TopRight => Anchor.TopRight,
        MessageScreenPosition.BottomLeft => Anchor.BottomLeft,
        MessageScreenPosition.BottomCenter => Anchor.Bottom,
        MessageScreenPosition.BottomRight => Anchor.BottomRight,
        _ => Anchor.Center,
    };
}
