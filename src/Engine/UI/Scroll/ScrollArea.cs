using System.Numerics;

namespace Toybox;

/// <summary>
/// A window onto something longer: its first child. Drag, flick or wheel moves it; a drag takes over from buttons inside.
/// The content takes the window's width (or height, sideways) unless it has its own.
/// </summary>
public class ScrollArea : UiObject, IDragHandler, IWheelHandler
{
    // What is left of the speed after a second of gliding.
    const float Glide = .08f, SlowestGlide = 12, WheelStep = 160;
    // Who holds still for so long before letting go doesn't flick.
    const double Hesitation = .06;
    // How much softer the content follows beyond its end, and how fast it comes back.
    const float Rubber = .5f, ReturnRate = 14;

    UiObject? _content;
    float _dragStart, _shown = float.NaN;
    float? _goal;
    bool _dragging;
    double _lastMove;

    public ScrollArea(string name = "ScrollArea", bool sideways = false) : base(name)
    {
        (Sideways, Clips) = (sideways, true);
    }

    public event Action? Scrolled;

    public bool Sideways { get; }
    /// <summary>Whether it may be pulled beyond its ends and springs back, or stops dead.</summary>
    public bool Elastic { get; set; } = true;
    public bool Inertia { get; set; } = true;

    public UiObject? Content => _content;

    /// <summary>How far the content is scrolled, from its beginning.</summary>
    public float Offset
    {
        get => _content is null ? 0 : Sideways ? -_content.X : _content.Y;
        set
        {
            if (_content is null || Offset == value) return;
            if (Sideways) _content.X = -value;
            else _content.Y = value;
            NoteScroll();
        }
    }

    /// <summary>How far it can be scrolled.</summary>
    public float Room => Math.Max(0, Along(_content?.Size ?? Vector2.Zero) - Along(Size));

    /// <summary>The place between the ends. Upright, 1 is the top and 0 the bottom; sideways, 0 is the left.</summary>
    public float NormalizedPosition
    {
        get => Room <= 0 ? (Sideways ? 0 : 1) : Sideways ? Offset / Room : 1 - Offset / Room;
        set => Offset = Room * (Sideways ? value : 1 - value);
    }

    /// <summary>Units per second, towards the end.</summary>
    public float Velocity { get; set; }

    public void Stop()
    {
        Velocity = 0;
        _goal = null;
    }

    /// <param name="duration">0 jumps.</param>
    public void ScrollTo(float offset, float duration = .3f)
    {
        Stop();
        Tween.Kill((this, "scroll"));
        offset = Math.Clamp(offset, 0, Room);
        if (duration <= 0) Offset = offset;
        else Tween.To(this, static s => s.Offset, static (s, v) => s.Offset = v, offset, duration).Ease(Ease.OutCubic).Unscaled().Id((this, "scroll"));
    }

    protected override void OnChildrenChanged()
    {
        base.OnChildrenChanged();
        var content = Children.Count > 0 ? Children[0] as UiObject : null;
        if (content == _content) return;
        _content = content;
        if (content is null) return;
        content.Anchor = Sideways ? (content.FitsHeight ? Anchor.StretchLeft : Anchor.Left) : content.FitsWidth ? Anchor.StretchTop : Anchor.Top;
        content.Pivot = Sideways ? new(0, .5f) : new(.5f, 1);
    }

    // Content that shrinks must not leave the window empty.
    protected internal override void OnChildResized(UiObject child)
    {
        if (child == _content && ActiveInHierarchy) Animate();
    }

    protected override void OnResized()
    {
        if (ActiveInHierarchy) Animate();
    }

    protected virtual void OnScrolled() { }

    protected override bool OnAnimate(float delta)
    {
        if (_dragging || _content is null) return _dragging;
        var offset = Offset;
        var inside = Math.Clamp(offset, 0, Room);
        if (_goal is { } goal)
        {
            offset += (goal - offset) * Blend(delta, 18);
            if (MathF.Abs(goal - offset) < .5f) (offset, _goal) = (goal, null);
        }
        else if (offset != inside)
        {
            if (Elastic) offset += (inside - offset) * Blend(delta, ReturnRate);
            if (!Elastic || MathF.Abs(inside - offset) < .5f) offset = inside;
            Velocity = 0;
        }
        else if (MathF.Abs(Velocity) > SlowestGlide)
        {
            offset += Velocity * delta;
            Velocity *= MathF.Pow(Glide, delta);
            if (!Elastic) offset = Math.Clamp(offset, 0, Room);
        }
        else
        {
            Velocity = 0;
            return false;
        }
        Offset = offset;
        return true;
    }

    bool IDragHandler.WantsDrag(Vector2 move) => Room > 0 && (Sideways ? MathF.Abs(move.X) > MathF.Abs(move.Y) : MathF.Abs(move.Y) >= MathF.Abs(move.X));

    void IDragHandler.OnTouch(Pointer pointer)
    {
        Stop();
        Tween.Kill((this, "scroll"));
    }

    void IDragHandler.OnBeginDrag(Pointer pointer)
    {
        _dragging = true;
        _dragStart = Offset;
        Animate();
    }

    void IDragHandler.OnDrag(Pointer pointer)
    {
        var way = pointer.Position - pointer.PressedAt;
        var wanted = _dragStart + (Sideways ? -way.X : way.Y);
        var inside = Math.Clamp(wanted, 0, Room);
        var before = Offset;
        Offset = Elastic ? inside + (wanted - inside) * Rubber : inside;
        _lastMove = Time.UnscaledNow;
        var delta = Time.UnscaledDelta;
        // Smoothed, since fingers jitter most when they leave.
        if (delta > 0) Velocity += ((Offset - before) / delta - Velocity) * .4f;
    }

    void IDragHandler.OnEndDrag(Pointer pointer)
    {
        _dragging = false;
        if (!Inertia || Time.UnscaledNow - _lastMove > Hesitation) Velocity = 0;
        Animate();
    }

    bool IWheelHandler.OnWheel(float steps)
    {
        if (Room <= 0) return false;
        _goal = Math.Clamp((_goal ?? Offset) - steps * WheelStep, 0, Room);
        Velocity = 0;
        Animate();
        return true;
    }

    protected float Along(Vector2 v) => Sideways ? v.X : v.Y;

    void NoteScroll()
    {
        if (_shown == Offset) return;
        _shown = Offset;
        OnScrolled();
        Scrolled?.Invoke();
    }

    static float Blend(float delta, float rate) => 1 - MathF.Exp(-delta * rate);
}
