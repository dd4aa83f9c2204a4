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
    Curve? _curve;
    float _delay;
    int _loops = 1, _turn;
    bool _yoyo, _begun, _keep;
    Action? _onStart, _onStep, _onDone, _onEnd;
    SceneObject? _owner;
    Component? _ownerComponent;
    List<Action>? _awaiters;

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

    public Tween Ease(Ease ease) { (_ease, _curve) = (ease, null); return this; }
    public Tween Ease(Curve curve) { _curve = curve; return this; }
    public Tween Delay(float seconds) { _delay = Math.Max(0, seconds); return this; }
    public Tween Speed(float timeScale) { TimeScale = timeScale; return this; }
    /// <summary>Goes on while the game stands still.</summary>
    public Tween Unscaled() { IsUnscaled = true; return this; }
    /// <summary>Advances with the fixed steps, for what triggers must meet.</summary>
    public Tween OnFixedSteps() { IsFixed = true; return this; }
    /// <param name="count">-1 repeats for ever.</param>
    public Tween Loops(int count, bool backAndForth = false) { (_loops, _yoyo) = (count, backAndForth); return this; }
    /// <summary>A tag by which it can be killed or completed, beside its target.</summary>
    public Tween Id(object id) { Tag = id; return this; }
    public Tween Link(SceneObject owner) { _owner = owner; return this; }
    public Tween Link(Component owner) { _ownerComponent = owner; return this; }
    /// <summary>Stays after its end, to be restarted.</summary>
    public Tween Keep() { _keep = true; return this; }
    public Tween OnStart(Action call) { _onStart += call; return this; }
    public Tween OnStep(Action call) { _onStep += call; return this; }
    /// <summary>Only at the natural end, or when it is completed at once.</summary>
    public Tween OnDone(Action call) { _onDone += call; return this; }
    /// <summary>Once, however it ends.</summary>
    public Tween OnEnd(Action call) { _onEnd += call; return this; }

    // ---- control ----

    public Tween Pause() { if (_state == State.Playing) _state = State.Paused; return this; }

    public Tween Resume()
    {
        if (_state == State.Paused) _state = State.Playing;
        return this;
    }

    public void Restart()
    {
        if (_state == State.Over) Engine.Current.Tweens.Add(this);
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

    internal object? Tag { get; private set; }
    internal bool IsUnscaled { get; private set; }
    internal bool IsFixed { get; private set; }
    /// <summary>Set while a sequence moves it; then the list leaves it alone.</summary>
    internal bool InSequence { get; set; }
    internal bool IsOver => _state == State.Over;

    bool IsOrphan => _owner is { IsDestroyed: true } || _ownerComponent is { IsDestroyed: true };

    /// <returns>Whether it goes on.</returns>
    internal bool Advance(float delta)
    {
        if (_state == State.Over) return false;
        if (IsOrphan) { Kill(); return false; }
        if (_state == State.Paused) return true;
        Clock += delta * TimeScale;
        if (!Seek(Clock)) return _state != State.Over;
        Finish();
        return _state != State.Over;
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
            _onStart?.Invoke();
        }
        var (turn, part) = Duration <= 0 ? (_loops < 0 ? 0 : _loops, 1f) : ((int)(t / Duration), t / Duration % 1);
        var over = _loops >= 0 && turn >= _loops;
        if (over) (turn, part) = (_loops - 1, 1);
        if (turn != _turn) { _turn = turn; if (!_yoyo) NextLoop(); }
        if (_yoyo && turn % 2 == 1) part = 1 - part;
        Show(part, _curve?.At(part) ?? _ease.At(part));
        _onStep?.Invoke();
        return over;
    }

    internal void Finish()
    {
        if (_state == State.Over) return;
        _state = _keep ? State.Paused : State.Over;
        _onDone?.Invoke();
        if (_state == State.Over) End();
        else WakeAwaiters();
    }

    /// <summary>A sequence tells its parts when they have arrived; they end with the sequence.</summary>
    internal void RaiseDone() => _onDone?.Invoke();

    internal void Rewind()
    {
        _begun = false;
        _turn = 0;
    }

    internal void Await(Action continuation) => (_awaiters ??= []).Add(continuation);

    /// <summary>Reads the start values.</summary>
    protected abstract void Begin();
    /// <param name="part">0 to 1, plain.</param>
    /// <param name="eased">The same after the ease; may overshoot.</param>
    protected abstract void Show(float part, float eased);
    protected virtual void NextLoop() { }
    protected virtual void End()
    {
        var end = _onEnd;
        _onEnd = null;
        end?.Invoke();
        WakeAwaiters();
    }

    void WakeAwaiters()
    {
        var awaiters = _awaiters;
        _awaiters = null;
        if (awaiters is not null) foreach (var awaiter in awaiters) awaiter();
    }
}
