namespace Game;

/// <summary>
/// The behaviour of a tab of the bottom bar. It sits on the toggle, which is wide while the tab's sheet is shown, whoever
/// opened that.
/// </summary>
public sealed class NavigationHomeButton : UIButtonMethods, IFeatureButton
{
    public const float PREFERED_SELECTED_WIDTH = 305, PREFERED_UNSELECTED_WIDTH = 193, ANIMATION_TIME = .1f;

    UINagivator? _navigator;

    /// <summary>The tab's feature, by which tutorials find it.</summary>
    public string FeatureName { get; init; } = "";
    /// <summary>The tab's badge.</summary>
    public UiObject? Notification { get; init; }

    public Toggle Toggle => (Toggle)Object;

    /// <summary>The sheet with this key is coming.</summary>
    public void OnSheetPushed(string path)
    {
        Toggle.SetSilently(path == Path);
        UpdateOnState(path == Path);
    }

    public void UpdateOnState(bool on) => Tween.Width(Toggle, on ? PREFERED_SELECTED_WIDTH : PREFERED_UNSELECTED_WIDTH, ANIMATION_TIME).Unscaled();

    public void ToggleNoti(bool value)
    {
        if (Notification is not null) Notification.Active = value;
    }

    void IFeatureButton.Press() => Toggle.IsOn = true;

    protected override void OnStart()
    {
        Toggle.Changed += OnToggled;
        _navigator = Nagivator;
        _navigator.OnSheetPushedEvent += OnSheetPushed;
        UpdateOnState(Toggle.IsOn);
    }

    protected override void OnDestroy()
    {
        if (_navigator is not null) _navigator.OnSheetPushedEvent -= OnSheetPushed;
    }

    void OnToggled(bool isOn)
    {
        // Sheets that are still moving would refuse it. The tab tapped last wins.
        if (isOn) Run(async () =>
        {
            if (Nagivator.SheetContainer.IsInTransition) await Frame.Until(() => !Nagivator.SheetContainer.IsInTransition);
            if (Toggle.IsOn) Push();
        });
    }
}
