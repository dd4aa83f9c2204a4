/*
 * Listens to the bin while enabled and lets a spark fly to the destination whenever the bar has
 * shown a full level. The event comes from the bar's animation, not from the booking, so the spark
 * leaves when the player sees the bar full. On arrival the spark is replaced by a short glint.
 */
namespace Game.Combat;

/// <summary>Sends a spark from the bin to the button that rerolls, for each free reroll.</summary>
public class RecycleCompleteVfxSpawner : Component
{
    const float MovingDelay = .2f, MovingDuration = 1, MovingHeight = 4;

    public required RecyleDropArea Recycle { get; init; }
    public required SceneObject SpawnPosition { get; init; }
    public required SceneObject Destination { get; init; }

    protected override void OnEnable() => Recycle.OnRecycleFullCompleteEvent += SpawnGainFreeRerollVfx;
    protected override void OnDisable() => Recycle.OnRecycleFullCompleteEvent -= SpawnGainFreeRerollVfx;

    public void SpawnGainFreeRerollVfx()
    {
        // Both ends are read once, so the flight doesn't follow objects that move meanwhile.
        var (start, end) = (SpawnPosition.WorldPosition, Destination.WorldPosition);
        var effect = new SceneObject("FreeReroll")
        {
            Position = start,
            Components = [new SpriteRenderer("repeat-button") { Height = .6f, SortingLayer = "Effects" }, new Particles("Embers") { SortingLayer = "Effects" }],
        };
        Object.Scene!.Add(effect);
        Tween.To(effect, static _ => 0, (it, part) => it.Position = Helper.Parabola(start, end, MovingHeight, part), 1, MovingDuration).Ease(Ease.InOutQuad).Delay(MovingDelay).Link(this).OnEnd(() =>
        {
            // The spark may be gone before its tween ends; then there is no glint either.
            if (!effect.Exists()) return;
            effect.Destroy();
            if (IsActive) effect.Scene?.Add(new SceneObject("Hit") { Position = end, Components = [new Particles("Glint") { SortingLayer = "Effects", AtEnd = ParticleEnd.Destroy }] });
        });
    }
}
