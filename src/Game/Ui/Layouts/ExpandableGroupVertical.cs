/*
 * Folds a column by shrinking its height and making the items past the limit non-interactable;
 * they remain its children. RefreshLayout does the work: UpdateItems rebuilds _activeItems, then
 * TargetHeight measures from that list, then the column and its toggle button move. Calls such as
 * SetExpanded or AddItem lay out at once, whereas items that are switched on or off only mark the
 * group dirty, so that several changes in a frame cost one layout in OnLateUpdate.
 */
namespace Game;

/// <summary>Lets its column show only the first items until the player unfolds it. The column holds to its top.</summary>
public sealed class ExpandableGroupVertical : Component
{
    public int _collapsedItemCount = 2;
    public float _animationDuration = .3f;
    public bool _startExpanded;
    /// <summary>Takes the column's children as items when it starts.</summary>
    public bool _autoAcquireChildrenOnStart;
    public Button? _expandButton, _collapseButton;
    /// <summary>Keeps the button that shows right below the column. Both hold to the same point.</summary>
    public bool _alignToggleToBottom;
    public float _toggleButtonBottomOffset;
    public bool _ignoreBotPaddingOnCollapse = true;
    public bool _includeToggleButtonInHeight;
    /// <summary>Tells that a folded item wants something.</summary>
    public SceneObject? _collapsedNotification;

    /// <summary>
    /// _items holds what the group listens to; _activeItems is the part of it that counts now, in
    /// the same order. An item's index in _activeItems decides whether it is folded away.
    /// </summary>
    readonly List<ExpandableGroupItem> _items = [], _activeItems = [];
    bool _isDirty;
    /// <summary>
    /// Null until the first layout, so that this one raises one of the two events even when the
    /// group is empty.
    /// </summary>
    bool? _hasActiveItem;

    public event Action<bool>? OnStateChanged;
    public event Action? OnExpandedEvent, OnCollapsedEvent, OnHasActiveItemEvent, OnNoActiveItemEvent;

    public bool IsExpanded { get; private set; }

    Column Column => (Column)Object;
    int ShownCount => IsExpanded ? _activeItems.Count : Math.Min(_activeItems.Count, _collapsedItemCount);
    Button? VisibleToggle => IsExpanded ? _collapseButton : _expandButton;

    public void Expand() => SetExpanded(true);
    public void Collapse() => SetExpanded(false);
    public void Toggle() => SetExpanded(!IsExpanded);

    /// <summary>
    /// Doesn't compare with the present state: expanding twice raises the events twice. They come
    /// when the animation has only begun, so the column's height isn't final yet.
    /// </summary>
    public void SetExpanded(bool expand)
    {
        IsExpanded = expand;
        RefreshLayout(animate: true);
        OnStateChanged?.Invoke(expand);
        (expand ? OnExpandedEvent : OnCollapsedEvent)?.Invoke();
    }

    /// <summary>Without a move, and without telling anybody.</summary>
    public void SetExpandedImmediate(bool expand)
    {
        IsExpanded = expand;
        RefreshLayout(animate: false);
    }

    public void RefreshLayout(bool animate)
    {
        // Must come before TargetHeight, which reads the active items and whether the toggle
        // button is active.
        UpdateItems();
        var height = TargetHeight();
        // Ends the moves of an earlier call, which would otherwise go on pulling the height and
        // the button to their old targets.
        Tween.Kill(this);
        if (animate) Tween.Height(Column, height, _animationDuration).Ease(Ease.OutCubic).Unscaled().Id(this);
        else Column.Height = height;
        if (!_alignToggleToBottom || VisibleToggle is not { } button) return;
        // Reckons with the target height, as the column's own may still be moving. With the column
        // at -100, a height of 218 and an offset of -10, the button goes to -328.
        var y = Column.Y - height + _toggleButtonBottomOffset;
        if (animate) Tween.MoveY(button, y, _animationDuration).Ease(Ease.OutCubic).Unscaled().Id(this);
        else button.Y = y;
    }

    /// <summary>Lays out in this frame's late turn.</summary>
    public void MarkDirty() => _isDirty = true;

    public void AddItem(ExpandableGroupItem item)
    {
        item.Object.SetParent(Object, keepWorld: false);
        // An item added again is not listed or listened to twice, but the layout still runs.
        if (!_items.Contains(item))
        {
            _items.Add(item);
            Listen(item);
        }
        RefreshLayout(animate: false);
    }

    public void RemoveItem(ExpandableGroupItem item)
    {
        if (_items.Remove(item)) StopListening(item);
        RefreshLayout(animate: false);
    }

    /// <summary>Takes the column's children that are items, in their order.</summary>
    public void AcquireChildItems()
    {
        // Items that are found again would otherwise be listened to twice. Nothing is laid out
        // here; OnStart does that afterwards through SetExpandedImmediate.
        _items.ForEach(StopListening);
        _items.Clear();
        foreach (var child in Object.Children)
            if (child.Get<ExpandableGroupItem>() is { } item) _items.Add(item);
        _items.ForEach(Listen);
    }

    protected override void OnCreate()
    {
        if (Column.Pivot.Y != 1) Log.Warning($"{Object.Path}: give the column a pivot of (0, 1), or it doesn't unfold downwards");
    }

    protected override void OnStart()
    {
        if (_collapsedNotification is not null) _collapsedNotification.Active = false;
        if (_autoAcquireChildrenOnStart) AcquireChildItems();
        if (_expandButton is not null) _expandButton.OnClick += Expand;
        if (_collapseButton is not null) _collapseButton.OnClick += Collapse;
        SetExpandedImmediate(_startExpanded);
    }

    protected override void OnLateUpdate()
    {
        if (!_isDirty) return;
        // Cleared before the layout, so that a change made by a listener during it is kept for
        // another one.
        _isDirty = false;
        RefreshLayout(animate: false);
    }

    protected override void OnDestroy()
    {
        Tween.Kill(this);
        // Items can outlive the group and would go on calling it.
        _items.ForEach(StopListening);
        if (_expandButton is not null) _expandButton.OnClick -= Expand;
        if (_collapseButton is not null) _collapseButton.OnClick -= Collapse;
    }

    void UpdateItems()
    {
        _activeItems.Clear();
        _activeItems.AddRange(_items.Where(item => item.Exists() && item.IsActive));
        if (_hasActiveItem != _activeItems.Count > 0)
        {
            _hasActiveItem = _activeItems.Count > 0;
            (_activeItems.Count > 0 ? OnHasActiveItemEvent : OnNoActiveItemEvent)?.Invoke();
        }
        var shown = ShownCount;
        for (var i = 0; i < _activeItems.Count; i++)
        {
            // The old state is read before SetInteractable overwrites it, so only items that cross
            // the limit are told. Folding five items to two tells those at index 2, 3 and 4.
            var (item, was, now) = (_activeItems[i], _activeItems[i].IsInteractable, i < shown);
            item.SetInteractable(now);
            if (now && !was) item.InvokeOnExpanded();
            else if (!now && was) item.InvokeOnCollapsed();
        }
        // With no more items than the limit there is nothing to unfold, and both buttons vanish.
        var hasMore = _activeItems.Count > _collapsedItemCount;
        if (_expandButton is not null) _expandButton.Active = hasMore && !IsExpanded;
        if (_collapseButton is not null) _collapseButton.Active = hasMore && IsExpanded;
        UpdateNotification();
    }

    void UpdateNotification()
    {
        if (_collapsedNotification is not null) _collapsedNotification.Active = !IsExpanded && _activeItems.Skip(_collapsedItemCount).Any(item => item.HasNotification());
    }

    float TargetHeight()
    {
        var height = 0f;
        if (ShownCount > 0)
        {
            // Five items of 100 with spacing 8 and padding 10 at both ends: folded to two it is 10
            // + 8 + 200 = 218 without the bottom padding, unfolded 10 + 32 + 10 + 500 = 552.
            height = Column.Padding.Top + Column.Spacing * (ShownCount - 1);
            if (IsExpanded || !_ignoreBotPaddingOnCollapse) height += Column.Padding.Bottom;
            for (var i = 0; i < ShownCount; i++) height += _activeItems[i].Element.Height;
        }
        return _includeToggleButtonInHeight && VisibleToggle is { Active: true } button ? height + button.Height + Column.Spacing : height;
    }

    void Listen(ExpandableGroupItem item)
    {
        item.OnEnabledEvent += MarkDirty;
        item.OnDisabledEvent += MarkDirty;
        item.OnCustomActiveChangedEvent += OnCustomActiveChanged;
        item.OnNotificationChangedEvent += UpdateNotification;
    }

    void StopListening(ExpandableGroupItem item)
    {
        item.OnEnabledEvent -= MarkDirty;
        item.OnDisabledEvent -= MarkDirty;
        item.OnCustomActiveChangedEvent -= OnCustomActiveChanged;
        item.OnNotificationChangedEvent -= UpdateNotification;
    }

    /// <summary>
    /// A named method rather than a lambda, so that StopListening can remove it again.
    /// </summary>
    void OnCustomActiveChanged(bool active) => MarkDirty();
}
