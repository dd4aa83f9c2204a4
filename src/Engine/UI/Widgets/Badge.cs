using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// The red call to action at an element's upper right corner. Its number or "!" says the same without the colour. A
/// plum one is a count that asks for nothing.
/// </summary>
public class Badge : UiObject
{
    string _text;

    public Badge(string text = "!", bool calm = false) : base("Badge")
    {
        (_text, Calm) = (text, calm);
        (Anchor, Pivot, Position) = (Anchor.TopRight, new(.5f), new(-7, -7));
        // It juts out, and who taps it means what it belongs to.
        TakesHits = true;
    }

    public bool Calm { get; set { if (field != value) { field = value; Redraw(); } } }

    /// <summary>A key or the text itself; an empty one shows nothing.</summary>
    public string Text { get => _text; set { if (_text != value) { _text = value; Redraw(); } } }

    protected override Vector2 Measure(float width) => new(46);

    protected override void OnDraw(SKCanvas canvas)
    {
        if (_text == "") return;
        var text = Texts.Get(_text);
        if (Calm) canvas.Count(Size.X / 2, Size.Y / 2, text, Size.Y);
        else canvas.Badge(Size.X / 2, Size.Y / 2, text, Size.Y);
    }
}
