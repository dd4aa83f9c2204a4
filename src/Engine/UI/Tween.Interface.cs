/*
 * Builds tweens over single properties of interface elements, each from a getter, a setter, an end
 * value and a duration; the lambdas are static and capture nothing, so the target reaches them as
 * an argument.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

// What interface elements add to the things that can be tweened.
public abstract partial class Tween
{
    /// <summary>The opacity of an element and everything inside.</summary>
    public static ValueTween<UiObject, float, MixFloat> Fade(UiObject target, float to, float duration) =>
        new(target, static o => o.Alpha, static (o, v) => o.Alpha = v, to, duration);

    public static ValueTween<Image, SKColor, MixColour> Tint(Image target, SKColor to, float duration) =>
        new(target, static o => o.Tint, static (o, v) => o.Tint = v, to, duration);

    public static ValueTween<Label, SKColor, MixColour> Tint(Label target, SKColor to, float duration) =>
        new(target, static o => o.Color, static (o, v) => o.Color = v, to, duration);

    public static ValueTween<Image, float, MixFloat> Fill(Image target, float to, float duration) =>
        new(target, static o => o.Fill, static (o, v) => o.Fill = v, to, duration);

    /// <summary>
    /// Each write sets Width and Height, so from then on neither follows the content.
    /// </summary>
    public static ValueTween<UiObject, Vector2, MixVector> Size(UiObject target, Vector2 to, float duration) =>
        new(target, static o => o.Size, static (o, v) => o.Size = v, to, duration);

    /// <summary>
    /// Reads the resolved width but writes the fixed one. Where the anchor fills the width or a
    /// layout group gives one, Resolve prefers that and the written value doesn't show.
    /// </summary>
    public static ValueTween<UiObject, float, MixFloat> Width(UiObject target, float to, float duration) =>
        new(target, static o => o.Width, static (o, v) => o.Width = v, to, duration);

    /// <summary>
    /// Fixes the height alone: a width that was never set is still stretched, given or measured.
    /// </summary>
    public static ValueTween<UiObject, float, MixFloat> Height(UiObject target, float to, float duration) =>
        new(target, static o => o.Height, static (o, v) => o.Height = v, to, duration);
}
