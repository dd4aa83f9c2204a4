using System.Collections.Concurrent;
using SkiaSharp;
using Svg.Skia;

namespace Mislaid.ArtPacker;

/// <summary>
/// Every picture drawn once at full size. The icons' soft lights are filters, which take up to a second each and look
/// jagged when drawn small: so sprites are scaled down from here.
/// </summary>
sealed class Masters(Drawings drawings, ArtCache cache, SourceCode code)
{
    /// <summary>Pixels per unit of the 32 x 32 box: enough for icons, and for creatures as high as half the screen.</summary>
    public const int Usual = 16, Large = 32;

    // Our own drawings may reach out of the box, icons hardly do.
    const int WideMargin = 16, SlimMargin = 2;

    const string SvgHead = "<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink' viewBox='0 0 32 32' width='32' height='32' overflow='visible'>";

    // Some icons carry a faint halo of their inner lights; an outline would turn it into soot.
    static readonly byte[] CrispAlpha = [.. Enumerable.Range(0, 256).Select(a => (byte)Math.Clamp((a - 110) * 255 / 110, 0, 255))];
    static readonly byte[] Same = [.. Enumerable.Range(0, 256).Select(a => (byte)a)];

    readonly ConcurrentDictionary<(string, int), Lazy<byte[]>> _encoded = new();
    readonly string _version = code.Stamp("Icons/Masters.cs");

    /// <summary>Changes whenever the picture would.</summary>
    public string Stamp(string source) => ArtCache.Hash(_version, drawings.Svg(source));

    /// <summary>The picture and how far it reaches out of the box on each side.</summary>
    public (SKImage Image, int Margin) Get(string source, int density)
    {
        var bytes = _encoded.GetOrAdd((source, density), _ => new(() => cache.Get("master", $"{Stamp(source)}-{density}", () => Draw(source, density)))).Value;
        return (SKImage.FromEncodedData(bytes).ToRasterImage(true), Margin(source));
    }

    int Margin(string source) => drawings.IsOwn(source) ? WideMargin : SlimMargin;

    byte[] Draw(string source, int density)
    {
        var margin = Margin(source);
        var side = (32 + 2 * margin) * density;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        surface.Canvas.Scale(density);
        surface.Canvas.Translate(margin, margin);
        using var crisp = new SKPaint { ColorFilter = SKColorFilter.CreateTable(CrispAlpha, Same, Same, Same) };
        surface.Canvas.SaveLayer(crisp);
        using var svg = new SKSvg();
        surface.Canvas.DrawPicture(svg.FromSvg($"{SvgHead}{drawings.Svg(source)}</svg>"));
        surface.Canvas.Restore();
        using var pixels = surface.PeekPixels()!;
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1))!;
        return data.ToArray();
    }
}
