namespace Game;

/// <summary>A bubble beside something that tells which rewards it holds. A tap elsewhere closes it.</summary>
public sealed class RewardBubbleView : Component
{
    const float ViewSize = 132;

    readonly List<ResourceView> _activeViews = [];
    readonly Stack<ResourceView> _viewPool = new();
    long _openedAt;

    public required UiObject _bubblePanel { get; init; }
    public UiObject? _pointer { get; init; }
    public required UiObject ContentArea { get; init; }
    /// <summary>Makes a slot for a reward.</summary>
    public Func<UiObject> _viewTemplate { get; init; } = static () => ResourceView.Build(ViewSize);
    /// <summary>From the point to the bubble's middle, in canvas units.</summary>
    public Vector2 _panelOffset { get; init; } = new(0, 30);
    /// <summary>Between the bubble and the edges of the screen.</summary>
    public float _screenPadding { get; init; } = 20;
    /// <summary>The part of the bubble's width in which the arrow may stand.</summary>
    public Vector2 _pointerXRange { get; init; } = new(.1f, .9f);
    public bool _autoCloseOnTapOutside { get; init; } = true;

    /// <summary>Put it on a screen where it may cover everything. It is closed at first.</summary>
    public static UiObject Build()
    {
        var tail = Bubble.Tail();
        tail.Anchor = Anchor.Bottom;
        var panel = new Row(spacing: 16) { Name = "RewardBubble", Look = Style.Card, TakesHits = true, Padding = 28, Anchor = Anchor.Center, Children = [tail] };
        return new Group(nameof(RewardBubbleView))
        {
            Components = [new RewardBubbleView { _bubblePanel = panel, _pointer = tail, ContentArea = panel, _panelOffset = new(0, ViewSize) }],
            Children = [panel],
        };
    }

    /// <param name="targetWorldPosition">A point of the canvas.</param>
    public void Show(Vector2 targetWorldPosition, List<ResourceRewardData> rewards, bool isClaimed)
    {
        _bubblePanel.Active = true;
        _openedAt = Time.FrameCount;
        PopulateRewards(rewards, isClaimed);
        _bubblePanel.LayoutNow();
        UpdatePosition(targetWorldPosition);
        Bubble.PopIn(_bubblePanel);
    }

    public void Show(UiObject? target, List<ResourceRewardData> rewards, bool isClaimed)
    {
        if (target.Exists()) Show(target.Middle, rewards, isClaimed);
    }

    public void Hide()
    {
        ClearRewards();
        _bubblePanel.Active = false;
    }

    public void PopulateRewards(List<ResourceRewardData>? rewards, bool isClaimed)
    {
        ClearRewards();
        foreach (var reward in rewards ?? [])
        {
            if (!reward.IsVisualAvailable(out var visual)) continue;
            var view = TakeView();
            view.UpdateInfo(visual, reward.Value);
            view.SetStatus(isClaimed ? ResourcesState.Claimed : ResourcesState.None);
            _activeViews.Add(view);
        }
    }

    public void ClearRewards()
    {
        foreach (var view in _activeViews)
        {
            view.Object.Active = false;
            _viewPool.Push(view);
        }
        _activeViews.Clear();
    }

    protected override void OnStart()
    {
        // Somebody may have opened it already.
        if (_activeViews.Count == 0) Hide();
    }

    protected override void OnUpdate()
    {
        if (_autoCloseOnTapOutside && _bubblePanel.Active && Bubble.IsTappedAway(_openedAt) && !_bubblePanel.Contains(Input.Position)) Hide();
    }

    void UpdatePosition(Vector2 targetWorldPosition)
    {
        if (_bubblePanel.Canvas is not { } canvas) return;
        var (target, half) = (targetWorldPosition - canvas.Size / 2, _bubblePanel.Size / 2);
        var room = canvas.Size / 2 - half - new Vector2(_screenPadding);
        // A bubble that doesn't fit keeps its lower left in sight.
        var place = Vector2.Max(Vector2.Min(target + _panelOffset, room), -room);
        _bubblePanel.Position = place;
        if (_pointer is null) return;
        var (left, width) = (place.X - half.X, 2 * half.X);
        var x = Math.Max(Math.Min(target.X, left + width * Math.Clamp(_pointerXRange.Y, 0, 1)), left + width * Math.Clamp(_pointerXRange.X, 0, 1));
        _pointer.X = x - place.X;
    }

    ResourceView TakeView()
    {
        if (!_viewPool.TryPop(out var view))
        {
            view = _viewTemplate().Require<ResourceView>();
            ContentArea.Add(view.Object);
        }
        view.Object.Active = true;
        view.Object.MoveToFront();
        return view;
    }
}
