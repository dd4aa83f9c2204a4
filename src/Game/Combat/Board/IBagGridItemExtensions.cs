namespace Game.Combat;

public static class IBagGridItemExtensions
{
    /// <summary>Gives the item one box for each of its cells.</summary>
    public static void InitializeColliders(this IBagGridItem item)
    {
        var boxes = Boxes(item);
        for (var i = boxes.Count; i < item.PlacementPoints.Length; i++) item.Transform.Add<BoxCollider>();
        for (var i = item.PlacementPoints.Length; i < boxes.Count; i++) boxes[i].Destroy();
    }

    /// <param name="size">Of one cell, in the item's own space: 1 wherever the item is as large as the cells around it.</param>
    public static void ResizeCollider(this IBagGridItem item, float size)
    {
        var boxes = Boxes(item);
        for (var i = 0; i < item.PlacementPoints.Length; i++)
        {
            boxes[i].Offset = (item.PlacementPoints[i].ToVector2() + item.Offset) * size;
            boxes[i].Size = new(size);
        }
    }

    /// <summary>The cell below the item's anchor in a container whose unit is one cell.</summary>
    /// <param name="nudge">Added to its place, in cells.</param>
    public static Vector2Int GetAnchorIn(this IBagGridItem item, SceneObject container, Vector2 nudge = default) =>
        (container.ToLocal(item.Transform.WorldPosition) + item.Offset + nudge).ToVector2Int();

    /// <summary>Whether the item could lie on exactly these.</summary>
    public static bool HasShapeOf(this IBagGridItem item, Vector2Int[] cells)
    {
        var shape = item.PlacementPoints;
        return cells.Length == shape.Length && !cells.Where((cell, i) => cell - cells[0] != shape[i] - shape[0]).Any();
    }

    static List<BoxCollider> Boxes(IBagGridItem item) => [.. item.Transform.Components.OfType<BoxCollider>().Where(static box => !box.IsDestroyed)];
}
