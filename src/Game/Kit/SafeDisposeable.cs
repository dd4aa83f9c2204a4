namespace Game;

/// <summary>Cleans up once, and only when somebody disposes it; never from the garbage collector.</summary>
public abstract class SafeDisposeable : IDisposable
{
    protected bool disposed;

    ~SafeDisposeable() => Dispose(false);

    public virtual void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (disposed) return;
        disposed = true;
        if (disposing) DoDispose();
    }

    protected abstract void DoDispose();
}
