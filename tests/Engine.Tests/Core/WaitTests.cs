/*
 * Checks when asynchronous work goes on, which clock it waits by and what becomes of it when its
 * owner goes. Each test makes its own TestEngine first, starts work through a component or the
 * static Frame, and then moves time by hand with Step. One step is .02 seconds, as the deltas in
 * the test of holds show, so a number of steps stands for a span of time.
 */
using Toybox;

public class WaitTests
{
    sealed class Worker : Component;

    [Fact]
    public void Waits_follow_their_clocks_and_end_with_their_owner()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var worker = new Worker();
        game.Root.Add(new SceneObject("w") { worker });
        var ready = false;
        worker.Run(async () =>
        {
            lines.Add("at once");
            await Frame.Seconds(.1);
            lines.Add("game time");
        });
        Frame.Run(async () => { await Frame.RealSeconds(.1); lines.Add("real time"); });
        Frame.Run(async () => { await Frame.Until(() => ready); lines.Add("until"); });
        // Run carries work on up to its first await within the call itself, so this line is there
        // before any step.
        Assert.Equal(["at once"], lines);
        // The hold stops game time only: ten steps are .2 seconds, enough for the real wait of .1,
        // while the game wait gets nowhere.
        using (Time.Hold(this))
        {
            game.Step(10);
            Assert.Equal(["at once", "real time"], lines);
        }
        ready = true;
        // Six steps are .12 seconds of game time, just past the wait of .1. The condition is
        // already true when they begin, so it comes first.
        game.Step(6);
        Assert.Equal(["at once", "real time", "until", "game time"], lines);

        lines.Clear();
        var whole = worker.Run(async () =>
        {
            try { while (true) { await Frame.Next(); lines.Add("turn"); } }
            finally { lines.Add("cleaned up"); }
        });
        var active = worker.RunWhileActive(async () => { await Frame.Seconds(1); lines.Add("never"); });
        game.Step();
        // Off and on again without a step between: even so, work of RunWhileActive ends, while
        // that of Run goes on.
        worker.Object.Active = false;
        worker.Object.Active = true;
        game.Step();
        Assert.True(active.IsDone);
        Assert.False(whole.IsDone);
        worker.Object.Destroy();
        game.Step(2);
        Assert.True(whole.IsDone);
        // The end of the owner runs the finally block, and no turn may come after it.
        Assert.Equal("cleaned up", lines[^1]);
        // Two seconds, well past the wait of one second that was ended.
        game.Step(100);
        Assert.DoesNotContain("never", lines);
        Assert.Empty(game.Errors);
    }

    /// <summary>As when a test runner lays its own context over the game's, and waits for all that comes through it.</summary>
    [Fact]
    public void Work_resumes_in_a_frame_whatever_context_lies_over_the_game()
    {
        using var game = new TestEngine();
        var foreign = new CountingContext();
        SynchronizationContext.SetSynchronizationContext(foreign);
        var read = false;
        Frame.Run(async () =>
        {
            await game.Engine.Background.Run(static () => Thread.Sleep(20));
            read = true;
        });
        // The background part is over here, but the rest of the work still needs a step to go on
        // in.
        game.Engine.Background.Finish();
        Assert.False(read);
        game.Step(2);
        Assert.True(read);
        Assert.Equal(0, foreign.Posts);
    }

    sealed class CountingContext : SynchronizationContext
    {
        public int Posts;
        /// <summary>
        /// Drops the call: work sent through this context would never go on, and the count would
        /// show it.
        /// </summary>
        public override void Post(SendOrPostCallback call, object? state) => Posts++;
    }

    [Fact]
    public void Errors_of_work_are_logged_with_their_place()
    {
        using var game = new TestEngine();
        var worker = new Worker();
        game.Root.Add(new SceneObject("w") { worker });
        worker.Run(async () => { await Frame.Next(); throw new InvalidOperationException("late"); });
        Frame.Run(async () => await Frame.Until(() => throw new InvalidOperationException("in the condition")));
        Frame.Post(() => throw new InvalidOperationException("posted"));
        game.Step(3);
        // One error from each of the three, though three steps pass: a condition that has thrown
        // is not asked again.
        Assert.Equal(3, game.Errors.Count);
        Assert.Contains(game.Errors, e => e.StartsWith("Persistent/w:Worker") && e.Contains("late"));
        Assert.Contains(game.Errors, e => e.Contains("in the condition"));
    }

    [Fact]
    public void Holds_belong_to_their_owners()
    {
        using var game = new TestEngine();
        Time.NormalScale = 2;
        var pause = Time.Hold("pause");
        // Holds multiply with the normal scale: .02 * 2 * 0 is 0, then .02 * 2 * .5 is .02, and
        // without holds .02 * 2 is .04.
        var freeze = Time.Hold("freeze", .5f);
        game.Step();
        Assert.Equal(0, Time.Delta);
        pause.Dispose();
        // A second release must not lift the other hold, or the next delta would be .04.
        pause.Dispose();
        game.Step();
        Assert.Equal(.02f, Time.Delta, 4);
        freeze.Dispose();
        game.Step();
        Assert.Equal(.04f, Time.Delta, 4);
    }

    [Fact]
    public void Streams_run_on_the_engines_clocks()
    {
        using var game = new TestEngine();
        int real = 0, scaled = 0;
        using var a = R3.ObservableSubscribeExtensions.Subscribe(R3.Observable.Interval(TimeSpan.FromSeconds(1)), _ => real++);
        using var b = R3.ObservableSubscribeExtensions.Subscribe(R3.Observable.Interval(TimeSpan.FromSeconds(1), game.Engine.GameTime), _ => scaled++);
        // 105 steps are 2.1 seconds: two beats by the real clock, which a stream follows when none
        // is given, and none by the held one. With 55 more it is 3.2 and 1.1 seconds.
        using (Time.Hold(this)) game.Step(105);
        Assert.Equal((2, 0), (real, scaled));
        game.Step(55);
        Assert.Equal((3, 1), (real, scaled));
    }

    [Fact]
    public void Ended_work_lets_go_of_what_it_held_also_while_it_waits_for_a_tween()
    {
        using var game = new TestEngine();
        var worker = new Worker();
        game.Root.Add(new SceneObject("w") { worker });
        worker.Run(async () =>
        {
            using var pause = Time.Hold(worker);
            await Tween.MoveX(game.Root, 1, 1); // stands still with the time that is held here
        });
        // The tween can't finish under the hold of its own work, so only the end of the owner can
        // dispose the hold and bring the scale back to 1.
        worker.Object.Destroy();
        game.Step(3);
        Assert.Equal(1, Time.Scale);
    }
}
