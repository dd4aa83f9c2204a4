[assembly: Feature<OrbitFeature>]

namespace Game.Combat;

/// <summary>What gears that fight in the air add to the game.</summary>
sealed class OrbitFeature : IFeature
{
    public static void Register() => Templates.Register(OrbitingGear.Template, OrbitingGear.Build);
}
