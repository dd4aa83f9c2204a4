/*
 * OnStart checks that there are pictures and shows the first; OnUpdate gathers time and moves on
 * by one picture when a frame's time is full, beginning again after the last. Show fits the
 * image's size and pivot to each picture.
 */
namespace Game;

/// <summary>A portrait of several pictures, each standing on its own pivot.</summary>
public sealed class MonsterAnimationUIV2 : Component
{
    public Sprite[] _frames = [];
    public Vector2 _pivotOffset = new(0, .5f);
    public bool _debugMode;

    int _fps = 24, _currentFrame;
    float _timer;
    bool _ready;

    /// <summary>
    /// Kept from 1 to 60, so the frame time 1 / _fps stays finite.
    /// </summary>
    public int FPS { get => _fps; set => _fps = Math.Clamp(value, 1, 60); }

    protected override void OnStart()
    {
        if (_frames.Length == 0)
        {
            Log.Error($"MonsterAnimationUI: No sprites are loaded. Assign a sheet of sliced sprites to {Object.Path}.");
            return;
        }
        ((Image)Object).Position = Vector2.Zero;
        // Stays false without pictures, which keeps OnUpdate from a modulo by zero.
        _ready = true;
        Show();
        if (_debugMode) Log.Info($"MonsterAnimationUI: Ready — {_frames.Length} frames");
    }

    protected override void OnUpdate()
    {
        if (!_ready) return;
        _timer += Time.Delta;
        if (_timer < 1f / _fps) return;
        // Keeps the surplus for the next picture: at 24 per second, a timer of 0.05 leaves about
        // 0.008.
        _timer -= 1f / _fps;
        _currentFrame = (_currentFrame + 1) % _frames.Length;
        Show();
    }

    void Show()
    {
        var (image, sprite) = ((Image)Object, _frames[_currentFrame]);
        // Sprites count from their upper left, rectangles from their lower left.
        var pivot = new Vector2(sprite.Pivot.X / sprite.Source.Width, 1 - sprite.Pivot.Y / sprite.Source.Height);
        image.Sprite = sprite;
        image.Size = new(sprite.Size.Width, sprite.Size.Height);
        // A pivot of (50, 150) in a source of 100 by 200 gives (0.5, 0.25), and the default offset
        // makes it (0.5, 0.75).
        image.Pivot = pivot + _pivotOffset;
        if (_debugMode) Log.Info($"Frame {_currentFrame} [{sprite.Key}]: pivot={pivot}");
    }
}
