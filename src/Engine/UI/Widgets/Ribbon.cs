using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>The title of a panel or popup, laid over its upper edge. Its tails reach 52 units out on both sides.</summary>
public class Ribbon : UiObject
{
    readonly Tone _tone;

    public Ribbon(string text, Tone tone, TextStyle? style = null) : base("Ribbon")
    {
        _tone = tone;
        Overhang = 90;
        Label = new(Texts.Upper(text), style ?? Style.Title) { Anchor = Anchor.Stretch, Margin = new(30, 0, 30, 10) };
        Add(Label);
    }

    public Ribbon(string text) : this(text, Tone.Coral) { }

    public Label Label { get; }
    /// <summary>A key or the text itself. Ribbons speak in capitals.</summary>
    public string Text { get => Label.Text; set => Label.Text = Texts.Upper(value); }

    protected override Vector2 Measure(float width) => new(640, 112);
    protected override void OnDraw(SKCanvas canvas) => canvas.Ribbon(SKRect.Create(Size.X, Size.Y), _tone);
}
