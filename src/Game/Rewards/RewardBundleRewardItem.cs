/*
 * Shows one pack of a bundle as a button with its rewards, a mark for new gear and an overlay for
 * the selection. Build makes the objects and ties them to the component; UpdateInfo fills them and
 * may run again for another pack. A tap goes from the button through OnClick to OnClickedEvent,
 * and the item knows nothing of its neighbours: RewardBundlePlayerChoice limits how many are
 * selected.
 */
namespace Game;

/// <summary>One of the packs that a bundle offers, to be chosen by a tap.</summary>
public sealed class RewardBundleRewardItem : Component
{
    const float Size = 172;

    readonly List<ResourceView> _resourceViews = [];

    public required Grid _resourceViewGroup { get; init; }
    public UiObject? _selectedOverlay { get; init; }
    public required Button _button { get; init; }
    public UiObject? _newMark { get; init; }

    /// <summary>After each tap.</summary>
    public event Action<RewardBundleRewardItem>? OnClickedEvent;

    public bool IsSelected { get; private set; }
    /// <summary>
    /// Null until the first UpdateInfo, so an item must be filled before its pack is claimed.
    /// </summary>
    public RewardBundleSubPack? SubPack { get; private set; }

    public static UiObject Build() => (UiObject)SceneObject.Build(static () =>
    {
        var views = new Grid(1, new(Size)) { Name = "Rewards", Anchor = Anchor.Center };
        var selected = new UiObject("Selected", Selected) { Anchor = Anchor.Stretch, Overhang = 90 };
        var isNew = new UiObject("New", Style.Pill) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(44, -18), Size = new(84, 36), Children = [new Label("GEARSHOW/New", Style.Number with { Size = 24, Color = Palette.GoldLight }) { Y = 2, Wraps = false }] };
        var button = new Button { Name = nameof(RewardBundleRewardItem), Size = new(Size), Children = [views, isNew, selected] };
        var item = new RewardBundleRewardItem { _resourceViewGroup = views, _selectedOverlay = selected, _newMark = isNew, _button = button };
        // The first view has to go into both the grid, which lays it out, and _resourceViews,
        // which UpdateInfo fills.
        var first = ResourceView.Build(Size);
        views.Add(first);
        item._resourceViews.Add(first.Require<ResourceView>());
        button.Add(item);
        return button;
    });

    public void UpdateInfo(RewardBundleSubPack subPack)
    {
        SubPack = subPack;
        _resourceViews.DeactivateAll();
        // Counts only rewards that have a visual, so the others leave no gap. The grid is sized
        // from it: 5 views give a root of 2.24, rounded up to 3 columns with cells of 172 / 3,
        // about 57. With none, Max keeps it at one column and avoids a division by 0.
        var used = 0;
        foreach (var reward in subPack.Pack.Rewards)
            if (reward.IsVisualAvailable(out var visual)) _resourceViews.GetOrAdd(used++).UpdateInfo(visual, reward.Value);
        if (_newMark is not null) _newMark.Active = subPack.Pack.Rewards.Any(static reward => GearDataExtensions.IsCardOfUnknownGear(reward.Id));
        // Several share the place of one.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(Math.Max(1, used)));
        (_resourceViewGroup.Columns, _resourceViewGroup.Cell) = (columns, new(Size / columns));
        // A reused item must not keep the selection of the pack it showed before.
        SetSelected(false);
    }

    /// <summary>
    /// Raises no event, so that code can change the selection without being taken for a tap.
    /// Whoever keeps a list of selected items must update it too.
    /// </summary>
    public void SetSelected(bool selected)
    {
        if (_selectedOverlay is not null) _selectedOverlay.Active = selected;
        IsSelected = selected;
    }

    /// <summary>Whether the rewards explain themselves when they are tapped; otherwise the tap chooses the pack.</summary>
    public void SetResourceViewInteractable(bool interactable) => _resourceViewGroup.Interactable = _resourceViewGroup.BlocksHits = interactable;

    public void OnClick()
    {
        // The state changes before the event, because listeners read IsSelected to learn whether
        // the tap selected or deselected.
        SetSelected(!IsSelected);
        OnClickedEvent?.Invoke(this);
    }

    protected override void OnCreate() => _button.OnClick += OnClick;
    protected override void OnDestroy() => _button.OnClick -= OnClick;

    /// <summary>
    /// The corner radius grows by the same 5 as the box, so the rim runs parallel to the tile: at a
    /// width of 172 it is 30.96 + 5 = 35.96.
    /// </summary>
    static void Selected(SKCanvas c, SKRect box)
    {
        using (var rim = Paints.Stroke(Palette.Green, 12)) c.DrawRoundRect(box.Grow(5), .18f * box.Width + 5, .18f * box.Width + 5, rim);
        c.Tick(box.Right - 34, box.Top + 34, 60);
    }
}
