/*
 * Runs ready-made tween presets on objects that New puts under the engine's root, steps the engine
 * by a counted number of frames and compares where the objects then stand. At 0.02 s a frame, 25
 * steps are half a second, so each check reads the state at one known moment.
 */
namespace Game.Tests.Ui;

/// <summary>Designed tweens, on a clock of 0.02 s frames.</summary>
public sealed class PresetTests : IDisposable
{
    readonly TestEngine _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Row i waits delay + i * between, held between 0 and most: .1, .15, .2, then .2 in place of
    /// .25. The first row keeps its own delay even above the limit, hence .5 before .3 in the last
    /// case.
    /// </summary>
    [Theory]
    [InlineData(.1f, .05f, .2f, new[] { .1f, .15f, .2f, .2f, .2f })]
    [InlineData(.1f, -.06f, .2f, new[] { .1f, .04f, 0, 0, 0 })]
    [InlineData(.5f, .1f, .3f, new[] { .5f, .3f, .3f, .3f, .3f })]
    public void Rows_follow_each_other(float delay, float between, float most, float[] expected)
    {
        var preset = new StaggeredListAnimation { _delay = delay, _delayBetweenItems = between, _maxDelay = most, _duration = .25f, _alphaDuration = .25f };
        var tweens = preset.Animate([.. Enumerable.Range(0, 5).Select(_ => new UiObject())], this);
        // Each row gives two tweens, so the even ones stand for the rows; less the .25 s of
        // duration, the delay is left.
        Assert.Equal(expected, tweens.Where((_, i) => i % 2 == 0).Select(tween => MathF.Round(tween.TotalDuration - .25f, 3)));
        Tween.Kill(this);
        Assert.DoesNotContain(tweens, tween => tween.IsAlive);
    }

    [Fact]
    public void A_landing_thing_spins_stretches_and_ends_as_it_should()
    {
        var (target, place) = (New(), New());
        // The target starts at scale 1 and has to end at 2, the scale of its place.
        place.Scale = new(2);
        var sprite = new SpriteRenderer { Color = SKColors.Black };
        target.Add(sprite);
        new SquashStretchAnimation().Animate(target, place, sprite);
        _game.Step(17); // .34 s: at the second stretch, while it turns
        Assert.Equal(2.6f, target.Scale.Y, .05);
        Assert.True(MathF.Abs(target.Scale.X) < 1.45f);
        _game.Step(40);
        Assert.Equal(2, target.Scale.X, .001);
        Assert.Equal(2, target.Scale.Y, .001);
        Assert.Equal(SKColors.White, sprite.Color);
    }

    [Fact]
    public void A_drawn_ease_counts_only_when_it_is_chosen()
    {
        // The curve is at 1 after a hundredth of the time, so halfway through the drawn ease has
        // arrived while the linear one is at .5.
        var drawn = new EaseOrAnimationCurve { UseEase = false, Ease = Ease.Linear, AnimationCurve = new((0, 0), (.01f, 1), (1, 1)) };
        var (a, b) = (New(), New());
        Tween.MoveX(a, 1, 1).SetEase(drawn);
        Tween.MoveX(b, 1, 1).SetEase(drawn with { UseEase = true });
        _game.Step(25);
        Assert.Equal((1, .5f), (a.X, MathF.Round(b.X, 3)));
        Assert.Null(new DamageFloatingTextPosition().Animate(null));
    }

    [Fact]
    public void The_defeated_fly_away_from_where_they_are()
    {
        var body = New();
        body.Position = new(3, 1);
        body.Rotation = 20;
        new MoveRotateScaleAnimation().Animate(body, body, body, positionScale: 2);
        _game.Step(40);
        // Everything counts from where the body was: about 4 to the right of 3, and a full turn on
        // top of 20 degrees.
        Assert.InRange(body.X, 3 + 3.6f, 3 + 4.4f);
        Assert.InRange(body.Y, 1 - .4f, 1 + .4f);
        Assert.Equal((380, 0), (body.Rotation, body.Scale.X));
    }

    SceneObject New()
    {
        var made = new SceneObject();
        _game.Root.Add(made);
        return made;
    }
}
