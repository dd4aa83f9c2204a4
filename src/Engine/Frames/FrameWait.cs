/*
 * Carries one wait from the await to the frame loop: awaiting hands the continuation to Loop.Wait,
 * and the resumed code runs GetResult, which turns a fault, cancellation or ended work into an
 * exception.
 */
using System.Runtime.CompilerServices;

namespace Toybox;

enum WaitKind { Update, Seconds, RealSeconds, Until, Late, End }

/// <summary>A wait of the frame loop, to be awaited at once.</summary>
public readonly struct FrameWait : ICriticalNotifyCompletion
{
    readonly WaitKind _kind;
    readonly double _seconds;
    readonly Func<bool>? _condition;
    readonly CancellationToken _token;

    internal FrameWait(WaitKind kind, double seconds, Func<bool>? condition, CancellationToken token) =>
        (_kind, _seconds, _condition, _token) = (kind, seconds, condition, token);

    public FrameWait GetAwaiter() => this;
    public bool IsCompleted => false;

    public void GetResult()
    {
        // Comes first and clears the thread's stored fault, which would otherwise surface in the
        // next wait to resume.
        FrameLoop.RethrowFault();
        _token.ThrowIfCancellationRequested();
        if (Work.Current is { Ended: true }) throw new OperationCanceledException();
    }

    public void OnCompleted(Action continuation) => UnsafeOnCompleted(continuation);
    public void UnsafeOnCompleted(Action continuation) => Engine.Current.Loop.Wait(_kind, _seconds, _condition, _token, continuation);
}
