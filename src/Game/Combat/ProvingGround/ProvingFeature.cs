[assembly: Feature<ProvingFeature>]

namespace Game.Combat;

/// <summary>Where those who build the fights look at them.</summary>
sealed class ProvingFeature : IFeature
{
    public static void Register()
    {
        Scenes.Register(ProvingGround.SceneName, ProvingGround.Build, ProvingGround.Prepare);
        Scenes.Register(KeeperSheet.SceneName, KeeperSheet.Build, ProvingGround.Prepare);
        Scenes.Register(EffectSheet.SceneName, EffectSheet.Build, ProvingGround.Prepare);
    }
}
