namespace Game;

/// <summary>A reward's picture that bursts out, hangs for a moment and flies to its bar in an arc, also while the game stands still. Measures are canvas units.</summary>
public sealed class ResourceFlyIcon : Component
{
    public const string Template = "Templates/ResourceIconSprite";

    const int AboveRaisedBars = 110;
    // How far the way bows out, as a share of its length.
    const float Bow = .16f;

    static readonly SoundPlayOption Plain = new();

    static RisingScale _scale = new();

    bool _arrived;

    /// <summary>From and to, for each direction.</summary>
    public Vector2 _randomPosition { get; init; }
    public float _startScale { get; init; } = .3f;
    /// <summary>Units per second.</summary>
    public float _speed { get; init; } = 1000;
    public Ease _moveEase { get; init; } = Ease.InQuart;
    public float _size { get; init; } = 100;
    public SoundClip? _appearanceSfx { get; init; }
    public SoundClip? _hitSfx { get; init; }
    public SoundClip? _startFlySfx { get; init; }
    public SoundPlayOption _appearanceSfxOption { get; init; } = Plain;
    public SoundPlayOption _hitSfxOption { get; init; } = Plain;
    public SoundPlayOption _startFlySfxOption { get; init; } = Plain;

    /// <summary>It has arrived. Also raised when it is switched off on its way: nobody waits for it in vain.</summary>
    public event Action? OnFlyCompletedEvent;

    static ResourceFlyIcon() => Engine.Changed += static () => _scale = new();

    Image Image => (Image)Object;

    public void SetIcon(Sprite sprite)
    {
        Image.Sprite = sprite;
        Image.Size = new(_size);
    }

    public void SetIcon(string spriteName)
    {
        Image.Key = spriteName;
        Image.Size = new(_size);
    }

    public void Fly(Vector2 destination, bool randomPosition, float delay, float startDuration)
    {
        var start = Object.WorldPosition;
        var aside = randomPosition ? new Vector2(Scatter(), Scatter()) : new(0, 20);
        var hold = start + aside;
        if (randomPosition) Tween.MoveWorld(Object, hold, startDuration).Ease(Ease.OutQuart).Unscaled();
        else Tween.MoveWorld(Object, hold, .2f).Unscaled();

        var scale = Object.Scale.X;
        Object.Scale = new(scale * _startScale);
        Tween.Scale(Object, scale, .2f).Unscaled();

        Tween.Call(delay, () =>
        {
            Play(_startFlySfx, _startFlySfxOption);
            var way = destination - hold;
            // Over the middle of the screen, so that none leaves it; each on a line of its own.
            var side = hold.X < Toybox.Screen.Width / 2 ? -1 : 1;
            var bend = new Vector2(-way.Y, way.X) * side * (Bow + aside.X / 1000);
            Tween.Value(0, 1, way.Length() / _speed, part => Object.WorldPosition = hold + way * part + bend * (4 * part * (1 - part)))
                .Ease(_moveEase).Unscaled().Link(Object).OnDone(OnCompleted);
        }).Unscaled().Link(Object);
    }

    /// <summary>The game's own one.</summary>
    internal static SceneObject Build() => new Image
    {
        Name = "ResourceIcon", Pivot = new(.5f), SortingOrder = AboveRaisedBars,
        Components =
        [
            new ResourceFlyIcon
            {
                _randomPosition = new(-130, 130), _speed = 2600, _size = 96, _moveEase = Ease.InCubic,
                _hitSfx = Audio.Find("UI_Reward_Arrive"),
            },
        ],
    };

    protected override void OnStart() => Play(_appearanceSfx, _appearanceSfxOption);

    protected override void OnDisable()
    {
        Tween.Kill(Object);
        Arrive();
    }

    void OnCompleted()
    {
        if (_hitSfx is not null) SoundManager.Instance.PlaySound(_hitSfx, _hitSfxOption.GetOption() with { Pitch = _scale.Next(level: 1, Time.UnscaledNow) });
        Arrive();
        Object.Destroy();
    }

    void Arrive()
    {
        if (_arrived) return;
        _arrived = true;
        OnFlyCompletedEvent?.Invoke();
    }

    float Scatter() => ViewRng.Range(_randomPosition.X, _randomPosition.Y);

    static void Play(SoundClip? clip, SoundPlayOption option)
    {
        if (clip is not null) SoundManager.Instance.PlaySound(clip, option.GetOption());
    }
}
