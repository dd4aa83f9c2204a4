/*
 * Leads tap by tap from the calendar's button to the first day's reward, and stops early where the
 * feature or its screen is not found.
 */
namespace Game;

/// <summary>The calendar has something every day.</summary>
public sealed class DailyLoginTutorial(FTUECanvasManager manager)
{
    public async Task Run()
    {
        if (FeatureUI.Find(PlayerInfo.KEY_7DAY) is not { } feature) return;
        manager.Say(TutorialStep.DailyLogin_1);
        await manager.WaitForTapOnUIElement((Button)feature.Element);
        manager.SetTextBox(TutorialStep.None);
        if (await FTUECanvasManager.WaitForScreen<DailyRewardManager>() is not { } calendar) return;
        manager.Say(TutorialStep.DailyLogin_2);
        // A button that is missing or inactive is not waited for, as no tap on it could end the
        // lesson.
        if (calendar.GetFirstDayRewardUI().Object.Find("Take") is Button { Active: true } take) await manager.WaitForTapOnUIElement(take);
    }
}
