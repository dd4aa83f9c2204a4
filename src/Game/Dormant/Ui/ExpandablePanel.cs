/*
 * Sums the heights of the features shown now and tweens the panel between that height and its
 * closed one. The toggle drives OnToggle, which also fades the groups and swaps the open and
 * closed objects. An unlocked or hidden feature leads to Refresh, which measures again and moves
 * the panel to the height for the toggle's present state. Measuring must come before tweening,
 * because both share the stored open height.
 */
namespace Game;

/// <summary>A panel of features that opens and closes with a toggle, as high as those that the player has.</summary>
public sealed class ExpandablePanel : Component
{
    const float FadeTime = .2f;

    public required Column _panel { get; init; }
    public required Toggle _toggle { get; init; }
    /// <summary>The advert offer stands among them.</summary>
    public IReadOnlyList<IPanelFeature> _featureObjects { get; init; } = [];
    public bool _startOn = true;
    public float _heightOff, _tweenDuration = .2f;
    public SceneObject? _onObject, _offObject;
    public UiObject[] _onCanvases = [];
    /// <summary>The badges inside, and the one that stands for them while the panel is closed.</summary>
    public SceneObject[] _onNotifications = [];
    public SceneObject? _notification;

    /// <summary>
    /// Written by UpdatePanelHeight alone; it keeps its last value while no feature is shown.
    /// </summary>
    float _heightOn;

    UiObject CanvasGroup => (UiObject)Object;

    public void UpdatePanelHeight()
    {
        var count = 0;
        var height = 0f;
        foreach (var feature in _featureObjects)
        {
            if (!feature.Element.Exists() || !feature.IsShown) continue;
            count++;
            height += feature.Element.Height;
        }
        // With nothing to show the whole element hides, and a later call shows it again once a
        // feature counts.
        if (count == 0)
        {
            CanvasGroup.Hide();
            return;
        }
        CanvasGroup.Show();
        // Gaps lie only between features: three of height 100 with spacing 10 and padding 40 give
        // 300 + 20 + 40 = 360.
        _heightOn = height + _panel.Spacing * (count - 1) + _panel.Padding.Height;
    }

    public void OnToggle(bool value)
    {
        // Height and fades carry this component as their id, so a quick second toggle stops the
        // first one's tweens before starting its own.
        Tween.Kill(this);
        TweenHeight(value);
        if (_onObject is not null) _onObject.Active = value;
        if (_offObject is not null) _offObject.Active = !value;
        foreach (var group in _onCanvases) (value ? group.ShowWithTween(FadeTime) : group.HideWithTween(FadeTime)).Id(this);
        // Lit only when closing, and only if a badge inside still exists and is active.
        if (_notification is not null) _notification.Active = !value && _onNotifications.Any(badge => badge.Exists() && badge.Active);
    }

    public void TweenHeight(bool value) => Tween.Height(_panel, value ? _heightOn : _heightOff, _tweenDuration).Unscaled().Id(this);

    protected override void OnStart()
    {
        UpdatePanelHeight();
        OnToggle(_startOn);
        // Set before OnToggle is subscribed, so this assignment does not run it a second time.
        _toggle.IsOn = _startOn;
        _toggle.Changed += OnToggle;
    }

    protected override void OnEnable()
    {
        Globals.PlayerInfo.OnFeatureUnlockedEvent += OnFeatureUnlocked;
        foreach (var feature in _featureObjects) feature.Hidden += Refresh;
    }

    protected override void OnDisable()
    {
        Globals.PlayerInfo.OnFeatureUnlockedEvent -= OnFeatureUnlocked;
        foreach (var feature in _featureObjects) feature.Hidden -= Refresh;
    }

    protected override void OnDestroy()
    {
        _toggle.Changed -= OnToggle;
        Tween.Kill(this);
    }

    void OnFeatureUnlocked(string feature) => Refresh();

    void Refresh()
    {
        UpdatePanelHeight();
        TweenHeight(_toggle.IsOn);
    }
}
