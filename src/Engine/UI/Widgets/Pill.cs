using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A currency: its icon hangs over the left end, its amount stands in the middle. With an action it has a plus.</summary>
public class Pill : UiObject
{
    public Pill(string icon, string amount = "", Action? onPlus = null) : base("Pill", Style.Pill)
    {
        Icon = new(icon) { Name = "Icon", Anchor = Anchor.Left, Pivot = new(.5f) };
        Label = new(amount, Style.Number) { Anchor = Anchor.Stretch, Wraps = false };
        Add(Icon);
        Add(Label);
        if (onPlus is null) return;
        Plus = new Button { Name = "Plus", Anchor = Anchor.Right, Pivot = new(.5f), Look = static (c, box) => c.PlusButton(box.MidX, box.MidY), OnClick = onPlus };
        Add(Plus);
    }

    public Image Icon { get; }
    public Label Label { get; }
    public Button? Plus { get; }

    /// <summary>A key or the text itself.</summary>
    public string Amount { get => Label.Text; set => Label.Text = value; }

    protected override Vector2 Measure(float width) => new(244, 64);

    protected override void OnResized()
    {
        var height = Size.Y;
        Icon.Size = new(height * 1.22f);
        Icon.X = 6;
        Label.Margin = new(height * .84f, 0, Plus is null ? 16 : height * 1.06f, 4);
        if (Plus is null) return;
        // Larger than it looks: thumbs are no needles.
        Plus.Size = new(height * 1.25f);
        Plus.X = -34;
    }
}
