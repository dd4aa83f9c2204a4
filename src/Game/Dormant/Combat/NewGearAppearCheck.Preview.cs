namespace Game.Combat;

public partial class NewGearAppearCheck
{
    /// <summary>In front of the gear.</summary>
    const int PreviewOrder = 101;

    readonly List<SceneObject> _gridPreviews = [];

    /// <summary>Shows the cells that the gear covers until the player has seen its page.</summary>
    public void CreatePreviewGridSprites()
    {
        foreach (var point in Gear.PlacementPoints)
        {
            var cell = new SceneObject($"Preview_Grid {point}")
            {
                Layer = Object.Layer, Position = Gear.Offset + point.ToVector2(), Scale = new(1 / BoardLayout.Cell),
                Components = [new ShapeRenderer(Painter.Around(0, 0, BoardArt.Cell, BoardArt.Cell), static c => BoardArt.Answer(c, valid: true)) { Order = PreviewOrder }],
            };
            _gridPreviews.Add(cell);
            Object.Add(cell);
        }
    }

    partial void RemoveGridPreviews()
    {
        foreach (var cell in _gridPreviews) cell.Destroy();
        _gridPreviews.Clear();
    }
}
