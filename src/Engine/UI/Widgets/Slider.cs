/*
 * Turns the pointer's place into a share and draws the knob at that share. Press and drag both end
 * in Follow, which sets Value; the setter clamps, redraws and raises Changed, so code and player
 * take the same path. Follow and OnDraw share one scale and must change together.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A share from 0 to 1, set by dragging a knob.</summary>
public class Slider : UiObject, IPressHandler, IDragHandler
{
    const float KnobWidth = 56;

    float _value;
    bool _held;

    public Slider(float value = 0) : base("Slider") => _value = value;

    /// <summary>Raised whoever changes it, but only on a change.</summary>
    public event Action<float>? Changed;

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_value == value) return;
            _value = value;
            Redraw();
            Changed?.Invoke(value);
        }
    }

    protected override Vector2 Measure(float width) => new(420, 64);

    protected override void OnDraw(SKCanvas canvas)
    {
        var track = new SKRect(0, Size.Y / 2 - 14, Size.X, Size.Y / 2 + 14);
        var x = KnobWidth / 2 + (Size.X - KnobWidth) * _value;
        canvas.Bar(track, x / Size.X, Interactable ? Tone.Sky : Tone.Slate);
        canvas.Block(Painter.Around(x, Size.Y / 2, KnobWidth, 64), Interactable ? Tone.Cream : Tone.Slate, 22, _held ? 3 : 8, shadow: !_held);
        using var grip = Paints.Stroke(Palette.CreamInk.Fade(.5f), 5);
        foreach (var side in (ReadOnlySpan<float>)[-8, 8]) canvas.DrawLine(x + side, Size.Y / 2 - 12, x + side, Size.Y / 2 + 6, grip);
    }

    protected override void OnInteractableChanged() => Redraw();

    void IPressHandler.OnPress(Pointer pointer)
    {
        // Only the look depends on this: a held knob is drawn flatter and without its shadow.
        _held = true;
        Redraw();
        Follow(pointer);
    }

    void IPressHandler.OnRelease(Pointer pointer)
    {
        _held = false;
        Redraw();
    }

    /// <summary>
    /// Only a mostly sideways move is wanted as a drag; an exact diagonal is not.
    /// </summary>
    bool IDragHandler.WantsDrag(Vector2 move) => MathF.Abs(move.X) > MathF.Abs(move.Y);
    void IDragHandler.OnBeginDrag(Pointer pointer) => Follow(pointer);
    void IDragHandler.OnDrag(Pointer pointer) => Follow(pointer);
    void IDragHandler.OnEndDrag(Pointer pointer) { }

    void Follow(Pointer pointer)
    {
        // Counted from the pivot, so adding the pivot's share gives the distance from the left
        // edge. The knob's centre runs half a knob inside both ends: at width 420 from 28 to 392,
        // so 210 gives 182 / 364 = .5.
        var x = ToLocal(pointer.Position).X + Pivot.X * Size.X;
        Value = (x - KnobWidth / 2) / (Size.X - KnobWidth);
    }
}
