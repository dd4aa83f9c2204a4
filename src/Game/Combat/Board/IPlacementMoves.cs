namespace Game.Combat;

/// <summary>What happens to those that make room: a preview only notes it on its board, the real drop moves them.</summary>
public interface IPlacementMoves
{
    void Swap(IBagGridItem item, Vector2Int[] to);
    void Push(IBagGridItem item, Vector2Int direction);
    /// <summary>There is no room for it in the bag.</summary>
    void PutOut(IBagGridItem item);
}
