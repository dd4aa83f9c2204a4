namespace Game.Combat.Grids;

/// <summary>Cells that may be used and those that are, and where something lands among them.</summary>
public sealed class Grid
{
    readonly HashSet<Vector2Int> _useds = [];

    public Square? ValidSquareTemplate { get; init; }
    public Vector2 Offset { get; init; }
    /// <summary>One unit of its space is one cell.</summary>
    public required SceneObject Container { get; init; }
    public HashSet<Vector2Int> Valids { get; } = [];

    public Vector2Int GetAnchor(SceneObject item, Vector2 offset) => Container.ToLocal(item.WorldPosition + offset).ToVector2Int();

    /// <summary>Adds the cells below the item that may be used.</summary>
    /// <returns>Whether all of them may.</returns>
    public bool Hover(SceneObject item, Vector2Int[] placementPoints, Vector2 offset, List<Vector2Int> result)
    {
        var below = new List<Vector2Int>();
        HoverIngoreValid(item, placementPoints, offset, below);
        result.AddRange(below.Where(Valids.Contains));
        return below.TrueForAll(Valids.Contains);
    }

    public void HoverIngoreValid(SceneObject item, Vector2Int[] placementPoints, Vector2 offset, List<Vector2Int> result)
    {
        var anchor = GetAnchor(item, offset);
        result.AddRange(placementPoints.Select(point => anchor + point));
    }

    /// <summary>Whether the cell is in use.</summary>
    public bool Contains(Vector2Int cell) => _useds.Contains(cell);

    public void Push(Vector2Int cell) => _useds.Add(cell);
    public void Push(IEnumerable<Vector2Int> cells) => _useds.UnionWith(cells);
    public void Pop(Vector2Int cell) => _useds.Remove(cell);
    public void Pop(IEnumerable<Vector2Int> cells) => _useds.ExceptWith(cells);

    public void Clear()
    {
        Valids.Clear();
        _useds.Clear();
    }
}
