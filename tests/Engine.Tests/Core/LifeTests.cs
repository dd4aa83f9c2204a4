/*
 * Checks how the engine runs its scene objects: the order of callbacks, changes to the tree during
 * a walk, errors, places, time, allocations and the end of objects. Tests build SceneObjects, hang
 * them under game.Root and move time on with Step. Several use Diary components that write each
 * callback into one shared list, which the test then compares. Adding to the live tree creates and
 * enables at once, while starting, updating and the callbacks of a Destroy wait for a step.
 */
using Toybox;

public class LifeTests
{
    /// <summary>
    /// Writes a line for each callback. Updating and Disabling run inside their callback, after its
    /// line is written, so a test can change the tree or throw in the middle of a walk. Without an
    /// Order the start order is 0.
    /// </summary>
    sealed class Diary(string name, List<string> lines) : Component
    {
        public int Order { get; init; }
        public Action? Updating, Disabling;
        public override int StartOrder => Order;
        protected override void OnCreate() { lines.Add(name + " create"); }
        protected override void OnEnable() => lines.Add(name + " enable");
        protected override void OnStart() => lines.Add(name + " start");
        protected override void OnFixedUpdate() => lines.Add(name + " fixed");
        protected override void OnUpdate() { lines.Add(name + " update"); Updating?.Invoke(); }
        protected override void OnLateUpdate() => lines.Add(name + " late");
        protected override void OnDisable() { lines.Add(name + " disable"); Disabling?.Invoke(); }
        protected override void OnDestroy() => lines.Add(name + " destroy");
    }

    [Fact]
    public void Callbacks_come_in_their_order()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        // "a" stands first in the tree but has the higher order. So creating and enabling, which
        // follow the tree, begin with "a", and starting and updating, which follow the order,
        // begin with "b".
        var parent = new SceneObject("parent")
        {
            new Diary("a", lines) { Order = 1 },
            new SceneObject("child") { new Diary("b", lines) },
            new SceneObject("asleep") { Active = false },
        };
        // "c" goes onto an object that is switched off. It never shows up in the list, not even
        // with its creation or destruction.
        parent.Find("asleep")!.Add(new Diary("c", lines));
        Assert.Empty(lines);

        game.Root.Add(parent);
        Assert.Equal(["a create", "b create", "a enable", "b enable"], lines);

        lines.Clear();
        game.Step();
        // The first step brings no fixed update; from the second on it comes before the frame's
        // update.
        Assert.Equal(["b start", "a start", "b update", "a update", "b late", "a late"], lines);

        lines.Clear();
        game.Step();
        Assert.Equal(["b fixed", "a fixed", "b update", "a update", "b late", "a late"], lines);

        lines.Clear();
        parent.Destroy();
        // Destroy takes effect at once for whoever asks with Exists, children included, but the
        // callbacks wait for the next step.
        Assert.False(parent.Find("child").Exists());
        Assert.Empty(lines);
        game.Step();
        Assert.Equal(["a disable", "b disable", "a destroy", "b destroy"], lines);
    }

    [Fact]
    public void The_tree_may_change_under_every_walk()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var shelf = new SceneObject("shelf");
        game.Root.Add(shelf);
        var owner = new SceneObject("owner");
        // A pooled thing goes back to its shelf as soon as it is switched off with its owner.
        var pooled = new SceneObject("pooled");
        // The object leaves its owner while the owner's children are being switched off. "last"
        // comes right after it, so a walk by index over the live list would skip it; the test
        // wants exactly one "q disable".
        pooled.Add(new Diary("p", lines) { Disabling = () => pooled.SetParent(shelf) });
        owner.Add(pooled);
        owner.Add(new SceneObject("last") { new Diary("q", lines) });
        game.Root.Add(owner);
        game.Step();
        owner.Active = false;
        Assert.Same(shelf, pooled.Parent);
        Assert.Equal(1, lines.Count(l => l == "q disable"));

        lines.Clear();
        var killer = new SceneObject("killer");
        // The killer destroys itself in its own update and adds an object in the same call. Over
        // two steps it updates once and gets no late update, and the newcomer joins only in the
        // second step, so it updates once as well.
        killer.Add(new Diary("k", lines) { Updating = () => { killer.Destroy(); game.Root.Add(new SceneObject("new") { new Diary("n", lines) }); } });
        game.Root.Add(killer);
        game.Step();
        game.Step();
        Assert.Equal(1, lines.Count(l => l == "k update"));
        Assert.DoesNotContain("k late", lines);
        Assert.Equal(1, lines.Count(l => l == "n update"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_error_costs_only_its_call()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var bad = new SceneObject("bad") { new Diary("x", lines) { Updating = () => throw new InvalidOperationException("oops") } };
        game.Root.Add(bad);
        game.Root.Add(new SceneObject("good") { new Diary("y", lines) });
        game.Step(2);
        Assert.Equal(2, lines.Count(l => l == "y update"));
        // One error for each of the two steps: the component that threw is called again in the
        // next frame. The message begins with the object's path, the component and the callback.
        Assert.Equal(2, game.Errors.Count);
        Assert.StartsWith("Persistent/bad:Diary.OnUpdate", game.Errors[0]);
    }

    [Fact]
    public void Places_are_kept_across_parents()
    {
        using var game = new TestEngine();
        var a = new SceneObject("a") { Position = new(10, 0), Rotation = 90, Scale = new(2, 2) };
        var b = new SceneObject("b") { Position = new(3, 4), Rotation = 30 };
        game.Root.Add(a);
        game.Root.Add(b);
        b.SetParent(a);
        // SetParent keeps the place in the world, although the new parent is moved, turned by 90
        // and scaled by 2. From then on the child follows: moving the parent by 5 takes it from x
        // 3 to 8.
        Assert.Equal((3f, 4f), (MathF.Round(b.WorldPosition.X, 3), MathF.Round(b.WorldPosition.Y, 3)));
        Assert.Equal((30f, 1f), (MathF.Round(b.WorldRotation, 2), MathF.Round(b.WorldScale.X, 3)));
        a.X += 5;
        Assert.Equal(8, b.WorldPosition.X, 3);
        // "b" already hangs under "a", so this would close the tree into a ring.
        Assert.Throws<InvalidOperationException>(() => a.SetParent(b));
    }

    /// <summary>
    /// Adds up Time.Delta separately for fixed steps and frames. Both callbacks also compare
    /// Time.Now with the last value seen by either, and RanBackwards stays true once time has gone
    /// back between any two of them.
    /// </summary>
    sealed class Stopwatches : Component
    {
        public double InSteps, InFrames, LastNow;
        public bool RanBackwards;

        protected override void OnFixedUpdate() { InSteps += Time.Delta; Watch(); }
        protected override void OnUpdate() { InFrames += Time.Delta; Watch(); }
        void Watch() { RanBackwards |= Time.Now < LastNow; LastNow = Time.Now; }
    }

    [Theory]
    [InlineData(1, 1 / 144.0)]
    [InlineData(3, 1 / 60.0)]
    [InlineData(3, .05)]
    [InlineData(3, .5)]
    public void Steps_and_frames_see_the_same_time(float speed, double frame)
    {
        using var game = new TestEngine();
        var watches = new Stopwatches();
        var flying = new SceneObject { watches, new Body { Velocity = new(1, 0) } };
        game.Root.Add(flying);
        game.Step();
        // The first step counts as a frame but runs no fixed update, so its time is taken off the
        // frames' sum before the two are compared.
        var begun = watches.InFrames;
        Time.NormalScale = speed;
        game.Step(300, frame);
        // Fixed steps come in whole lengths and can trail the frames by a part of one, so the sums
        // agree only within a tolerance.
        Assert.Equal(watches.InFrames - begun, watches.InSteps, .021);
        // The body flies at 1 unit a second, so its X must equal the seconds that the fixed steps
        // have seen.
        Assert.Equal(watches.InSteps, flying.X, .01);
        Assert.False(watches.RanBackwards);
    }

    /// <summary>
    /// Keeps a task waiting for the next frame without end and moves its object in each update,
    /// which makes steady work with nothing new in it.
    /// </summary>
    sealed class Busy : Component
    {
        protected override void OnStart() => Run(async () => { while (true) await Frame.Next(); });
        protected override void OnUpdate() => Object.X += Time.Delta;
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        using var game = new TestEngine();
        for (var i = 0; i < 50; i++)
        {
            var thing = new SceneObject { new Busy(), new CircleCollider { Mask = 1 } };
            game.Root.Add(thing);
            Tween.Scale(thing, 2, 1000);
        }
        // Code that isn't compiled to the end yet boxes the waits: it takes a moment to be warm.
        var allocated = long.MaxValue;
        // One quiet round is enough: the loop ends when 100 frames allocate at most 1000 bytes,
        // and gives up after 1000 rounds. The sleep leaves time for compiling in the background,
        // and only allocations of this thread are counted.
        for (var round = 0; round < 1000 && allocated > 1000; round++)
        {
            Thread.Sleep(20);
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Step(100);
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.InRange(allocated, 0, 1000);
    }

    [Fact]
    public void The_dead_are_buried_wherever_they_were_moved()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var shelf = new SceneObject("shelf");
        var child = new SceneObject("child") { new Diary("c", lines) };
        var parent = new SceneObject("parent") { child };
        game.Root.Add(shelf);
        game.Root.Add(parent);
        // The child is doomed together with its parent and then moved to a shelf that lives on.
        // The next step still has to find it there, disable and destroy it once each, and leave
        // the shelf empty.
        parent.Destroy();
        child.SetParent(shelf);
        game.Step();
        Assert.Equal(["c create", "c enable", "c disable", "c destroy"], lines);
        Assert.Empty(shelf.Children);
    }
}
