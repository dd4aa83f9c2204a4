namespace Game.Combat;

/// <summary>Builds a fresh bag.</summary>
public class GameplayBagInitializer : Component
{
    public required BagLayoutManager LayoutManager { get; init; }

    public event Action<Vector2Int>? OnCreateSquareEvent;
    public event Action<NewSlot>? OnCreateNewSlotEvent;
    /// <summary>The bag is described whole.</summary>
    public event Action? OnCompleted;

    // The run's counters are there before its bag, and the bag before its gears.
    public override int StartOrder => 3;

    protected override void OnStart() => Begin();

    public virtual void Begin()
    {
        var layout = LayoutManager.CreateLayout(null);
        InitializeInitialSquares(layout, out var cells);
        InitializeNewSlots(layout, cells);
        Complete();
    }

    /// <summary>The squares of the layout only say where those of the bag belong.</summary>
    public virtual void InitializeInitialSquares(SceneObject layout, out Vector2Int[] cells)
    {
        var squares = layout.GetAllInChildren<Square>().ToArray();
        cells = Array.ConvertAll(squares, square => LayoutManager.ConvertToGridPosition(square.Object.WorldPosition));
        for (var i = 0; i < squares.Length; i++)
        {
            CreateSquare(cells[i]);
            squares[i].Object.Destroy();
        }
    }

    public virtual void InitializeNewSlots(SceneObject layout, Vector2Int[] cells)
    {
        var slots = layout.GetAllInChildren<NewSlot>().ToArray();
        foreach (var slot in slots) slot.LayoutManager = LayoutManager;
        // Whoever hears of one may ask all.
        foreach (var slot in slots) Offer(slot, cells.Length);
    }

    protected void CreateSquare(Vector2Int cell) => OnCreateSquareEvent?.Invoke(cell);
    protected void Complete() => OnCompleted?.Invoke();

    protected void Offer(NewSlot slot, int openCells)
    {
        slot.UpdateInfo(openCells);
        OnCreateNewSlotEvent?.Invoke(slot);
    }
}
