using System.Collections;
using System.Numerics;

namespace Toybox;

/// <summary>A named bundle of small effects that are played together: sounds, knocks, shakes, flashes, calls.</summary>
public sealed class FeedbackPlayer : Component, IEnumerable
{
    readonly List<FeedbackStep> _steps = [];
    Work? _playing;

    public float InitialDelay { get; set; }
    /// <summary>Stretches all delays and durations.</summary>
    public float DurationFactor { get; set; } = 1;
    public bool IsUnscaled { get; set; }
    public bool IsPlaying => _playing is { IsDone: false };
    public float TotalDuration => (InitialDelay + _steps.Where(s => s.Active).Select(s => s.Delay + s.Duration).DefaultIfEmpty().Max()) * DurationFactor;
    public IReadOnlyList<FeedbackStep> Steps => _steps;

    public event Action? Ended;

    public void Add(FeedbackStep step) => _steps.Add(step);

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
        _playing = RunWhileActive(async () =>
        {
            var passed = 0f;
            foreach (var step in _steps.Where(s => s.Active).OrderBy(s => s.Delay).ToArray())
            {
                await Reach(InitialDelay + step.Delay);
                step.Play(this, at, intensity);
            }
            await Reach(TotalDuration / Math.Max(DurationFactor, .0001f));
            Ended?.Invoke();

            async Task Reach(float time)
            {
                var wait = (time - passed) * DurationFactor;
                if (wait <= 0) return;
                passed = time;
                await (IsUnscaled ? Frame.RealSeconds(wait) : Frame.Seconds(wait));
            }
        });
    }

    public void Stop()
    {
        if (!IsPlaying) return;
        _playing!.Stop();
        _playing = null;
        foreach (var step in _steps) step.Stop(this);
    }

    protected override void OnDisable() => Stop();

    IEnumerator IEnumerable.GetEnumerator() => _steps.GetEnumerator();
}
