/*
 * Lays the packed art of a folder out on one PNG in three bands from top to bottom: single
 * sprites, the rigs among them put together from their parts, and backdrops three to a row. Write
 * counts the rows of each band first, because they fix the picture's height and where each later
 * band starts. One Draw overload assembles a rig part by part, the other fits a backdrop into its
 * tile.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>One picture of all packed art with its keys, drawn from the finished files as the game draws them.</summary>
sealed class ContactSheet(string folder)
{
    const int Width = 1600, Cell = 160, Text = 16;
    const int BackdropHeight = 900;

    readonly SpriteBook _book = new(folder);

    /// <param name="part">Only keys that contain this.</param>
    public void Write(string file, string part)
    {
        var sprites = _book.Keys.Where(key => !key.StartsWith("part/") && key.Contains(part)).Order(StringComparer.Ordinal).ToArray();
        var rigs = sprites.Where(key => _book.GetRig(key) is not null).ToArray();
        var backdrops = _book.BackdropKeys.Where(key => key.Contains(part)).ToArray();
        const int across = Width / Cell;
        // Rounds up, so that a last row that isn't full still gets its height: 23 sprites at 10
        // across make (23 + 9) / 10 = 3 rows, and 4 backdrops make 2.
        int spriteRows = (sprites.Length + across - 1) / across, rigRows = (rigs.Length + across - 1) / across, backdropRows = (backdrops.Length + 2) / 3;
        // When no key matches, the rows add up to 0, and a surface can't have that height.
        using var surface = SKSurface.Create(new SKImageInfo(Width, Math.Max(1, (spriteRows + rigRows) * Cell + backdropRows * BackdropHeight)));
        var c = surface.Canvas;
        c.Clear(Palette.Hex("BFE3A8"));
        using var font = new SKFont(SKTypeface.FromFile(Directory.EnumerateFiles(Path.Combine(folder, "fonts"), "Baloo*").First()), Text);
        using var ink = Fill(Palette.Plum);

        for (var i = 0; i < sprites.Length; i++)
        {
            float x = (i % across + .5f) * Cell, y = i / across * Cell;
            var sprite = _book.Fit(sprites[i], Cell - 40);
            // From page pixels to sheet pixels: a sprite of size 32 at density 4 gets 120 / 32 / 4
            // = 0.9375, so 128 source pixels come out 120 wide.
            var scale = (Cell - 40) / MathF.Max(sprite.Size.Width, sprite.Size.Height) / sprite.Density;
            var source = SKRect.Create(sprite.Source.Left, sprite.Source.Top, sprite.Source.Width, sprite.Source.Height);
            c.DrawImage(sprite.Page.Image, source, Box(x - source.Width * scale / 2, y + (Cell - 22 - source.Height * scale) / 2, source.Width * scale, source.Height * scale), Smooth);
            c.DrawText(sprites[i], x, y + Cell - 6, SKTextAlign.Center, font, ink);
        }
        for (var i = 0; i < rigs.Length; i++)
        {
            float x = (i % across + .5f) * Cell, y = (spriteRows + i / across) * Cell;
            var rig = _book.GetRig(rigs[i])!;
            Draw(c, rig, x, y + Cell - 22, (Cell - 36) / rig.Height);
            c.DrawText(rigs[i] + " (parts)", x, y + Cell - 6, SKTextAlign.Center, font, ink);
        }
        for (var i = 0; i < backdrops.Length; i++)
        {
            var at = Box(i % 3 * Width / 3f, (spriteRows + rigRows) * Cell + i / 3 * BackdropHeight, Width / 3f - 4, BackdropHeight - 4);
            Draw(c, _book.GetBackdrop(backdrops[i])!, at);
            c.DrawText(backdrops[i], at.Left + 8, at.Top + 20, SKTextAlign.Left, font, ink);
        }
        using var map = surface.PeekPixels()!;
        using var data = map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 3))!;
        File.WriteAllBytes(file, data.ToArray());
    }

    static void Draw(SKCanvas c, Rig rig, float x, float y, float scale)
    {
        // Three passes over the parts put all rims below all backs, and those below all faces.
        // Drawn whole, one after the other, a part's rim would cut across its neighbour.
        foreach (var pick in new Func<RigPart, Sprite?>[] { part => part.Rim, part => part.Back, part => part.Face })
            foreach (var part in rig.Parts)
            {
                if (pick(part) is not { } sprite) continue;
                c.Save();
                // Rig heights count upwards but canvas rows downwards, hence the minus here and on
                // the turn.
                c.Translate(x + part.X * scale, y - part.Y * scale);
                c.RotateDegrees(-part.Turn);
                c.Scale(scale / sprite.Density);
                var source = SKRect.Create(sprite.Source.Left, sprite.Source.Top, sprite.Source.Width, sprite.Source.Height);
                // One unit is now one page pixel, so this puts the pivot on the origin, around
                // which the part turns.
                c.DrawImage(sprite.Page.Image, source, Box(-sprite.Pivot.X, -sprite.Pivot.Y, source.Width, source.Height), Smooth);
                c.Restore();
            }
    }

    /// <summary>As on the canvas of a usual window, with the horizon where the sky begins.</summary>
    static void Draw(SKCanvas c, Backdrop backdrop, SKRect at)
    {
        var sky = backdrop.Layers[0].Box;
        var scale = at.Width / sky.Width;
        c.Save();
        c.ClipRect(at);
        // The layers' x = 0 goes to the middle of the tile, and the first layer's upper edge to
        // its top.
        c.Translate(at.MidX, at.Top - sky.Top * scale);
        c.Scale(scale);
        foreach (var layer in backdrop.Layers) c.DrawImage(layer.Picture.Image, layer.Box, Smooth);
        c.Restore();
    }
}
