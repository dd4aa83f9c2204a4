using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>An item on its plate. The rim tells the rarity, a caption its level or amount. It answers to taps once <see cref="Button.OnClick"/> is set.</summary>
public class ItemTile : Button
{
    int _rarity;

    /// <param name="rarity">Its rank, 0 for common.</param>
    public ItemTile(string? icon = null, int rarity = 0, string caption = "")
    {
        Name = "ItemTile";
        _rarity = rarity;
        Icon = new(icon) { Name = "Icon", IsLifted = true };
        Caption = new(caption, Style.Caption) { Name = "Caption", Anchor = Anchor.StretchBottom, Wraps = false };
        Add(Icon);
        Add(Caption);
    }

    public Image Icon { get; }
    public Label Caption { get; }
    public int Rarity { get => _rarity; set { if (_rarity != value) { _rarity = value; Redraw(); } } }

    protected internal override bool CatchesPointer => OnClick is not null;
    protected override Vector2 Measure(float width) => new(176);

    protected override void OnResized()
    {
        // All measures are shares of the width, so that tiles of all sizes are one family.
        var (unit, field) = (Size.X / 100, Painter.TileField(SKRect.Create(Size.X, Size.Y)));
        Icon.Rect = Painter.Around(field.MidX, field.MidY - 4 * unit, 64 * unit, 64 * unit);
        var letters = Math.Clamp(17 * unit, Style.SmallestText, 40);
        Caption.TextStyle = Style.Caption with { Size = letters };
        (Caption.Height, Caption.Y) = (letters * 1.2f, 1 * unit);
    }

    protected override void OnDraw(SKCanvas canvas) => canvas.Tile(SKRect.Create(Size.X, Size.Y), Tone.Rarity(_rarity));
}
