namespace Game;

/// <summary>Where the game begins, in a window as well as without one.</summary>
public static class GameStart
{
    /// <summary>Makes everything known to the running engine and opens the first scene.</summary>
    public static void Begin()
    {
        SaveManager.Instance.ReadAhead();
        ScreenTemplates.Register();
        _ = CustomEffectManager.Instance;
        _ = RewardManager.Instance;
        Scenes.Register("Title", StartScene.Build);
        Scenes.Persistent.Add(SoundManager.Build());
        Scenes.Open("Title");
    }
}
