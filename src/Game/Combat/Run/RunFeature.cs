/*
 * Registers the gameplay scene by name with its build and prepare functions, and the arrival
 * effect as a template under Spawner.ArrivalEffect.
 */
[assembly: Feature<RunFeature>]

namespace Game.Combat;

/// <summary>What runs add to the game.</summary>
sealed class RunFeature : IFeature
{
    public static void Register()
    {
        Scenes.Register(GameplayScene.Name, GameplayScene.Build, GameplayScene.Prepare);
        Templates.Register(Spawner.ArrivalEffect, static () => new("Arrival") { new Particles("Puff") { SortingLayer = "Effects", AtEnd = ParticleEnd.SwitchOff } });
    }
}
