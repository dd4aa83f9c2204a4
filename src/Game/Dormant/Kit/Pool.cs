namespace Game;

/// <summary>Interface items made from one template, with a list of those in use.</summary>
public class Pool<T> : IDisposable where T : Component
{
    readonly List<T> _entities = [];
    readonly ObjectPool<T> _pool;

    /// <param name="template">What new ones are copied from.</param>
    /// <param name="container">Where taken ones go.</param>
    public Pool(T template, SceneObject container, int defaultCapacity = 10, int maxSize = 20)
    {
        Container = container;
        _entities.EnsureCapacity(defaultCapacity);
        _pool = new(() => template.Object.Copy(container).Require<T>(), maxSize);
    }

    public SceneObject Container { get; }
    /// <summary>Those in use, in taking order.</summary>
    public IReadOnlyList<T> Entities => _entities;

    public T GetNew()
    {
        var item = _pool.Take(Container)!;
        item.Object.Active = true;
        _entities.Add(item);
        return item;
    }

    public T? Find(Predicate<T> match) => _entities.Find(match);

    public bool Remove(T entity)
    {
        Release(entity);
        return _entities.Remove(entity);
    }

    public bool Remove(Predicate<T> match) => Find(match) is { IsDestroyed: false } found && Remove(found);

    public void RemoveAll()
    {
        foreach (var item in _entities) Release(item);
        _entities.Clear();
    }

    public void Sort(Comparison<T> comparison) => Sort(Comparer<T>.Create(comparison));

    /// <summary>Sorts the items in use, on screen too.</summary>
    public void Sort(IComparer<T> comparer)
    {
        _entities.Sort(comparer);
        foreach (var item in _entities) item.Object.MoveToFront();
    }

    /// <summary>Destroys what waits; what is in use stays where it is.</summary>
    public void Dispose()
    {
        _pool.Clear();
        _entities.Clear();
        GC.SuppressFinalize(this);
    }

    void Release(T item)
    {
        if (!_pool.Release(item)) throw new InvalidOperationException($"{item.Object} is in the pool already");
    }
}
