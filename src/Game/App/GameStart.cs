using Game.Title;

namespace Game;

/// <summary>Where the game begins, in a window as well as without one.</summary>
public static class GameStart
{
    /// <summary>Begins to read profile, tables and art in the background. The earlier, the better: the window may still be on its way.</summary>
    public static void ReadAhead()
    {
        // Finding them takes some milliseconds.
        Engine.Current.Background.Run(static () => { _ = Features.All; });
        SaveManager.Instance.ReadAhead();
        Database.BuildAhead();
        Engine.Current.Background.Run(static async () =>
        {
            await TitleScenery.LoadArt();
            await HomeScene.LoadArt();
        });
    }

    /// <summary>Makes everything known to the running engine and opens the first scene.</summary>
    public static void Begin() => Begin(null);

    /// <param name="scene">Another scene to begin with.</param>
    public static void Begin(string? scene)
    {
        ReadAhead();
        NetworkTime.RuntimeLoad();
        Features.Register();
        _ = CustomEffectManager.Instance;
        Scenes.Persistent.Add(SoundManager.Build());
        Scenes.Persistent.Add(ScreenTapVFXSpawner.Build());
        Features.Begin();
        AppScenes.Register();
        Scenes.Register(TitleScene.Name, TitleScene.Build);
        if (scene is not null) Scenes.Persistent.Add(new SceneObject(nameof(ManualUISystemLoad)) { new ManualUISystemLoad() });
        Scenes.Open(scene ?? AppScenes.First);
    }
}
