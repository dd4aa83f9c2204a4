namespace Game;

/// <summary>Where the player comes back to: five tabs between the bars at the top and at the bottom.</summary>
public sealed class HomeScene : Component
{
    readonly UiObject _topBar = new TopBar();
    readonly UINagivator _navigator = new() { NavigatorButtons = new NavigationBar() };
    Voice _music;

    /// <summary>What the home shows at once, whatever the chapter.</summary>
    public static Task LoadArt() => Task.WhenAll(Landscape.Load("home"), Sprites.Load("interface", "small", "cards", "combat", "creatures-parts", "tansy-parts"));

    public static async Task Prepare(IProgress<float> progress)
    {
        var chapter = Database.AllCampaigns[ChapterPanel.CurrentIndex];
        Task[] parts = [LoadArt(), Landscape.Load(ChapterScene.LandscapeOf(chapter))];
        for (var i = 0; i < parts.Length; i++)
        {
            await parts[i];
            progress.Report((i + 1f) / parts.Length);
        }
    }

    public static SceneObject Build()
    {
        var home = new HomeScene();
        return new("Home")
        {
            new Canvas("Canvas")
            {
                Components = [home._navigator, home],
                Children = [new Landscape("home") { Horizon = 620 }, home._topBar, CombatPowerNotification.Build()],
            },
            ToastNotification.Build(),
        };
    }

    protected override void OnCreate() =>
        // The bars lie above the tabs and below everything that opens.
        _topBar.SiblingIndex = _navigator.NavigatorButtons!.SiblingIndex;

    protected override void OnStart()
    {
        _music = Audio.Play("Music_Home", new() { Track = SoundTrack.Music, Loop = true, FadeIn = .8f });
        Run(() => PendingRewardService.ShowPendingRewardsAsync(() => _navigator.IsClear && !LoadingScreen.Visible));
    }

    protected override void OnDestroy() => _music.FadeOut(.5f);
}
