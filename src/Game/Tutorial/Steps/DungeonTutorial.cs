/*
 * Leads the player by one tap after another: the battle tab, the dungeon entry, the first dungeon
 * in the list and its challenge button. Each step waits for the screen that the tap before it
 * opens. If a screen or the last button is not found, the lesson returns without being recorded as
 * completed.
 */
using Game.EventDungeon;

namespace Game;

/// <summary>From the home to the first fight in a dungeon.</summary>
public sealed class DungeonTutorial(FTUECanvasManager manager)
{
    public async Task Run()
    {
        Log.Info("Event dungeon tutorial start");
        manager.Say(TutorialStep.Dungeon_1);
        // The tab is asked for only while the entry is not in view; a player who already sees it
        // goes straight on.
        if (Scenes.Find<EventDungeonHandler>() is not { Object.ActiveInHierarchy: true } && FTUECanvasManager.FindTab("Battle") is { } tab) await manager.WaitForTapOnUIElement(tab);
        if (await FTUECanvasManager.WaitForScreen<EventDungeonHandler>() is not { } entry) return;
        PageEventDungeon.ResetFirstCategoryPage();
        await manager.WaitForTapOnUIElement((Button)entry.Object);
        if (await FTUECanvasManager.WaitForScreen<PageEventDungeonListItem>() is not { ViewState: { } dungeon } first) return;
        // Nobody is led there without a ticket.
        if (dungeon.GetRemainTickets() <= 0) dungeon.SetRemainTickets(1, notify: true);
        manager.Say(TutorialStep.Dungeon_2);
        await manager.WaitForTapOnUIElement((Button)first.Object);
        await FTUECanvasManager.WaitForScreen<EventDungeonInfoLayout>();
        if (Scenes.FindObject(static o => o is Button { Name: "Challenge" }) is not Button challenge) return;
        manager.Say(TutorialStep.Dungeon_3);
        await manager.WaitForTapOnUIElement(challenge);
        // Set only after the tap on the challenge, so an early return leaves the flag untouched.
        Globals.PlayerInfo.SetFTUECompleted(PlayerInfo.KEY_DUNGEON);
        Log.Info("Dungeon tutorial completed!");
    }
}
