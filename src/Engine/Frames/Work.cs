using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Running work of several frames: can be awaited, asked and stopped. It ends silently with its owner.</summary>
public sealed class Work
{
    static readonly AsyncLocal<Work?> Flowing = new();

    readonly Component? _owner;
    readonly int _activation;
    readonly bool _whileActive;
    Task _task = Task.CompletedTask;
    bool _stopped;

    Work(Component? owner, bool whileActive) => (_owner, _whileActive, _activation) = (owner, whileActive, owner?.Activation ?? 0);

    public bool IsDone => _task.IsCompleted;

    /// <summary>Ends it at its current wait, without an error. What it had begun to clean up still runs.</summary>
    public void Stop() => _stopped = true;

    /// <summary>Waiting for work that ended early simply ends too.</summary>
    public TaskAwaiter GetAwaiter() => Finished().GetAwaiter();

    internal static Work? Current => Flowing.Value;

    internal bool Ended => _stopped || (_owner is not null && (_owner.IsDestroyed || (_whileActive && (_owner.Activation != _activation || !_owner.IsActive))));

    internal static Work Start(Func<Task> body, Component? owner, bool whileActive)
    {
        var work = new Work(owner, whileActive);
        var outer = Flowing.Value;
        Flowing.Value = work;
        // Other threads have none.
        if (SynchronizationContext.Current is not null && Engine.IsRunning) Engine.Current.Loop.Enter();
        try
        {
            work._task = Begin(body);
            // Within the new work's flow: long work must not keep the one that began it, and its scene, in memory.
            if (!work._task.IsCompletedSuccessfully) _ = work.Watch(owner?.Place ?? body.Method.Name);
        }
        finally { Flowing.Value = outer; }
        return work;
    }

    static Task Begin(Func<Task> body)
    {
        try { return body(); }
        catch (Exception error) { return Task.FromException(error); }
    }

    async Task Watch(string place)
    {
        try { await _task; }
        catch (OperationCanceledException) { }
        catch (Exception error) { Log.Error(error, place); }
    }

    async Task Finished()
    {
        try { await _task; }
        catch (OperationCanceledException) when (Ended) { }
    }
}
