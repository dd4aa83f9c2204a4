using Mislaid.Shots;

namespace Game.Tests.App;

public sealed class PauseTests
{
    [Fact]
    public void A_paused_run_can_be_left_and_the_game_goes_on()
    {
        using var game = new HeadlessGame();
        Arrive("Home");
        Globals.SetCampaign(Database.AllCampaigns[0], wave: 0, isContinuing: false);
        Scenes.Register("Gameplay", () => new SceneObject("Gameplay") { new Bag(), new Canvas("Canvas") { new UiObject { Anchor = Anchor.Stretch, Components = [new UINagivator { SaveOnDestroy = false }] } } });
        Assert.True(AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default));
        Arrive("Gameplay");
        UINagivator.Instance!.Push(UINameType.Page_GameplayPausePopup);
        game.Wait(.5);
        Assert.Equal(0, Time.Scale);
        game.Tap("Home");
        game.Tap(540, 1200); // whatever lies there answers no more
        Arrive("Home");
        Assert.Equal(1, Time.Scale);
        Assert.Empty(game.Errors);

        void Arrive(string scene) => Assert.True(game.WaitUntil(() => Scenes.Active.Name == scene && Scenes.Find<AdditiveSceneLoader>() is null, 60));
    }

    sealed class Bag : Component, IGameplayReady
    {
        public bool Ready => true;
    }
}
