namespace Toybox;

/// <summary>
/// A change over time. It starts by itself in this frame's turn, dies with its target, and reads its start value when it
/// begins, after any delay. Options chain: <c>Tween.Move(x, to, .3f).Ease(Ease.OutBack).Delay(.1f).OnDone(...)</c>.
/// </summary>
public abstract partial class Tween
{
    enum State { Playing, Paused, Over }

    State _state;
    Ease _ease;
    float _delay;
    int _loops = 1, _turn;
    bool _yoyo, _begun, _keep;
    SceneObject? _owner;
    // What few tweens have stands apart: thousands of small tweens fit into the processor's cache, large ones don't.
    TweenExtras? _extras;

    /// <summary>Where the tween stands, in its own seconds, delay included.</summary>
    internal float Clock;

    protected Tween(float duration)
    {
        Duration = Math.Max(0, duration);
        Engine.Current.Tweens.Add(this);
    }

    /// <summary>Seconds of one loop, without the delay.</summary>
    public float Duration { get; protected set; }
    /// <summary>Delay and all loops together.</summary>
    public float TotalDuration => _loops < 0 ? float.PositiveInfinity : _delay + Duration * _loops;
    public object? Target { get; private protected set; }
    public bool IsPlaying => _state == State.Playing && !IsOrphan;
    /// <summary>Not yet over: playing or paused.</summary>
    public bool IsAlive => _state != State.Over && !IsOrphan;
    public float TimeScale { get; set; } = 1;

    // ---- options ----

    public Tween Ease(Ease ease) { _ease = ease; if (_extras is not null) _extras.Curve = null; return this; }
    public Tween Ease(Curve curve) { Extras.Curve = curve; return this; }
    public Tween Delay(float seconds) { _delay = Math.Max(0, seconds); return this; }
    public Tween Speed(float timeScale) { TimeScale = timeScale; return this; }
    /// <summary>Goes on while the game stands still.</summary>
    public Tween Unscaled() { IsUnscaled = true; return this; }
    /// <summary>Advances with the fixed steps, for what triggers must meet.</summary>
    public Tween OnFixedSteps() { IsFixed = true; return this; }
    /// <param name="count">-1 repeats for ever.</param>
    public Tween Loops(int count, bool backAndForth = false) { (_loops, _yoyo) = (count, backAndForth); return this; }
    /// <summary>A tag by which it can be killed or completed, beside its target.</summary>
    public Tween Id(object id) { Extras.Tag = id; return this; }
    public Tween Link(SceneObject owner) { _owner = owner; return this; }
    public Tween Link(Component owner) { Extras.Owner = owner; return this; }
    /// <summary>Stays after its end, to be restarted.</summary>
    public Tween Keep() { _keep = true; return this; }
    public Tween OnStart(Action call) { Extras.Started += call; return this; }
    public Tween OnStep(Action call) { Extras.Stepped += call; return this; }
    /// <summary>Only at the natural end, or when it is completed at once.</summary>
    public Tween OnDone(Action call) { Extras.Done += call; return this; }
    /// <summary>Once, however it ends.</summary>
    public Tween OnEnd(Action call) { Extras.Ended += call; return this; }

    // ---- control ----

    public Tween Pause() { if (_state == State.Playing) _state = State.Paused; return this; }

    public Tween Resume()
    {
        if (_state == State.Paused) _state = State.Playing;
        return this;
    }

    public void Restart()
    {
        Engine.Current.Tweens.Add(this);
        _state = State.Playing;
        Clock = 0;
        Rewind();
    }

    /// <summary>Stops where it is.</summary>
    public void Kill()
    {
        if (_state == State.Over) return;
        _state = State.Over;
        End();
    }

    /// <summary>Jumps to the end; its end actions run. One without end is killed.</summary>
    public void Complete()
    {
        if (_state == State.Over) return;
        if (_loops < 0 || IsOrphan) { Kill(); return; }
        Clock = TotalDuration;
        Seek(Clock);
        Finish();
    }

    public TweenAwaiter GetAwaiter() => new(this);

    // ---- for the list and for sequences ----

    internal object? Tag => _extras?.Tag;
    internal bool IsUnscaled { get; private set; }
    internal bool IsFixed { get; private set; }
    /// <summary>Set while a sequence moves it; then the list leaves it alone.</summary>
    internal bool InSequence { get; set; }
    /// <summary>The list holds it already: one that is restarted at its end must not run twice.</summary>
    internal bool IsListed { get; set; }
    internal bool IsOver => _state == State.Over;

    bool IsOrphan => _owner is { IsDestroyed: true } || _extras?.Owner is { IsDestroyed: true };
    TweenExtras Extras => _extras ??= new();

    /// <returns>Whether it goes on.</returns>
    internal bool Advance(float delta)
    {
        if (_state == State.Over) return false;
        if (IsOrphan) { Kill(); return false; }
        if (_extras?.Awaiters is not null) WakeEnded(_extras.Awaiters);
        if (_state == State.Paused) return true;
        Clock += delta * TimeScale;
        // On its way and with nothing special about it, as nearly all are.
        if (_begun && _extras is null && _turn == 0 && Clock - _delay is >= 0 and var t && t < Duration)
        {
            var part = t / Duration;
            Show(part, _ease.At(part));
            return true;
        }
        if (!Seek(Clock))
        {
            if (_loops < 0) ForgetTurns();
            return _state != State.Over;
        }
        Finish();
        return _state != State.Over;
    }

    // After days a frame would be too short to add anything to the clock. An even number: every other turn may lead back.
    void ForgetTurns()
    {
        var turns = _turn & ~1;
        Clock -= turns * Duration;
        _turn -= turns;
    }

    /// <summary>Shows the tween as it is after so many seconds.</summary>
    /// <returns>Whether that is its end.</returns>
    internal bool Seek(float time)
    {
        var t = time - _delay;
        if (t < 0) return false;
        if (!_begun)
        {
            _begun = true;
            Begin();
            _extras?.Started?.Invoke();
        }
        var turn = 0;
        var part = t < Duration ? t / Duration : 1;
        var over = false;
        if (t >= Duration)
        {
            var turns = Duration > 0 ? (int)(t / Duration) : _loops;
            over = _loops >= 0 && turns >= _loops;
            turn = over ? _loops - 1 : Math.Max(0, turns);
            if (!over && Duration > 0) part = t / Duration - turns;
        }
        for (; _turn < turn; _turn++)
        {
            // What lies at a loop's end happens also when a frame steps over it.
            ShowLoop(_turn, 1);
            if (IsOver) return false;
            if (!_yoyo) NextLoop();
        }
        _turn = turn;
        ShowLoop(turn, part);
        _extras?.Stepped?.Invoke();
        return over;
    }

    void ShowLoop(int turn, float part)
    {
        if (_yoyo && turn % 2 == 1) part = 1 - part;
        Show(part, _extras?.Curve?.At(part) ?? _ease.At(part));
    }

    internal void Finish()
    {
        if (_state == State.Over) return;
        _state = _keep ? State.Paused : State.Over;
        // Whoever waits for the end hears of it, also when an end action fails.
        try { _extras?.Done?.Invoke(); }
        finally
        {
            if (_state == State.Over) End();
            else WakeAwaiters();
        }
    }

    /// <summary>A sequence tells its parts when they have arrived; they end with the sequence.</summary>
    internal void RaiseDone() => _extras?.Done?.Invoke();

    internal void Rewind()
    {
        _begun = false;
        _turn = 0;
    }

    internal void Await(Action continuation) => (Extras.Awaiters ??= []).Add((Work.Current, continuation));

    /// <summary>Reads the start values.</summary>
    protected abstract void Begin();
    /// <param name="part">0 to 1, plain.</param>
    /// <param name="eased">The same after the ease; may overshoot.</param>
    protected abstract void Show(float part, float eased);
    protected virtual void NextLoop() { }
    protected virtual void End()
    {
        if (_extras is null) return;
        var end = _extras.Ended;
        _extras.Ended = null;
        try { end?.Invoke(); }
        finally { WakeAwaiters(); }
    }

    void WakeAwaiters()
    {
        if (_extras?.Awaiters is not { } awaiters) return;
        _extras.Awaiters = null;
        foreach (var (_, resume) in awaiters) resume();
    }

    // Work that ended waits no longer, least of all for a tween that stands still: it may hold the very time.
    static void WakeEnded(List<(Work? Work, Action Continue)> awaiters)
    {
        var at = awaiters.FindIndex(static a => a.Work is { Ended: true });
        if (at < 0) return;
        var resume = awaiters[at].Continue;
        awaiters.RemoveAt(at);
        resume();
    }
}
