namespace Game.Combat;

/// <summary>The one decision of what a gear's landing does to those below it. What a preview shows is therefore what comes.</summary>
public class BagPlacement
{
    static readonly Vector2Int[] Directions = [new(0, 1), new(-1, 0), new(0, -1), new(1, 0)];

    /// <summary>Over others only a merge is allowed: nobody is swapped or pushed.</summary>
    public bool OnlyMerge { get; set; }

    /// <summary>Writes the item on the board, and lets those below it change places with it, step aside or leave.</summary>
    /// <param name="previous">The cells from which it was taken, or none.</param>
    /// <returns>Whether it changed places with another.</returns>
    public bool Place(IBagGridItem item, BagGridMap board, IReadOnlyList<Vector2Int> previous, IPlacementMoves moves)
    {
        var below = board.GetOverlappingItems(item);
        board.PlaceItem(item);
        if (CanSwapPosition(item, previous, below, out var other))
        {
            moves.Swap(other, [.. previous]);
            return true;
        }
        foreach (var one in below)
        {
            if (FindAnPlaceNearby(one, board, out var direction)) moves.Push(one, direction);
            else moves.PutOut(one);
        }
        return false;
    }

    bool CanSwapPosition(IBagGridItem item, IReadOnlyList<Vector2Int> previous, List<IBagGridItem> below, [NotNullWhen(true)] out IBagGridItem? other)
    {
        other = null;
        if (OnlyMerge || previous.Count == 0 || below.Count != 1) return false;
        foreach (var cell in item.DraggingGridPoints)
            if (previous.Contains(cell)) return false;
        if (!item.PlacementPoints.AsSpan().SequenceEqual(below[0].PlacementPoints)) return false;
        other = below[0];
        return true;
    }

    bool FindAnPlaceNearby(IBagGridItem item, BagGridMap board, out Vector2Int direction)
    {
        direction = Vector2Int.Zero;
        if (OnlyMerge) return false;
        foreach (var way in Directions)
        {
            if (!CanMoveItemBy(item, way, board)) continue;
            direction = way;
            return true;
        }
        return false;
    }

    // One step and no further: whoever is pushed never pushes others.
    static bool CanMoveItemBy(IBagGridItem item, Vector2Int way, BagGridMap board)
    {
        foreach (var cell in item.DraggingGridPoints)
            if (!board.Map.TryGetValue(cell + way, out var other) || (other is not null && other != item)) return false;
        return true;
    }
}
