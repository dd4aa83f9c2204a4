/*
 * Shows a small panel of text whose tail points at an anchor. Show closes the tooltip before it
 * and pushes a new one through UINagivator, whose callback fills in text, anchor, offset and type.
 * OnStart places the panel once from these fields, so they must be set by then; changing anchor,
 * offset or type later doesn't move it. OnUpdate destroys the tooltip when Bubble finds it has
 * served, and OnDestroy clears the shared _currentInstance.
 */
namespace Game;

/// <summary>A few words beside something. Only one is open, and the next tap anywhere closes it, or the end of what it points at.</summary>
public sealed class TooltipPopup : Component
{
    const int Layer = 1;
    const float MostTextWidth = 560, TailInset = 64, ScreenPadding = 20;

    static TooltipPopup? _currentInstance;

    readonly Column _popupPanel;
    readonly UiObject _tail = Bubble.Tail();
    readonly Label _title = new("", Style.Heading with { Size = 40 }) { MaxWidth = MostTextWidth }, _description = new("", Style.Body with { Size = 34 }) { MaxWidth = MostTextWidth };
    readonly long _openedAt = Time.FrameCount;
    SceneObject? _anchor;
    Vector2 _offset;
    TooltipType _type;

    TooltipPopup()
    {
        _tail.Anchor = Anchor.BottomLeft;
        _popupPanel = new("Panel", 8)
        {
            Look = Style.Card, TakesHits = true, Padding = new(36, 24, 36, 34), Anchor = Anchor.BottomLeft,
            Children = [_title, _description, _tail],
        };
    }

    /// <param name="offset">From the anchor, in its own measure.</param>
    public static void Show(string title, string description, SceneObject anchor, Vector2 offset, TooltipType tooltipType)
    {
        // Comes first because the callback overwrites _currentInstance, after which Pop could no
        // longer find the older tooltip.
        Pop();
        UINagivator.Instance?.PushBuiltInMethod<TooltipPopup>(nameof(UINameType.Builtin_TooltipPopup), Layer, tooltip =>
        {
            _currentInstance = tooltip;
            tooltip.UpdateInfo(title, description);
            tooltip.UpdatePosition(anchor);
            tooltip.UpdatePositionOffset(offset);
            tooltip.UpdateType(tooltipType);
        });
    }

    public static void Pop()
    {
        // HoverHint also calls this after a tap has closed its tooltip; then nothing may be popped
        // from the layer.
        if (!_currentInstance.Exists()) return;
        UINagivator.Instance?.PopBuiltInMethod(Layer);
        _currentInstance = null;
    }

    public void UpdateInfo(string title, string description)
    {
        (_title.Text, _description.Text) = (title, description);
        _title.Active = title != "";
    }

    public void UpdatePosition(SceneObject anchor) => _anchor = anchor;
    public void UpdatePositionOffset(Vector2 offset) => _offset = offset;

    public void UpdateType(TooltipType tooltipType) => _type = tooltipType;

    internal static SceneObject Build()
    {
        var tooltip = new TooltipPopup();
        return new Group(nameof(UINameType.Builtin_TooltipPopup)) { tooltip, tooltip._popupPanel };
    }

    protected override void OnStart()
    {
        if (_anchor.Exists()) PointAt(Bubble.PointOf(_anchor, _offset));
        Bubble.PopIn(_popupPanel);
    }

    protected override void OnUpdate()
    {
        if (Bubble.IsOver(_openedAt, _anchor)) Object.Destroy();
    }

    protected override void OnDestroy()
    {
        // By now a newer tooltip may stand here, and the end of an older one must not clear it.
        if (_currentInstance == this) _currentInstance = null;
    }

    /// <summary>Puts the tail there and the panel round it, inside the screen.</summary>
    void PointAt(Vector2 point)
    {
        var width = _popupPanel.Size.X;
        // At most half the width, so the clamp to inset and width - inset below keeps its limits
        // in order: a panel 100 wide gets 50 for both.
        var inset = Math.Min(TailInset, width / 2);
        // At the screen's edge it points as near as it can.
        point.X = Math.Clamp(point.X, ScreenPadding + inset, Screen.Width - ScreenPadding - inset);
        var tail = _type switch { TooltipType.Left => inset, TooltipType.Right => width - inset, _ => width / 2 };
        // Slides the panel inside the screen while the tip stays put. With a screen of 1000, a
        // width of 400 and the point at 900, a middle tail moves from 200 to 320, and the panel
        // spans 580 to 980.
        tail = Math.Clamp(tail, point.X + width - (Screen.Width - ScreenPadding), point.X - ScreenPadding);
        _tail.X = Math.Clamp(tail, inset, width - inset);
        // With the pivot at the tail on the lower edge, the panel's position is simply the point,
        // and the panel stands above it.
        _popupPanel.Pivot = new(_tail.X / width, 0);
        _popupPanel.Position = point;
    }
}
