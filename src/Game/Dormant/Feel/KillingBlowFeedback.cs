/*
 * Play builds the effect from its template, places it in the active scene and starts its
 * animation. _currentFx holds the latest one for GetCurrent to read and Stop to destroy.
 */
namespace Game;

/// <summary>Plays the killing blow on a unit.</summary>
/// <param name="template">Its root holds an <see cref="IKillingBlow"/>.</param>
public sealed class KillingBlowFeedback(string template, SceneObject animatedSprite) : PlacedFeedback
{
    SceneObject? _currentFx;

    public float RemainDuration { get; init; } = 1.3f;
    public SKColor FlashColor { get; init; } = SKColors.White;
    public SKColor BackgroundColor { get; init; } = SKColors.Black;
    public bool DontKillWhenStop { get; init; }

    /// <summary>The effect that shows now.</summary>
    public IKillingBlow? GetCurrent() => _currentFx.Exists() ? _currentFx.Get<IKillingBlow>() : null;

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity)
    {
        _currentFx = Templates.Instantiate(template);
        _currentFx.Position = GetPosition(player, at);
        Scenes.Active.Root.Add(_currentFx);
        var blow = _currentFx.Require<IKillingBlow>();
        // Started as work of its own, so Play returns without waiting for the animation's end.
        Frame.Run(() => blow.Animate(animatedSprite, RemainDuration, FlashColor, BackgroundColor));
    }

    public override void Stop(FeedbackPlayer player)
    {
        // Leaves before the reference is cleared, so GetCurrent still finds the effect while it
        // exists.
        if (DontKillWhenStop) return;
        // The effect may have been destroyed already, hence the check.
        if (_currentFx.Exists()) _currentFx.Destroy();
        _currentFx = null;
    }
}
