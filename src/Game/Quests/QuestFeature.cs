/*
 * Plugs the quests into the game in two steps: Register announces the screens and the home's news,
 * and Begin hooks up monster kills, starts the seven-day bridge and adds its persistent object.
 */
[assembly: Feature<QuestFeature>]

namespace Game.QuestSystem;

/// <summary>What the quests add to the game.</summary>
sealed class QuestFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_SevenDayQuest, SevenDayQuestQuestUI.Build, ScreenLocation.Home);
        HomeNews.Register(static () => SevenDayEventGroupController.HasNews);
        Screens.Register(SevenDayIntroPopup.ScreenName, SevenDayIntroPopup.Build, ScreenLocation.Home);
    }

    public static void Begin()
    {
        // Sends both the monster's id and its class, as there are quests for either.
        MonsterKilledEvent.Triggered += static killed => QuestSystemManager.Instance.TrackMonsterKilled(killed.Monster.MonsterData.Id, killed.Monster.MonsterData.Class.Id);
        SevenDayQuestBridge.Initialize();
        Scenes.Persistent.Add(new SceneObject("SevenDayEvents") { new SevenDayManagerInitializer() });
    }
}
