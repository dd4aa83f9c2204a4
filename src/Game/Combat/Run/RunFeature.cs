[assembly: Feature<RunFeature>]

namespace Game.Combat;

/// <summary>What runs add to the game.</summary>
sealed class RunFeature : IFeature
{
    public static void Register() => Scenes.Register(GameplayScene.Name, GameplayScene.Build, GameplayScene.Prepare);
}
