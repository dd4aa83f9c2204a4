namespace Game;

/// <summary>A few words beside something. Only one is open, and the next tap anywhere closes it.</summary>
public sealed class TooltipPopup : Component
{
    const int Layer = 1;
    const float MostTextWidth = 560, TailInset = 64;

    static TooltipPopup? _currentInstance;

    readonly Column _popupPanel;
    readonly UiObject _tail = Bubble.Tail();
    readonly Label _title = new("", Style.Heading with { Size = 40 }), _description = new("", Style.Body with { Size = 34 });
    SceneObject? _anchor;
    Vector2 _offset;

    TooltipPopup()
    {
        _tail.Anchor = Anchor.Bottom;
        _popupPanel = new("Panel", 8)
        {
            Look = Style.Card, TakesHits = true, Padding = new(36, 24, 36, 34), Anchor = Anchor.BottomLeft, Pivot = Anchor.Bottom,
            Children = [_title, _description, _tail],
        };
    }

    /// <param name="offset">From the anchor, in its own measure.</param>
    public static void Show(string title, string description, SceneObject anchor, Vector2 offset, TooltipType tooltipType)
    {
        if (_currentInstance.Exists()) Pop();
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
        UINagivator.Instance?.PopBuiltInMethod(Layer);
        _currentInstance = null;
    }

    public void UpdateInfo(string title, string description)
    {
        (_title.Text, _description.Text) = (title, description);
        _title.Active = title != "";
        foreach (var text in (Label[])[_title, _description])
            if (text.PreferredSize.X > MostTextWidth) text.Width = MostTextWidth;
    }

    public void UpdatePosition(SceneObject anchor) => _anchor = anchor;
    public void UpdatePositionOffset(Vector2 offset) => _offset = offset;

    public void UpdateType(TooltipType tooltipType)
    {
        (_popupPanel.Pivot, _tail.Anchor, _tail.X) = tooltipType switch
        {
            TooltipType.Left => (Anchor.BottomLeft, Anchor.BottomLeft, TailInset),
            TooltipType.Right => (Anchor.BottomRight, Anchor.BottomRight, -TailInset),
            _ => ((Vector2)Anchor.Bottom, Anchor.Bottom, 0f),
        };
    }

    internal static SceneObject Build()
    {
        var tooltip = new TooltipPopup();
        return new Group(nameof(UINameType.Builtin_TooltipPopup)) { tooltip, tooltip._popupPanel };
    }

    protected override void OnStart()
    {
        if (_anchor.Exists()) _popupPanel.Position = Bubble.PointOf(_anchor, _offset);
        Bubble.PopIn(_popupPanel);
    }

    protected override void OnUpdate()
    {
        if (Input.Pressed) Object.Destroy();
    }
}
