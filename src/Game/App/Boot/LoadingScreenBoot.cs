namespace Game;

/// <summary>The first change of scenes. It goes on with the picture and the progress of the boot scene.</summary>
public sealed class LoadingScreenBoot(TitleCurtain curtain) : LoadingScreen(curtain)
{
    /// <summary>How much of the way to the first scene lies behind when this begins.</summary>
    public const float Begun = .5f;

    FTUECutscene? _cutscene;

    protected override void OnCreate()
    {
        curtain.Canvas!.SetParent(Object);
        base.OnCreate();
    }

    protected override void ShowProgress(float progress) => base.ShowProgress(Begun + (1 - Begun) * progress);

    protected override async Task DestinationSceneActivation()
    {
        var isNew = FTUECutscene.ShouldPlay();
        if (isNew)
        {
            var canvas = FTUECutscene.Build();
            Object.Add(canvas);
            _cutscene = canvas.Require<FTUECutscene>();
            _cutscene.PreparePlay();
        }
        await base.DestinationSceneActivation();
        if (!isNew) return;
        _cutscene!.PlayFTUECutscene();
        await Frame.Until(static () => FTUECutscene.IsCompleted);
    }

    protected override async Task ExitFade()
    {
        await base.ExitFade();
        Engine.Current.TargetFrameRate = Boot.FrameRate;
        if (_cutscene is not null) await _cutscene.Fade();
        // The player is there, and looks round before opening the next thing. Who isn't hired yet is seen on one page only, as are large gears.
        _ = Sprites.LoadAll(["shown-gear", .. Heroes.All().Where(static hero => hero.Owned is null).Select(static hero => hero.Data.IconName)]);
    }
}
