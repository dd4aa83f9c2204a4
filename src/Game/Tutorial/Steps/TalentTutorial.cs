using Game.Talent;

namespace Game;

/// <summary>To the talents' tab, and the first one is learnt.</summary>
public sealed class TalentTutorial(FTUECanvasManager manager)
{
    const string Line = "Talent_1";

    public async Task Run()
    {
        if (FTUECanvasManager.FindTab("Talent") is not { } tab) return;
        manager.SetTextBox(Line);
        await manager.WaitForTapOnUIElement(tab);
        // It can only be shown to who can pay it.
        if (await FTUECanvasManager.WaitForScreen<TalentItemInfoPopup>() is not { CurrentItem: { } talent } card || !talent.IsUpgradeable()) return;
        await manager.WaitForTapOnUIElement((Button)card.Find("Learn")!);
        Globals.PlayerInfo.SetFTUECompleted(PlayerInfo.KEY_TALENT);
    }
}
