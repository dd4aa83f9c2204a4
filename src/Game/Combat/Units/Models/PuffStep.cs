namespace Game.Combat;

/// <summary>Leaves a cloud of particles behind that outlives whoever made it.</summary>
public sealed class PuffStep : FeedbackStep
{
    readonly string _effect;

    public PuffStep(string effect, float delay = 0) => (_effect, Delay) = (effect, delay);

    /// <summary>From the feedback's place, in its own measure.</summary>
    public Vector2 Offset { get; init; }

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity) => Scenes.Active.Add(new SceneObject(_effect)
    {
        Position = player.Object.ToWorld(Offset), Components = [new Particles(_effect) { SortingLayer = "Effects", AtEnd = ParticleEnd.Destroy }],
    });
}
