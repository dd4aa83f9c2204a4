using System.Numerics;
using SkiaSharp;

namespace Toybox;

// The rectangle. Sizes and places follow from the parent's and are worked out when somebody asks, so they are always
// true, also in a tree that isn't live yet. Only layout groups wait for the frame's layout.
public partial class UiObject
{
    Anchor _anchor = Anchor.Center;
    Vector2? _pivot;
    float? _width, _height;
    Edges _margin;
    Vector2 _size;
    // What a layout group gives it; NaN leaves it its own size.
    Vector2 _slot = new(float.NaN);
    bool _stale = true, _ignoresLayout;

    /// <summary>
    /// What it holds to. <see cref="SceneObject.Position"/> is the distance of its pivot from there, y upwards:
    /// <c>Anchor = Anchor.Top, Y = -48</c>. Inside a layout group the group sets the position, from the group's upper left.
    /// </summary>
    public Anchor Anchor { get => _anchor; set { if (_anchor != value) { _anchor = value; Touch(); } } }

    /// <summary>The point of its own rectangle that is placed, and round which it turns and grows. Follows the anchor unless it is set.</summary>
    public Vector2 Pivot { get => _pivot ?? _anchor; set { if (_pivot != value) { _pivot = value; Touch(); } } }

    /// <summary>What it leaves free at its parent's edges where it is stretched.</summary>
    public Edges Margin { get => _margin; set { if (_margin != value) { _margin = value; Touch(); } } }

    /// <summary>Set it to fix it; an element that was given none takes what its content needs.</summary>
    public float Width { get => Size.X; set { if (_width != value) { _width = value; Touch(); } } }
    public float Height { get => Size.Y; set { if (_height != value) { _height = value; Touch(); } } }

    public Vector2 Size
    {
        get
        {
            if (_stale) Resolve();
            return _size;
        }
        set => (Width, Height) = (value.X, value.Y);
    }

    /// <summary>
    /// The place as designs give it: from the parent's upper left, y downwards. It holds to that corner and turns and grows
    /// round its middle, unless a pivot was set before.
    /// </summary>
    public UiRect Rect
    {
        get
        {
            var area = (Parent as UiObject)?.Size ?? Vector2.Zero;
            var corner = Position + Origin - Pivot * Size + ((Parent as UiObject)?.Pivot ?? Vector2.Zero) * area;
            return new(corner.X, area.Y - corner.Y - Size.Y, Size.X, Size.Y);
        }
        set
        {
            _pivot ??= new(.5f);
            Anchor = Anchor.TopLeft;
            Size = new(value.Width, value.Height);
            Position = new(value.X + value.Width * Pivot.X, -value.Y - value.Height * (1 - Pivot.Y));
        }
    }

    /// <summary>Layout groups leave it out; its anchor counts instead.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set
        {
            if (_ignoresLayout == value) return;
            _ignoresLayout = value;
            _slot = new(float.NaN);
            Touch();
            (Parent as LayoutGroup)?.MarkForLayout();
        }
    }

    /// <summary>What its content needs, whatever size it has now.</summary>
    public Vector2 PreferredSize => Measure(float.PositiveInfinity);

    /// <summary>A point of the rectangle on the canvas, by fractions from its lower left.</summary>
    public Vector2 PointOnCanvas(Vector2 fraction) => ToWorld((fraction - Pivot) * Size);

    /// <summary>The middle on the canvas.</summary>
    public Vector2 Middle => PointOnCanvas(new(.5f));

    /// <summary>The smallest upright rectangle on the canvas that holds it; y upwards, so Top is the lower edge's value.</summary>
    public SKRect CanvasBounds => World.Map(LocalBox);

    /// <summary>Whether a point of the canvas lies in the rectangle.</summary>
    public virtual bool Contains(Vector2 canvasPoint) =>
        Matrix3x2.Invert(World, out var back) && LocalBox.Contains(back.Map(canvasPoint));

    /// <summary>Says that what <see cref="Measure"/> answers may have changed.</summary>
    protected internal void Touch()
    {
        Spread();
        if (Parent is LayoutGroup group && !_ignoresLayout) group.OnChildTouched();
    }

    /// <param name="width">The width it will have, or infinity when it may choose.</param>
    protected virtual Vector2 Measure(float width) => Vector2.Zero;
    protected virtual void OnResized() { }
    protected internal virtual void OnChildResized(UiObject child) { }

    private protected override Vector2 Origin
    {
        get
        {
            if (Parent is not UiObject parent) return Vector2.Zero;
            var area = parent.Size;
            var corner = -parent.Pivot * area;
            if (IsLaidOut) return corner + new Vector2(0, area.Y);
            var low = corner + _anchor.Min * area;
            if (_anchor.FillsWidth) low.X += _margin.Left + Pivot.X * Size.X;
            if (_anchor.FillsHeight) low.Y += _margin.Bottom + Pivot.Y * Size.Y;
            return low;
        }
    }

    /// <summary>How wide a child may be that is as large as its content.</summary>
    private protected virtual float RoomFor(UiObject child) => float.PositiveInfinity;

    internal bool IsLaidOut => !_ignoresLayout && Parent is LayoutGroup;

    /// <summary>A layout group's word on its size; NaN where it keeps its own.</summary>
    internal void GiveSize(Vector2 slot)
    {
        if (_slot.Equals(slot)) return;
        _slot = slot;
        Spread();
    }

    /// <summary>Its size when nobody else decides it: what a group asks before it hands out places.</summary>
    internal Vector2 OwnSize(float width)
    {
        if (_width is { } w && _height is { } h) return new(w, h);
        var measured = Measure(_width ?? width);
        return new(_width ?? measured.X, _height ?? measured.Y);
    }

    internal bool FitsWidth => _width is null;
    internal bool FitsHeight => _height is null;

    internal SKRect LocalBox
    {
        get
        {
            var low = -Pivot * Size;
            return new(low.X, low.Y, low.X + _size.X, low.Y + _size.Y);
        }
    }

    /// <summary>Marks this and everything below as to be worked out anew.</summary>
    internal virtual void Spread()
    {
        MarkMoved();
        if (_stale) return;
        _stale = true;
        SpreadToChildren();
    }

    void SpreadToChildren()
    {
        for (var i = 0; i < Children.Count; i++)
            if (Children[i] is UiObject child) child.Spread();
    }

    void Resolve()
    {
        var area = (Parent as UiObject)?.Size ?? Vector2.Zero;
        _stale = false;
        float? width = _width, height = _height;
        if (IsLaidOut)
        {
            if (!float.IsNaN(_slot.X)) width = _slot.X;
            if (!float.IsNaN(_slot.Y)) height = _slot.Y;
        }
        else
        {
            if (_anchor.FillsWidth) width = Math.Max(0, (_anchor.Max.X - _anchor.Min.X) * area.X - _margin.Width);
            if (_anchor.FillsHeight) height = Math.Max(0, (_anchor.Max.Y - _anchor.Min.Y) * area.Y - _margin.Height);
        }
        if (width is null || height is null)
        {
            var measured = Measure(width ?? float.PositiveInfinity);
            (width, height) = (width ?? Math.Min(measured.X, (Parent as UiObject)?.RoomFor(this) ?? float.PositiveInfinity), height ?? measured.Y);
        }
        var size = new Vector2(width.Value, height.Value);
        if (size == _size) return;
        _size = size;
        MarkMoved();
        SpreadToChildren();
        Redraw();
        OnResized();
        (Parent as UiObject)?.OnChildResized(this);
    }
}
