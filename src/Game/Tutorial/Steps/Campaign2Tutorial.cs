using Game.Combat;

namespace Game;

/// <summary>Before the third wave of the second chapter: the bench keeps a gear for later.</summary>
public sealed class Campaign2Tutorial(FTUECanvasManager manager)
{
    const int Wave = 2;

    public async Task Run()
    {
        if (Globals.Wave > Wave) return;
        await Frame.Until(static () => Globals.Wave == Wave);
        await FTUECanvasManager.WaitForEndOfWave();
        await FTUECanvasManager.WaitForNewGears();
        await manager.Teach(() => manager.PointOut(WorldUI.Instance!.BenchSlot.Find("Seat"), TutorialStep.BenchSlot_FTUE, TutorialStep.BenchSlot_FTUE_2));
    }
}
