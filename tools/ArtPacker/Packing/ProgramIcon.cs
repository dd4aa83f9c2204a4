/*
 * Builds an icon file in memory from one recipe: the kitchen makes a single sprite, Draw fits it
 * into each square side, and Make writes the header, one directory entry per side and then the PNG
 * data in the same order.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>What Windows shows for the program's file. It is built into that, and the game never reads it.</summary>
static class ProgramIcon
{
    public const string FileName = "program.ico";

    static readonly int[] Sides = [16, 32, 48, 256];

    /// <summary>Fills the largest side.</summary>
    static readonly Bake Size = new(Measure.Side, 158, 5);

    public static byte[] Make(Recipe recipe, Kitchen kitchen)
    {
        // Size makes only the whole sprite, so the first piece is the only one.
        using var image = SKImage.FromEncodedData(kitchen.Make(recipe with { Bakes = [Size] }).Pieces[0].Png);
        var pictures = Sides.Select(side => Draw(image, side)).ToArray();
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)Sides.Length, 0]);
        // Pictures begin after 6 bytes of header and 16 per entry: with four sides, at 70.
        var start = 6 + 16 * Sides.Length;
        foreach (var (side, picture) in Sides.Zip(pictures))
        {
            // 256 is written as 0; then one plane of 32 bits.
            writer.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);
            writer.Write(picture.Length);
            writer.Write(start);
            start += picture.Length;
        }
        foreach (var picture in pictures) writer.Write(picture);
        return file.ToArray();
    }

    static byte[] Draw(SKImage image, int side)
    {
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        // The longer side fills the square and the other is centred: 100 x 50 at side 32 becomes
        // 32 x 16, 8 from the top.
        var scale = (float)side / Math.Max(image.Width, image.Height);
        var (width, height) = (image.Width * scale, image.Height * scale);
        surface.Canvas.DrawImage(image, Box((side - width) / 2, (side - height) / 2, width, height), Smooth);
        using var pixels = surface.PeekPixels()!;
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 9))!;
        return data.ToArray();
    }
}
