/*
 * Leads from the equipment tab to the first item found, then through its popup to the equip
 * button. Every tap is awaited before the next thing is looked up, because that exists only once
 * the tap has opened it. A missing tab, item or button ends the lesson before it is recorded.
 */
using Game.EquipmentSystem;

namespace Game;

/// <summary>To the hero's tab, and into the first thing that was found.</summary>
public sealed class EquipmentTutorial(FTUECanvasManager manager)
{
    const string Line = "Equipment_1";

    public async Task Run()
    {
        if (FTUECanvasManager.FindTab("Equipments") is not { } tab) return;
        manager.SetTextBox(Line);
        await manager.WaitForTapOnUIElement(tab);
        if (await FTUECanvasManager.WaitForScreen<Item>() is not { } item) return;
        await manager.WaitForTapOnUIElement(item);
        manager.SetTextBox(TutorialStep.None);
        await FTUECanvasManager.WaitForScreen<InfoPopup>();
        if (Scenes.FindObject(static o => o is Button { Name: "Equip" }) is not Button equip) return;
        await manager.PointOut(Scenes.FindObject(static o => o.Name == "Perk"), TutorialStep.eqm_1);
        manager.Say(TutorialStep.eqm_2);
        await manager.WaitForTapOnUIElement(equip);
        // Recorded before the closing second, so that the flag doesn't depend on that wait.
        Globals.PlayerInfo.SetFTUECompleted(PlayerInfo.KEY_EQUIPMENT);
        // Nobody taps away how it flies to her.
        manager.SetTextBox(TutorialStep.None);
        manager.ToggleBackground(FTUECanvasManager.BGType.Transparent);
        await Frame.RealSeconds(1);
    }
}
