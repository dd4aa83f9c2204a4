namespace Game.Combat;

/// <summary>A drawing on a gear's object that follows the gear's data. Its object is scaled so that a cell is one unit.</summary>
public sealed class GearShape
{
    readonly Action<SKCanvas, GearData> _paint;
    readonly int _order;
    GearData? _drawn;

    /// <param name="order">Within the gear, or among all when it stands outside of its group.</param>
    public GearShape(string name, int order, Action<SKCanvas, GearData> paint)
    {
        (_paint, _order) = (paint, order);
        Object = new(name) { Scale = new(Camera.CanvasUnits / GearArt.Cell) };
    }

    public SceneObject Object { get; }
    public ShapeRenderer? Renderer { get; private set; }

    public void Show(GearData gear)
    {
        if (_drawn == gear) return;
        _drawn = gear;
        Renderer?.Destroy();
        Object.Add(Renderer = new(GearArt.Room(gear.GridData), c => _paint(c, gear)) { Order = _order });
    }
}
