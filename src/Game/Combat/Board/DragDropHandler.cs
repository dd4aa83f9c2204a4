namespace Game.Combat;

/// <summary>Lets the player's hand move its object from one drop area to another.</summary>
public class DragDropHandler : Component
{
    /// <summary>In front of everything that lies.</summary>
    const float DraggingZ = -3;
    /// <summary>From here on it is a drag and no tap.</summary>
    const float DetectMotionRange = .3f, DetectMotionDuration = .1f;
    /// <summary>No tap goes so far, however quick it is.</summary>
    const float Flick = 1;
    /// <summary>Seconds in which it slides under the finger, after the press and again when the drag begins.</summary>
    const float PressTime = .2f, MotionTime = .3f;

    readonly List<Collider> _below = [];
    Vector2 _offset, _startPosition, _takenFrom, _lag;
    double _dragStartTime, _lagStartTime;
    float _lagDuration;
    bool _interactable = true, _hasDraggingMotion;
    DropArea? _currentHoveringDropArea;

    public event Action? OnStartDrag, OnDragging, OnTap;
    /// <summary>With the area that has taken it.</summary>
    public event Action<DropArea?>? OnDrop;

    public bool Interactable { get => _interactable && !IsArriving; set => _interactable = value; }
    /// <summary>An area still moves it to its place.</summary>
    public bool IsArriving { get; set; }
    /// <summary>Kept while it is in the hand: where it came from.</summary>
    public DropArea? DropArea { get; set; }
    /// <summary>From the finger to its middle.</summary>
    public Vector2 ExternalOffset { get; set; }
    /// <summary>What it has in the hand. At first that of its object when it was made.</summary>
    public Vector2 InitialScale { get; set; } = Vector2.One;
    /// <summary>Nobody may unlock it meanwhile.</summary>
    public bool ForceLock { get; set; }
    public bool IsDragging { get; private set; }

    /// <summary>It is taken from its place.</summary>
    public void CustomOnMouseDown(Vector2 pointer)
    {
        if (!IsInteractable()) return;
        _takenFrom = Object.WorldPosition;
        DropArea.OrNull()?.Remove(this);
        (IsDragging, _hasDraggingMotion) = (true, false);
        Tween.Kill(Object);
        _offset = ExternalOffset;
        (_startPosition, _dragStartTime) = (pointer, Time.UnscaledNow);
        Object.SetParent(Object.Scene!.Root);
        (Object.Scale, Object.Z) = (InitialScale, DraggingZ);
        SlideTo(pointer + _offset / 2, PressTime);
        OnStartDrag?.Invoke();
    }

    /// <summary>Once a frame, while the pointer holds it.</summary>
    public void CustomOnMouseDrag(Vector2 pointer)
    {
        if (!IsDragging) return;
        Follow(pointer + (_hasDraggingMotion ? _offset : _offset / 2));
        if (!_hasDraggingMotion)
        {
            if (Vector2.Distance(_startPosition, pointer) < (Time.UnscaledNow - _dragStartTime < DetectMotionDuration ? Flick : DetectMotionRange)) return;
            _hasDraggingMotion = true;
            SlideTo(pointer + _offset, MotionTime);
        }
        UpdateHovering();
        OnDragging?.Invoke();
    }

    public void CustomOnMouseUp()
    {
        if (!IsDragging) return;
        var isTap = !_hasDraggingMotion;
        DropNInvoke();
        if (isTap && this.Exists()) OnTap?.Invoke();
    }

    /// <summary>Whatever area lies below takes it.</summary>
    public void DropNInvoke()
    {
        EndDrag();
        Drop();
        OnDrop?.Invoke(DropArea);
    }

    public void Drop()
    {
        DropArea = TryGetDropAreas().Select(static collider => collider.Object.Get<DropArea>()).FirstOrDefault(area => area?.CanAccept(this) == true) ?? DropArea.Default;
        DropArea?.Drop(this);
    }

    /// <summary>Ends a drag for good: it goes to the default area.</summary>
    public void Cancel()
    {
        if (!IsDragging) return;
        EndDrag();
        DropArea = DropArea.Default;
        DropArea?.Drop(this);
        OnDrop?.Invoke(DropArea);
    }

    /// <summary>Ends a drag as if there had been none: it flies back to where it was taken from.</summary>
    public void Return()
    {
        if (!IsDragging) return;
        var held = Object.WorldPosition;
        Object.WorldPosition = _takenFrom;
        // Whoever watches the drag sees it at its old place first.
        OnDragging?.Invoke();
        DropNInvoke();
        // Its area has sent it to its place; the way there begins in the hand.
        if (Object.Exists()) Object.WorldPosition = held;
    }

    /// <summary>Those below it, the front one first. The list is the same at every call.</summary>
    public List<Collider> TryGetDropAreas()
    {
        Triggers.At(Object.WorldPosition, Layers.DropAreasMask, _below);
        return _below;
    }

    public bool IsInteractable() => Interactable && !Ui.IsPointerOver;

    protected override void OnCreate() => InitialScale = Object.Scale;

    protected override void OnLateUpdate()
    {
        if (ForceLock) Interactable = false;
    }

    protected override void OnDestroy() => DropArea.OrNull()?.Remove(this);

    void EndDrag()
    {
        IsDragging = false;
        _currentHoveringDropArea.OrNull()?.OnExit(this);
        _currentHoveringDropArea = null;
    }

    // Every movement of the hand is followed at once; only what lay between hand and object at the start fades away.
    void SlideTo(Vector2 target, float duration) => (_lag, _lagStartTime, _lagDuration) = (Object.WorldPosition - target, Time.UnscaledNow, duration);

    void Follow(Vector2 target)
    {
        var left = 1 - Math.Clamp((float)(Time.UnscaledNow - _lagStartTime) / _lagDuration, 0, 1);
        Object.WorldPosition = target + _lag * (left * left * left);
    }

    void UpdateHovering()
    {
        DropArea? area = null;
        foreach (var collider in TryGetDropAreas())
            if ((area = collider.Object.Get<DropArea>()) is not null) break;
        if (area == _currentHoveringDropArea) return;
        _currentHoveringDropArea.OrNull()?.OnExit(this);
        _currentHoveringDropArea = area;
        area?.OnHover(this);
    }
}
