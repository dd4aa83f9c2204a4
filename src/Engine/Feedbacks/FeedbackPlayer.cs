using System.Collections;
using System.Numerics;

namespace Toybox;

/// <summary>A named bundle of small effects that are played together: sounds, knocks, shakes, flashes, calls.</summary>
public sealed class FeedbackPlayer : Component, IEnumerable
{
    // By their delays, equal ones as they were added.
    readonly List<FeedbackStep> _steps = [];
    double _start;
    Vector2 _at;
    float _intensity;
    int _next;
    // Rises with every beginning and end: a step may start or stop the very player that plays it.
    int _run;

    public float InitialDelay { get; set; }
    /// <summary>Stretches all delays and durations.</summary>
    public float DurationFactor { get; set; } = 1;
    public bool IsUnscaled { get; set; }
    public bool IsPlaying { get; private set; }
    public IReadOnlyList<FeedbackStep> Steps => _steps;

    public float TotalDuration
    {
        get
        {
            var longest = 0f;
            foreach (var step in _steps)
                if (step.Active) longest = Math.Max(longest, step.Delay + step.Duration);
            return (InitialDelay + longest) * DurationFactor;
        }
    }

    public event Action? Ended;

    public void Add(FeedbackStep step)
    {
        var at = _steps.FindIndex(other => other.Delay > step.Delay);
        _steps.Insert(at < 0 ? _steps.Count : at, step);
    }

    /// <summary>Switches the steps that carry a label.</summary>
    public void SetActive(string label, bool active)
    {
        foreach (var step in _steps) if (step.Label == label) step.Active = active;
    }

    public void Play(float intensity = 1) => Play(Object.WorldPosition, intensity);

    /// <summary>Begins anew when it plays already.</summary>
    public void Play(Vector2 at, float intensity = 1)
    {
        if (!IsActive) return;
        Stop();
        (IsPlaying, _start, _next, _at, _intensity) = (true, Now, 0, at, intensity);
        _run++;
        Advance();
    }

    public void Stop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        _run++;
        foreach (var step in _steps) step.Stop(this);
    }

    protected override void OnUpdate()
    {
        if (IsPlaying) Advance();
    }

    protected override void OnDisable() => Stop();

    double Now => IsUnscaled ? Time.UnscaledNow : Time.Now;

    void Advance()
    {
        var (run, passed) = (_run, Now - _start + 1e-6);
        while (_next < _steps.Count && (InitialDelay + _steps[_next].Delay) * DurationFactor <= passed)
        {
            var step = _steps[_next++];
            if (!step.Active) continue;
            // Whoever plays it goes on, whatever becomes of what is only seen and heard.
            try { step.Play(this, _at, _intensity); }
            catch (Exception error) { Log.Error(error, Object.Path); }
            if (_run != run) return;
        }
        if (_next < _steps.Count || passed < TotalDuration) return;
        IsPlaying = false;
        Ended?.Invoke();
    }

    IEnumerator IEnumerable.GetEnumerator() => _steps.GetEnumerator();
}
