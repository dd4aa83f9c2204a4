/*
 * Draws a toggle as a 64-unit block, green with a white tick when on and plain cream when off, and
 * paints it anew each time OnStateShown runs.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A toggle as a small field with a tick.</summary>
public sealed class CheckBox(bool isOn = false) : Toggle(isOn)
{
    protected override Vector2 Measure(float width) => new(64);
    protected override void OnStateShown() => Redraw();

    protected override void OnDraw(SKCanvas canvas)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        canvas.Block(box, IsOn ? Tone.Green : Tone.Cream, 18, 6, 4, shadow: false);
        if (IsOn) canvas.TickMark(box.MidX, box.MidY - 3, SKColors.White, 1.3f);
    }
}
