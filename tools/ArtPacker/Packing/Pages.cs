/*
 * Lays pieces out on atlas pages and records the result in the sprite index. Make first places
 * each group of pieces that share a page name, then encodes the pages in parallel through the
 * cache. Entries point to pages by their position in one list over all groups, so that list and
 * the index's pages must keep the same order.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Puts finished pictures on atlas pages.</summary>
sealed class Pages(ArtCache cache)
{
    // With all filters the files would hardly be smaller, and take twice as long to decode.
    public const SKPngEncoderFilterFlags Filters = SKPngEncoderFilterFlags.Sub | SKPngEncoderFilterFlags.Up;
    public const int Effort = 6;

    public IReadOnlyList<Product> Make(IEnumerable<Piece> pieces, SpriteIndex index)
    {
        List<(string File, Piece[] Pieces)> pages = [];
        // Poses can share a part under one key, which is then packed once; the same key with
        // another height is another size and stays.
        foreach (var group in pieces.DistinctBy(p => (p.Entry.Key, p.Entry.Height)).GroupBy(p => p.Page))
        {
            var all = group.ToArray();
            var places = Atlas.Place([.. all.Select(p => (p.Entry.PixelWidth, p.Entry.PixelHeight))]);
            var first = pages.Count;
            // Atlas.Place counts pages within the group, so with 3 pages already listed its page 0
            // becomes 3.
            all = [.. all.Select((p, i) => p with { Entry = p.Entry with { Page = first + places[i].Page, X = places[i].X, Y = places[i].Y } })];
            index.Sprites.AddRange(all.Select(p => p.Entry));
            pages.AddRange(all.GroupBy(p => p.Entry.Page).OrderBy(p => p.Key).Select((page, i) => ($"{group.Key}-{i}.png", page.ToArray())));
        }
        // AsOrdered keeps the pages in the order that the entries' page numbers rely on.
        var made = pages.AsParallel().AsOrdered().Select(page => Make(page.File, page.Pieces)).ToArray();
        index.Pages.AddRange(made.Select(page => page.Entry));
        return [.. made.Select(page => page.Product)];
    }

    (SpriteIndex.Page Entry, Product Product) Make(string file, Piece[] pieces)
    {
        // Even, so that everything on the half of the page lies at half its place.
        int width = pieces.Max(p => p.Entry.X + p.Entry.PixelWidth) + Atlas.Gap + 1 & ~1, height = pieces.Max(p => p.Entry.Y + p.Entry.PixelHeight) + Atlas.Gap + 1 & ~1;
        // Keys of sprites aren't part of the stamp, since they change no pixel of the page.
        var stamp = ArtCache.Hash(pieces.Select(p => $"{p.Entry.X} {p.Entry.Y} {ArtCache.Hash(p.Png)}").Append($"{width}x{height} {Filters} {Effort}"));
        cache.Get("pages", stamp, () => Draw(pieces, width, height));
        return (new(file, width, height), new(file, "pages", stamp));
    }

    static byte[] Draw(Piece[] pieces, int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        foreach (var piece in pieces)
        {
            using var image = SKImage.FromEncodedData(piece.Png);
            surface.Canvas.DrawImage(image, piece.Entry.X, piece.Entry.Y, SKSamplingOptions.Default);
        }
        using var pixels = surface.PeekPixels()!;
        using var data = pixels.Encode(new SKPngEncoderOptions(Filters, Effort))!;
        return data.ToArray();
    }
}
