/*
 * Gives the board tests an item that is only a list of cells, without skills or effects. At lays
 * the shape on a cell and keeps the result in DraggingGridPoints, OnDrop marks it as lying in the
 * bag, and the two counters show how often a move has begun and ended.
 */
namespace Game.Tests.Combat;

/// <summary>Something with a shape and nothing else.</summary>
sealed class FakeItem(params Vector2Int[] shape) : IBagGridItem
{
    /// <summary>
    /// Each shape starts with (0,0), so the first cell of a placed item is also its anchor;
    /// FakeTable relies on that.
    /// </summary>
    public static readonly Vector2Int[] One = [new(0, 0)], Tall = [new(0, 0), new(0, 1)], Wide = [new(0, 0), new(1, 0)],
        Corner = [new(0, 0), new(1, 0), new(0, 1)], Square = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];

    public int Level { get; init; } = 1;
    public int MovesBegun { get; private set; }
    public int MovesEnded { get; private set; }

    public bool InBag { get; set; }
    public bool WasInBag { get; set; }
    public bool Placeable { get; set; } = true;
    public SceneObject Transform { get; } = new("Item");
    public Vector2Int[] PlacementPoints { get; } = shape;
    public Vector2Int[] DraggingGridPoints { get; private set; } = new Vector2Int[shape.Length];
    public Vector2 Offset { get; } = new GearGridData { PlacementPoints = shape }.CalculateOffset();

    /// <summary>Holds it over the bag, or puts its cells there.</summary>
    public FakeItem At(int x, int y)
    {
        // At(1, 2) turns Wide into (1,2) and (2,2). The array is new, so the shared shape stays as
        // it is.
        DraggingGridPoints = Array.ConvertAll(PlacementPoints, cell => cell + new Vector2Int(x, y));
        return this;
    }

    public void StartMovePosition() => MovesBegun++;
    public void EndMovePosition() => MovesEnded++;
    public Vector2Int GetGridAnchorPosition(SceneObject? overrideContainer) => this.GetAnchorIn(overrideContainer!);

    public void OnDrop() => InBag = WasInBag = true;
    public List<SimpleSkill> GetSkills() => [];
    public void CancelEffects() { }
    public void FeedbackIfAnyNearPassiveActivted(IBagGridItem? placingItem) { }
    public void FetchPassiveOnGridChanged(GridMap gridMap, GridPlaces gearPlacementPoints) { }
}
