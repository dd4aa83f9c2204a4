/*
 * Draws the state that Toggle keeps, with a knob that travels between the ends. A change of state
 * reaches OnStateShown, which starts the animation; OnAnimate then moves _knob evenly towards 0 or
 * 1, and OnDraw eases that into place, green and tick.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>The toggle of settings: a knob that slides.</summary>
public sealed class Switch : Toggle
{
    float _knob;

    public Switch(bool isOn = false) : base(isOn) => _knob = isOn ? 1 : 0;

    protected override Vector2 Measure(float width) => new(136, 72);

    protected override void OnStateShown()
    {
        // Out of the active hierarchy the knob jumps to its end.
        if (ActiveInHierarchy) Animate();
        else _knob = IsOn ? 1 : 0;
        Redraw();
    }

    protected override bool OnAnimate(float delta)
    {
        // The button's own animation advances on every call, but its answer counts only once the
        // knob has arrived.
        var pressing = base.OnAnimate(delta);
        var goal = IsOn ? 1 : 0;
        if (_knob == goal) return pressing;
        var step = delta / Style.SpringTime;
        // The last step lands on the goal exactly, which the comparison above relies on: from .95
        // with a step of .1 it goes to 1, not 1.05.
        _knob = MathF.Abs(goal - _knob) <= step ? goal : _knob + MathF.Sign(goal - _knob) * step;
        Redraw();
        return true;
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        var track = new SKRect(box.Left, box.Top + 8, box.Right, box.Bottom - 8);
        canvas.Bar(track, 0, Tone.Slate);
        var knob = Ease.InOutQuad.At(_knob);
        if (knob > 0)
        {
            using var lit = Paints.Vertical(track.Top, track.Bottom, Palette.Green.Mix(Palette.GreenDeep, .2f).Fade(knob), Palette.Green.Fade(knob));
            canvas.DrawRoundRect(track, track.Height / 2, track.Height / 2, lit);
        }
        var x = box.Left + (box.Width - box.Height) * knob;
        canvas.Block(SKRect.Create(x, box.Top, box.Height, box.Height), Interactable ? Tone.Cream : Tone.Slate, box.Height / 2, 7, shadow: false);
        // Told by a mark as well as by colour and side.
        if (knob > .5f) canvas.TickMark(x + box.Height / 2, box.MidY - 3, Palette.GreenDeep);
    }
}
