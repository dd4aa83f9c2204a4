/*
 * Lets work await a tween: one that is over or has lost its owner passes at once, otherwise the
 * continuation waits in the tween's list.
 */
using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Resumes when the tween ends, however it ends.</summary>
public readonly struct TweenAwaiter(Tween tween) : ICriticalNotifyCompletion
{
    public bool IsCompleted => !tween.IsAlive;

    public void GetResult()
    {
        // Work that ended while waiting is resumed too, and unwinds here instead of running on.
        if (Work.Current is { Ended: true }) throw new OperationCanceledException();
    }

    public void OnCompleted(Action continuation) => tween.Await(continuation);
    public void UnsafeOnCompleted(Action continuation) => tween.Await(continuation);
}
