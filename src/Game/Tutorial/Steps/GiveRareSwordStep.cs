using Game.Combat;

namespace Game;

/// <summary>Parcel brings a great sword to the shelf, and waits for her thanks.</summary>
public sealed class GiveRareSwordStep
{
    ParcelDelivery? _parcel;

    public async Task Run()
    {
        FTUECanvasManager.RewardPhase.GearChest.TutorialRerollGiveEpicShortSword();
        await Frame.Seconds(.1);
        if (CounterDropArea.Instance!.FindGearsWithID(GameEpicSwordMergeStep.Epic) is not [.., var sword]) return;
        _parcel = new(sword);
        await _parcel.Arrive();
    }

    /// <summary>She flies off.</summary>
    public void End() => _parcel?.Leave();
}
