/*
 * Carries points, rectangles and matrices between System.Numerics, which the element tree
 * calculates with, and Skia, which draws.
 */
using System.Numerics;
using SkiaSharp;

namespace Toybox;

static class Matrices
{
    public static SKPoint Map(this in Matrix3x2 m, Vector2 point)
    {
        var p = Vector2.Transform(point, m);
        return new(p.X, p.Y);
    }

    /// <summary>
    /// Skia's constructor lists x's factors first, then y's, so M21 comes before M12; swapping them
    /// would reverse rotations.
    /// </summary>
    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
    /// <summary>
    /// The perspective row is dropped, so this holds for flat matrices only.
    /// </summary>
    public static Matrix3x2 ToPlain(this in SKMatrix m) => new(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);

    /// <summary>The upright rectangle round the mapped one.</summary>
    public static SKRect Map(this in Matrix3x2 m, SKRect r)
    {
        // Under rotation any corner can become the outermost, so all four are mapped.
        Vector2 a = Vector2.Transform(new(r.Left, r.Top), m), b = Vector2.Transform(new(r.Right, r.Top), m);
        Vector2 c = Vector2.Transform(new(r.Left, r.Bottom), m), d = Vector2.Transform(new(r.Right, r.Bottom), m);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new(low.X, low.Y, high.X, high.Y);
    }
}
