/*
 * Passes a feedback's position and intensity on to a delegate; the plain Action form ignores both.
 */
using System.Numerics;

namespace Toybox;

/// <summary>Calls the game at its moment.</summary>
public sealed class CallStep(Action<Vector2, float> call) : FeedbackStep
{
    public CallStep(Action call) : this((_, _) => call()) { }

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity) => call(at, intensity);
}
