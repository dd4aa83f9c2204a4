namespace Game;

/// <summary>
/// A small mark in the window's corner while there is no network. It covers nothing and stops nobody: the game is played
/// without one as well.
/// </summary>
public sealed class NoInternetConnectionPopup : Component
{
    const int AboveScreens = 450;
    const float Quiet = .6f;

    static NoInternetConnectionPopup? _instance;

    // Above what stands at the top of the home and of a fight.
    readonly Button _openNetworkSettingButton = new() { Anchor = Anchor.Stretch };
    readonly UiObject _noConnectionPopup = new("Offline", Mark) { Rect = new(1030, 0, 50, 42), Active = false };

    static NoInternetConnectionPopup() => Engine.Changed += static () => _instance = null;

    public static SceneObject Build()
    {
        var popup = new NoInternetConnectionPopup();
        popup._noConnectionPopup.Add(popup._openNetworkSettingButton);
        return new Canvas("NoInternetConnection", AboveScreens) { Components = [popup], Children = [popup._noConnectionPopup] };
    }

    /// <summary>Where the system has such a page; elsewhere the player reads that there is none.</summary>
    public void OpenWifiSettings()
    {
        if (Engine.Current.Platform.OpenNetworkSettings()) return;
        Log.Warning("Failed to open WiFi settings: this system has no page for them");
        ToastNotification.Show(GameMessageType.Toast, "OFFLINE/NoSettings", "Info");
    }

    protected override void OnCreate()
    {
        if (_instance.Exists())
        {
            Object.Destroy();
            return;
        }
        _instance = this;
        Object.SetParent(Scenes.Persistent.Root, keepWorld: false);
    }

    protected override void OnStart()
    {
        _openNetworkSettingButton.OnClick = OpenWifiSettings;
        Run(async () =>
        {
            if (!NetworkTime.FirstChecked) await Frame.Until(static () => NetworkTime.FirstChecked);
            Observable.EveryValueChanged(this, static _ => NetworkTime.HasInternetConnection, DestroyToken).Subscribe(Show);
        });
    }

    void Show(bool online)
    {
        _noConnectionPopup.Active = !online;
        if (online) return;
        // A short break is over before anybody has seen the mark.
        _noConnectionPopup.Alpha = 0;
        Tween.Fade(_noConnectionPopup, Quiet, 1).Delay(2).Unscaled();
    }

    /// <summary>Waves of a sender, struck out. Their outline shows them before a bright sky, too.</summary>
    static void Mark(SKCanvas canvas, SKRect box)
    {
        var (x, y) = (box.MidX, box.MidY + 10);
        Draw(Palette.Plum, Palette.Plum, 8);
        Draw(Palette.Lilac, Palette.CoralLight, 4);

        void Draw(SKColor sender, SKColor strike, float width)
        {
            using var waves = Paints.Stroke(sender, width);
            for (var radius = 8; radius <= 22; radius += 7) canvas.DrawArc(SKRect.Create(x - radius, y - radius, 2 * radius, 2 * radius), -135, 90, false, waves);
            using var dot = Paints.Fill(sender);
            canvas.DrawCircle(x, y, 1 + width / 2, dot);
            using var line = Paints.Stroke(strike, width);
            canvas.DrawLine(x - 15, y - 22, x + 13, y + 4, line);
        }
    }
}
