[assembly: Feature<TalentFeature>]

namespace Game.Talent;

/// <summary>What the talents add to the game.</summary>
sealed class TalentFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Sheet_Talent, "NAVIGATION/Talents", "star");
    }
}
