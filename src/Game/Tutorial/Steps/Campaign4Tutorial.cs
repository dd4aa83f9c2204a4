/*
 * Waits for a wave to end and for new gears, points out the seat of the recycler, and records the
 * lesson as completed only after that.
 */
using Game.Combat;

namespace Game;

/// <summary>The fourth chapter begins with a bin.</summary>
public sealed class Campaign4Tutorial(FTUECanvasManager manager)
{
    public async Task Run()
    {
        await FTUECanvasManager.WaitForEndOfWave();
        await FTUECanvasManager.WaitForNewGears();
        await manager.Teach(() => manager.PointOut(WorldUI.Instance!.Recycle.Find("Seat"), TutorialStep.Stow_FTUE));
        Globals.PlayerInfo.SetFTUECompleted(PlayerInfo.KEY_STOW);
    }
}
