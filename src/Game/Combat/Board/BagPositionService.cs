namespace Game.Combat;

/// <summary>Where the cells of a board lie in the world, and where each of its items rests.</summary>
/// <param name="gearContainer">One unit of its space is one cell; cell (0, 0) has its middle at the origin.</param>
public class BagPositionService(SceneObject gearContainer, BagGridMap gridMap)
{
    public enum MoveType
    {
        Instant = 0,
        Tween = 1,
    }

    public const float MoveDuration = .2f;

    readonly SceneObject _gearContainer = gearContainer;
    readonly BagGridMap _gridMap = gridMap;
    readonly Dictionary<IBagGridItem, Vector2> _worldPositions = [];

    /// <summary>The place in the container that puts an item's first cell on the first of these.</summary>
    public static Vector2 GetDropLocalPosition(IBagGridItem item, IReadOnlyList<Vector2Int> gridPositions) =>
        (gridPositions[0] - item.PlacementPoints[0]).ToVector2() - item.Offset;

    public Vector2 GetWorldDropPosition(IBagGridItem item, IReadOnlyList<Vector2Int> gridPositions) => _gearContainer.ToWorld(GetDropLocalPosition(item, gridPositions));
    public Vector2 GetWorldPosition(Vector2Int gridPosition) => _gearContainer.ToWorld(gridPosition.ToVector2());

    public void SaveItem(IBagGridItem item, Vector2Int[] gridPositions) => _worldPositions[item] = GetWorldDropPosition(item, gridPositions);
    public void RemoveItem(IBagGridItem item) => _worldPositions.Remove(item);
    public bool TryGetWorldPositionOfItemInBag(IBagGridItem item, out Vector2 position) => _worldPositions.TryGetValue(item, out position);

    public static Vector2Int[] MovePositionsBy(Vector2Int[] positions, Vector2Int motion) => Array.ConvertAll(positions, cell => cell + motion);

    public void MoveItemBy(IBagGridItem item, Vector2Int motion, MoveType moveType, float delay = 0) =>
        MoveItemTo(item, MovePositionsBy(item.DraggingGridPoints, motion), moveType, delay);

    /// <summary>The item has its new cells at once; only its picture needs a moment.</summary>
    public void MoveItemTo(IBagGridItem item, IReadOnlyList<Vector2Int> newPositions, MoveType moveType, float delay = 0)
    {
        _gridMap.RemoveItem(item);
        for (var i = 0; i < item.DraggingGridPoints.Length; i++) item.DraggingGridPoints[i] = newPositions[i];
        _gridMap.PlaceItem(item);
        var place = GetDropLocalPosition(item, newPositions);
        if (moveType == MoveType.Instant)
        {
            item.Transform.Position = place;
            return;
        }
        // It may still be on its way to the last place.
        Tween.Kill(item.Transform);
        item.StartMovePosition();
        Tween.Jump(item.Transform, place, HopHeight, 1, MoveDuration).Delay(delay).OnEnd(item.EndMovePosition);
    }

    public void PreviewItemBy(IBagGridItem item, Vector2Int motion) => PreviewItemAt(item, MovePositionsBy(item.DraggingGridPoints, motion));

    /// <summary>Only on the board: the item itself knows nothing of it.</summary>
    public void PreviewItemAt(IBagGridItem item, Vector2Int[] previewPositions)
    {
        _gridMap.RemoveItem(item);
        _gridMap.PlaceItem(item, previewPositions);
    }

    public void Copy(BagPositionService other)
    {
        _worldPositions.Clear();
        foreach (var (item, position) in other._worldPositions) _worldPositions.Add(item, position);
    }

    // In cells.
    const float HopHeight = .22f;
}
