namespace Game.Combat;

/// <summary>Notes on a trial board who would make room, and touches nobody.</summary>
public sealed class PreviewMoves(BagGridMap board, BagPositionService positions) : IPlacementMoves
{
    public void Swap(IBagGridItem item, Vector2Int[] to) => positions.PreviewItemAt(item, to);
    public void Push(IBagGridItem item, Vector2Int direction) => positions.PreviewItemBy(item, direction);
    public void PutOut(IBagGridItem item) => board.RemoveItem(item);
}
