namespace Game;

/// <summary>The first change of scenes. It goes on with the picture and the progress of the boot scene.</summary>
public sealed class LoadingScreenBoot(TitleCurtain curtain) : LoadingScreen(curtain)
{
    /// <summary>How much of the way to the first scene lies behind when this begins.</summary>
    public const float Begun = .5f;

    protected override void OnCreate()
    {
        curtain.Canvas!.SetParent(Object);
        base.OnCreate();
    }

    protected override void ShowProgress(float progress) => base.ShowProgress(Begun + (1 - Begun) * progress);

    protected override Task DestinationSceneActivation()
    {
        // Whatever becomes of the first fight: nobody is led there twice.
        if (DestinationSceneName == Gameplay) Globals.PlayerInfo.SetFTUECutsceneCompleted();
        return base.DestinationSceneActivation();
    }

    protected override async Task ExitFade()
    {
        await base.ExitFade();
        Engine.Current.TargetFrameRate = Boot.FrameRate;
        // The player is there, and looks round before opening the next thing.
        _ = Sprites.LoadAll();
    }
}
