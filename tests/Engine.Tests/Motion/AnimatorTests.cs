/*
 * Checks when clips raise their events and when feedback steps run, by stepping a TestEngine by
 * hand. One frame is .02 s, so Step(10) moves a clip on by .2 s. Handlers write what they hear
 * into a list, which is then compared with the expected order.
 */
using Toybox;

public class AnimatorTests
{
    [Fact]
    public void Events_come_once_at_any_speed_and_when_skipped()
    {
        using var game = new TestEngine();
        var animator = new Animator(
            new Clip("hit", .5f) { new ClipEvent(.4f, "late"), new ClipEvent(.3f, "Hit", "hard"), ClipTrack.X("arm", new((0, 0), (.5f, 10))) },
            new Clip("idle", .1f) { Loops = true },
            new Clip("pop", .2f) { Next = "idle" });
        animator.Entered += _ => { };
        List<string> heard = [];
        animator.Happened += (name, argument) => heard.Add(name + argument);
        var arm = new SceneObject("arm");
        game.Root.Add(new SceneObject("monster") { animator, arm });

        animator.Play("hit");
        game.Step(10);
        // At .2 s of .5 s the track stands at 10 * .2 / .5 = 4, and neither event is due yet.
        Assert.Equal(4, arm.X, 1);
        animator.Play("pop"); // what was cut short is told all the same
        Assert.Equal(["Hithard", "late"], heard);
        game.Step(30);
        Assert.True(animator.IsPlaying("idle"));

        animator.Speed = 40;
        animator.Play("hit");
        // Three frames at speed 40 are 2.4 s of clip time, yet both events of the .5 s clip come
        // once, so the count goes from 2 to 4.
        game.Step(3);
        Assert.Equal(4, heard.Count);
        Assert.Null(animator.Playing);
        Assert.False(animator.Play("unknown"));
    }

    [Fact]
    public void Feedbacks_play_their_active_steps_in_time()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var player = new FeedbackPlayer { new CallStep(() => lines.Add("second")) { Delay = .1f }, new CallStep(() => lines.Add("first")), new CallStep(() => lines.Add("stagger")) { Label = "Stagger" } };
        game.Root.Add(new SceneObject("thing") { player });
        player.SetActive("Stagger", false);
        player.Play();
        Assert.Equal(["first"], lines);
        game.Step(4);
        Assert.True(player.IsPlaying);
        // Starting over at .08 s drops the delayed step of the first run, so "second" is heard
        // once.
        player.Play();
        game.Step(8);
        Assert.Equal(["first", "first", "second"], lines);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void An_event_may_start_its_own_clip_again()
    {
        using var game = new TestEngine();
        List<string> heard = [];
        var animator = new Animator(
            new Clip("attack", .1f) { new ClipEvent(.05f, "hit"), new ClipEvent(.1f, "over") },
            new Clip("wind up", .05f) { Next = "attack2" },
            new Clip("attack2", .1f) { new ClipEvent(0, "swing") });
        animator.Happened += (name, _) =>
        {
            heard.Add(name);
            // At the first "over" the count is 2 and the clip starts again; at the second it is 4,
            // which ends the chain.
            if (name == "over" && heard.Count < 4) animator.Play("attack");
        };
        game.Root.Add(new SceneObject("monster") { animator });
        animator.Play("attack");
        game.Step(6);
        Assert.Equal(["hit", "over"], heard);
        Assert.True(animator.IsPlaying("attack"));
        game.Step(10);
        Assert.Equal(["hit", "over", "hit", "over"], heard);
        Assert.Null(animator.Playing);

        // What follows by itself begins at its beginning, wherever the frame ends.
        animator.Play("wind up");
        // The wind up ends at .05 s, inside the third frame, and the event at 0 of attack2 must
        // not be skipped.
        game.Step(4);
        Assert.Equal("swing", heard[^1]);
    }
}
