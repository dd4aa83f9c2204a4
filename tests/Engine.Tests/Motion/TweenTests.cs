/*
 * Runs tweens and sequences in an engine stepped by hand and compares values and the order of
 * callbacks with what the elapsed time demands. Frames last .02 s, so five of them play a tween of
 * .1 s. A tween that runs out raises OnDone and then OnEnd; one that is killed or loses its object
 * raises OnEnd alone.
 */
using System.Numerics;
using Toybox;

public class TweenTests
{
    static SceneObject Thing(TestEngine game)
    {
        var thing = new SceneObject("thing");
        game.Root.Add(thing);
        return thing;
    }

    [Fact]
    public void Every_ease_begins_at_zero_and_ends_at_one()
    {
        foreach (var ease in Enum.GetValues<Ease>())
            Assert.Equal((0, 1), (MathF.Round(ease.At(0), 3), MathF.Round(ease.At(1), 3)));
    }

    [Fact]
    public void Tweens_follow_their_options()
    {
        using var game = new TestEngine();
        var thing = Thing(game);
        List<string> lines = [];
        thing.X = 5;
        Tween.MoveX(thing, 10, .1f).Relative().Ease(Ease.Linear).Delay(.1f).OnStart(() => lines.Add("start")).OnDone(() => lines.Add("done")).OnEnd(() => lines.Add("end"));
        game.Step(5);
        thing.X = 20; // its start is read when it begins
        game.Step(3);
        // The delay took the first .1 s; .06 s of the .1 s move then add 60 % of 10 to the 20 it
        // started from.
        Assert.Equal(26, thing.X, 1);
        game.Step(5);
        Assert.Equal(30, thing.X, 3);
        Assert.Equal(["start", "done", "end"], lines);

        var loop = Tween.MoveX(thing, 40, .1f).Ease(Ease.Linear).Loops(2, backAndForth: true);
        game.Step(5);
        Assert.Equal(40, thing.X, 1);
        game.Step(6);
        Assert.Equal((30f, false), (thing.X, loop.IsAlive));

        var unscaled = Tween.MoveX(thing, 0, .1f).Unscaled();
        var still = Tween.MoveY(thing, 9, .1f);
        // While time is held the unscaled tween finishes within .12 s, and the other stands still
        // but stays alive.
        using (Time.Hold(this)) game.Step(6);
        Assert.Equal((0f, 0f), (thing.X, thing.Y));
        Assert.True(still.IsPlaying);
        Assert.False(unscaled.IsAlive);

        Tween.Complete(thing);
        Assert.Equal(9, thing.Y);
        // With SpeedBased the last argument is units per second: 30 units at 100 take .3 s.
        var fast = Tween.Move(thing, new(30, 9), 100).SpeedBased();
        Assert.Equal(.3f, fast.Duration, 3);
    }

    [Fact]
    public void Death_and_killing_raise_only_the_end()
    {
        using var game = new TestEngine();
        var thing = Thing(game);
        List<string> lines = [];
        Tween Make(string name) => Tween.MoveX(thing, 10, 1).Id("tag").OnDone(() => lines.Add(name + " done")).OnEnd(() => lines.Add(name + " end"));
        Make("killed");
        game.Step();
        Tween.Kill("tag");
        Make("orphan");
        // Waiting for a tween also ends when its object is gone, so the code behind the await runs
        // though the move was not finished.
        Frame.Run(async () => { await Make("awaited"); lines.Add("after"); });
        thing.Destroy();
        game.Step(2);
        Assert.Equal(["killed end", "orphan end", "awaited end", "after"], lines);
        Assert.Equal(0, game.Engine.Tweens.Count);
    }

    [Fact]
    public void Sequences_keep_their_time_line()
    {
        using var game = new TestEngine();
        var thing = Thing(game);
        List<string> lines = [];
        // Join starts together with the move, so Then waits for the longer scaling: the call comes
        // at .2 s and the last move ends at .3 s.
        var sequence = new Sequence()
            .Append(Tween.MoveX(thing, 10, .1f).Ease(Ease.Linear).OnDone(() => lines.Add("moved")))
            .Join(Tween.Scale(thing, 2, .2f).Ease(Ease.Linear))
            .Then(() => lines.Add("called"))
            .Append(Tween.MoveX(thing, 0, .1f));
        sequence.Keep().OnDone(() => lines.Add("done"));
        Assert.Equal(.3f, sequence.Duration, 3);
        game.Step(5);
        Assert.Equal((10, 1.5f), (MathF.Round(thing.X), MathF.Round(thing.Scale.X, 2)));
        game.Step(11);
        Assert.Equal(["moved", "called", "done"], lines);
        Assert.Equal(0, thing.X, 3);
        thing.X = 4;
        sequence.Restart();
        game.Step(1);
        // The first move reads its start anew: from 4 towards 10, one frame gives 4 + 6 * .2 =
        // 5.2.
        Assert.InRange(thing.X, 4.1f, 6);
        sequence.Complete();
        // Completing runs the callbacks of the second round too: 3 + 3 = 6.
        Assert.Equal((0f, 6), (thing.X, lines.Count));
    }

    [Fact]
    public void Knocks_come_back_to_rest()
    {
        using var game = new TestEngine();
        var thing = Thing(game);
        thing.Position = new(3, 4);
        Tween.PunchScale(thing, .5f, .3f);
        Tween.ShakePosition(thing, new(1, 1), .3f);
        game.Step(4);
        Assert.NotEqual(new Vector2(3, 4), thing.Position);
        Assert.NotEqual(Vector2.One, thing.Scale);
        game.Step(14);
        Assert.Equal((new Vector2(3, 4), Vector2.One), (thing.Position, thing.Scale));
    }

    [Fact]
    public void One_that_starts_again_at_its_end_keeps_its_speed()
    {
        using var game = new TestEngine();
        var thing = Thing(game);
        var rounds = 0;
        Tween tween = null!;
        tween = Tween.MoveX(thing, 9, .09f).From(0).Ease(Ease.Linear).OnDone(() => { if (++rounds == 1) tween.Restart(); });
        game.Step(7);
        // The first round ends at .09 s, inside the fifth frame. The rest of that frame isn't
        // given to the new round, so two more frames bring it to .04 s, or 4 units.
        Assert.Equal((1, 4f), (rounds, MathF.Round(thing.X, 2)));
        game.Step(10);
        Assert.Equal((2, 0), (rounds, game.Engine.Tweens.Count));
    }

    [Fact]
    public void A_failing_end_action_leaves_nobody_waiting()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        Frame.Run(async () =>
        {
            // The throw in OnDone is logged once; OnEnd and the await must still go on.
            await Tween.MoveX(Thing(game), 10, .1f).OnDone(() => throw new InvalidOperationException("oops")).OnEnd(() => lines.Add("end"));
            lines.Add("after");
        });
        game.Step(8);
        Assert.Equal(["end", "after"], lines);
        Assert.Single(game.Errors);
    }

    // The home may stay open for weeks.
    [Fact]
    public void Endless_loops_keep_their_speed()
    {
        using var game = new TestEngine();
        var thing = Thing(game);
        var loop = Tween.MoveX(thing, 1, 1).Ease(Ease.Linear).Loops(-1, backAndForth: true).Speed(1e7f);
        // Five frames at this speed are about a million seconds of tween time. Floats lie .0625
        // apart there, so a frame's .02 added to such a sum would be lost.
        game.Step(5);
        loop.TimeScale = 1;
        var (at, way) = (thing.X, 0f);
        for (var frame = 0; frame < 500; frame++, at = thing.X)
        {
            game.Step();
            way += Math.Abs(thing.X - at);
        }
        // 500 frames are 10 s at one unit a second; turning inside a frame costs a little of the
        // measured way.
        Assert.InRange(way, 9.5f, 10);
    }

    [Fact]
    public void Every_loop_is_played_to_its_end()
    {
        using var game = new TestEngine();
        var (calls, highest) = (0, 0f);
        // The first round of .05 s ends in the middle of a frame, yet the value must reach 1
        // before the callback. Resetting highest makes the next round prove it again.
        new Sequence().Append(Tween.Value(0, 1, .05f, v => highest = Math.Max(highest, v)).Ease(Ease.Linear)).Then(() => { calls++; Assert.Equal(1, highest); highest = 0; }).Loops(3);
        game.Step(10);
        Assert.Equal(3, calls);
        Assert.Empty(game.Errors);
    }
}
