/*
 * Checks that a canvas below one with CoversAll isn't painted, and that it is again once the cover
 * is inactive. Each canvas holds one object that writes its name when painted, and Draw returns
 * the names of one frame in painting order.
 */
using SkiaSharp;
using Toybox;

/// <summary>What is hidden costs nothing.</summary>
public class CoverTests
{
    [Fact]
    public void Only_what_lies_below_a_cover_is_left_out()
    {
        using var game = new TestEngine();
        List<string> drawn = [];
        Canvas Make(string name, int order) => new(name, order) { new UiObject(name, (_, _) => drawn.Add(name)) { Anchor = Anchor.Stretch } };
        var (low, cover, high) = (Make("low", 0), Make("cover", 1), Make("high", 2));
        foreach (var canvas in (Canvas[])[low, cover, high]) game.Root.Add(canvas);
        cover.CoversAll = true;
        Assert.Equal(["cover", "high"], Draw());
        cover.Active = false;
        Assert.Equal(["low", "high"], Draw());

        string[] Draw()
        {
            drawn.Clear();
            // Redraw asks for fresh painting, so a missing name means that the canvas was left
            // out.
            foreach (var canvas in (Canvas[])[low, cover, high]) ((UiObject)canvas.Children[0]).Redraw();
            game.Step();
            using var picture = new SKBitmap(108, 192);
            using var surface = new SKCanvas(picture);
            game.Engine.Draw(surface);
            return [.. drawn];
        }
    }
}
