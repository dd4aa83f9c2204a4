namespace Game.Combat;

/// <summary>
/// The inside of the bag. What a gear in the hand would do is tried out on a copy of the board; while there is one in the
/// hand, all questions are answered from that copy.
/// </summary>
public class BagContentDropArea : DropArea
{
    readonly BagGridMap _gridMap = new(), _testGridMap = new(), _history = new();
    readonly BagPlacement _placement = new();
    BagPositionService _positions = null!, _testPositions = null!;
    BagSynercyMap _synercyMap = null!, _testSynercyMap = null!;
    PreviewMoves _previewMoves = null!;

    public required SceneObject GearContainer { get; init; }
    /// <summary>Where those go who find no room.</summary>
    public required CounterDropArea CounterDropArea { get; init; }
    public required BenchDropArea BenchDropArea { get; init; }
    public FeedbackPlayer? GearPlaceFeedback { get; init; }

    /// <summary>Given before the bag comes to life.</summary>
    public PlayerPassiveManager? PlayerPassiveManager { get; set; }
    public IBagStats? BagGeneralStats { get; set; }

    /// <summary>After everything that follows from it. A merge is none.</summary>
    public event Action<IBagGridItem>? OnItemPlaced;

    /// <summary>Over others only a merge is allowed.</summary>
    public bool OnlyMerge { get => _placement.OnlyMerge; set => _placement.OnlyMerge = value; }
    public bool LockMerge { get; set; }
    /// <summary>Whether the gear in the hand could have been dropped where it was previewed last.</summary>
    public bool LastTryPlacingResult { get; set; }

    // ---- questions ----

    /// <summary>A gear is in the hand.</summary>
    public bool TestMode => Gear.DraggingGear is not null;
    public GridMap GridMap => Current.Map;
    public GridPlaces GearPlacementPoints => _gridMap.ItemPositions;
    public List<Gear> Gears => GetGears(false);

    public List<Gear> GetGears(bool includeTestMode)
    {
        var gears = new List<Gear>();
        foreach (var item in (includeTestMode ? Current : _gridMap).Items)
            if (item.Transform.Get<Gear>() is { } gear) gears.Add(gear);
        return gears;
    }

    /// <summary>Row by row from the top, each from the left.</summary>
    public List<Gear> GetGearsByTopDownLeftRight(bool includeTestMode) =>
        [.. GetGears(includeTestMode).OrderBy(static gear => gear.Object.WorldPosition.X - 100 * gear.Object.WorldPosition.Y)];

    public bool TryGetGearAt(Vector2Int cell, [NotNullWhen(true)] out IBagGridItem? item) => Current.TryGetItemAt(cell, out item);
    public bool IsUnlocked(Vector2Int cell) => _gridMap.IsUnlocked(cell);
    public void UnlockPosition(Vector2Int cell) => _gridMap.UnlockPosition(cell);
    public IReadOnlyCollection<Vector2Int> GetUnlockedPositions() => _gridMap.UnlockedPositions;
    public IReadOnlyList<BagSynercyMap.Data> GetSynercyRelatives(IBagGridItem item) => CurrentSynercies.GetRelatives(item);
    public IReadOnlyList<BagSynercyMap.Data> GetSynercyDatas() => CurrentSynercies.GetSynercyDatas();

    /// <summary>Where it rests, even while it still moves there; one in the hand is where the hand is.</summary>
    public Vector2 GetWorldPositionOfItem(IBagGridItem item)
    {
        if (TestMode && item.Transform == Gear.DraggingGear!.Object) return item.Transform.WorldPosition;
        return (TestMode ? _testPositions : _positions).TryGetWorldPositionOfItemInBag(item, out var position) ? position : item.Transform.WorldPosition;
    }

    public Vector2 GetWorldPosition(Vector2Int cell) => _positions.GetWorldPosition(cell);
    public Vector2 GetDropWorldPosition(IBagGridItem item, Vector2Int[] cells) => _positions.GetWorldDropPosition(item, cells);

    // ---- what follows from the board ----

    /// <summary>All that depends on the bag looks at it anew.</summary>
    public void FetchPassiveSkills() => _synercyMap.UpdateMap(null);
    public void FetchBagGeneralStats() => BagGeneralStats?.Fetch(GetGears(true));
    static void UpdateGearInfoStats() => GearInfoPopup.CurrentPopup.OrNull()?.UpdateStats();

    // ---- a gear in the hand ----

    public override bool CanAccept(DragDropHandler handler) => handler.Object.Get<IBagGridItem>() is { } item && CanAccept(item);

    public bool CanAccept(IBagGridItem item)
    {
        if (OnlyMerge && _gridMap.GetOverlappingItems(item) is { Count: > 0 } below)
            return MergeService is { } service && below.Exists(other => service.CanMerge(item, other));
        return item.Placeable;
    }

    /// <summary>Tries out on the copy what a drop would do now.</summary>
    public void TryPlacing(IBagGridItem placingItem)
    {
        _testGridMap.Copy(_gridMap);
        _testPositions.Copy(_positions);
        if (!CanAccept(placingItem))
        {
            if (LastTryPlacingResult) TakeBackPreview(placingItem);
            LastTryPlacingResult = false;
            return;
        }
        LastTryPlacingResult = true;
        if (!LockMerge && FindMergePartner(placingItem, _testGridMap.GetOverlappingItems(placingItem)) is { } partner)
        {
            var (held, other) = (placingItem.Transform.Require<IMergeableItem>(), partner.Transform.Require<IMergeableItem>());
            held.SetMergeable(other);
            other.SetMergeable(held);
            _testSynercyMap.UpdateMap(placingItem);
            other.SetMergeable(null);
            return;
        }
        _placement.Place(placingItem, _testGridMap, CellsBefore(placingItem), _previewMoves);
        _testSynercyMap.UpdateMap(placingItem);
    }

    // ---- a gear comes and goes ----

    public override void Drop(DragDropHandler handler)
    {
        if (handler.Object.Get<IBagGridItem>() is { } item) InternalDrop(item);
    }

    public override void Remove(DragDropHandler? handler)
    {
        // By its object: one that is being destroyed has no live parts any more.
        if (handler is null || _gridMap.Items.FirstOrDefault(item => item.Transform == handler.Object) is not { } item) return;
        _gridMap.RemoveItem(item);
        _synercyMap.UpdateMap(item);
    }

    protected override void OnCreate()
    {
        (_positions, _testPositions) = (new(GearContainer, _gridMap), new(GearContainer, _testGridMap));
        (_synercyMap, _testSynercyMap) = (new(_gridMap, () => PlayerPassiveManager), new(_testGridMap, () => PlayerPassiveManager));
        _previewMoves = new(_testGridMap, _testPositions);

        _gridMap.OnItemAddedEvent += _positions.SaveItem;
        _gridMap.OnItemRemovedEvent += _positions.RemoveItem;
        _gridMap.OnItemRemovedEvent += _synercyMap.CancelItemEffect;
        _synercyMap.OnUpdated += () =>
        {
            BagGeneralStats?.Fetch(_gridMap.Items);
            UpdateGearInfoStats();
        };

        _testGridMap.OnItemAddedEvent += _testPositions.SaveItem;
        _testGridMap.OnItemRemovedEvent += _testPositions.RemoveItem;
        _testGridMap.OnItemRemovedEvent += _testSynercyMap.CancelItemEffect;
        _testSynercyMap.OnUpdated += () =>
        {
            BagGeneralStats?.Compare(_testGridMap.Items);
            UpdateGearInfoStats();
        };
    }

    BagGridMap Current => TestMode ? _testGridMap : _gridMap;
    BagSynercyMap CurrentSynercies => TestMode ? _testSynercyMap : _synercyMap;

    void InternalDrop(IBagGridItem item)
    {
        item.Transform.SetParent(GearContainer);
        (item.Transform.Scale, item.Transform.Z) = (Vector2.One, 0);
        GearMotion.Settle(item.Transform, BagPositionService.GetDropLocalPosition(item, item.DraggingGridPoints));
        PlaceGear(item);
    }

    void PlaceGear(IBagGridItem placingItem)
    {
        if (TryMerging(placingItem, _gridMap.GetOverlappingItems(placingItem)))
        {
            CounterDropArea.SafeRefreshItemPositions();
            return;
        }
        var moves = new Moves(this, placingItem.Transform.Get<IBenchItem>() is { WasInBench: true });
        _placement.Place(placingItem, _gridMap, CellsBefore(placingItem), moves);
        InvokeAItemDropped(placingItem);
    }

    void InvokeAItemDropped(IBagGridItem droppedItem)
    {
        droppedItem.OnDrop();
        DirtyDropped = true;
        _synercyMap.UpdateMap(droppedItem);
        GearPlaceFeedback?.Play(_positions.GetWorldDropPosition(droppedItem, droppedItem.DraggingGridPoints));
        CounterDropArea.SafeRefreshItemPositions();
        _history.Copy(_gridMap);
        OnItemPlaced?.Invoke(droppedItem);
    }

    bool TryMerging(IBagGridItem item, List<IBagGridItem> below) => !LockMerge && MergeService is { } service && below.Exists(other => service.TryMerging(item, other));

    IBagGridItem? FindMergePartner(IBagGridItem item, List<IBagGridItem> below) => MergeService is { } service ? below.Find(other => service.CanMerge(item, other)) : null;

    /// <summary>The cells that it has left for others. Only who comes out of the bag has any.</summary>
    IReadOnlyList<Vector2Int> CellsBefore(IBagGridItem item) => item.WasInBag ? _history.GetPositions(item) : [];

    /// <summary>The fresh copy doesn't hold the gear in the hand, so all that it was said to give and get ends.</summary>
    void TakeBackPreview(IBagGridItem placingItem)
    {
        _testSynercyMap.UpdateMap(placingItem);
        placingItem.CancelEffects();
        BagGeneralStats?.Compare(_testGridMap.Items);
        placingItem.Transform.Get<GearStats>()?.Calculate();
        UpdateGearInfoStats();
    }

    void MoveItemToArea(IBagGridItem item, DropArea area)
    {
        _gridMap.RemoveItem(item);
        // One that was destroyed in this frame goes nowhere.
        if (item.Transform.Get<DragDropHandler>() is not { } handler) return;
        handler.DropArea = area;
        area.Drop(handler);
    }

    sealed class Moves(BagContentDropArea bag, bool comesFromBench) : IPlacementMoves
    {
        /// <summary>Seconds between the hops of those who make room.</summary>
        const float Interval = .03f;

        bool _benchIsFree = comesFromBench;
        int _hops;

        public void Swap(IBagGridItem item, Vector2Int[] to) => bag._positions.MoveItemTo(item, to, BagPositionService.MoveType.Tween, Interval);
        public void Push(IBagGridItem item, Vector2Int direction) => bag._positions.MoveItemBy(item, direction, BagPositionService.MoveType.Tween, ++_hops * Interval);

        // At most one takes the place that the dropped one has left on the bench.
        public void PutOut(IBagGridItem item)
        {
            var toBench = _benchIsFree && item.Transform.Get<DragDropHandler>() is { } handler && bag.BenchDropArea.CanAccept(handler);
            if (toBench) _benchIsFree = false;
            bag.MoveItemToArea(item, toBench ? bag.BenchDropArea : bag.CounterDropArea);
        }
    }
}
