namespace Toybox;

/// <summary>Keeps what is not in use. Giving the same thing back twice is an error of the caller and is refused.</summary>
public sealed class ObjectPool<T>(Func<T> create, Action<T>? onTake = null, Action<T>? onRelease = null, Action<T>? onDestroy = null, int maxSize = 10_000) where T : class
{
    readonly Stack<T> _kept = new();
    readonly HashSet<T> _isKept = new(ReferenceEqualityComparer.Instance);

    public int Count => _kept.Count;

    public T Take()
    {
        var item = _kept.TryPop(out var kept) ? kept : create();
        _isKept.Remove(item);
        onTake?.Invoke(item);
        return item;
    }

    public void Release(T item)
    {
        if (_isKept.Contains(item)) throw new InvalidOperationException($"{item} is in the pool already");
        onRelease?.Invoke(item);
        if (_kept.Count >= maxSize)
        {
            onDestroy?.Invoke(item);
            return;
        }
        _kept.Push(item);
        _isKept.Add(item);
    }

    public void Clear()
    {
        foreach (var item in _kept) onDestroy?.Invoke(item);
        _kept.Clear();
        _isKept.Clear();
    }
}
