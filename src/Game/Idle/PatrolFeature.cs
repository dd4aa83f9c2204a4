[assembly: Feature<PatrolFeature>]

namespace Game.AFKRewardSystem;

/// <summary>What the patrol adds to the game.</summary>
sealed class PatrolFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Page_PatrolPanel, "HOME/Patrol", "compass");
    }
}
