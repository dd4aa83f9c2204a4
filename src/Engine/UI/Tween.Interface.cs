using System.Numerics;

namespace Toybox;

// What interface elements add to the things that can be tweened.
public abstract partial class Tween
{
    /// <summary>The opacity of an element and everything inside.</summary>
    public static ValueTween<UiObject, float, MixFloat> Fade(UiObject target, float to, float duration) =>
        new(target, static o => o.Alpha, static (o, v) => o.Alpha = v, to, duration);

    public static ValueTween<UiObject, Vector2, MixVector> Size(UiObject target, Vector2 to, float duration) =>
        new(target, static o => o.Size, static (o, v) => o.Size = v, to, duration);

    public static ValueTween<UiObject, float, MixFloat> Width(UiObject target, float to, float duration) =>
        new(target, static o => o.Width, static (o, v) => o.Width = v, to, duration);

    public static ValueTween<UiObject, float, MixFloat> Height(UiObject target, float to, float duration) =>
        new(target, static o => o.Height, static (o, v) => o.Height = v, to, duration);
}
