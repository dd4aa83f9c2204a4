using SkiaSharp;

namespace Toybox;

/// <summary>
/// Sprites that code paints once, all on one page: marks, bars and lights that many carry about at the same time cost no
/// more than other sprites then.
/// </summary>
public sealed class DrawnSprites
{
    const int PageWidth = 1024, Gap = 2;

    readonly (SKSize Size, Action<SKCanvas> Paint)[] _shapes;
    readonly Sprite[] _sprites;
    readonly int _density;

    /// <param name="density">Pixels for each canvas unit.</param>
    /// <param name="shapes">Each is painted around its middle, and touches nothing outside its size.</param>
    public DrawnSprites(int density, params (SKSize Size, Action<SKCanvas> Paint)[] shapes)
    {
        (_density, _shapes) = (density, shapes);
        var places = new SKRectI[shapes.Length];
        int x = 0, y = 0, row = 0;
        for (var i = 0; i < shapes.Length; i++)
        {
            int width = (int)MathF.Ceiling(shapes[i].Size.Width * density), height = (int)MathF.Ceiling(shapes[i].Size.Height * density);
            if (x > 0 && x + width > PageWidth) (x, y, row) = (0, y + row + Gap, 0);
            places[i] = SKRectI.Create(x, y, width, height);
            (x, row) = (x + width + Gap, Math.Max(row, height));
        }
        var page = new Picture(PageWidth, y + row, Draw);
        _sprites = [.. places.Select((place, i) => new Sprite($"drawn-{i}", page, place, new(place.Width / 2f, place.Height / 2f), shapes[i].Size, density))];
    }

    public Sprite this[int index] => _sprites[index];
    public int Count => _sprites.Length;

    SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(_sprites[0].Page.Width, _sprites[0].Page.Height));
        var c = surface.Canvas;
        for (var i = 0; i < _shapes.Length; i++)
        {
            c.Save();
            c.ClipRect(_sprites[i].Source);
            c.Translate(_sprites[i].Source.MidX, _sprites[i].Source.MidY);
            c.Scale(_density);
            _shapes[i].Paint(c);
            c.Restore();
        }
        return surface.Snapshot().ToRasterImage(ensurePixelData: true);
    }
}
