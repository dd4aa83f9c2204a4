namespace Game.Combat;

/// <summary>A lasting condition of a unit: what it does and for how long. It ends once.</summary>
public class StatusData
{
    float _intervalTimer, _durationTimer, _delayTimer;
    bool _effectPaused;

    public StatusType Type { get; init; }
    /// <summary>Who brought it.</summary>
    public object? Source { get; init; }
    public Action? ActivateAction { get; init; }
    public Action? EndAction { get; init; }
    public Action? PauseEffectAction { get; init; }
    public Action? ResumeEffectAction { get; init; }
    /// <summary>Ends it as soon as it is true.</summary>
    public Func<bool>? EndCondition { get; init; }
    /// <summary>Seconds between two activations.</summary>
    public float Interval { get; init; } = float.MaxValue;
    /// <summary>Seconds that it lasts after its delay.</summary>
    public float Duration { get; init; } = float.MaxValue;
    public float Delay { get; init; }
    /// <summary>The chance of each activation.</summary>
    public float ActivateRate { get; init; } = 1;
    /// <summary>Of several slows only the strongest counts.</summary>
    public float CompareValue { get; init; }
    public StatusManager? Holder { get; set; }
    public bool Completed { get; private set; }
    /// <summary>Its time stands still.</summary>
    public bool Paused { get; set; }

    /// <summary>Whether time alone changes anything about it.</summary>
    public bool NeedsTime => Duration < float.MaxValue || Interval < float.MaxValue || _intervalTimer > 0 || EndCondition is not null;

    public void Update(float delta)
    {
        if (!Paused)
        {
            if (_delayTimer < Delay)
            {
                _delayTimer += delta;
                return;
            }
            _intervalTimer += delta;
            _durationTimer += delta;
        }
        if (_durationTimer >= Duration || EndCondition?.Invoke() == true) End();
        else if (_intervalTimer >= Interval) Activate(resetTimer: true);
    }

    public void Activate(bool resetTimer)
    {
        _effectPaused = false;
        if (ActivateRate >= 1 || Helper.Roll01(ActivateRate)) ActivateAction?.Invoke();
        if (resetTimer) _intervalTimer = 0;
    }

    public void End()
    {
        if (Completed) return;
        Completed = true;
        EndAction?.Invoke();
    }

    public void PauseEffect()
    {
        if (_effectPaused) return;
        _effectPaused = true;
        PauseEffectAction?.Invoke();
    }

    public void ResumeEffect()
    {
        if (!_effectPaused) return;
        _effectPaused = false;
        ResumeEffectAction?.Invoke();
    }

    public void Remove() => Holder?.Remove(this);

    /// <summary>Ends it before its time, unless it is over already.</summary>
    public void TakeBack()
    {
        if (Completed) return;
        End();
        Remove();
    }

    /// <param name="share">1 lets the first activation come at once.</param>
    public void SetInterval(float share) => _intervalTimer = Math.Clamp(share, 0, 1) * Interval;
}
