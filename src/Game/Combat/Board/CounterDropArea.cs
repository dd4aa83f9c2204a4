namespace Game.Combat;

/// <summary>The shelf on which gears wait that lie nowhere else. It keeps them in one row, in the order in which they stand.</summary>
public class CounterDropArea : DropArea
{
    static CounterDropArea() => Engine.Changed += static () => Instance = null;

    /// <summary>Seconds in which what was put here by the game doesn't merge.</summary>
    const float MergePause = .5f;
    /// <summary>Of their size. Whoever has still more on the shelf sees them overlap.</summary>
    const float Smallest = .45f;

    readonly List<OrderData> _orderDataList = [];
    readonly List<Tween> _refreshTweens = [];
    bool _isDirty;
    Vector2 _fullScale;

    public static CounterDropArea? Instance { get; private set; }

    /// <summary>The row lies along its x axis, centred on its origin. What stands in it stands on that axis.</summary>
    public required SceneObject ContentContainer { get; init; }
    // In the container's units.
    public float SpaceBetweenItems { get; init; } = 1;
    public float ItemMoveSpeed { get; init; } = 10;
    /// <summary>The width that the row may take. In a longer one all are smaller.</summary>
    public required float ScreenWidth { get; init; }
    /// <summary>What stands here may be so high. A higher one is shown smaller.</summary>
    public float Headroom { get; init; } = float.PositiveInfinity;

    public bool DontRefreshPosition { get; set; }
    /// <summary>The next row is there at once.</summary>
    public bool InstantPosition { get; set; }
    public bool DoneRefreshPosition { get; private set; }
    public bool LockMerge { get; set; }
    /// <summary>In game time: no merge on the shelf before it.</summary>
    public double LockMergeTime { get; private set; }

    public List<SceneObject> Items => [.. _orderDataList.Select(static entry => entry.Item)];
    public List<SceneObject> GetItemsHere() => [.. _orderDataList.Select(static entry => entry.Item).Where(static item => item.Exists())];
    public List<Gear> GetAllGears() => [.. GetItemsHere().Select(static item => item.Get<Gear>()).OfType<Gear>()];
    public List<Gear> FindGearsWithID(int id) => GetAllGears().FindAll(gear => gear.Id == id);
    public Vector2 GetContainerCenter() => ContentContainer.WorldPosition;

    public override void Drop(DragDropHandler handler)
    {
        if (Time.Now > LockMergeTime && !LockMerge && TryMerge(handler)) return;
        var item = handler.Object.Get<ICounterItem>();
        item?.OnDrop();
        handler.Object.SetParent(ContentContainer);
        (handler.Object.Scale, handler.Object.Z) = (Vector2.One, 0);
        if (item is not null) CreateOrderData(item);
    }

    public override void Remove(DragDropHandler? handler)
    {
        if (handler is null) return;
        var at = _orderDataList.FindIndex(entry => entry.Item == handler.Object);
        if (at >= 0) _orderDataList.RemoveAt(at);
    }

    public override void DropGearHere(Gear gear)
    {
        LockMergeTime = Time.Now + MergePause;
        base.DropGearHere(gear);
    }

    public void DropItemHere(ICounterItem item)
    {
        LockMergeTime = Time.Now + MergePause;
        var handler = item.GetTranform().Require<DragDropHandler>();
        handler.DropArea = this;
        Drop(handler);
    }

    public void RemoveAll()
    {
        var items = GetItemsHere();
        _orderDataList.Clear();
        foreach (var item in items) item.Destroy();
    }

    public void RemoveAllButNotDestroy() => _orderDataList.Clear();

    /// <summary>As large as it stands here.</summary>
    public void ShowFully(SceneObject item)
    {
        if (_orderDataList.Find(entry => entry.Item == item) is { } entry) item.Scale = new(entry.Size);
    }

    // ---- the row ----

    /// <summary>Puts the row in order in the next frame, however often it is asked.</summary>
    public void SafeRefreshItemPositions()
    {
        if (_isDirty) return;
        (DoneRefreshPosition, _isDirty) = (false, true);
        Run(async () =>
        {
            await Frame.Next();
            _isDirty = false;
            RefreshItemPositions();
        });
    }

    public void RefreshItemPositions()
    {
        if (DontRefreshPosition) return;
        var row = LayOut();
        foreach (var tween in _refreshTweens) tween.Kill();
        _refreshTweens.Clear();
        foreach (var (item, place) in row)
        {
            if (InstantPosition) item.Position = place;
            else _refreshTweens.Add(GearMotion.Fly(item, place, Vector2.Distance(item.Position, place) / ItemMoveSpeed).OnDone(() => Arrive(item)));
        }
        InstantPosition = false;
        if (_refreshTweens.Count == 0) DoneRefreshPosition = true;
    }

    public void RefreshItemPositionsNoAnim()
    {
        foreach (var (item, place) in LayOut()) item.Position = place;
    }

    protected override void OnCreate() => (Instance, _fullScale) = (this, ContentContainer.Scale);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (Instance == this) Instance = null;
    }

    List<(SceneObject Item, Vector2 Place)> LayOut()
    {
        _orderDataList.RemoveAll(static entry => !entry.Item.Exists());
        OrderData[] row = [.. _orderDataList.OrderBy(static entry => entry.Item.WorldPosition.X)];
        var total = 0f;
        foreach (var entry in row)
        {
            entry.X = total + entry.Room / 2;
            total += entry.Room + SpaceBetweenItems;
        }
        total -= SpaceBetweenItems;
        var size = total > ScreenWidth ? Math.Max(ScreenWidth / total, Smallest) : 1;
        Resize(size * _fullScale, row);
        var room = ScreenWidth / size;
        var centre = row.Length % 2 == 1 ? row[row.Length / 2].X : total / 2;
        var squeeze = total > room ? room / total : 1;
        var shift = row.Length == 0 ? 0 : Inside(room, squeeze * (row[0].X - centre) - row[0].Room / 2, squeeze * (row[^1].X - centre) + row[^1].Room / 2);
        return [.. row.Select(entry => (entry.Item, new Vector2(squeeze * (entry.X - centre) + shift, entry.Size * entry.Height / 2)))];
    }

    /// <summary>Everybody stays where they are, and goes to their new place from there.</summary>
    void Resize(Vector2 scale, OrderData[] row)
    {
        var change = ContentContainer.Scale / scale;
        ContentContainer.Scale = scale;
        foreach (var entry in row) entry.Item.Position *= change;
    }

    /// <summary>Its middle gear holds the middle, unless the row would stand out on one side.</summary>
    static float Inside(float room, float left, float right) => Math.Max(0, -room / 2 - left) - Math.Max(0, right - room / 2);

    void Arrive(SceneObject item)
    {
        if (item.Get<Gear>()?.TrailEffect is { } trail) trail.Active = false;
        DoneRefreshPosition = true;
    }

    void CreateOrderData(ICounterItem item)
    {
        var node = item.GetTranform();
        var entry = _orderDataList.Find(entry => entry.Item == node);
        if (entry is null) _orderDataList.Add(entry = new(node));
        entry.Width = item.GetWidth();
        entry.Height = node.Get<IBagGridItem>() is { } gear
            ? gear.PlacementPoints.Max(static cell => cell.Y) - gear.PlacementPoints.Min(static cell => cell.Y) + 1
            : node.Get<SpriteRenderer>()?.DrawnSize.Y ?? 1;
        entry.Size = Math.Min(1, Headroom / entry.Height);
        ShowFully(node);
        SafeRefreshItemPositions();
        DirtyDropped = true;
    }

    bool TryMerge(DragDropHandler handler)
    {
        if (MergeService is not { } service || handler.Object.Get<Gear>() is not { } gear) return false;
        foreach (var collider in Triggers.At(handler.Object.WorldPosition, 1 << handler.Object.Layer))
        {
            if (collider.Object == handler.Object || collider.Object.Get<Gear>() is not { } other) continue;
            return other.GearData == gear.GearData && service.TryMerging(gear, other);
        }
        return false;
    }

    public sealed class OrderData(SceneObject item)
    {
        public SceneObject Item { get; } = item;
        /// <summary>Its middle along the row, before the row is centred.</summary>
        public float X { get; set; }
        public float Width { get; set; }
        public float Height { get; set; } = 1;
        public float Size { get; set; } = 1;
        /// <summary>What it takes of the row.</summary>
        public float Room => Size * Width;
    }
}
