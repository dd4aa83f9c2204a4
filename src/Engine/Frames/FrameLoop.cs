using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Toybox;

/// <summary>Resumes awaited work at its points of the frame, and runs what other threads post.</summary>
sealed class FrameLoop(Clock clock) : SynchronizationContext
{
    [ThreadStatic] static ExceptionDispatchInfo? _fault;

    readonly WaitList _updates = new(), _late = new(), _ends = new();
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _posted = new();
    readonly int _thread = Environment.CurrentManagedThreadId;

    /// <summary>
    /// What is awaited from here on resumes in a frame. A test runner puts a context of its own in between, and would wait
    /// for ever for what no frame resumes any more.
    /// </summary>
    public void Enter() => SetSynchronizationContext(this);

    public void Wait(WaitKind kind, double seconds, Func<bool>? condition, CancellationToken token, Action continuation)
    {
        var wait = new Waiting(kind, kind switch
        {
            WaitKind.Seconds => clock.Now + seconds,
            WaitKind.RealSeconds => clock.UnscaledNow + seconds,
            _ => 0,
        }, condition, token, Work.Current, continuation);
        if (Environment.CurrentManagedThreadId != _thread) PostWait(wait);
        else Add(wait);
    }

    public void Post(Action action) => _posted.Enqueue((static state => ((Action)state!)(), action));
    public override void Post(SendOrPostCallback call, object? state) => _posted.Enqueue((call, state));

    public override void Send(SendOrPostCallback call, object? state)
    {
        if (Environment.CurrentManagedThreadId == _thread) { call(state); return; }
        using var done = new ManualResetEventSlim();
        Post(() => { try { call(state); } finally { done.Set(); } });
        done.Wait();
    }

    public void ResumeUpdates()
    {
        // What is posted meanwhile waits for the next frame, or a chain of posts could hold this one.
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var posted); left--)
        {
            try { posted.Call(posted.State); }
            catch (Exception error) { Log.Error(error, "Posted work"); }
        }
        _updates.Resume(clock);
    }

    public void ResumeLate() => _late.Resume(clock);
    public void ResumeEnds() => _ends.Resume(clock);

    /// <summary>An error of a wait's own condition surfaces where the wait stands.</summary>
    public static void RethrowFault()
    {
        var fault = _fault;
        _fault = null;
        fault?.Throw();
    }

    internal static void SetFault(Exception error) => _fault = ExceptionDispatchInfo.Capture(error);

    // Apart from Wait, or each wait would pay for this closure.
    void PostWait(Waiting wait) => Post(() => Add(wait));
    void Add(Waiting wait) => (wait.Kind switch { WaitKind.Late => _late, WaitKind.End => _ends, _ => _updates }).Add(wait);
}
