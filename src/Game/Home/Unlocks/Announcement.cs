namespace Game;

/// <summary>Something new that covers the home until the player has seen it. A tap brings its show to the end.</summary>
abstract class Announcement : Group
{
    const float VeilTime = .2f;

    readonly Button _close;
    Sequence? _show;
    UiObject? _hidden;
    bool _isClosing;

    protected Announcement(string name, Look veil, Button close) : base(name)
    {
        _close = close;
        Veil = new("Veil", veil) { Anchor = Anchor.Stretch, Alpha = 0 };
        Veil.GetOrAdd<PointerEvents>().Clicked += _ => _show?.Complete();
        Add(Veil);
        close.OnClick = Press;
        (close.Alpha, close.BlocksHits) = (0, false);
    }

    public event Action? Closed;

    protected Panel Veil { get; }

    /// <summary>Ends the show first, then closes.</summary>
    public void Press()
    {
        if (_show is { IsAlive: true }) _show.Complete();
        else if (!_isClosing)
        {
            _isClosing = true;
            if (_hidden is not null) _hidden.IsStill = false;
            DefaultSoundConfig.PlaySound("UI_ButtonClick2");
            Leave().OnDone(() =>
            {
                Closed?.Invoke();
                Destroy();
            });
        }
    }

    /// <summary>Over several things that open together.</summary>
    protected void Headline(float y) => Veil.Add(new Label("UNLOCK/Opened", Style.Title with { Size = 96, Lower = Palette.Hex("FFD35A") }) { Y = y, Width = 1000, Wraps = false });

    /// <summary>The way out.</summary>
    protected abstract Tween Leave();

    /// <summary>Plays the way in. The button comes at its end.</summary>
    protected void Play(Sequence show)
    {
        _close.Scale = new(.7f);
        // Next to nothing of the home shines through the veil.
        Tween.Call(VeilTime, () =>
        {
            if (_isClosing || (UINagivator.Instance?.Object as UiObject)?.Canvas is not { } home || home == Canvas) return;
            _hidden = home;
            home.IsStill = true;
        }).Unscaled().Link(this);
        _show = show.Append(Tween.Fade(_close, 1, .12f)).Join(Tween.Scale(_close, 1, .26f).Ease(Ease.OutBack));
        _show.Unscaled().Link(this).OnDone(() => _close.BlocksHits = true);
    }
}
