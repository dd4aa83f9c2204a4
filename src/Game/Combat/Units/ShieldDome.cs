/*
 * Builds the see-through dome that ShieldView shows, hides and bursts. Build turns a body size
 * into half-extents in canvas units and hands back an inactive object; ShieldView.Follow switches
 * it on at the first shield above zero. Draw paints the layers, all from the outline that Shape
 * computes.
 */
namespace Game.Combat;

/// <summary>A dome of light over somebody of a size.</summary>
static class ShieldDome
{
    // A little squarer than an oval, or tails and chimneys would stick out at its shoulders.
    const float Fullness = 2.9f;

    public static SceneObject Build(Vector2 size)
    {
        // Half-extents: .53 and .56 reach just past half the body, and 16 adds the same gap to
        // large and small ones.
        var (w, h) = (size.X * .53f * Camera.CanvasUnits + 16, size.Y * .56f * Camera.CanvasUnits + 16);
        return new(ShieldView.Name)
        {
            Active = false, Position = new(0, size.Y / 2), Components = [new ShapeRenderer(Painter.Around(0, 0, 2 * w + 20, 2 * h + 20), c => Draw(c, w, h)) { SortingLayer = "Effects", Order = -20 }, new ShieldView()],
        };
    }

    static void Draw(SKCanvas c, float w, float h)
    {
        using var dome = Shape(w, h);
        using (var ink = Paints.Stroke(Palette.SkyDeep, 10)) c.DrawPath(dome, ink);
        using (var skin = Paints.Radial(default, 1, Palette.SkyLight.Fade(0), Palette.SkyLight.Fade(.06f), Palette.Sky.Fade(.42f)))
        {
            // The gradient is a circle of radius 1, so the canvas is stretched to make it fit the
            // dome. Strokes stay outside this scale, or their width would stretch too.
            c.Save();
            c.Scale(w, h);
            using var whole = Shape(1, 1);
            c.DrawPath(whole, skin);
            c.Restore();
        }
        using (var edge = Paints.Stroke(Palette.SkyLight, 5)) c.DrawPath(dome, edge);
        using var shine = Paints.Stroke(SKColors.White.Fade(.9f), 8);
        var inner = Painter.Around(0, 0, w * 1.72f, h * 1.72f);
        c.DrawArc(inner, -72, 36, false, shine);
        c.DrawArc(inner, -26, 5, false, shine);
    }

    static SKPath Shape(float w, float h)
    {
        var corners = new (float, float)[72];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners.Length);
            corners[i] = (w * Bend(cos), h * Bend(sin));
        }
        return Painter.Polygon(corners);

        // At 45 degrees .71 becomes about .79, which pushes the shoulder out. Abs and CopySign are
        // needed because a negative base with a broken exponent gives NaN.
        static float Bend(float part) => MathF.CopySign(MathF.Pow(MathF.Abs(part), 2 / Fullness), part);
    }
}
