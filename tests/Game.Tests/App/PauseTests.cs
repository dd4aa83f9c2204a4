/*
 * Checks that a pause stops time and that time runs again once it is over. One test leaves a
 * paused run through the popup in a HeadlessGame; the other steps a bare TestEngine and lets two
 * owners pause in turn. Both read the shared Time.Scale, which may return to 1 only when no owner
 * holds it any longer.
 */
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
        // Replaces the real run with the least that the loader and the popup need: something that
        // is ready and a UINagivator to push pages on.
        Scenes.Register("Gameplay", () => new SceneObject("Gameplay") { new Bag(), new Canvas("Canvas") { new UiObject { Anchor = Anchor.Stretch, Components = [new UINagivator { SaveOnDestroy = false }] } } });
        Assert.True(AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default));
        Arrive("Gameplay");
        UINagivator.Instance!.Push(UINameType.Page_GameplayPausePopup);
        game.Wait(.5);
        Assert.Equal(0, Time.Scale);
        game.Tap("PAUSE/Home");
        game.Tap(540, 1200); // whatever lies there answers no more
        // Another way home is refused while this one is taken: then the popup answers again.
        var popup = Scenes.Find<GameplayPausePopup>()!;
        Assert.False(((UiObject)popup.Object).Interactable);
        popup.ReturnHome();
        Assert.True(((UiObject)popup.Object).Interactable);
        Arrive("Home");
        Assert.Equal(1, Time.Scale);
        // The popup looks for a bag and traits, which this scene doesn't have.
        Assert.DoesNotContain(game.Errors, static error => error != "No player 1!.");

        // The name changes before the loader has finished, so its disappearance is awaited too.
        void Arrive(string scene) => Assert.True(game.WaitUntil(() => Scenes.Active.Name == scene && Scenes.Find<AdditiveSceneLoader>() is null, 60));
    }

    [Fact]
    public void Each_owner_pauses_for_itself()
    {
        using var game = new TestEngine();
        var (skill, other) = (new object(), new object());
        PausePopup.Pause(skill, .2f, 1);
        game.Step(5);
        Assert.InRange(Time.Scale, .5f, .95f); // softly at first
        game.Step(10);
        Assert.Equal(0, Time.Scale);
        PausePopup.Pause(other);
        PausePopup.UnPause(skill);
        game.Step(60);
        Assert.Equal(0, Time.Scale);
        // This pause runs out by itself: it still holds after 15 steps, though the other has been
        // lifted, and is over 40 steps later.
        PausePopup.Pause(skill, .2f, 1);
        PausePopup.UnPause(other);
        game.Step(15);
        Assert.Equal(0, Time.Scale);
        game.Step(40);
        Assert.Equal(1, Time.Scale); // nobody has ended it
    }

    sealed class Bag : Component, IGameplayReady
    {
        public bool Ready => true;
    }
}
