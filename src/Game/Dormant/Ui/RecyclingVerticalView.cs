namespace Game;

/// <summary>A list of equal rows that grows upwards from row 0. Whoever listens fills a row when it gets its index.</summary>
public sealed class RecyclingVerticalView : RecyclingList, IListSource
{
    const string Row = "row";

    readonly Dictionary<UiObject, ItemData> _rows = [];
    readonly List<ItemData> _itemList = [];

    public RecyclingVerticalView(string name = "List") : base(name)
    {
        FromBottom = true;
        ViewShown += OnShown;
        ViewHidden += OnHidden;
    }

    /// <summary>A row was given an index: show what belongs there.</summary>
    public event Action<ItemData>? OnItemCreatedEvent;

    /// <summary>Below row 0 and above the last one.</summary>
    public new float Padding { get => base.Padding.Bottom; init => base.Padding = new(0, value, 0, value); }
    public required Func<UiObject> ItemTemplate { get; init; }
    /// <summary>Rows made in advance.</summary>
    public int InitialItemCount { get; init; }

    /// <summary>That of the template.</summary>
    public float ItemHeight { get; private set; }
    public int ItemCount { get; private set; }
    public float TotalItemHeight => (ItemHeight + Spacing) * ItemCount - Spacing;
    public bool Initialized { get; private set; }
    /// <summary>The rows that exist, lowest index first.</summary>
    public IReadOnlyList<ItemData> ItemList => _itemList;

    /// <summary>Once: the number of rows stays.</summary>
    public void Initialize(int itemCount)
    {
        if (Initialized)
        {
            Log.Warning("EnchanceVerticalView is already initialized!");
            return;
        }
        Initialized = true;
        ItemCount = itemCount;
        for (var i = 0; i < Math.Max(1, InitialItemCount); i++)
        {
            var row = ItemTemplate();
            ItemHeight = row.Height;
            Keep(Row, row);
        }
        Source = this;
        Reload();
    }

    int IListSource.Count => ItemCount;
    float IListSource.SizeOf(int index) => ItemHeight;
    UiObject IListSource.ViewOf(RecyclingList list, int index) => Take(Row, ItemTemplate);

    void OnShown(int index, UiObject view)
    {
        if (!_rows.TryGetValue(view, out var row)) _rows[view] = row = new(view);
        row.Index = index;
        var at = _itemList.FindIndex(other => other.Index > index);
        _itemList.Insert(at < 0 ? _itemList.Count : at, row);
        OnItemCreatedEvent?.Invoke(row);
    }

    void OnHidden(int index, UiObject view)
    {
        var row = _rows[view];
        row.Index = -1;
        _itemList.Remove(row);
    }

    public sealed class ItemData(UiObject item)
    {
        public UiObject Item => item;
        /// <summary>-1 while it waits for reuse.</summary>
        public int Index { get; internal set; } = -1;
        /// <summary>For the list's owner: whether it has set this row up.</summary>
        public bool InitializedCalled { get; set; }
    }
}
