namespace Game.Combat;

// How a gear becomes its next level where it lies.
public partial class DropArea
{
    public void UpgradeGear(Gear gear, Unit player)
    {
        if (gear.MergeTo is not { } next || gear.IsDestroyed) return;
        var wasInHand = Gear.DraggingGear == gear;
        if (wasInHand) Gear.DraggingGear = null;
        var place = gear.Place;
        gear.SetState(GearState.Destroyed);
        Globals.TrackGearOutcome(gear.Id, 1, "upgrade");
        Remove(gear.Draggable);

        var built = next.CreateInstance(player, increaseMastery: true);
        built.WorldPosition = place;
        var newGear = built.Require<Gear>();
        newGear.ReceiveStats(gear);
        Globals.TrackGearIncome(next.Id, 1, "upgrade");
        MergeShow.Play(gear, newGear);
        if (next.MergeLevel > 4)
            MergeShow.Celebrate(newGear, () =>
            {
                newGear.MergeFeedback?.Play();
                if (IRunHost.Current is { IsPacking: false }) return;
                newGear.ShowPopupInfo();
                newGear.SetSelectedActive(true);
            });
        FloatingTextSpawner.Instance?.DestroyAllSynercyTextFromSource(gear.Object);
        gear.Object.Destroy();
        // It keeps the place of the old one. A bench takes it without asking for a charge, as it takes what was merged on it.
        newGear.JustMerged = this is BenchDropArea;
        newGear.LandNextFrame(wasInHand ? null : this, () =>
        {
            newGear.JustMerged = false;
            newGear.MergeFeedback?.Play();
        });
        MergeShow.Spark(next, place);
        MergeShow.PlaySound(newGear);
    }
}
