namespace Game;

/// <summary>A number that pops up in its place, fades and goes back to its pool.</summary>
public sealed class FloatingText : Component
{
    const float PopTime = .14f;
    // Seconds within which more of the same is added, the longest that one number takes it, how much larger it gets, and how
    // long it stays at least.
    const float Together = .5f, Longest = 1.5f, MostGrowth = 1.25f, Glance = .3f;
    // From the head of who was hit, up over the crowd behind.
    const int Places = 10;

    public float _fadeDuration = .2f;
    /// <summary>Seconds until it fades.</summary>
    public float _delayFade = .8f;
    public DamageFloatingTextPosition? _positioning;

    WorldText? _textMesh;
    Tally _tally;
    Vector2 _place;
    double _begun, _startTime, _startFadeTime;
    float _popFrom, _first;
    Action<FloatingText>? _onDisabled;
    Tween? _move;

    public int Channel { get; private set; }

    /// <summary>A faster fight leaves no less time to read.</summary>
    static float Pace => MathF.Max(1, Time.NormalScale);

    public void UpdateInfo(int channel, string content, SKColor color, float fontSize, float durationScale, FontStyles fontStyles = FontStyles.None)
    {
        (Channel, _tally, _begun) = (channel, default, Time.Now);
        (_textMesh!.Text, _textMesh.Style, _textMesh.Opacity) = (content, NumberStyle.Get(color, fontSize, fontStyles), 1);
        Stay(durationScale, popFrom: .5f);
    }

    public void Begin(in Tally tally)
    {
        UpdateInfo(0, tally.Content, tally.Color, 2 * MathF.Round(tally.FontSize / 2), tally.DurationScale, tally.FontStyles);
        (_tally, _first) = (tally, tally.Amount);
    }

    public bool Counts(in Tally more) => _tally.Source == more.Source && _tally.Sign == more.Sign && Time.Now < _startFadeTime;

    /// <param name="ofOthers">Also what comes from somewhere else.</param>
    /// <returns>It was more of the same, and came soon enough.</returns>
    public bool Add(in Tally more, bool ofOthers = false)
    {
        if (!Counts(more) || !(ofOthers || Equals(_tally.By, more.By))) return false;
        if (Time.Now - _startTime > Together * Pace || Time.Now - _begun > Longest * Pace)
        {
            SetFade();
            return false;
        }
        _tally = _tally with { Amount = _tally.Amount + more.Amount };
        var growth = MathF.Min(MostGrowth, MathF.Pow(_tally.Amount / MathF.Max(1, _first), .2f));
        (_textMesh!.Text, _textMesh.Style) = (_tally.Content, NumberStyle.Get(_tally.Color, 2 * MathF.Round(growth * _tally.FontSize / 2), _tally.FontStyles));
        // It may have got too wide for its place.
        _move?.Kill();
        _textMesh.KeepInView();
        Stay(more.DurationScale, popFrom: .88f);
        return true;
    }

    /// <summary>
    /// Takes the first of its places where it covers no other, or the one whose number has been there longest: that one goes.
    /// Side by side two numbers read as one, so each place is a line higher.
    /// </summary>
    /// <param name="isKeptFree">By middle and size, what no number shall cover.</param>
    /// <returns>False when nobody has had the time to read who would have to go.</returns>
    public bool Settle(List<FloatingText> others, Func<Vector2, Vector2, bool>? isKeptFree = null)
    {
        var (from, best, bestAge) = (Object.WorldPosition, Vector2.Zero, double.MinValue);
        for (var line = 0; line < Places; line++)
        {
            Object.WorldPosition = from + new Vector2(0, line * Size.Y);
            _textMesh!.KeepInView();
            _place = Object.WorldPosition;
            var age = double.MaxValue;
            foreach (var other in others) if (Covers(other)) age = Math.Min(age, Time.Now - other._begun);
            if (isKeptFree?.Invoke(_place, Size) == true) age = 0;
            if (age > bestAge) (best, bestAge) = (_place, age);
            if (age == double.MaxValue) break;
        }
        Object.WorldPosition = _place = best;
        _move = _positioning?.Animate(Object);
        if (_tally.Source is not null && bestAge < Glance * Pace) return false;
        foreach (var other in others) if (Covers(other)) other.SetFade(.6f);
        return true;
    }

    /// <summary>Makes way for the next one: the fade begins now, unless it has begun.</summary>
    /// <param name="part">How much of it is over at once.</param>
    public void SetFade(float part = 0) => _startFadeTime = Math.Min(_startFadeTime, Time.Now - part * _fadeDuration);

    /// <summary>Called once, when it is switched off.</summary>
    public void SetDisabledCallback(Action<FloatingText>? onDisabled) => _onDisabled = onDisabled;

    /// <summary>In the world, with room for what a sum may grow to.</summary>
    Vector2 Size => new Vector2(_textMesh!.Size.Width + (_tally.Source is null ? 0 : .8f * _textMesh.Style.Size), .8f * _textMesh.Style.Size) / Camera.CanvasUnits;

    bool Covers(FloatingText other)
    {
        if (other == this || !other.Exists() || !other.Object.Active || other.Object.Parent != Object.Parent || Time.Now >= other._startFadeTime) return false;
        var (apart, room) = (Vector2.Abs(other._place - _place), (other.Size + Size) / 2);
        return apart.X <= room.X && apart.Y < room.Y - .01f;
    }

    protected override void OnCreate() => _textMesh = Object.Require<WorldText>();

    protected override void OnUpdate()
    {
        Pop();
        var part = (float)(Time.Now - _startFadeTime) / _fadeDuration;
        if (part < 0) return;
        _textMesh!.Opacity = 1 - Ease.InCubic.At(Math.Min(1, part));
        if (part >= 1) Object.Active = false;
    }

    protected override void OnDisable()
    {
        // It goes on moving longer than it is seen.
        _move?.Kill();
        var onDisabled = _onDisabled;
        _onDisabled = null;
        onDisabled?.Invoke(this);
    }

    void Stay(float durationScale, float popFrom)
    {
        (_startTime, _startFadeTime, _popFrom) = (Time.Now, Time.Now + _delayFade * durationScale * Pace, popFrom);
        Pop();
    }

    void Pop() => Object.Scale = new(_popFrom + (1 - _popFrom) * Ease.OutBack.At(Math.Min(1, (float)(Time.Now - _startTime) / (PopTime * Pace))));
}
