/*
 * Makes the ready kinds of tween and finds running ones by target or tag. Plain values become a
 * ValueTween, which needs only a getter, a setter and a goal; arcs, paths, knocks and shakes
 * become a ShapedTween with two closures. The first closure reads the start when the tween begins,
 * the second places the target from it, and they share captured locals. Making a tween already
 * enters it in the engine's list, so nothing has to start it, and Engine.Current must exist by
 * then.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

// The things that can be tweened. Interface elements add theirs beside their own classes.
public abstract partial class Tween
{
    /// <summary>
    /// Relative, From and SpeedBased must be chained before Ease, Delay and the like, which return
    /// a plain Tween.
    /// </summary>
    public static ValueTween<SceneObject, Vector2, MixVector> Move(SceneObject target, Vector2 to, float duration) => new MoveTween(target, to, duration);

    public static ValueTween<SceneObject, Vector2, MixVector> MoveWorld(SceneObject target, Vector2 to, float duration) =>
        new(target, static o => o.WorldPosition, static (o, v) => o.WorldPosition = v, to, duration);

    /// <summary>
    /// Reads and writes X alone, so a MoveY with another ease can run beside it.
    /// </summary>
    public static ValueTween<SceneObject, float, MixFloat> MoveX(SceneObject target, float to, float duration) =>
        new(target, static o => o.X, static (o, v) => o.X = v, to, duration);

    public static ValueTween<SceneObject, float, MixFloat> MoveY(SceneObject target, float to, float duration) =>
        new(target, static o => o.Y, static (o, v) => o.Y = v, to, duration);

    public static ValueTween<SceneObject, Vector2, MixVector> Scale(SceneObject target, float to, float duration) => Scale(target, new Vector2(to), duration);

    public static ValueTween<SceneObject, Vector2, MixVector> Scale(SceneObject target, Vector2 to, float duration) =>
        new(target, static o => o.Scale, static (o, v) => o.Scale = v, to, duration);

    /// <summary>Turns as far as the numbers say, also past a full turn.</summary>
    public static ValueTween<SceneObject, float, MixFloat> Rotate(SceneObject target, float to, float duration) =>
        new(target, static o => o.Rotation, static (o, v) => o.Rotation = v, to, duration);

    /// <summary>Turns the shorter way.</summary>
    public static ValueTween<SceneObject, float, MixFloat> RotateShort(SceneObject target, float to, float duration) =>
        Rotate(target, target.Rotation + MathF.IEEERemainder(to - target.Rotation, 360), duration);

    /// <summary>Any number of any target.</summary>
    public static ValueTween<T, float, MixFloat> To<T>(T target, Func<T, float> get, Action<T, float> set, float to, float duration) where T : class => new(target, get, set, to, duration);
    public static ValueTween<T, Vector2, MixVector> To<T>(T target, Func<T, Vector2> get, Action<T, Vector2> set, Vector2 to, float duration) where T : class => new(target, get, set, to, duration);
    public static ValueTween<T, SKColor, MixColour> To<T>(T target, Func<T, SKColor> get, Action<T, SKColor> set, SKColor to, float duration) where T : class => new(target, get, set, to, duration);

    /// <summary>A bare value for whoever wants one; link it to an owner.</summary>
    public static Tween Value(float from, float to, float duration, Action<float> set) =>
        new ValueTween<Action<float>, float, MixFloat>(set, _ => from, static (call, v) => call(v), to, duration);

    /// <summary>Calls after some time. The wait dies with its owner.</summary>
    public static Tween Call(float delay, Action call) => Value(0, 1, 0, static _ => { }).Delay(delay).OnDone(call);

    /// <param name="height">Of each arc.</param>
    public static Tween Jump(SceneObject target, Vector2 to, float height, int jumps, float duration)
    {
        // Set when the tween begins, not here: after a delay or a restart the jump leaves from
        // where the target then stands.
        var from = Vector2.Zero;
        return new ShapedTween(target, duration, () => from = target.Position, (part, eased) =>
        {
            // Height follows the plain part, so the ease shapes only the way across. With 2 jumps,
            // part .25 gives arc .5 and 4 * height * .25, the full height; part .5 gives arc 0, a
            // landing.
            var arc = part * jumps % 1;
            target.Position = Vector2.Lerp(from, to, eased) + new Vector2(0, part >= 1 ? 0 : 4 * height * arc * (1 - arc));
        });
    }

    /// <summary>Along a smooth line through all points, beginning where the target stands.</summary>
    public static Tween Path(SceneObject target, Vector2[] points, float duration)
    {
        // Built anew at each beginning, with the target's place at that time as first point.
        Vector2[] way = [];
        return new ShapedTween(target, duration, () => way = [target.Position, .. points], (_, eased) =>
        {
            // Eases may overshoot, but there is no line beyond the ends, so the target waits
            // there. Each section gets the same share of the eased way, however long it is.
            var at = Math.Clamp(eased, 0, 1) * (way.Length - 1);
            // The cap keeps way[i + 1] in range at the very end. With 4 points in all, eased .5
            // gives at 1.5, halfway through section 1; eased 1 gives at 3, section 2 at its full
            // length.
            var i = Math.Min((int)at, way.Length - 2);
            // The first and last sections lack a neighbour on one side and use their own end point
            // twice.
            target.Position = CatmullRom(way[Math.Max(0, i - 1)], way[i], way[i + 1], way[Math.Min(way.Length - 1, i + 2)], at - i);
        });
    }

    /// <summary>A knock that springs back to where it was.</summary>
    /// <param name="vibrato">Swings per second.</param>
    /// <param name="elasticity">0 only swings towards the knock, 1 as far to the other side.</param>
    public static Tween PunchScale(SceneObject target, Vector2 by, float duration, float vibrato = 10, float elasticity = 1) =>
        Punch(target, static o => o.Scale, static (o, v) => o.Scale = v, by, duration, vibrato, elasticity);

    public static Tween PunchScale(SceneObject target, float by, float duration, float vibrato = 10, float elasticity = 1) => PunchScale(target, new Vector2(by), duration, vibrato, elasticity);

    public static Tween PunchPosition(SceneObject target, Vector2 by, float duration, float vibrato = 10, float elasticity = 1) =>
        Punch(target, static o => o.Position, static (o, v) => o.Position = v, by, duration, vibrato, elasticity);

    /// <summary>
    /// Punch works on vectors, so the angle fills both parts and only X is written back.
    /// </summary>
    public static Tween PunchRotation(SceneObject target, float by, float duration, float vibrato = 10, float elasticity = 1) =>
        Punch(target, static o => new Vector2(o.Rotation), static (o, v) => o.Rotation = v.X, new(by), duration, vibrato, elasticity);

    /// <param name="randomness">Degrees by which one jolt's direction strays from the opposite of the last.</param>
    public static Tween ShakePosition(SceneObject target, Vector2 strength, float duration, float vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shake(target, static o => o.Position, static (o, v) => o.Position = v, strength, duration, vibrato, randomness, fadeOut);

    /// <summary>
    /// The zero Y makes Shake swing from side to side; randomness then changes nothing.
    /// </summary>
    public static Tween ShakeRotation(SceneObject target, float strength, float duration, float vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shake(target, static o => new Vector2(o.Rotation), static (o, v) => o.Rotation = v.X, new(strength, 0), duration, vibrato, randomness, fadeOut);

    /// <summary>Stops everything that moves this target or carries this tag, where it is.</summary>
    public static void Kill(object targetOrTag)
    {
        // Find returns a list of its own, so end actions may make or kill tweens during the loop.
        // Tweens inside a sequence are not found.
        foreach (var tween in Engine.Current.Tweens.Find(targetOrTag)) tween.Kill();
    }

    /// <summary>Brings everything that moves this target or carries this tag to its end at once.</summary>
    public static void Complete(object targetOrTag)
    {
        // A tween that loops for ever has no end to jump to and is killed instead, without its
        // done actions.
        foreach (var tween in Engine.Current.Tweens.Find(targetOrTag)) tween.Complete();
    }

    /// <summary>
    /// Paused tweens don't count, those still waiting out their delay do.
    /// </summary>
    public static bool IsTweening(object targetOrTag) => Engine.Current.Tweens.Find(targetOrTag).Exists(t => t.IsPlaying);

    static ShapedTween Punch(SceneObject target, Func<SceneObject, Vector2> get, Action<SceneObject, Vector2> set, Vector2 by, float duration, float vibrato, float elasticity)
    {
        var rest = Vector2.Zero;
        // A whole number of half waves, at least one, brings the sine back to zero at the end.
        // Vibrato 10 over .3 seconds gives 3: towards the knock, to the other side, and towards it
        // again.
        var swings = MathF.Max(1, MathF.Round(vibrato * duration));
        return new ShapedTween(target, duration, () => rest = get(target), (part, _) =>
        {
            // The swing shrinks evenly to nothing over the duration. Elasticity scales only the
            // negative half waves, and the ease is not used.
            var swing = MathF.Sin(part * swings * MathF.PI) * (1 - part);
            set(target, part >= 1 ? rest : rest + by * (swing < 0 ? swing * elasticity : swing));
        });
    }

    static ShapedTween Shake(SceneObject target, Func<SceneObject, Vector2> get, Action<SceneObject, Vector2> set, Vector2 strength, float duration, float vibrato, float randomness, bool fadeOut)
    {
        var rest = Vector2.Zero;
        // Points between which the target slides. The first and last are never written and stay
        // zero, so the shake starts and ends at rest; at least 2 sections leave room for one jolt.
        // Vibrato 10 over .5 seconds gives 5 sections and 4 jolts.
        var jolts = new Vector2[(int)MathF.Max(2, MathF.Round(vibrato * duration)) + 1];
        return new ShapedTween(target, duration, () =>
        {
            // Rest and jolts are made once per beginning: a restart shakes differently, while
            // loops repeat the same jolts.
            rest = get(target);
            var random = Engine.Current.ViewRandom;
            var angle = random.NextSingle() * MathF.Tau;
            for (var i = 1; i < jolts.Length - 1; i++)
            {
                // Half a turn, then up to randomness degrees either way: 90 puts the next jolt 90
                // to 270 degrees from the last.
                angle += MathF.PI + (random.NextSingle() * 2 - 1) * randomness * MathF.PI / 180;
                // With 5 sections the jolts have .8, .6, .4 and .2 of the strength.
                var fade = fadeOut ? 1 - (float)i / (jolts.Length - 1) : 1;
                // Without a Y strength a random angle would often give hardly any movement, so the
                // sign alternates instead.
                jolts[i] = strength * fade * (strength.Y == 0 ? new(i % 2 == 0 ? 1 : -1, 0) : new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
            }
        }, (part, _) =>
        {
            var at = part * (jolts.Length - 1);
            // At part 1 this stays on the last section, so that jolts[i + 1] exists.
            var i = Math.Min((int)at, jolts.Length - 2);
            set(target, rest + Vector2.Lerp(jolts[i], jolts[i + 1], at - i));
        });
    }

    /// <summary>
    /// Passes through b at t = 0 and c at t = 1; a and d only set the slope there, (c - a) / 2 and
    /// (d - b) / 2, which lets neighbouring sections join without a corner.
    /// </summary>
    static Vector2 CatmullRom(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
}
