namespace Game;

// Whoever comes home without having seen the opening sees it there.
public sealed partial class FTUECanvasManager
{
    public void CheckHomeTutorial()
    {
        if (!FTUECutscene.ShouldPlay()) return;
        var canvas = FTUECutscene.Build();
        Object.Scene!.Root.Add(canvas);
        var cutscene = canvas.Require<FTUECutscene>();
        cutscene.PreparePlay();
        cutscene.PlayFTUECutscene();
        Run(async () =>
        {
            // Who skips it is faster than the change of scenes that led here.
            await Frame.Until(static () => FTUECutscene.IsCompleted && !LoadingScreen.Visible);
            BeginFirstRun();
        });
    }

    static void BeginFirstRun()
    {
        BootLoader.ChooseFirstRun();
        AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default);
    }
}
