namespace Game;

/// <summary>Shows an effect that the fight keeps ready. Before it is ready, nothing.</summary>
public sealed class GameplayPoolSpawnFeedback(string template) : PlacedFeedback
{
    public override void Play(FeedbackPlayer player, Vector2 at, float intensity)
    {
        if (IEffectPool.Current is not { } pool || !pool.IsReady(template) || pool.Get(template, 1) is not { } effect) return;
        effect.Active = true;
        effect.WorldPosition = GetPosition(player, at);
    }
}
