/*
 * Checks three views that show stats: the combat value, the profile panel and the testers' list.
 * Each test builds a view, puts it on a canvas in a running game and reads the label texts. The
 * combat view takes its source from the name of the open scene.
 */
using Game.Tests.Equipment;

namespace Game.Tests.Player;

public class StatViewTests
{
    [Theory, InlineData("Gameplay", "25%"), InlineData("EventDungeonGameplay", "1,000%")]
    public void A_fight_shows_the_stats_of_the_unit_and_other_scenes_those_of_the_profile(string scene, string expected)
    {
        using var game = new TestGame(Wardrobe.Fill);
        var hero = new PlayerUnit();
        game.Running.Root.Add(new SceneObject("Hero") { new Unit(), new SimpleStatHolder(), hero });
        // The unit's .25 shows as 25%, far from the profile's 1,000%, so the text tells which of
        // the two was read.
        hero.StatHolder.Get(StatName.Attack).BaseValue = .25f;
        Globals.AddPlayer(new(1, hero, null));
        var view = PlayerStatViewUICombat.Build(StatName.Attack, "{0}%", isPercent: true);
        Scenes.Register(scene, () => new SceneObject("Scene") { new Canvas("Canvas") { view } });

        Scenes.Open(scene);
        game.Step(2);

        Assert.Equal(expected, view.Value.Text);
        // The players are held in a static place, so this one must not stay for other tests.
        Globals.RemovePlayer(1);
    }

    [Fact]
    public void The_panel_follows_the_experience()
    {
        using var game = new TestGame(realContent: true);
        var panel = PlayerProfilePanel.Build();
        game.Running.Root.Add(new Canvas("Canvas") { panel });
        game.Step();
        var view = panel.Require<PlayerProfilePanel>();
        Assert.Equal(("Lv 0", 0f), (view.LevelText.Text, view.Progress.Value));

        // No step follows, so the panel has to react to the experience itself and not to a frame.
        game.Profile.ReceiveResource(ResourceId.Exp, 150, "test");
        Assert.Equal(("Lv 1", .25f), (view.LevelText.Text, view.Progress.Value));
        // Experience beyond the last level shows as a full bar.
        game.Profile.ReceiveResource(ResourceId.Exp, 5000, "test");
        Assert.Equal(("Lv 2", 1f), (view.LevelText.Text, view.Progress.Value));
    }

    [Fact]
    public void The_testers_list_uses_its_rows_again()
    {
        using var game = new TestGame();
        var list = StatHolderViewDebug.Build();
        game.Running.Root.Add(new Canvas("Canvas") { list });
        var holder = new NonBehaviourStatHolder();
        holder.Get(StatName.Range).BaseValue = 7;

        // Filling the list twice must leave 45 rows, not 90.
        for (var i = 0; i < 2; i++) list.Require<StatHolderViewDebug>().UpdateInfo(holder);

        var rows = list.Children[0].Children;
        Assert.Equal((45, "Attack", "Range", "7"), (rows.Count, Text(rows[0], 1), Text(rows[^1], 1), Text(rows[^1], 2)));

        // Child 1 of a row is the name and child 2 the value.
        static string Text(SceneObject row, int child) => ((Label)row.Children[child]).Text;
    }
}
