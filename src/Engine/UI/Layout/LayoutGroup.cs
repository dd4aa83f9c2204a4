using System.Numerics;

namespace Toybox;

/// <summary>
/// Hands out places to its children, once a frame and only when something about them changed. Children that are switched
/// off or ignore layout are left out. It is as large as they need unless it was given a size.
/// </summary>
public abstract class LayoutGroup : UiObject
{
    static readonly Vector2 Own = new(float.NaN);

    Edges _padding;
    Vector2 _align = Anchor.Top;
    bool _queued;

    protected LayoutGroup(string name) : base(name) { }

    public Edges Padding { get => _padding; set { if (_padding != value) { _padding = value; OnChildTouched(); } } }

    /// <summary>Where the children gather when there is room to spare; an <see cref="Anchor"/> will do.</summary>
    public Vector2 Align { get => _align; set { if (_align != value) { _align = value; OnChildTouched(); } } }

    /// <summary>Places the children anew in this frame's layout.</summary>
    public void MarkForLayout()
    {
        NeedsLayout = true;
        if (_queued || !ActiveInHierarchy) return;
        _queued = true;
        Engine.Current.Interface.Queue(this);
    }

    /// <summary>Sets the children's places and, where it decides, their sizes.</summary>
    protected abstract void Arrange();

    private protected static bool IsPlaced(SceneObject child) => child is UiObject { Active: true, IsDestroyed: false, IgnoresLayout: false };

    /// <param name="corner">The child's upper left, from the group's, y downwards.</param>
    /// <param name="given">The size the group decides; NaN leaves the child its own.</param>
    private protected static void Place(UiObject child, Vector2 corner, Vector2 size, Vector2 given)
    {
        child.GiveSize(given);
        var pivot = child.Pivot;
        child.Position = new(corner.X + size.X * pivot.X, -corner.Y - size.Y * (1 - pivot.Y));
    }

    private protected static void Place(UiObject child, Vector2 corner, Vector2 size) => Place(child, corner, size, Own);

    internal bool NeedsLayout { get; private set; } = true;

    internal void OnChildTouched()
    {
        MarkForLayout();
        if (FitsWidth || FitsHeight) Touch();
    }

    internal void RunLayout()
    {
        _queued = false;
        if (!NeedsLayout || IsDestroyed) return;
        Arrange();
        NeedsLayout = false;
    }

    internal override void Spread()
    {
        base.Spread();
        MarkForLayout();
    }

    protected override void OnChildrenChanged()
    {
        base.OnChildrenChanged();
        OnChildTouched();
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        _queued = false;
        if (ActiveInHierarchy) MarkForLayout();
    }
}
