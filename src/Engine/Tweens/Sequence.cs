namespace Toybox;

/// <summary>
/// Tweens and calls on one time line, moved by it alone. Where two write the same value, the one added later wins.
/// Start values are read when each begins, anew after every restart.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Step> _steps = [];
    float _lastStart, _shown = -1;

    public Sequence() : base(0) => Ease(Toybox.Ease.Linear);

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);
    /// <summary>Beside the tween added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);
    public Sequence Wait(float seconds) { Duration += Math.Max(0, seconds); _lastStart = Duration; return this; }
    public Sequence Then(Action call) => InsertCall(Duration, call);

    public Sequence Insert(float at, Tween tween)
    {
        if (float.IsInfinity(tween.TotalDuration)) throw new ArgumentException("A tween without end can't be part of a sequence");
        tween.InSequence = true;
        _steps.Add(new(at, tween, null));
        _lastStart = at;
        Duration = Math.Max(Duration, at + tween.TotalDuration);
        return this;
    }

    public Sequence InsertCall(float at, Action call)
    {
        _steps.Add(new(at, null, call));
        Duration = Math.Max(Duration, at);
        return this;
    }

    protected override void Begin() => NextLoop();

    protected override void NextLoop()
    {
        _shown = -1;
        foreach (var step in _steps)
        {
            step.IsDone = false;
            step.Tween?.Rewind();
        }
    }

    protected override void Show(float part, float eased)
    {
        var now = eased * Duration;
        if (now >= _shown) GoOn(now);
        else GoBack(now);
        _shown = now;
    }

    protected override void End()
    {
        foreach (var step in _steps) step.Tween?.Kill();
        base.End();
    }

    void GoOn(float now)
    {
        for (var i = 0; i < _steps.Count && !IsOver; i++)
        {
            var step = _steps[i];
            if (step.IsDone || now < step.At) continue;
            if (step.Tween is { } tween)
            {
                if (!tween.IsAlive) { step.IsDone = true; continue; }
                // The same sum that made the length: a difference may fall a hair short, and steep eases show it.
                step.IsDone = tween.Seek(now >= step.At + tween.TotalDuration ? tween.TotalDuration : now - step.At);
                if (step.IsDone) tween.RaiseDone();
            }
            else
            {
                step.IsDone = true;
                step.Call!();
            }
        }
    }

    // On the way back of a back-and-forth loop tweens run in reverse; calls stay silent.
    void GoBack(float now)
    {
        for (var i = _steps.Count - 1; i >= 0; i--)
            if (_steps[i] is { Tween: { } tween } step && step.At <= _shown)
            {
                tween.Seek(Math.Max(0, now - step.At));
                step.IsDone = false;
            }
    }

    sealed class Step(float at, Tween? tween, Action? call)
    {
        public float At => at;
        public Tween? Tween => tween;
        public Action? Call => call;
        public bool IsDone { get; set; }
    }
}
