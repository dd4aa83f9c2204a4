/*
 * Paints each layer of a BackdropPlan to a trimmed WebP and reports where its visible part lies.
 * Make asks the cache for the box, and Paint, which works out that box, also stores the picture
 * under the same stamp. The stamp holds only the version, the plan's key and the layer's name, so
 * a changed colour or prop must show in the version.
 */
using System.Text.Json;
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Paints landscapes, layer by layer.</summary>
sealed class BackdropPainter(PropArt props, ArtCache cache, string version)
{
    const int Quality = 90;

    public (SpriteIndex.BackdropEntry Entry, IReadOnlyList<Product> Products) Make(BackdropPlan plan)
    {
        List<SpriteIndex.LayerEntry> entries = [];
        List<Product> products = [];
        foreach (var layer in plan.Layers)
        {
            // The place of what is visible comes with the picture, since both follow from the painting.
            var stamp = ArtCache.Hash(version, plan.Key, layer.Name);
            var file = $"scenery/{plan.Key}-{layer.Name}.webp";
            var box = JsonSerializer.Deserialize<float[]>(cache.Get("scenery-boxes", stamp, () => Paint(layer, stamp)))!;
            // An empty box means that nothing was visible: Paint stored no picture, so neither an
            // entry nor a product may name one.
            if (box.Length == 0) continue;
            entries.Add(new(layer.Name, file, box[0], box[1], box[2], box[3], layer.Depth, layer.Stretches));
            products.Add(new(file, "scenery", stamp));
        }
        return (new(plan.Key, entries), products);
    }

    byte[] Paint(PlanLayer layer, string stamp)
    {
        var info = new SKImageInfo((int)(layer.Box.Width * layer.Density), (int)(layer.Box.Height * layer.Density));
        using var surface = SKSurface.Create(info);
        // Scaling comes first so that the shift counts in canvas units: with a left edge of -540
        // and a density of .4, x = -440 lands on pixel 40.
        surface.Canvas.Scale(layer.Density);
        surface.Canvas.Translate(-layer.Box.Left, -layer.Box.Top);
        layer.Paint(surface.Canvas, new(surface.Canvas, props));
        using var whole = surface.PeekPixels()!;
        if (Trimming.Visible(whole) is not { } at) return "[]"u8.ToArray();
        using var visible = whole.ExtractSubset(at)!;
        using var data = visible.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality))!;
        cache.Put("scenery", stamp, data.ToArray());
        // Goes the other way, from pixels to canvas units: pixel 40 at density .4 is 100 units
        // from the layer's left edge.
        return JsonSerializer.SerializeToUtf8Bytes(new[] { layer.Box.Left + at.Left / layer.Density, layer.Box.Top + at.Top / layer.Density, at.Width / layer.Density, at.Height / layer.Density });
    }
}
