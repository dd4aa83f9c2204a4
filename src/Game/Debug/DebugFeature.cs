[assembly: Feature<DebugFeature>]

namespace Game;

/// <summary>What shows the game to those who build it.</summary>
sealed class DebugFeature : IFeature
{
    public static void Register()
    {
        Scenes.Register(SpriteGallery.SceneName, SpriteGallery.BuildScene);
    }
}
