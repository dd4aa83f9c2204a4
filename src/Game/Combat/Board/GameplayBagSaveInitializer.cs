namespace Game.Combat;

/// <summary>Builds the bag of a run that was left: its layout, the cells that were open, and the pieces that weren't bought.</summary>
public class GameplayBagSaveInitializer : GameplayBagInitializer
{
    /// <summary>More cells than any bag can have.</summary>
    const int MostCells = 100;

    /// <summary>There is nothing to restore.</summary>
    public event Action? OnFailed;

    public override void Begin()
    {
        if (!CombatSaveManager.HasSave || CombatSaveManager.Load() is not { } save || IntArray.Cells(save.BagSlotUnlockeds) is not { Length: > 0 and <= MostCells } cells)
        {
            Fail();
            return;
        }
        var layout = LayoutManager.CreateLayout(save.BagLayoutName);
        foreach (var square in layout.GetAllInChildren<Square>().ToArray()) square.Object.Destroy();
        foreach (var cell in cells) CreateSquare(cell);
        InitializeNewSlots(layout, cells);
        Complete();
    }

    public override void InitializeNewSlots(SceneObject layout, Vector2Int[] cells)
    {
        var remaining = new List<NewSlot>();
        foreach (var slot in layout.GetAllInChildren<NewSlot>())
        {
            slot.LayoutManager = LayoutManager;
            if (AlreadyUnlocked(slot, cells)) slot.Object.Destroy();
            else remaining.Add(slot);
        }
        foreach (var slot in remaining) Offer(slot, cells.Length);
    }

    /// <summary>A piece of which only some cells are open can still be bought.</summary>
    public static bool AlreadyUnlocked(NewSlot slot, Vector2Int[] cells) => slot.GetUnlockPositions().All(cells.Contains);

    protected void Fail() => OnFailed?.Invoke();
}
