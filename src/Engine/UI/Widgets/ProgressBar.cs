using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A bar from 0 to 1. It runs to a new value; code reads the value it was given.</summary>
public class ProgressBar : UiObject
{
    float _value, _shown, _from, _time;
    Tone _tone;

    public ProgressBar(Tone tone, float value = 0) : base("ProgressBar")
    {
        _tone = tone;
        _value = _shown = Math.Clamp(value, 0, 1);
    }

    /// <summary>Where it goes, at once known and soon shown.</summary>
    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_value == value) return;
            _value = value;
            if (!ActiveInHierarchy) { Shown = value; return; }
            (_from, _time) = (_shown, 0);
            Animate();
        }
    }

    /// <summary>What the eye sees now. Setting it ends the way there.</summary>
    public float Shown
    {
        get => _shown;
        set
        {
            _value = _shown = Math.Clamp(value, 0, 1);
            Redraw();
        }
    }

    public Tone Tone { get => _tone; set { _tone = value; Redraw(); } }

    protected override Vector2 Measure(float width) => new(380, 32);
    protected override void OnDraw(SKCanvas canvas) => canvas.Bar(SKRect.Create(Size.X, Size.Y), _shown, _tone);

    protected override bool OnAnimate(float delta)
    {
        if (_shown == _value) return false;
        _time = Math.Min(1, _time + delta / Style.BarTime);
        _shown = _time >= 1 ? _value : _from + (_value - _from) * Ease.OutCubic.At(_time);
        Redraw();
        return _time < 1;
    }
}
