namespace Mislaid.ArtPacker;

/// <summary>Places rectangles on as few pages as it can: the highest first, each where it comes to lie highest up.</summary>
static class Atlas
{
    public const int Side = 4096;

    /// <summary>Room between two sprites, so that a page drawn at a quarter of its size doesn't smear them into each other.</summary>
    public const int Gap = 4;

    /// <returns>Page, x and y of each, in the order given.</returns>
    public static (int Page, int X, int Y)[] Place(IReadOnlyList<(int Width, int Height)> sizes)
    {
        var places = new (int, int, int)[sizes.Count];
        List<List<Step>> pages = [];
        foreach (var i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width).ThenBy(i => i))
        {
            var (width, height) = (sizes[i].Width + Gap, sizes[i].Height + Gap);
            if (width + Gap > Side || height + Gap > Side) throw new ArtException($"a sprite of {width} x {height} pixels doesn't fit on a page");
            var page = 0;
            while (page < pages.Count && Fit(pages[page], width, height) is null) page++;
            if (page == pages.Count) pages.Add([new(Gap, Gap, Side - Gap)]);
            var (x, y) = Fit(pages[page], width, height)!.Value;
            Cover(pages[page], x, y + height, width);
            places[i] = (page, x, y);
        }
        return places;
    }

    /// <summary>One stretch of the lower edge of what lies on a page already.</summary>
    readonly record struct Step(int X, int Y, int Width);

    static (int X, int Y)? Fit(List<Step> edge, int width, int height)
    {
        (int X, int Y)? best = null;
        for (var i = 0; i < edge.Count; i++)
        {
            var x = edge[i].X;
            if (x + width > Side) break;
            var y = edge[i].Y;
            for (var j = i + 1; j < edge.Count && edge[j].X < x + width; j++) y = Math.Max(y, edge[j].Y);
            if (y + height <= Side && (best is null || y < best.Value.Y)) best = (x, y);
        }
        return best;
    }

    static void Cover(List<Step> edge, int x, int y, int width)
    {
        var first = edge.FindIndex(step => step.X == x);
        var last = edge.FindLastIndex(step => step.X < x + width);
        var (end, under) = (edge[last].X + edge[last].Width, edge[last].Y);
        edge.RemoveRange(first, last - first + 1);
        if (end > x + width) edge.Insert(first, new(x + width, under, end - x - width));
        edge.Insert(first, new(x, y, width));
    }
}
