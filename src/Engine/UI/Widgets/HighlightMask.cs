/*
 * Covers its rectangle with a dark layer that has holes for the eye and for the pointer. Holes are
 * kept in the mask's own space, y downwards, while canvas and local points run upwards, so AddHole
 * and Contains both flip y. HoleScale changes only what OnDraw paints; Contains tests the holes at
 * their plain size.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>Darkens everything but some holes. Only through these the pointer reaches what lies below.</summary>
public class HighlightMask : UiObject
{
    const float Radius = 38, MostLight = 420;

    readonly List<UiRect> _holes = [];

    public HighlightMask() : base("HighlightMask") => (Anchor, TakesHits) = (Anchor.Stretch, true);

    /// <summary>From the mask's upper left, y downwards.</summary>
    public IReadOnlyList<UiRect> Holes => _holes;

    /// <summary>How much larger the holes are drawn than they are for the pointer.</summary>
    public float HoleScale
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = 1;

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
        // Adding Pivot * Size moves the origin from the pivot to the lower left corner. In a mask
        // 1000 high, a target from y 200 to 300 with margin 12 then gives a hole at Y 1000 - 300 -
        // 12 = 688, 124 high.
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
        SKRect[] holes = [.. _holes.Select(Drawn)];
        canvas.Save();
        foreach (var hole in holes)
        {
            using var shape = new SKRoundRect(hole, Radius);
            canvas.ClipRoundRect(shape, SKClipOperation.Difference, antialias: true);
        }
        // Darkness and glow are painted while the holes are clipped out, so neither covers what
        // shows through them. The outlines wait for Restore, or their inner halves would be cut
        // off.
        using (var dark = Paints.Vertical(0, Size.Y, Palette.Night.Fade(.8f), Palette.Night.Fade(.88f))) canvas.DrawRect(0, 0, Size.X, Size.Y, dark);
        foreach (var hole in holes) canvas.Glow(hole.MidX, hole.MidY, Math.Min(MostLight, Math.Max(hole.Width, hole.Height) * 1.5f), Palette.Hex("FFC65C").Fade(.75f), overDark: true);
        canvas.Restore();
        foreach (var hole in holes)
        {
            using (var ink = Paints.Stroke(Palette.Plum, 18)) canvas.DrawRoundRect(hole, Radius, Radius, ink);
            using var light = Paints.Stroke(Palette.GoldLight, 9);
            canvas.DrawRoundRect(hole, Radius, Radius, light);
        }
    }

    SKRect Drawn(UiRect hole)
    {
        SKRect drawn = hole;
        // Half the growth goes to each side, which keeps the centre: at scale 1.5 a width of 100
        // gains 25 left and right.
        drawn.Inflate((HoleScale - 1) * drawn.Width / 2, (HoleScale - 1) * drawn.Height / 2);
        return drawn;
    }
}
