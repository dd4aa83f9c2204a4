/*
 * Builds one tab of the bar at the bottom and changes its look when it is chosen or left. The
 * constructor puts together icon, caption and badge, adds a lock if the feature has to be unlocked
 * first, and attaches the component that knows the tab's screen. After that OnStateShown does the
 * work: it compares IsOn with the state shown last, sets the first look at once and moves to later
 * ones by tweens.
 */
namespace Game;

/// <summary>How a tab looks: the chosen one stands on gold, and its icon steps out of the bar.</summary>
public sealed class NavigationTab : Toggle
{
    const float Small = 88, Large = 140;

    static readonly TextStyle Quiet = new() { Face = Face.Title, Size = 32, Color = Palette.Lilac, Outline = 0 }, Loud = Style.Button with { Size = 46 };

    readonly string _name;
    readonly Image _icon;
    readonly Label _caption;
    /// <summary>
    /// Null until a look was set, which tells the first showing from a change.
    /// </summary>
    bool? _shown;

    public NavigationTab(NavigationTabData data)
    {
        (Name, Size, Sound) = (data.Feature, new(NavigationHomeButton.PREFERED_UNSELECTED_WIDTH, NavigationBar.BarHeight), "UI_Tab");
        _name = data.Caption;
        WhenOn = new UiObject("Chosen", Style.Block(Tone.Gold, 34)) { Anchor = Anchor.Stretch, Margin = new(6, -34, 6, -60) };
        _icon = new(data.Icon, Small) { Name = "Icon", Anchor = Anchor.Top, Pivot = new(.5f), IsLifted = true };
        _caption = new(_name, Quiet) { Anchor = Anchor.StretchTop, Pivot = new(.5f), Height = 60, Y = -126, Wraps = false };
        // OnStateShown changes just the alpha, so whoever switches the badge on or off needn't
        // know whether the tab is chosen.
        Notification = new Badge { Position = new(-40, -26), Active = false };
        Add(_icon);
        Add(_caption);
        Add(Notification);
        // Without a name to unlock, the tab gets neither cover nor lock.
        if (data.Unlocks != "")
        {
            var cover = new UiObject("Locked", Cover) { Anchor = Anchor.Stretch, Children = [new Image("locked", 58) { Anchor = Anchor.Top, Position = new(34, -58) }] };
            // Added after icon, caption and badge, so that it lies over them. FeatureUI also
            // listens to taps on it and then says when the tab opens.
            Add(cover);
            Add(new FeatureUI { featureName = data.Unlocks, OpensAfter = data.WinChapter, Icon = data.Icon, TargetGraphic = _icon, _lockBackground = cover, ShowFTUEOnUnlock = true });
        }
        Add(new NavigationHomeButton { Path = data.Screen, FeatureName = data.Feature, Notification = Notification });
        CallsToAction.AddTo(this, data.Screen, Notification);
        // Equipment that was won flies to where it is worn.
        if (data.Screen == nameof(UINameType.Sheet_Inventory)) Add(new ResourceReturnUI(ReturnUIType.Equipment) { Target = _icon });
        // Sets the first look now that the parts exist; a call before the icon was made returned
        // without effect.
        OnStateShown();
    }

    /// <summary>Shown while the feature wants something.</summary>
    public Badge Notification { get; }

    static void Cover(SKCanvas canvas, SKRect box)
    {
        using var dark = Paints.Fill(Tone.Plum.Body.Fade(.62f));
        canvas.DrawRect(new(box.Left, 6, box.Right, box.Bottom), dark);
    }

    /// <summary>The chosen one speaks in capitals.</summary>
    void ShowCaption() => (_caption.Text, _caption.TextStyle) = IsOn ? (Texts.Upper(_name), Loud) : (_name, Quiet);

    protected override void OnStateShown()
    {
        // Nothing is remembered while the icon is missing, so the constructor's own call still
        // counts as the first.
        if (_shown == IsOn || _icon is null) return;
        var isFirst = _shown is null;
        _shown = IsOn;
        // What calls from the chosen one stands on its sheet.
        Notification.Alpha = IsOn ? 0 : 1;
        ShowCaption();
        // The icon hangs by its middle from the tab's upper edge. Chosen, it reaches 70 - 14 = 56
        // above the edge; otherwise its top stays 62 - 44 = 18 below.
        var (size, y) = IsOn ? (Large, -14f) : (Small, -62f);
        if (isFirst)
        {
            (_icon.Size, _icon.Y) = (new(size), y);
            return;
        }
        // A quick change back would otherwise leave the old tweens pulling at the same size and
        // height.
        Tween.Kill(_icon);
        Tween.Size(_icon, new(size), .22f).Ease(Ease.OutBack).Unscaled();
        Tween.MoveY(_icon, y, .22f).Ease(Ease.OutBack).Unscaled();
    }
}
