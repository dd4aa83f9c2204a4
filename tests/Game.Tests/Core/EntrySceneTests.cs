/*
 * Starts two entry scenes in one engine and checks the engine settings, the count of new games,
 * the order of scene changes and the silencing of the log.
 */
using _KIT;

namespace Game.Tests.Core;

public sealed class EntrySceneTests
{
    sealed class Entry : KitEntryScene
    {
        public int NewGames;
        protected override void OnNewGame() => NewGames++;
    }

    [Fact]
    public void An_entry_scene_sets_the_game_up_and_changes_scenes_one_at_a_time()
    {
        using (var game = new TestEngine())
        {
            Scenes.Register("Next", static () => new("Next"));
            Scenes.Register("Other", static () => new("Other"));
            var (first, entry) = (new Entry(), new Entry { enableDebug = false });
            game.Root.Add(new SceneObject("First start") { first });
            game.Step();
            game.Root.Add(new SceneObject("Later start") { entry });
            game.Step();
            Assert.Equal((60, false, true), (game.Engine.TargetFrameRate, game.Engine.VerticalSync, game.Engine.RunsInBackground));
            // The first entry has already begun the new game, so the later one must not begin it
            // again.
            Assert.Equal((1, 0), (first.NewGames, entry.NewGames));

            entry.ChangeSceneAsync("Next");
            entry.ChangeSceneAsync("Other");
            game.Step(5);
            // Next becomes active only after StopChangeScene, and the request for Other made in
            // the meantime doesn't replace it.
            Assert.NotEqual("Next", Scenes.Active.Name);
            entry.StopChangeScene();
            game.Step(5);
            Assert.Equal("Next", Scenes.Active.Name);

            Log.Error("Nobody hears this");
            // The entry with enableDebug false has turned the log off, so the error never reaches
            // the list.
            Assert.Empty(game.Errors);
        }
        // A game that was told to be silent doesn't silence the next one.
        Assert.True(Log.IsOn);
    }
}
