namespace Game.Combat;

/// <summary>Which cells of the bag are open, and what lies in them. It never asks whether a cell is taken: whoever writes settles that.</summary>
public class BagGridMap
{
    readonly Dictionary<Vector2Int, IBagGridItem?> _map = [];
    readonly Dictionary<IBagGridItem, List<Vector2Int>> _itemPositions = [];
    // Previews copy the board at every step of a finger.
    readonly Stack<List<Vector2Int>> _spareLists = new();

    /// <summary>After an item has been written, with the very cells that were given.</summary>
    public event Action<IBagGridItem, Vector2Int[]>? OnItemAddedEvent;
    public event Action<IBagGridItem>? OnItemRemovedEvent;

    /// <summary>Live, as all views here. An open cell without an item holds null.</summary>
    public GridMap Map => _map;
    public GridPlaces ItemPositions => _itemPositions;
    public IReadOnlyCollection<IBagGridItem> Items => _itemPositions.Keys;
    public IReadOnlyCollection<Vector2Int> UnlockedPositions => _map.Keys;

    public void UnlockPosition(Vector2Int cell) => _map.TryAdd(cell, null);
    public bool IsUnlocked(Vector2Int cell) => _map.ContainsKey(cell);
    public bool TryGetItemAt(Vector2Int cell, [NotNullWhen(true)] out IBagGridItem? item) => _map.TryGetValue(cell, out item) && item is not null;

    /// <summary>What lies under an item, in the order of its cells.</summary>
    public List<IBagGridItem> GetOverlappingItems(IBagGridItem item)
    {
        var found = new List<IBagGridItem>();
        foreach (var cell in item.DraggingGridPoints)
            if (TryGetItemAt(cell, out var other) && other != item && !found.Contains(other)) found.Add(other);
        return found;
    }

    public void PlaceItem(IBagGridItem item) => PlaceItem(item, item.DraggingGridPoints);

    public void PlaceItem(IBagGridItem item, Vector2Int[] positions)
    {
        var cells = BorrowList(positions.Length);
        foreach (var cell in positions)
        {
            _map[cell] = item;
            cells.Add(cell);
        }
        _itemPositions[item] = cells;
        OnItemAddedEvent?.Invoke(item, positions);
    }

    /// <summary>Leaves the cells that another item has been written over.</summary>
    public void RemoveItem(IBagGridItem item)
    {
        if (_itemPositions.Remove(item, out var cells))
        {
            foreach (var cell in cells)
                if (_map[cell] == item) _map[cell] = null;
        }
        OnItemRemovedEvent?.Invoke(item);
    }

    public IReadOnlyList<Vector2Int> GetPositions(IBagGridItem item) => _itemPositions.TryGetValue(item, out var cells) ? cells : [];

    /// <summary>Becomes the same as the other. Nobody is told.</summary>
    public void Copy(BagGridMap other)
    {
        foreach (var cells in _itemPositions.Values) _spareLists.Push(cells);
        _map.Clear();
        _itemPositions.Clear();
        foreach (var (cell, item) in other._map) _map.Add(cell, item);
        foreach (var (item, positions) in other._itemPositions)
        {
            var cells = BorrowList(positions.Count);
            cells.AddRange(positions);
            _itemPositions.Add(item, cells);
        }
    }

    List<Vector2Int> BorrowList(int capacity)
    {
        if (!_spareLists.TryPop(out var cells)) return new(capacity);
        cells.Clear();
        return cells;
    }
}
