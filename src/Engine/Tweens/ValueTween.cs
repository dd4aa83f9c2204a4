/*
 * Moves one value of a target from a start to a goal. The tween's Begin calls Measure, which
 * settles start, goal and, for speeds, the duration; each Show then mixes the two and hands the
 * result to the setter. The arithmetic comes from an IMix struct, so a new kind of value needs
 * only its own mixer.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>How a kind of value is mixed. A struct, so that each kind gets code of its own.</summary>
public interface IMix<T>
{
    /// <summary>
    /// t may lie outside 0 to 1 when the ease overshoots.
    /// </summary>
    static abstract T Mix(T from, T to, float t);
    static abstract T Add(T a, T b);
    static abstract float Distance(T a, T b);
}

public readonly struct MixFloat : IMix<float>
{
    public static float Mix(float from, float to, float t) => from + (to - from) * t;
    public static float Add(float a, float b) => a + b;
    public static float Distance(float a, float b) => MathF.Abs(a - b);
}

public readonly struct MixVector : IMix<Vector2>
{
    public static Vector2 Mix(Vector2 from, Vector2 to, float t) => from + (to - from) * t;
    public static Vector2 Add(Vector2 a, Vector2 b) => a + b;
    public static float Distance(Vector2 a, Vector2 b) => Vector2.Distance(a, b);
}

public readonly struct MixColour : IMix<SKColor>
{
    public static SKColor Mix(SKColor from, SKColor to, float t) => new(Part(from.Red, to.Red, t), Part(from.Green, to.Green, t), Part(from.Blue, to.Blue, t), Part(from.Alpha, to.Alpha, t));
    /// <summary>
    /// Colours don't add up: a relative goal is the goal itself.
    /// </summary>
    public static SKColor Add(SKColor a, SKColor b) => b;
    /// <summary>
    /// Counts alpha alone: a fade from 255 to 0 is 1, so at speed 2 it takes half a second.
    /// </summary>
    public static float Distance(SKColor a, SKColor b) => Math.Abs(a.Alpha - b.Alpha) / 255f;
    /// <summary>
    /// An overshoot would wrap around in a byte: 200 to 250 at 1.2 is 260 and stays at 255.
    /// </summary>
    static byte Part(byte from, byte to, float t) => (byte)Math.Clamp(from + (to - from) * t, 0, 255);
}

/// <summary>A tween between two values of a target.</summary>
public class ValueTween<TTarget, T, TMix> : Tween where TTarget : class where TMix : struct, IMix<T>
{
    private protected readonly TTarget _target;
    readonly Func<TTarget, T> _get;
    readonly Action<TTarget, T> _set;
    /// <summary>
    /// Kept as given, since _to is worked out anew at each beginning: a relative 50 leads from 10
    /// to 60 and, restarted there, to 110.
    /// </summary>
    readonly T _goal;
    private protected T _from, _to;
    bool _relative, _fromGiven;
    float _unitsPerSecond;

    internal ValueTween(TTarget target, Func<TTarget, T> get, Action<TTarget, T> set, T to, float duration) : base(duration)
    {
        (_target, _get, _set, _goal, _to, _from) = (target, get, set, to, to, to);
        Target = target;
        // Other targets have no owner to die with; the caller links one.
        if (target is SceneObject owner) Link(owner);
        else if (target is Component component) Link(component);
    }

    /// <summary>The goal is a distance from where it begins.</summary>
    public ValueTween<TTarget, T, TMix> Relative() { _relative = true; return this; }

    public ValueTween<TTarget, T, TMix> From(T value)
    {
        (_from, _fromGiven) = (value, true);
        // Written at once, so the target shows the start value during a delay too.
        _set(_target, value);
        return this;
    }

    /// <summary>The duration given was a speed, in units per second.</summary>
    public ValueTween<TTarget, T, TMix> SpeedBased()
    {
        _unitsPerSecond = Duration;
        // Gives a true duration already now, which a sequence reads when the tween is inserted.
        // Call Relative and From before, as both change the distance.
        Measure();
        return this;
    }

    protected override void Begin() => Measure();
    protected override void Show(float part, float eased) => _set(_target, TMix.Mix(_from, _to, eased));

    void Measure()
    {
        // The order matters: a relative goal needs the start, and the duration needs both. From 0
        // to 300 at 100 per second takes 3 seconds.
        if (!_fromGiven) _from = _get(_target);
        _to = _relative ? TMix.Add(_from, _goal) : _goal;
        if (_unitsPerSecond > 0) Duration = TMix.Distance(_from, _to) / _unitsPerSecond;
    }
}
