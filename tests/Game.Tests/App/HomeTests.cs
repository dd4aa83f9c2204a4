using Mislaid.Shots;

namespace Game.Tests.App;

/// <summary>What a player finds at home.</summary>
public class HomeTests
{
    [Fact]
    public void The_chapters_are_shown_as_far_as_the_player_has_come()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        Globals.PlayerInfo.IncreaseMainCampaignProgress();
        Globals.PlayerInfo.UpdateMainCampaignProgress(Database.AllCampaigns[1].Id, 5);
        game.Tap("Shop");
        game.Wait(.5);
        game.Tap("Battle");
        game.Wait(.5);
        Assert.Equal(("UMBRELLA WOODS", "5/10", true), Shown());
        game.Tap("Right");
        Assert.Equal(("PLATFORM NOUGHT", "0/10", false), Shown());
        game.Tap("Left");
        game.Tap("Left");
        Assert.Equal(("ODD SOCK MEADOW", "4/4", true), Shown());
        Assert.Null(Scenes.FindObject(o => o.Name == "Left"));
        game.Tap("Play");
        Assert.NotNull(Scenes.Find<ToastNotification>()!.Object.Find("Message"));
        Assert.Empty(game.Errors);

        static (string, string, bool) Shown() =>
        (
            Texts("Ribbon")[0], Texts("Milestones").Select(text => text.Split('>')).First(parts => parts.Length > 3)[2].Split('<')[0],
            ((Button)Scenes.FindObject(o => o.Name == "Play")!).Interactable
        );

        static string[] Texts(string name) => [.. Scenes.FindObject(o => o.Name == name)!.Children.OfType<Label>().Select(label => label.ShownText)];
    }

    [Fact]
    public void Without_a_network_a_small_tab_says_so_and_nothing_else_happens()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        Assert.Null(Tab());
        game.IsOnline = false;
        Assert.True(game.WaitUntil(() => Tab() is not null));
        Scenes.Active.Add(NoInternetConnectionPopup.Build()); // another scene's own one
        game.Step(2);
        Assert.Single(Scenes.FindAll<NoInternetConnectionPopup>());
        game.Tap("Play");
        game.IsOnline = true;
        Assert.True(game.WaitUntil(() => Tab() is null));

        static SceneObject? Tab() => Scenes.FindObject(o => o.Name == "Offline");
    }

    [Theory]
    [InlineData("", "en", true)]
    [InlineData("ja ; ko", "ko", true)]
    [InlineData("ja;ko", "KO", false)]
    [InlineData("zh-CN", "zh", false)]
    public void Fonts_are_made_ready_for_the_languages_that_need_them(string languages, string language, bool matches) =>
        Assert.Equal(matches, BootLoader.FontMatchesLanguage(new() { Languages = languages }, language));
}
