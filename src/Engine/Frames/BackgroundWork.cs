namespace Toybox;

/// <summary>
/// Work on other threads that belongs to somebody, who can wait for all of it. While it runs it keeps nothing alive of
/// the frame in which it was begun.
/// </summary>
public sealed class BackgroundWork : TaskScheduler
{
    readonly object _counting = new();
    readonly TaskFactory _tasks;
    int _unfinished;

    public BackgroundWork() => _tasks = new(CancellationToken.None, TaskCreationOptions.DenyChildAttach | TaskCreationOptions.HideScheduler, TaskContinuationOptions.None, this);

    public Task<T> Run<T>(Func<T> work)
    {
        // Otherwise the waiting work that calls this goes along, and with it its component and its whole scene.
        using var suppressed = ExecutionContext.SuppressFlow();
        return _tasks.StartNew(work);
    }

    public Task Run(Action work)
    {
        using var suppressed = ExecutionContext.SuppressFlow();
        return _tasks.StartNew(work);
    }

    /// <summary>Waits for all that has begun, and for what that begins in turn. Whoever awaits any of it goes on in the next frame.</summary>
    public void Finish()
    {
        lock (_counting)
            while (_unfinished > 0) Monitor.Wait(_counting);
    }

    protected override void QueueTask(Task task)
    {
        lock (_counting) _unfinished++;
        ThreadPool.UnsafeQueueUserWorkItem(Execute, task, preferLocal: false);
    }

    // Whoever needs the result now may as well do the work.
    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => [];

    void Execute(Task task)
    {
        TryExecuteTask(task);
        lock (_counting)
        {
            _unfinished--;
            Monitor.PulseAll(_counting);
        }
    }
}
