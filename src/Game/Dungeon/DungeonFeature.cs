[assembly: Feature<DungeonFeature>]

namespace Game.EventDungeon;

/// <summary>What the dungeons add to the game.</summary>
sealed class DungeonFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Page_EventDungeon, "HOME/Dungeons", "castle");
    }
}
