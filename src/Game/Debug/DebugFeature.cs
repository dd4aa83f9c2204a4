/*
 * Hooks the debug tools into the game: Register announces scenes and a page, and Begin puts the
 * cheat drawer and the bot into the persistent scene. The gallery and the stat page are registered
 * even without TesterMode.
 */
using Game.Testing;

[assembly: Feature<DebugFeature>]

namespace Game;

/// <summary>What shows the game to those who build it.</summary>
sealed class DebugFeature : IFeature
{
    public static void Register()
    {
        Scenes.Register(SpriteGallery.SceneName, SpriteGallery.BuildScene);
        Screens.Register(UINameType.Page_StatHolderDebug, StatHolderPage.Build);
        if (TesterMode.IsOn) Scenes.Register(ToolMenu.SceneName, ToolMenu.BuildScene);
    }

    public static void Begin()
    {
        if (!TesterMode.IsOn) return;
        Scenes.Persistent.Add(CheatUI.Build());
        Scenes.Persistent.Add(AutoPlayBot.Build());
    }
}
