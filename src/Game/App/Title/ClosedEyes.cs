namespace Game.Title;

/// <summary>Puts a creature to sleep: lids in the colour of its skin over the eyes, with lashes at their edge.</summary>
static class ClosedEyes
{
    const int Grain = 16;

    // In front of all limbs.
    const int Lashes = 8000, Snore = 9000;

    /// <param name="height">Of the figure, in world units.</param>
    public static void Close(SceneObject figure, float height)
    {
        figure.Add(new SceneObject("Sleep") { Position = new(-.5f * height, height * .95f), Components = [new SpriteRenderer("zzz") { Height = .3f * height, Order = Snore }] });
        if (figure.Find("body/eyes") is not { } eyes || eyes.Components.OfType<SpriteRenderer>().LastOrDefault() is not { } white) return;
        if (figure.Find("body")!.Components.OfType<SpriteRenderer>().LastOrDefault()?.Sprite is { } skin) white.Overlay = ColourOf(skin);
        var size = white.DrawnSize * Camera.CanvasUnits;
        eyes.Add(new SceneObject("Lashes") { Components = [new ShapeRenderer(Painter.Around(0, 0, 2 * size.X, 2 * size.Y), c => Draw(c, size)) { Order = Lashes }] });
    }

    static void Draw(SKCanvas c, Vector2 size)
    {
        using var pen = Paints.Stroke(Palette.Plum, Math.Max(3, size.Y * .1f));
        foreach (var (x, reach) in (ReadOnlySpan<(float, float)>)[(-.3f, .11f), (.17f, .2f)])
            c.DrawArc(Painter.Around(x * size.X, .02f * size.Y, 2 * reach * size.X, .4f * size.Y), 20, 140, false, pen);
    }

    /// <summary>The mean of all that isn't transparent, a little lighter.</summary>
    static SKColor ColourOf(Sprite sprite)
    {
        using var small = new SKBitmap(Grain, Grain);
        using (var canvas = new SKCanvas(small))
        {
            canvas.Clear();
            canvas.Sprite(sprite, SKRect.Create(Grain, Grain), stretches: true);
        }
        var solid = small.Pixels.Where(static pixel => pixel.Alpha > 200).ToList();
        return solid.Count == 0 ? Palette.Lilac : new SKColor((byte)solid.Average(static p => p.Red), (byte)solid.Average(static p => p.Green), (byte)solid.Average(static p => p.Blue)).Mix(SKColors.White, .12f);
    }
}
