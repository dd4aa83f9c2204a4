using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A sprite, as large as its box allows and in its middle. Without a size it is as large as the sprite.</summary>
public class Image : UiObject
{
    string? _key;
    Sprite? _sprite;
    SKColor _tint = SKColors.White, _overlay;
    float _fill = 1;
    FillWay _fillWay;
    bool _stretches, _isLifted;

    /// <param name="key">The sprite's; the make that suits the size is found for it.</param>
    /// <param name="size">Of the square that it fits.</param>
    public Image(string? key = null, float size = 0) : base("Image")
    {
        _key = key;
        if (size > 0) Size = new(size);
    }

    /// <summary>Null or an empty one shows nothing.</summary>
    public string? Key
    {
        get => _key;
        set
        {
            if (_key == value && _sprite is null) return;
            (_key, _sprite) = (value, null);
            Change();
        }
    }

    /// <summary>A sprite in exactly this make, instead of one by key.</summary>
    public Sprite? Sprite
    {
        get => _sprite ?? (string.IsNullOrEmpty(_key) ? null : Sprites.Get(_key));
        set
        {
            if (_sprite == value) return;
            (_key, _sprite) = (value?.Key, value);
            Change();
        }
    }

    /// <summary>Multiplies the sprite's colours; its alpha fades it.</summary>
    public SKColor Tint { get => _tint; set { if (_tint != value) { _tint = value; Redraw(); } } }
    /// <summary>Covers the sprite's colours by its alpha: a flash, or a silhouette.</summary>
    public SKColor Overlay { get => _overlay; set { if (_overlay != value) { _overlay = value; Redraw(); } } }

    /// <summary>How much of it is seen, 0 to 1.</summary>
    public float Fill { get => _fill; set { value = Math.Clamp(value, 0, 1); if (_fill != value) { _fill = value; Redraw(); } } }
    public FillWay FillWay { get => _fillWay; set { _fillWay = value; Redraw(); } }

    /// <summary>Fills the box instead of keeping the sprite's shape.</summary>
    public bool Stretches { get => _stretches; set { _stretches = value; Redraw(); } }
    /// <summary>Throws a soft shadow, as things do that lie on a plate.</summary>
    public bool IsLifted { get => _isLifted; set { _isLifted = value; Redraw(); } }

    protected override Vector2 Measure(float width) => Sprite is { } sprite ? new(sprite.Size.Width, sprite.Size.Height) : Vector2.Zero;

    protected override void OnDraw(SKCanvas canvas)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        var shown = _sprite ?? (string.IsNullOrEmpty(_key) ? null : Sprites.Fit(_key, Math.Min(box.Width, box.Height)));
        if (shown is null || _fill <= 0) return;
        if (_fill < 1) ClipToFill(canvas, box);
        canvas.Sprite(shown, box, _tint, _overlay, _isLifted, stretches: _stretches);
    }

    void ClipToFill(SKCanvas canvas, SKRect box)
    {
        // Outlines reach a little out of the box.
        var (seen, rim) = (box.Grow(8), 8);
        switch (_fillWay)
        {
            case FillWay.Right: seen.Right = box.Left + box.Width * _fill; break;
            case FillWay.Left: seen.Left = box.Right - box.Width * _fill; break;
            case FillWay.Up: seen.Top = box.Bottom - box.Height * _fill; break;
            case FillWay.Down: seen.Bottom = box.Top + box.Height * _fill; break;
            default:
                using (var pie = new SKPathBuilder())
                {
                    var radius = MathF.Sqrt(box.Width * box.Width + box.Height * box.Height) / 2 + rim;
                    pie.MoveTo(box.MidX, box.MidY);
                    pie.ArcTo(Painter.Around(box.MidX, box.MidY, 2 * radius, 2 * radius), -90, _fill * (_fillWay == FillWay.Clockwise ? 360 : -360), false);
                    pie.Close();
                    using var path = pie.Detach();
                    canvas.ClipPath(path, antialias: true);
                }
                return;
        }
        canvas.ClipRect(seen, antialias: true);
    }

    void Change()
    {
        Touch();
        Redraw();
    }
}
