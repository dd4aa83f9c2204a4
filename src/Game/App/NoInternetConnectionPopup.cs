namespace Game;

/// <summary>
/// A small tab at the window's edge while there is no network. It covers nothing and stops nobody: the game is played
/// without one as well.
/// </summary>
public sealed class NoInternetConnectionPopup : Component
{
    const int AboveScreens = 450;

    static NoInternetConnectionPopup? _instance;

    // Between what stands at the top of the home and of a fight.
    readonly Button _openNetworkSettingButton = new() { Anchor = Anchor.Stretch };
    readonly UiObject _noConnectionPopup = new("Offline", static (c, box) =>
    {
        c.Block(new(box.Left, -40, box.Right, box.Bottom), Tone.Slate, 14, 4, 4);
        using var dot = Paints.Fill(Palette.CoralLight);
        c.DrawCircle(24, box.MidY - 4, 7, dot);
    })
    { Rect = new(150, 0, 152, 37), Active = false };

    static NoInternetConnectionPopup() => Engine.Changed += static () => _instance = null;

    public static SceneObject Build()
    {
        var popup = new NoInternetConnectionPopup();
        popup._noConnectionPopup.Add(new Label("OFFLINE/Offline", Style.Number with { Size = Style.SmallestText }) { Anchor = Anchor.Stretch, Margin = new(38, 3, 8, 7), Wraps = false });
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
            Observable.EveryValueChanged(this, static _ => NetworkTime.HasInternetConnection, DestroyToken).Subscribe(online => _noConnectionPopup.Active = !online);
        });
    }
}
