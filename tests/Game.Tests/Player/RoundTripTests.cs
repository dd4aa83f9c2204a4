/*
 * Plays a HeadlessGame by script through winning, buying, wearing and upgrading, and checks that a
 * second game started from the saved files describes the player in the same words. The first game
 * saves its profile to a temporary folder and is disposed before the second opens that folder.
 * Only the description and the files pass from one to the other.
 */
using Mislaid.Shots;

namespace Game.Tests.Player;

/// <summary>An evening with the game, and the next one.</summary>
public sealed class RoundTripTests
{
    [Fact]
    public void What_a_player_wins_buys_wears_and_improves_is_there_the_next_time()
    {
        var files = Directory.CreateTempSubdirectory("mislaid-test-").FullName;
        try
        {
            string before;
            using (var game = new HeadlessGame())
            {
                AtHome(game);
                var script = new Script(game);
                script.Play("player claim 901010; wait 1.5"); // gold, gems and the first clothes
                // Behind the open popup the bar already shows all that is owned. Closing it sets
                // the bar back to 0, and the icons then bring the 600.
                Assert.Equal("600", BarOf(ResourceId.Gold));
                script.Play("key Escape; wait .4");
                Assert.Equal("0", BarOf(ResourceId.Gold)); // it is still on its way
                script.Play("wait 3");
                Assert.Equal("600", BarOf(ResourceId.Gold));

                // Each prize opens a popup, so every claim or purchase is followed by a wait and
                // Escape before the next step.
                script.Play("player claim 103 100; wait 1; key Escape; wait 1; player buy 1103; wait 1.5; key Escape; wait 1");
                script.Play("player claim 108 5; wait 1; key Escape; wait 1; player equip 510101; player equip 530101; player upgrade 510101");
                // The last prize comes where nothing can be shown.
                script.Play("scene SpriteGallery; player claim 103 5; wait .5");
                before = PlayerSteps.Describe();
                // Makes sure that the later comparison isn't between two empty descriptions; the 2
                // comes from the one upgrade.
                Assert.Contains("Wears 510101:2 530101:1", before);
                game.SaveProfile(files);
                Assert.Empty(game.Errors);
            }
            using (var game = new HeadlessGame(files))
            {
                AtHome(game);
                Assert.Equal(before, PlayerSteps.Describe());
                game.Wait(1);
                Assert.Equal("103_5", Assert.Single(RewardReceivedPopup.OpeningPopup!.GetRewardItemUis()).Name);
                game.Key("Escape");
                game.Wait(3);
                // The 5 gems were already owned when the description was taken, so showing them
                // late must not change it.
                Assert.Equal((0, before), (RewardReceivedPopup.VisibleCount, PlayerSteps.Describe()));
                Assert.False(Preferences.Has("iap_pending_rewards"));
                Assert.Empty(game.Errors);
            }
        }
        finally { Directory.Delete(files, recursive: true); }
    }

    /// <summary>
    /// WaitUntil reports failure by its result, so it is asserted here; otherwise a game that never
    /// got home would fail somewhere misleading.
    /// </summary>
    static void AtHome(HeadlessGame game) => Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible));

    static string BarOf(int resource) => Scenes.FindAll<PlayerCurrencyView>().First(bar => bar.Currency.ResourceId == resource).StatValueTxt.Text;
}
