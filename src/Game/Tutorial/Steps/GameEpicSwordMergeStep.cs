using Game.Combat;

namespace Game;

/// <summary>The shelf holds swords enough for a great one. Who doesn't see it is shown which two go together.</summary>
public sealed class GameEpicSwordMergeStep(FTUECanvasManager manager)
{
    public const int Epic = 149, Legend = 150;
    static readonly int[] Lesser = [148, 147, 146];
    /// <summary>Seconds in which the player looks alone, and in which a merge comes to rest.</summary>
    const double LooksAlone = 5, Settles = .4;

    /// <returns>False when no great sword can come of it.</returns>
    public async Task<bool> Run()
    {
        var isWanted = false;
        var giveBack = manager.TakeOverStart(() => isWanted = true);
        while (!HasEpic)
        {
            await Frame.Until(static () => Gear.DraggingGear is null);
            await Frame.Seconds(Settles);
            if (HasEpic || Gear.DraggingGear is not null) continue;
            if (FindPair() is not [var first, var second, ..]) return false;
            var end = Time.Now + LooksAlone;
            await Frame.Until(() => isWanted || Time.Now > end || Gear.DraggingGear is not null || first.IsDestroyed || second.IsDestroyed);
            if (!isWanted && Time.Now <= end) continue;
            isWanted = false;
            manager.Say(TutorialStep.Game_4_5);
            Show(isDragging: false);
            await manager.WaitUntil2ItemsMerged(first, second, Show);
            manager.ObjHighlighter.Hide();
            manager.SetTextBox(TutorialStep.None);

            void Show(bool isDragging)
            {
                if (isDragging) manager.ObjHighlighter.Hide();
                else manager.Highlight(first.Object, second.Object);
            }
        }
        if (CounterDropArea.Instance!.FindGearsWithID(Epic) is [var sword, ..])
        {
            manager.Say(TutorialStep.Game_4_9);
            await manager.ForceMoveGearToBag(sword);
            manager.SetTextBox(TutorialStep.None);
        }
        giveBack();
        return true;
    }

    static bool HasEpic => FTUECanvasManager.FindAvailableGears(Epic).Count > 0 || FTUECanvasManager.FindAvailableGears(Legend).Count > 0;

    /// <summary>The best two that are equal.</summary>
    static List<Gear>? FindPair() => Lesser.Select(FTUECanvasManager.FindAvailableGears).FirstOrDefault(static same => same.Count > 1);
}
