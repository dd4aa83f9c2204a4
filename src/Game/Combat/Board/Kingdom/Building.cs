/*
 * Makes the scene object of a building and fits its picture to its cells. Build comes first and
 * leaves Data null; Initialize must follow before the width means anything.
 */
namespace Game.Combat;

/// <summary>A building on the shelf.</summary>
public class Building : Component, ICounterItem
{
    readonly SpriteRenderer _renderer = new() { Order = 100 };

    public KingdomBuildingData? Data { get; private set; }

    internal static SceneObject Build()
    {
        var building = new Building();
        return new("Building")
        {
            Layer = Layers.Gears, Scale = new(BoardLayout.Cell),
            Components = [building, building._renderer, new DragDropHandler(), new BoxCollider { Size = new(1) }],
        };
    }

    public void Initialize(KingdomBuildingData data)
    {
        Data = data;
        var cells = data.GridData.PlacementPoints;
        // The longer side of the box around the cells: X from 0 to 2 and Y from 0 to 1 give 1 +
        // max(2, 1) = 3. Without any cell, Max and Min throw.
        var side = 1 + Math.Max(cells.Max(static cell => cell.X) - cells.Min(static cell => cell.X), cells.Max(static cell => cell.Y) - cells.Min(static cell => cell.Y));
        _renderer.Sprite = Sprites.Fit(data.IconName, side * BoardArt.Cell);
        var natural = _renderer.Sprite.Size;
        // The longer edge fills nine tenths of that side, and the proportions stay: a sprite of
        // 200 by 100 on side 3 is drawn 2.7 by 1.35.
        _renderer.Size = new Vector2(natural.Width, natural.Height) * (side * .9f / Math.Max(natural.Width, natural.Height));
    }

    public SceneObject GetTranform() => Object;
    public float GetWidth() => _renderer.DrawnSize.X;
    public void OnDrop() { }
}
