/*
 * Hooks the dungeons into the game by registering builders under the names that other code asks
 * for. Nothing is built here: each screen, template, badge handler and home step is made when its
 * key is requested. The keys are the contract, so a renamed one must change on both sides.
 */
[assembly: Feature<DungeonFeature>]

namespace Game.EventDungeon;

/// <summary>What the dungeons add to the game.</summary>
sealed class DungeonFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_EventDungeon, PageEventDungeon.Build, ScreenLocation.Home);
        Screens.Register(UINameType.Modal_EventDungeonInfo, ModalEventDungeonInfo.Build);
        Templates.Register("DungeonItem_Challenge", PageEventDungeonListItem.Build);
        Templates.Register("DungeonItem_Trial", PageEventDungeonListItem.Build);
        // Serves a whole family of keys, the prefix followed by a dungeon's id, as
        // GetDungeonInfoLayout asks for them. The key is ignored, so they all get the same layout.
        Templates.RegisterFamily("dungeoninfolayout_", static _ => EventDungeonInfoLayout.Build());
        // The enum's names become part of the key, such as "Sheet_Dungeon_Challenge". A new
        // category needs an entry here to get its sheet.
        foreach (var category in (EventDungeonCategory[])[EventDungeonCategory.Dungeon_Challenge, EventDungeonCategory.Elemental_Trial])
            Templates.Register($"Sheet_{category}", () => SheetPageEvent.Build(category.ToString()));
        // The cast throws if the button's badge is of another type than Badge.
        CallsToAction.Register(nameof(UINameType.Page_EventDungeon), static badge => new EventDungeonHandler { notification = (Badge)badge });
        Screens.Register(UINameType.Modal_EventDungeonUnlocked, ModalEventDungeonUnlocked.Build, ScreenLocation.Home);
        PostHomeOpenScreens.Register(PostHomeStep.NewDungeons, ModalEventDungeonUnlocked.ShowNewOnes);
        HomeNews.Register(static () => ModalEventDungeonUnlocked.HasNews);
        // Both daily menus share one builder; the name is passed on because the popup is named
        // after it.
        Screens.Register(UINameType.Page_DailyEventDungeon, static () => DailyEventMenu.Build(EventType.Dungeon, UINameType.Page_DailyEventDungeon), ScreenLocation.Home);
        Screens.Register(UINameType.Page_DailyEventChallenge, static () => DailyEventMenu.Build(EventType.Challenge, UINameType.Page_DailyEventChallenge), ScreenLocation.Home);
        Screens.Register(UINameType.Page_EventDungeonInfo_old, EventDungeonInfoUI.Build, ScreenLocation.Home);
        EventDungeonScene.Register();
        EventDungeonBags.Register();
        Screens.Register(UINameType.Page_EventDungeonVictory, EventDungeonVictoryPhase.Build);
        Screens.Register(UINameType.Page_EventDungeonDefeat, EventDungeonDefeatPhase.Build);
        Screens.Register(UINameType.Page_EventDungeonRevivePopup, EventDungeonRevivePopup.Build);
    }
}
