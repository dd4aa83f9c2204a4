namespace Toybox;

/// <summary>One value of one object below the animator, by time. An empty path is the animator's own object.</summary>
public sealed class ClipTrack(string path, Curve curve, Action<SceneObject, float> set)
{
    public string Path => path;

    public void Show(SceneObject target, float time) => set(target, curve.At(time));

    public static ClipTrack X(string path, Curve curve) => new(path, curve, static (o, v) => o.X = v);
    public static ClipTrack Y(string path, Curve curve) => new(path, curve, static (o, v) => o.Y = v);
    public static ClipTrack Scale(string path, Curve curve) => new(path, curve, static (o, v) => o.Scale = new(v));
    public static ClipTrack ScaleX(string path, Curve curve) => new(path, curve, static (o, v) => o.Scale = new(v, o.Scale.Y));
    public static ClipTrack ScaleY(string path, Curve curve) => new(path, curve, static (o, v) => o.Scale = new(o.Scale.X, v));
    public static ClipTrack Rotation(string path, Curve curve) => new(path, curve, static (o, v) => o.Rotation = v);
    /// <summary>On while the value is above a half.</summary>
    public static ClipTrack Active(string path, Curve curve) => new(path, curve, static (o, v) => o.Active = v > .5f);
}
