namespace Toybox;

/// <summary>One point of a curve. Slopes left out are those of a straight line to the neighbour.</summary>
public readonly record struct CurveKey(float Time, float Value, float? In = null, float? Out = null);

/// <summary>A drawn curve: smooth between its keys, flat before the first and after the last.</summary>
public sealed class Curve
{
    readonly CurveKey[] _keys;

    public Curve(params CurveKey[] keys) => _keys = keys.Length > 0 ? keys : throw new ArgumentException("A curve needs a key");
    public Curve(params (float Time, float Value)[] points) : this([.. points.Select(p => new CurveKey(p.Time, p.Value))]) { }

    public static Curve Linear { get; } = new((0, 0), (1, 1));

    public IReadOnlyList<CurveKey> Keys => _keys;
    public float Length => _keys[^1].Time;

    public float At(float time)
    {
        if (time <= _keys[0].Time) return _keys[0].Value;
        if (time >= Length) return _keys[^1].Value;
        var i = 1;
        while (_keys[i].Time < time) i++;
        var (a, b) = (_keys[i - 1], _keys[i]);
        float width = b.Time - a.Time, t = (time - a.Time) / width, straight = (b.Value - a.Value) / width;
        float from = (a.Out ?? straight) * width, to = (b.In ?? straight) * width, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * from + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * to;
    }
}
