/*
 * Draws a flat ellipse on the ground, a glow that grows stronger outwards and a rim around it, and
 * switches it off when the unit above it in the scene dies.
 */
namespace Game.Combat;

/// <summary>The ground that a boss claims, until it falls.</summary>
public sealed class BossCircle(float radius) : Component
{
    public const string Name = "Boss Circle";
    const int BelowShadows = -100_001;

    /// <summary>World units.</summary>
    public float Radius => radius;

    public static SceneObject Build(float radius)
    {
        var reach = radius * Camera.CanvasUnits;
        // The height is .6 of the reach because the circle is squashed to .3. The extra 20 leaves
        // room for the rim, whose stroke goes beyond the edge.
        return new(Name) { new ShapeRenderer(Painter.Around(0, 0, 2 * reach + 20, .6f * reach + 20), c => Draw(c, reach)) { Order = BelowShadows }, new BossCircle(radius) };
    }

    protected override void OnStart()
    {
        // The ring has to be under its unit by now; without one, nothing switches it off.
        var ring = Object;
        ring.GetInParents<Unit>()?.health?.OnDie.Subscribe(_ => ring.Active = false);
    }

    static void Draw(SKCanvas c, float reach)
    {
        using (var field = Paints.Radial(default, reach, Palette.Coral.Fade(0), Palette.Coral.Fade(.1f), Palette.Coral.Fade(.34f)))
        {
            c.Save();
            c.Scale(1, .3f);
            c.DrawCircle(0, 0, reach, field);
            // The squash ends before the rim is drawn, or its line would be thinner at top and
            // bottom.
            c.Restore();
        }
        using var rim = Paints.Stroke(Palette.Coral.Fade(.9f), 7);
        c.DrawOval(0, 0, reach, reach * .3f, rim);
    }
}
