[assembly: Feature<QuestFeature>]

namespace Game.QuestSystem;

/// <summary>What the quests add to the game.</summary>
sealed class QuestFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Page_SevenDayQuest, "HOME/Quests", "scroll");
    }
}
