namespace Game.Combat;

/// <summary>The ground glows before a large Keeper strikes. Clips say when.</summary>
static class BlowSign
{
    const string Name = "Sign";

    public static ClipTrack Shown(Curve curve) => new(Name, curve, static (o, v) => o.Require<ShapeRenderer>().Opacity = v);

    /// <param name="width">Of the Keeper, in world units.</param>
    public static SceneObject Build(float width)
    {
        var reach = .72f * width * Camera.CanvasUnits;
        return new(Name) { new ShapeRenderer(Painter.Around(0, 0, 2 * reach, .7f * reach), c => Draw(c, reach)) { Order = -1, Opacity = 0 } };
    }

    // Towards the hero, where the blow will fall.
    static void Draw(SKCanvas c, float reach)
    {
        c.Scale(1, .3f);
        using var glow = Paints.Radial(new(-.15f * reach, 0), .85f * reach, Palette.Coral, Palette.Coral.Fade(.7f), Palette.Coral.Fade(0));
        c.DrawCircle(-.15f * reach, 0, .85f * reach, glow);
    }
}
