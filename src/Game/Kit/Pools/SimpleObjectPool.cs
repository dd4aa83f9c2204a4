namespace Game.Tools;

/// <summary>A stack of things waiting for reuse and a list of those handed out.</summary>
public class SimpleObjectPool<T> : IDisposable where T : Component
{
    protected Func<T?>? _createObject;
    protected int _maxSize;
    protected readonly Stack<T> _unusedObjects = new();
    protected readonly List<T> _usedObjects = [];

    protected SimpleObjectPool() { }

    public SimpleObjectPool(Func<T?> createObject, int initialSize, int maxSize)
    {
        (_createObject, _maxSize) = (createObject, maxSize);
        Fill(initialSize);
    }

    public bool IsDisposed { get; private set; }

    /// <summary>A live one, as it was left: the caller switches it on. None when the pool is disposed or can't make one.</summary>
    public virtual T? Get()
    {
        if (ComplainIfDisposed()) return null;
        T? item = null;
        while (item is null && _unusedObjects.TryPop(out var waiting))
            if (Alive.Exists(waiting)) item = waiting;
        item ??= _createObject?.Invoke();
        if (item is not null) _usedObjects.Add(item);
        return item;
    }

    /// <param name="remove">Whether it must be taken off the list of those handed out.</param>
    public void Return(T? obj, bool remove)
    {
        if (ComplainIfDisposed())
        {
            if (Alive.Exists(obj)) obj.Object.Destroy();
            return;
        }
        if (!Alive.Exists(obj)) return;
        // What is not handed out has come back already: stored twice, it would go to two users.
        if (remove && !_usedObjects.Remove(obj)) return;
        Store(obj);
    }

    /// <summary>Takes back the one handed out last that the predicate accepts.</summary>
    public void Return(Predicate<T> predicate)
    {
        if (ComplainIfDisposed()) return;
        var at = _usedObjects.FindLastIndex(item => Alive.Exists(item) && predicate(item));
        if (at < 0) return;
        var found = _usedObjects[at];
        _usedObjects.RemoveAt(at);
        Store(found);
    }

    /// <summary>Takes everything back.</summary>
    public void Clear()
    {
        // Switching one off may return it by itself, so the list is emptied first.
        T[] used = [.. _usedObjects];
        _usedObjects.Clear();
        foreach (var item in used) Return(item, remove: false);
    }

    public virtual void Dispose()
    {
        if (IsDisposed) return;
        IsDisposed = true;
        foreach (var item in _usedObjects.Concat(_unusedObjects).Where(item => Alive.Exists(item)).ToArray())
        {
            OnDestroyed(item);
            item.Object.Destroy();
        }
        _usedObjects.Clear();
        _unusedObjects.Clear();
        GC.SuppressFinalize(this);
    }

    protected void Fill(int count)
    {
        for (var i = 0; i < count; i++)
            if (_createObject?.Invoke() is { } made) _unusedObjects.Push(made);
    }

    /// <summary>One is about to wait for reuse.</summary>
    protected virtual void OnBackPool(T obj) { }
    /// <summary>One is about to be destroyed.</summary>
    protected virtual void OnDestroyed(T obj) { }

    void Store(T item)
    {
        if (_unusedObjects.Count >= _maxSize)
        {
            OnDestroyed(item);
            item.Object.Destroy();
            return;
        }
        // Marked before it is switched off: some return themselves when that happens.
        OnBackPool(item);
        _unusedObjects.Push(item);
        item.Object.Active = false;
        item.Object.SetParent(null);
    }

    bool ComplainIfDisposed()
    {
        if (IsDisposed) Log.Error("The pool has already been disposed.");
        return IsDisposed;
    }
}
