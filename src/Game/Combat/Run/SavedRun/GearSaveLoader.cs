/*
 * Creates the gears of the saved run again and drops each into bag, bench or counter. OnStart
 * waits for the player's bag to be ready, then loads if there is a save. IsDone turns true in
 * either case, even after an error; RunSnapshot.IsComplete reads it, and CombatSaveManager saves
 * nothing before that.
 */
namespace Game.Combat;

/// <summary>Puts the gears of a saved run back where they lay.</summary>
public sealed class GearSaveLoader : Component
{
    public required CounterDropArea Counter { get; init; }
    public required BenchDropArea Bench { get; init; }
    public bool doNotLoadSave { get; init; }

    /// <summary>Everything is back, or there was nothing.</summary>
    public bool IsDone { get; private set; }

    public void LoadData(CombatSaveData data)
    {
        var profile = Globals.GetPlayer(1)!;
        var bag = profile.Bag!.ContentDropArea;
        // Gears are dropped one by one, and none may merge with another on the way back.
        Counter.LockMerge = bag.LockMerge = Bench.LockMerge = true;
        // Their skills have given what they give once.
        var ignored = Globals.IgnoreResourceGainInstant;
        Globals.IgnoreResourceGainInstant = true;
        try
        {
            foreach (var saved in data.GearDatas ?? [])
                if (Database.AllGears.TryGetValue(saved.Id, out var gear) && saved.Location is >= 0 and <= (int)GearState.InBench) PutBack(saved, gear, bag, profile.PlayerUnit.Unit, data.IsBenchGearNew);
        }
        finally
        {
            Counter.LockMerge = bag.LockMerge = Bench.LockMerge = false;
            // Back to what it was before, which need not be false.
            Globals.IgnoreResourceGainInstant = ignored;
        }
    }

    protected override void OnStart() => Run(async () =>
    {
        await Frame.Until(static () => Globals.GetPlayer(1)?.Bag is { Ready: true });
        try
        {
            if (doNotLoadSave || !CombatSaveManager.HasSave) return;
            LoadData(CombatSaveManager.Load()!);
        }
        finally { IsDone = true; }
    });

    void PutBack(CombatSaveData.GearData saved, GearData data, BagContentDropArea bag, Unit owner, bool isBenchGearNew)
    {
        var created = data.CreateInstance(owner, increaseMastery: false);
        var gear = created.Require<Gear>();
        var cells = IntArray.Cells(saved.Positions);
        // The bag takes a gear only when the saved cells fit its shape and each of them is
        // unlocked. Otherwise it goes to the counter, so it isn't lost.
        DropArea area = (GearState)saved.Location switch
        {
            GearState.InBag when gear.HasShapeOf(cells) && cells.All(bag.IsUnlocked) => bag,
            GearState.InBench => Bench,
            _ => Counter,
        };
        if (area == bag)
        {
            gear.UpdateDraggingGridPoints(cells);
            created.WorldPosition = bag.GetDropWorldPosition(gear, cells);
        }
        else created.WorldPosition = area == Counter ? Counter.GetContainerCenter() : Bench.Object.WorldPosition;
        // The bench has to know its earlier gear before the drop. IsBenchGearNew was saved from
        // Bench.HasChanges.
        if (area == Bench && !isBenchGearNew) Bench.SetPreviousGear(gear);
        gear.Draggable.DropArea = area;
        area.Drop(gear.Draggable);
        gear.Drop();
        gear.ShowBorder(false);
    }
}
