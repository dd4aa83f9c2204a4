/// <summary>
/// Checks the ways in which objects are made once and used again: singletons, pools that are handed
/// their objects back, pools that notice a deactivated object themselves, the pools of KitPool,
/// lists of rows, and the listeners of GlobalUpdater. The common rule is that one object never has
/// two users, whatever order returning, clearing and destroying come in. The tests take objects
/// out, give them back in awkward ways, and then compare identities and counts. Many effects come
/// only with the next frame, hence the calls of Step between action and check.
/// </summary>
public class PoolTests
{
    sealed class Manager : Singleton<Manager>
    {
        public int Awakened;
        protected override void OnAwake() => Awakened++;
    }

    sealed class Row : Component;

    static SceneObject Template() => SceneObject.Build(() => new SceneObject("spark") { new Row() });

    [Fact]
    public void A_manager_makes_itself_once_and_sends_copies_away()
    {
        using var game = new TestEngine();
        // Exists asks without creating, while Instance creates the manager on first use; asking in
        // the other order would prove nothing.
        Assert.False(Manager.Exists());
        var manager = Manager.Instance;
        Assert.Equal(("Manager", 1), (manager.Object.Name, manager.Awakened));
        var second = new SceneObject("second") { new Manager() };
        game.Root.Add(second);
        game.Step();
        Assert.True(second.IsDestroyed);
        Assert.Same(manager, Manager.Instance);
        manager.Object.Destroy();
        // After its destruction the next use makes a new manager instead of handing out the dead
        // one.
        Assert.NotSame(manager, Manager.Instance);
    }

    [Fact]
    public void Automatic_pools_store_each_object_once()
    {
        using var game = new TestEngine();
        var pool = new SimpleObjectPoolAuto(Template(), 1, 2);
        var parent = new SceneObject("parent");
        game.Root.Add(parent);
        var (a, b, c) = (pool.Get()!, pool.Get()!, pool.Get()!);
        a.Object.SetParent(parent);
        // Turning off the parent deactivates a too, which sends it back to the pool and takes it
        // out of the parent.
        parent.Active = false;
        Assert.Null(a.Object.Parent);
        pool.Return(a, remove: true); // it has come back already
        // Clear calls back b and c, which are still out. With a stored already and room for two, b
        // fits and c is destroyed.
        pool.Clear();
        game.Step();
        Assert.True(c.IsDestroyed); // only two are kept
        var (d, e, f) = (pool.Get()!, pool.Get()!, pool.Get()!);
        // The two stored ones come first and the third is new. Had a been stored twice by the
        // extra Return, it would appear twice here.
        Assert.Equal(3, new[] { d, e, f }.Distinct().Count());
        Assert.Contains(a, new[] { d, e });
        Assert.True(d.IsActive);
        pool.Dispose();
        Assert.Null(pool.Get());
        Assert.Equal(["The pool has already been disposed."], game.Errors);
        Assert.True(b.IsDestroyed);
    }

    [Fact]
    public void What_is_reused_lives_in_its_scene_and_costs_no_memory()
    {
        using var game = new TestEngine();
        var template = Template();
        game.Root.Add(template);
        var parts = new SimpleObjectPool<Row>(() => template.CopyAsleep().Require<Row>(), 1, 4);
        var plain = new SimpleObjectPoolGameObject(template.CopyAsleep, 1, 4);
        var auto = new SimpleObjectPoolAuto(template, 1, 4);
        var rows = new Pool<Row>(template.Require<Row>(), game.Root);
        KitPool.RegisterPool(template);
        var (lived, before) = (0, 0L);
        for (var round = 0; round < 200; round++)
        {
            // The first 100 rounds are for warming up, when pools fill and lists grow. From here
            // on the thread must allocate nothing at all.
            if (round == 100) before = GC.GetAllocatedBytesForCurrentThread();
            var (part, thing, mote, row, copy) = (parts.Get()!, plain.Get()!, auto.Get()!, rows.GetNew(), KitPool.Instantiate(template));
            part.Object.Active = thing.Active = true;
            if (part.IsActive && thing.ActiveInHierarchy && mote.IsActive && row.IsActive && copy.ActiveInHierarchy) lived++;
            // Only in the first round, so that the work of a frame isn't part of the measured
            // rounds.
            if (round == 0) game.Step(); // they start
            parts.Return(part, remove: true);
            plain.Return(thing, remove: true);
            mote.Object.Active = false;
            rows.Remove(row);
            KitPool.Destroy(copy);
        }
        Assert.Equal((200, 0), (lived, GC.GetAllocatedBytesForCurrentThread() - before));
    }

    [Fact]
    public void Clearing_gives_no_object_to_two_users()
    {
        using var game = new TestEngine();
        var pool = new SimpleObjectPoolGameObject(() => new SceneObject { new OnTimeActionOnDisable() }, 0, 9);
        var (first, second) = (pool.Get()!, pool.Get()!);
        // Clear deactivates first, and that returns second while Clear is still running. If second
        // were then stored twice, both calls of Get below would give the same object.
        first.Require<OnTimeActionOnDisable>().Event = _ => pool.Return(second, remove: true);
        pool.Clear();
        Assert.NotSame(pool.Get(), pool.Get());
    }

    [Fact]
    public void Updaters_may_remove_each_other()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        Listener[] all = [];
        all = [.. "abcd".Select(name => new Listener(name.ToString(), lines))];
        // While being updated, c removes d, b and itself, adds b again and throws. None of this
        // may skip or repeat another listener.
        all[2].Then = () => { GlobalUpdater.RemoveListener(all[3]); GlobalUpdater.RemoveListener(all[1]); GlobalUpdater.RemoveListener(all[2]); GlobalUpdater.AddListener(all[1]); throw new InvalidOperationException("oops"); };
        foreach (var listener in all) GlobalUpdater.AddListener(listener);
        game.Step();
        // Listeners run from the last added to the first. b was removed and put at the end, behind
        // the current position, so its turn comes only in the next frame, where it runs before a.
        Assert.Equal(["d", "c", "a"], lines);
        lines.Clear();
        game.Step();
        Assert.Equal(["b", "a"], lines);
        Assert.Single(game.Errors);
    }

    sealed class Listener(string name, List<string> lines) : IUpdater
    {
        public Action? Then;
        public void CustomUpdate(float dt)
        {
            // Noted before Then runs, so a listener that throws is still in the list.
            lines.Add(name);
            Then?.Invoke();
        }
    }

    [Fact]
    public void Named_pools_outlive_their_scenes_but_not_their_templates()
    {
        using var game = new TestEngine();
        var template = Template();
        game.Root.Add(template);
        KitPool.RegisterPool(template, 1);
        var first = KitPool.Instantiate(template);
        KitPool.Destroy(first);
        // A returned copy is moved under the object of KitPool, out of the scene it was used in.
        Assert.Same(KitPool.Instance.Object, first.Parent);
        // Returning the same copy twice throws, as it would otherwise be stored for two users.
        Assert.Throws<InvalidOperationException>(() => KitPool.Destroy(first));
        Assert.Same(first, KitPool.Instantiate(template));
        template.Destroy();
        // This template has the same name as the destroyed one, whose pool must not get in the way
        // of the new registration.
        var next = Template();
        KitPool.RegisterPool(next);
        Assert.True(KitPool.Instantiate(next).ActiveInHierarchy);
    }

    [Fact]
    public void Row_lists_grow_by_one_and_hide_the_rest()
    {
        using var game = new TestEngine();
        var row = SceneObject.Build(() => new SceneObject("row") { new Row() });
        game.Root.Add(row);
        List<SceneObject> rows = [row];
        rows.DeactivateAll();
        // Index 5 is far past the single row, yet just one row is added, so the count becomes 2
        // and not 6.
        Assert.True(rows.GetOrAdd(5).Active);
        Assert.Equal((2, false), (rows.Count, rows[0].Active));
        // 3 lies beyond the two rows and must not throw.
        rows.DeactivateAll(3);
        Assert.Same(rows[0], rows.GetOrAdd(0));
        Assert.True(row.Active);
    }
}
