/*
 * Play starts a countdown that OnUpdate runs down, and Stop halts it.
 */
namespace Game;

/// <summary>Switches its object off some time after <see cref="Play"/>.</summary>
public sealed class AutoActiveFalse : Component
{
    public float _delay = .5f;
    float _countTime;
    bool _isPlaying;

    /// <summary>
    /// Called again during the countdown, it starts the full delay anew.
    /// </summary>
    public void Play() => (_isPlaying, _countTime) = (true, _delay);
    public void Stop() => _isPlaying = false;

    protected override void OnUpdate()
    {
        if (!_isPlaying) return;
        _countTime -= Time.Delta;
        if (_countTime <= 0) Object.Active = false;
    }
}
