/*
 * Checks which contacts colliders report, in what order, and what the queries of Triggers return.
 * Monster puts a box 1 wide and 2 high on layer 7, and the blades, the pencil and the bullet reach
 * it through a Mask with that bit. Witness and Bullet write their callbacks into a list. Contacts
 * are worked out while frames are stepped, but the queries answer without a Step.
 */
using System.Numerics;
using Toybox;

public class TriggerTests
{
    const int Monsters = 7;

    sealed class Witness(List<string> lines) : Component, ITriggerListener
    {
        public void OnTriggerEnter(Collider other) => lines.Add("enter " + other.Object.Name);
        public void OnTriggerStay(Collider other) => lines.Add("stay " + other.Object.Name);
        public void OnTriggerExit(Collider other) => lines.Add("exit " + other.Object.Name);
    }

    static SceneObject Monster(TestEngine game, string name, float x, float rotation = 0)
    {
        var monster = new SceneObject(name) { new BoxCollider { Size = new(1, 2) } };
        (monster.Layer, monster.X, monster.Rotation) = (Monsters, x, rotation);
        game.Root.Add(monster);
        return monster;
    }

    [Fact]
    public void Contacts_begin_stay_and_end()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var blade = new SceneObject("blade") { new CircleCollider { Radius = .5f, Mask = 1 << Monsters }, new Witness(lines) };
        game.Root.Add(blade);
        // The mouse's box begins at .9 - .5 = .4 and the circle reaches .5, so they overlap by .1.
        var mouse = Monster(game, "mouse", .9f);
        Monster(game, "far", 5);
        game.Step(3);
        Assert.Equal(["enter mouse", "stay mouse", "stay mouse"], lines.Take(3));
        lines.Clear();
        mouse.Active = false;
        game.Step();
        mouse.Active = true; // switched on while it overlaps
        game.Step();
        Assert.Equal(["exit mouse", "enter mouse"], lines);
        lines.Clear();
        mouse.Destroy();
        game.Step(2);
        Assert.Equal(["exit mouse"], lines);
    }

    [Fact]
    public void Fast_movers_do_not_fly_through()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        Monster(game, "mouse", 5);
        // At 300 units a second the pencil moves 6 units in a frame, more than the width of the
        // box, so its resting places alone could miss the mouse. Sweeping must give one enter and
        // one exit.
        game.Root.Add(new SceneObject("pencil") { new CircleCollider { Radius = .1f, Mask = 1 << Monsters, IsSwept = true }, new Body { Velocity = new(300, 0) }, new Witness(lines) });
        game.Step(4);
        Assert.Equal(["enter mouse", "exit mouse"], lines);
    }

    [Fact]
    public void Questions_answer_front_first()
    {
        using var game = new TestEngine();
        Monster(game, "back", 0).Z = 1;
        Monster(game, "old", 0);
        Monster(game, "young", 0);
        // Turned by 90 degrees the box covers x from .2 to 2.2, so it holds (.4, .2) but not (.1,
        // .9).
        Monster(game, "turned", 1.2f, 90);
        // Lower Z comes first; at equal Z the one added earlier does.
        Assert.Equal(["old", "young", "back"], Triggers.At(new(.1f, .9f)).Select(c => c.Object.Name));
        Assert.Equal(["old", "young", "turned", "back"], Triggers.At(new(.4f, .2f), 1 << Monsters).Select(c => c.Object.Name));
        Assert.Empty(Triggers.InCircle(Vector2.Zero, 1, 1 << 3));
        // Only the turned box reaches this far right, so the count is 1 and the sum 2.
        Assert.Equal(2, Triggers.InBox(new(1.9f, 0), new(.5f, .5f), 45).Count + 1);
        var hit = Triggers.Cast(new(0, 5), new(0, -5));
        Assert.Equal(("old", 1f, Vector2.UnitY), (hit!.Value.Collider.Object.Name, MathF.Round(hit.Value.Point.Y, 3), hit.Value.Normal));
    }

    sealed class Bullet(List<string> lines) : Component, ITriggerListener
    {
        public void OnTriggerEnter(Collider other)
        {
            lines.Add("hits " + other.Object.Name);
            Object.Destroy();
        }
    }

    [Fact]
    public void What_is_gone_meets_nobody_else()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        foreach (var name in new[] { "one", "two" }) Monster(game, name, 0).Add(new Witness(lines));
        game.Root.Add(new SceneObject("bullet") { new CircleCollider { Mask = 1 << Monsters }, new Bullet(lines) });
        game.Step(3);
        // The bullet is destroyed inside its first callback: "one" is still told of the exit, and
        // "two", which overlaps as well, hears nothing.
        Assert.Equal(["enter bullet", "hits one", "exit bullet"], lines);
    }

    [Fact]
    public void One_that_was_off_for_a_moment_leaves_before_it_enters()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        game.Root.Add(new SceneObject("blade") { new CircleCollider { Mask = 1 << Monsters }, new Witness(lines) });
        var mouse = Monster(game, "mouse", 0);
        game.Step();
        // Off and on between two frames leaves the same overlap, but the old contact still has to
        // end before a new one begins.
        mouse.Active = false;
        mouse.Active = true;
        game.Step();
        Assert.Equal(["enter mouse", "exit mouse", "enter mouse"], lines);
    }
}
