using Game.Title;

namespace Game;

/// <summary>Where the game begins, in a window as well as without one.</summary>
public static class GameStart
{
    /// <summary>Makes everything known to the running engine and opens the first scene.</summary>
    public static void Begin() => Begin(null);

    /// <param name="scene">Another scene to begin with.</param>
    public static void Begin(string? scene)
    {
        SaveManager.Instance.ReadAhead();
        ScreenTemplates.Register();
        _ = CustomEffectManager.Instance;
        _ = RewardManager.Instance;
        Scenes.Persistent.Add(SoundManager.Build());
        Scenes.Persistent.Add(ScreenTapVFXSpawner.Build());
        Scenes.Register(TitleScene.Name, TitleScene.Build);
        Scenes.Register(SpriteGallery.SceneName, SpriteGallery.BuildScene);
        Scenes.Open(scene ?? TitleScene.Name);
    }
}
