using System.Text.Json;
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Makes the pictures of a recipe in all its sizes.</summary>
sealed class Kitchen(Composer composer, ArtCache cache, SourceCode code)
{
    // Pixels per canvas unit: sharp on large displays, and still small enough to be scaled down well. What is large
    // anyway is seldom drawn larger, and a dark shape without a face can do with less.
    const float SmallDensity = 1.5f, LargeDensity = 1.2f, BackDensity = 1;
    const float Large = 250;

    // Outlines are drawn at twice the size, so that they come out smooth.
    const int Fine = 2;

    const int Edge = 1;

    readonly string _version = code.Stamp("Icons", "Packing/Kitchen.cs", "Packing/Bake.cs", "Packing/Measure.cs", "Drawing/Palette.cs");

    public string Stamp(Recipe recipe) =>
        ArtCache.Hash([_version, JsonSerializer.Serialize(recipe), .. recipe.Layers.Select(layer => composer.Stamp(layer.Source))]);

    public Bundle Make(Recipe recipe) =>
        JsonSerializer.Deserialize<Bundle>(cache.Get("sprites", Stamp(recipe), () => JsonSerializer.SerializeToUtf8Bytes(Cook(recipe))))!;

    Bundle Cook(Recipe recipe)
    {
        using var art = composer.Compose(recipe.Layers, recipe.Density);
        var pivot = recipe.Stands ? new SKPoint(recipe.FeetX ?? art.Box.MidX, art.Box.Bottom) : new(art.Box.MidX, art.Box.MidY);
        List<Piece> pieces = [];
        List<SpriteIndex.RigEntry> rigs = [];
        foreach (var bake in recipe.Bakes)
        {
            var scale = bake.Scale(art.Box.Width, art.Box.Height, recipe.Footprint);
            if (bake.Makes != Makes.Parts) pieces.Add(Finish(recipe.Key, bake.Page ?? recipe.Page, art, scale, pivot, Rings(bake), true, DensityFor(art, scale)));
            if (bake.Makes != Makes.Whole) rigs.Add(Dismember(recipe, bake, scale, pivot, (recipe.Height ?? art.Box.Height) * scale, pieces));
        }
        return new([.. pieces], [.. rigs]);
    }

    static float DensityFor(Artwork art, float scale) => MathF.Max(art.Box.Width, art.Box.Height) * scale > Large ? LargeDensity : SmallDensity;

    static (float, SKColor)[] Rings(Bake bake) =>
        bake.Rim > 0 ? [(bake.Outline + bake.Rim, Palette.Gold), (bake.Outline, Palette.Plum)]
        : bake.Outline > 0 ? [(bake.Outline, Palette.Plum)] : [];

    SpriteIndex.RigEntry Dismember(Recipe recipe, Bake bake, float scale, SKPoint feet, float height, List<Piece> pieces)
    {
        List<SpriteIndex.PartEntry> parts = [];
        foreach (var layer in recipe.Layers)
        {
            var joint = recipe.Joints.FirstOrDefault(j => j.Part == layer.Part) ?? new(layer.Part, null);
            // Each part is made upright and turned by whoever draws it, so that poses can share it.
            var upright = layer with { X = 0, Y = 0, Scale = 1, Turn = 0, Ink = layer.Ink / layer.Scale };
            using var art = composer.Compose([upright], recipe.Density, alone: true);
            // The ink that parts it from what lies below is no wider than the outline, and must not add to it.
            using var bare = composer.Compose([upright with { Ink = 0 }], recipe.Density, alone: true);
            var size = scale * layer.Scale;
            string Add(string kind, (float, SKColor)[] rings, bool face)
            {
                // The same thing at the same size has the same name, whichever creature or pose it belongs to.
                var key = $"part/{layer.Source}/{ArtCache.Hash($"{layer with { X = 0, Y = 0, Turn = 0 }} {joint} {size} {bake}")[..8]}{kind}";
                pieces.Add(Finish(key, recipe.Page + "-parts", face ? art : bare, size, new(joint.X, joint.Y), rings, face, face ? DensityFor(art, size) : BackDensity));
                return key;
            }

            var place = Place(layer, joint);
            parts.Add(new(layer.Part, joint.Parent, (place.X - feet.X) * scale, (feet.Y - place.Y) * scale, -layer.Turn,
                Add("", [], true),
                bake.Outline > 0 ? Add("/back", [(bake.Outline, Palette.Plum)], false) : null,
                bake.Rim > 0 ? Add("/rim", [(bake.Outline + bake.Rim, Palette.Gold)], false) : null));
        }
        return new(recipe.Key, height, parts);
    }

    /// <summary>Where a point of the layer's own box lies in the box of the whole.</summary>
    static SKPoint Place(Layer layer, Joint joint)
    {
        var turn = SKMatrix.CreateRotationDegrees(layer.Turn, 16 * layer.Scale, 16 * layer.Scale);
        var at = turn.MapPoint(joint.X * layer.Scale, joint.Y * layer.Scale);
        return new(layer.X + at.X, layer.Y + at.Y);
    }

    static Piece Finish(string key, string page, Artwork art, float scale, SKPoint pivot, (float Width, SKColor Colour)[] rings, bool face, float density)
    {
        var pixels = scale * density;
        var reach = (int)MathF.Ceiling(rings.Select(r => r.Width * density).DefaultIfEmpty(0).Max()) + Edge;
        int width = (int)MathF.Ceiling(art.Box.Width * pixels), height = (int)MathF.Ceiling(art.Box.Height * pixels);
        using var large = Scale(art.Image, art.Box.Width * pixels * Fine, art.Box.Height * pixels * Fine, width * Fine, height * Fine);
        using var sheet = SKSurface.Create(new SKImageInfo((width + 2 * reach) * Fine, (height + 2 * reach) * Fine));
        var at = SKRect.Create(reach * Fine, reach * Fine, large.Width, large.Height);
        foreach (var (ring, colour) in rings) Outline.Draw(sheet.Canvas, large, at.Left, at.Top, ring * density * Fine, colour);
        if (face) sheet.Canvas.DrawImage(large, at.Left, at.Top, SKSamplingOptions.Default);
        using var outlined = sheet.Snapshot();
        using var small = Scale(outlined, outlined.Width / Fine, outlined.Height / Fine, outlined.Width / Fine, outlined.Height / Fine);
        using var map = small.PeekPixels()!;
        using var data = map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1))!;
        return new(page, new(key, 0, 0, 0, small.Width, small.Height,
            reach + (pivot.X - art.Box.Left) * pixels, reach + (pivot.Y - art.Box.Top) * pixels,
            art.Box.Width * scale, art.Box.Height * scale, density), data.ToArray());
    }

    static SKImage Scale(SKImage image, float width, float height, int fullWidth, int fullHeight)
    {
        using var surface = SKSurface.Create(new SKImageInfo(fullWidth, fullHeight));
        surface.Canvas.DrawImage(image, SKRect.Create(width, height), Smooth);
        return surface.Snapshot();
    }
}
