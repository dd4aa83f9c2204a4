using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>Darkens everything but some holes. Only through these the pointer reaches what lies below.</summary>
public class HighlightMask : UiObject
{
    const float Radius = 28;

    readonly List<UiRect> _holes = [];

    public HighlightMask() : base("HighlightMask") => (Anchor, TakesHits) = (Anchor.Stretch, true);

    /// <summary>From the mask's upper left, y downwards.</summary>
    public IReadOnlyList<UiRect> Holes => _holes;

    public void AddHole(UiRect hole)
    {
        _holes.Add(hole);
        Redraw();
    }

    /// <summary>A hole round something as it stands now.</summary>
    public void AddHole(UiObject target, float margin = 12)
    {
        var bounds = target.CanvasBounds;
        Vector2 a = ToLocal(new(bounds.Left, bounds.Top)), b = ToLocal(new(bounds.Right, bounds.Bottom));
        var (low, high) = (Vector2.Min(a, b) + Pivot * Size, Vector2.Max(a, b) + Pivot * Size);
        AddHole(new UiRect(low.X - margin, Size.Y - high.Y - margin, high.X - low.X + 2 * margin, high.Y - low.Y + 2 * margin));
    }

    public void ClearHoles()
    {
        _holes.Clear();
        Redraw();
    }

    public override bool Contains(Vector2 canvasPoint)
    {
        if (!base.Contains(canvasPoint)) return false;
        var at = ToLocal(canvasPoint) + Pivot * Size;
        foreach (SKRect hole in _holes)
            if (hole.Contains(at.X, Size.Y - at.Y)) return false;
        return true;
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        canvas.Save();
        foreach (SKRect hole in _holes)
        {
            using var shape = new SKRoundRect(hole, Radius);
            canvas.ClipRoundRect(shape, SKClipOperation.Difference, antialias: true);
        }
        using var dark = Paints.Fill(Palette.Night.Fade(.8f));
        canvas.DrawRect(0, 0, Size.X, Size.Y, dark);
        using var light = Paints.Stroke(Palette.GoldLight, 8);
        foreach (SKRect hole in _holes) canvas.DrawRoundRect(hole, Radius, Radius, light);
        canvas.Restore();
    }
}
