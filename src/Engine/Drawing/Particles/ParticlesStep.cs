using System.Numerics;

namespace Toybox;

/// <summary>Plays a particle effect where the feedback plays. The effect lives on by itself, in the same scene.</summary>
public sealed class ParticlesStep(string effect) : FeedbackStep
{
    public string SortingLayer { get; init; } = "Effects";

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity)
    {
        var root = player.Object.Scene?.Root;
        if (root is null) return;
        var place = new SceneObject(effect) { new Particles(effect) { SortingLayer = SortingLayer, AtEnd = ParticleEnd.Destroy, IsUnscaled = player.IsUnscaled } };
        (place.Position, place.Layer) = (at, player.Object.Layer);
        root.Add(place);
    }
}
