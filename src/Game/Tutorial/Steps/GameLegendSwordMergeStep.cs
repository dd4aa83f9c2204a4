/*
 * Takes over the start button and locks the shelf, lets the delivery bring the second sword, and
 * unlocks the shelf for the merge. When no pair is left it waits until the level 5 popup is gone,
 * has the legend moved to the bag if there is one on the counter, and gives the start back.
 */
using Game.Combat;

namespace Game;

/// <summary>Parcel brings a twin of the great sword. The two become the legend that no boss survives.</summary>
public sealed class GameLegendSwordMergeStep(FTUECanvasManager manager)
{
    const int Epic = GameEpicSwordMergeStep.Epic, Legend = GameEpicSwordMergeStep.Legend;

    public async Task Run()
    {
        var (giveStartBack, unlockShelf) = (manager.TakeOverStart(static () => { }), manager.LockShelf());
        var delivery = new GiveRareSwordStep();
        try
        {
            await manager.Tell(TutorialStep.Game_4_7);
            await delivery.Run();
            manager.Say(TutorialStep.Game_4_8);
            unlockShelf();
            // Two swords that merge are no longer found under this ID, so the loop ends when fewer
            // than two remain.
            while (FTUECanvasManager.FindAvailableGears(Epic) is [var first, var second, ..])
            {
                await manager.WaitUntil2ItemsMerged(first, second, isDragging =>
                {
                    // Parcel leaves as soon as the drag begins; further calls do nothing, so the
                    // one in the finally block can follow.
                    if (isDragging) delivery.End();
                });
                await Frame.Seconds(.4);
            }
        }
        finally { delivery.End(); }
        manager.SetTextBox(TutorialStep.None);
        Globals.TrackFTUEStep("113_red_sword");
        await Frame.Until(static () => Scenes.Find<GearLevel5Popup>() is null);
        if (CounterDropArea.Instance!.FindGearsWithID(Legend) is [var legend, ..]) await manager.ForceMoveGearToBag(legend);
        giveStartBack();
    }
}
