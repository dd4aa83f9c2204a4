/*
 * Registers the synergy lights as templates under fixed names, each with a factory that makes a
 * new object. The thrown and the self light are one star in two sizes.
 */
namespace Game.Combat;

/// <summary>The lights that fly between gears which help each other.</summary>
static class SynergyVfx
{
    public static void Register()
    {
        Templates.Register("Vfx_Synergy_Thrown", static () => BuildStar(54));
        Templates.Register("Vfx_Synergy_Self", static () => BuildStar(44));
        Templates.Register("Vfx_Synergy_Hit", static () => new() { Components = [new Particles("Synergy") { SortingLayer = "Effects", AtEnd = ParticleEnd.Destroy }] });
    }

    /// <summary>
    /// Size 54 gets an area of 118.8 a side.
    /// </summary>
    static SceneObject BuildStar(float size) => new()
    {
        Components = [new ShapeRenderer(Painter.Around(0, 0, size * 2.2f, size * 2.2f), c => c.SynergyStar(size, bright: true)) { SortingLayer = "Effects" }],
    };
}
