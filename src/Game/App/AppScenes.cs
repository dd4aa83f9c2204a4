namespace Game;

/// <summary>The scenes around the runs: where the program begins, the home, and what covers a change.</summary>
static class AppScenes
{
    public const string First = "Boot";

    const string BootLoading = "LoadingBoot", Loading = "Loading";

    // The title covers the window already, so there is nothing to fade in.
    static readonly LoadingSceneSettings FirstChange = new() { LoadingSceneName = BootLoading, EntryFadeDuration = 0 };

    public static void Register()
    {
        TitleCurtain? title = null;
        Scenes.Register(First, () => BuildBoot(title = new()));
        Scenes.Register(BootLoading, () => new SceneObject(BootLoading) { new LoadingScreenBoot(title!) });
        Scenes.Register(Loading, BuildLoading);
        Scenes.Register("Home", HomeScene.Build, HomeScene.Prepare);
    }

    static SceneObject BuildBoot(TitleCurtain title) => new(First)
    {
        Components = [new Boot(), new BootLoader { Curtain = title, LoadingSceneSettings = FirstChange, Fonts = [new() { Font = Face.Title }, new() { Font = Face.Text }] }],
        Children = [new Canvas("Canvas", LoadingCurtain.AboveScreens) { title }, NoInternetConnectionPopup.Build()],
    };

    static SceneObject BuildLoading()
    {
        var curtain = new BagCurtain();
        return new(Loading) { Components = [new LoadingScreen(curtain)], Children = [new Canvas("Canvas", LoadingCurtain.AboveScreens) { curtain }] };
    }
}
