namespace Game.Tools;

/// <summary>A pool that knows what it has handed out, and can take all of it back.</summary>
/// <typeparam name="T">Scene objects, or components that stand for theirs.</typeparam>
public abstract class TrackingPool<T> : IDisposable where T : class
{
    readonly ObjectPool<T> _pool;
    readonly List<T> _usedObjects = [];

    protected TrackingPool(Func<T?> createObject, int initialSize, int maxSize)
    {
        _pool = new(createObject, maxSize) { Storing = OnBackPool, Destroying = OnDestroyed };
        _pool.Fill(initialSize);
    }

    public bool IsDisposed { get; private set; }
    public int InUse => _usedObjects.Count;

    /// <summary>Where those go that have no parent; the active scene when it is not set.</summary>
    public SceneObject? Parent { get; set; }

    /// <summary>A live one, in a scene, as it was left: the caller switches it on. None when the pool is disposed or can't make one.</summary>
    public virtual T? Get()
    {
        if (RefusesWork()) return null;
        var item = _pool.Take(Parent);
        if (item is not null) _usedObjects.Add(item);
        return item;
    }

    /// <param name="remove">Whether it must be taken off the list of those handed out.</param>
    public void Return(T? obj, bool remove)
    {
        if (RefusesWork())
        {
            if (obj is not null) ReturnTooLate(obj);
            return;
        }
        // What is not handed out has come back already.
        if (obj is null || (remove && !_usedObjects.Remove(obj))) return;
        _pool.Release(obj);
    }

    /// <summary>Takes back the one handed out last that the predicate accepts.</summary>
    public void Return(Predicate<T> predicate)
    {
        if (RefusesWork()) return;
        for (var i = _usedObjects.Count - 1; i >= 0; i--)
        {
            var item = _usedObjects[i];
            if (!ObjectPool<T>.Exists(item) || !predicate(item)) continue;
            _usedObjects.RemoveAt(i);
            _pool.Release(item, beyondMaximum: KeepsFound);
            return;
        }
    }

    /// <summary>Takes everything back.</summary>
    public void Clear()
    {
        // Whoever hears that one is switched off may return others, or take new ones.
        for (var left = _usedObjects.Count; left > 0 && _usedObjects.Count > 0; left--)
        {
            var item = _usedObjects[0];
            _usedObjects.RemoveAt(0);
            _pool.Release(item);
        }
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        IsDisposed = true;
        foreach (var item in _usedObjects) _pool.Destroy(item);
        _usedObjects.Clear();
        _pool.Clear();
        GC.SuppressFinalize(this);
    }

    /// <summary>Whether one that was found by a predicate is kept although enough are waiting.</summary>
    protected virtual bool KeepsFound => false;

    /// <summary>Whether the pool is disposed.</summary>
    protected virtual bool RefusesWork() => IsDisposed;
    protected virtual void ReturnTooLate(T obj) { }

    /// <summary>One is about to wait for reuse; it is still switched on.</summary>
    protected virtual void OnBackPool(T obj) { }
    /// <summary>One is about to be destroyed.</summary>
    protected virtual void OnDestroyed(T obj) { }
}
