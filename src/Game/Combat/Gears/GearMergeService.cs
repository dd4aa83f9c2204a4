namespace Game.Combat;

/// <summary>Makes the next level of two equal gears. Each area on which gears lie has one.</summary>
public class GearMergeService(Unit player) : IMergeService
{
    /// <summary>Above it a merge is celebrated on a page of its own.</summary>
    const int LastPlainLevel = 4;

    public event Action<IMergeableItem>? OnRemovedByMergingEvent;
    public event Action<IMergeableItem>? OnMergedEvent;

    public bool CanMerge(IMergeableItem? item1, IMergeableItem? item2) => item1 is not null && item2 is not null && item1.CanMerged(item2);

    public bool TryMerging(IMergeableItem? item1, IMergeableItem? item2) =>
        item1 is not null && item2 is not null && TryMergingGear(item1.GetTranform().Get<Gear>(), item2.GetTranform().Get<Gear>());

    /// <param name="gear1">The one that is dropped.</param>
    /// <param name="gear2">The one on which it falls: what comes out takes its place.</param>
    public bool TryMergingGear(Gear? gear1, Gear? gear2)
    {
        if (gear1 is null || gear2 is null || !gear1.CanMerged(gear2)) return false;
        var next = gear1.MergeTo!;
        if (Gear.DraggingGear == gear1 || Gear.DraggingGear == gear2) Gear.DraggingGear = null;
        var place = gear2.Place;
        Globals.TrackGearOutcome(gear1.Id, 2, "merge_consume");
        gear1.SetState(GearState.Destroyed);
        gear2.SetState(GearState.Destroyed);
        OnRemovedByMergingEvent?.Invoke(gear1);
        OnRemovedByMergingEvent?.Invoke(gear2);

        var built = next.CreateInstance(player, increaseMastery: true);
        built.WorldPosition = place;
        var newGear = built.Require<Gear>();
        newGear.ReceiveStats(gear1, gear2);
        newGear.JustMerged = true;
        Globals.TrackGearIncome(next.Id, 1, "merge_result");
        var log = built.Require<GearLog>();
        log.AddValue(gear1.Object.Require<GearLog>().Value);
        log.AddValue(gear2.Object.Require<GearLog>().Value);

        MergeShow.Play(gear1, gear2, newGear);
        var isCelebrated = next.MergeLevel > LastPlainLevel;
        if (isCelebrated) MergeShow.Celebrate(newGear, Answer);
        foreach (var old in (ReadOnlySpan<Gear>)[gear1, gear2])
        {
            FloatingTextSpawner.Instance?.DestroyAllSynercyTextFromSource(old.Object);
            old.Object.Destroy();
        }
        newGear.LandNextFrame(null, () =>
        {
            newGear.JustMerged = false;
            if (!isCelebrated) Answer();
        });
        PlayerActionEvent.Trigger(new GearMergeEventData { NewGear = newGear });
        MergeShow.PlaySound(newGear);
        return true;

        void Answer()
        {
            if (newGear.IsDestroyed) return;
            newGear.MergeFeedback?.Play();
            TriggerMergeableHint(newGear);
            OnMergedEvent?.Invoke(newGear);
            // Whoever was faster is in a fight now.
            if (IRunHost.Current is { IsPacking: false }) return;
            newGear.ShowPopupInfo();
            newGear.SetSelectedActive(true);
        }
    }

    /// <summary>All that could merge with a new gear ask for a look, and it does, too.</summary>
    public static void TriggerMergeableHint(Gear justMerged)
    {
        if (justMerged.MergeTo is null || Gear.CountGearsById(justMerged.Id) < 2) return;
        foreach (var gear in Gear.AllGears.ToArray())
            if (gear.Id == justMerged.Id) gear.Object.Require<GearMergeHint>().Hint(justMerged);
    }
}
