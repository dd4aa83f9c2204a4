using System.Numerics;

namespace Toybox;

/// <summary>One small effect of a feedback. New kinds are new classes.</summary>
public abstract class FeedbackStep
{
    public string Label { get; init; } = "";
    public bool Active { get; set; } = true;
    public float Delay { get; init; }
    public float Duration { get; init; }

    public abstract void Play(FeedbackPlayer player, Vector2 at, float intensity);
    public virtual void Stop(FeedbackPlayer player) { }
}
