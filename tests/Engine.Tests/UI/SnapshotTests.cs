using SkiaSharp;
using Toybox;

/// <summary>The pixels that are kept where there is no graphics card.</summary>
public class SnapshotTests
{
    [Fact]
    public void What_has_grown_is_as_sharp_as_what_was_always_large()
    {
        Assert.Equal(Draw(from: 1), Draw(from: .8f));
        Assert.Equal(Draw(from: 1), Draw(from: .3f));
    }

    static byte[] Draw(float from)
    {
        using var game = new TestEngine();
        var panel = new Panel("panel", Style.Sheet) { Rect = new(200, 300, 600, 800) };
        game.Root.Add(new Canvas("canvas") { panel });
        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        for (var frame = 0; frame < 20; frame++)
        {
            panel.Scale = new(from + (1 - from) * Math.Min(1, frame / 10f));
            game.Step();
            game.Engine.Draw(canvas);
        }
        return picture.Bytes;
    }
}
