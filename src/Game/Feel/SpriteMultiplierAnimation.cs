/*
 * Play starts a routine that puts each sprite on the renderer for one frame interval, and Stop
 * ends it and brings the base sprite back. The routine calls Stop itself after its last round, so
 * a natural end and an early one take the same path and raise the same event.
 */
namespace Game;

/// <summary>Shows a few sprites one after the other on its renderer, then the one that belongs there.</summary>
public sealed class SpriteMultiplierAnimation : Component
{
    readonly List<Sprite> _multiplierSprites = [];
    float _frameInterval = .05f;
    bool _isPlaying;
    Sprite? _baseSprite;
    Work? _routine;

    public SpriteRenderer? _spriteRenderer;

    public bool PlayOnCreate { get; set; }
    public bool Loop { get; set; }
    /// <summary>Once for every animation that had begun, however it ends.</summary>
    public Action? OnStopppedEvent { get; set; }

    public bool IsPlaying() => _isPlaying;

    public void Play()
    {
        if (_isPlaying || _multiplierSprites.Count == 0) return;
        _isPlaying = true;
        _routine = Run(async () =>
        {
            // Loop is read after each round, so clearing it lets the current round finish.
            do
            {
                for (var i = 0; i < _multiplierSprites.Count; i++)
                {
                    ApplyMultiplierSprite(_multiplierSprites[i]);
                    await Frame.Seconds(_frameInterval);
                }
            }
            while (Loop);
            Stop();
        });
    }

    public void Stop()
    {
        // The base sprite returns even when nothing plays.
        if (_baseSprite is not null) ApplyMultiplierSprite(_baseSprite);
        if (!_isPlaying) return;
        // Cleared before the event, so that a listener can call Play again at once.
        _isPlaying = false;
        _routine?.Stop();
        OnStopppedEvent?.Invoke();
    }

    public void AddMultiplierSprite(Sprite? sprite)
    {
        if (sprite is not null) _multiplierSprites.Add(sprite);
    }

    public void AddMultiplierSprites(IEnumerable<Sprite?> sprites)
    {
        foreach (var sprite in sprites) AddMultiplierSprite(sprite);
    }

    public void ClearMultiplierSprites()
    {
        // Emptied before Stop, so that a listener which calls Play finds no sprites and starts
        // nothing.
        _multiplierSprites.Clear();
        Stop();
    }

    public void SetBaseSprite(Sprite? sprite) => _baseSprite = sprite;

    public void SetAnimationFrameRate(float frameRate)
    {
        // 20 frames a second give .05 seconds each; zero or less keeps the last interval.
        if (frameRate > 0) _frameInterval = 1 / frameRate;
    }

    public void ApplyMultiplierSprite(Sprite sprite)
    {
        if (_spriteRenderer.Exists()) _spriteRenderer.Sprite = sprite;
    }

    protected override void OnCreate()
    {
        _spriteRenderer ??= Object.Get<SpriteRenderer>();
        // A base sprite set before this is kept.
        _baseSprite ??= _spriteRenderer?.Sprite;
        if (PlayOnCreate) Play();
    }

    protected override void OnDisable() => Stop();
}
