namespace Game.Tools;

/// <summary>Plain objects with a cap on how many are kept.</summary>
public sealed class SimpleObjectPoolGameObject : IDisposable
{
    readonly Func<SceneObject?> _createObject;
    readonly int _maxSize;
    readonly Stack<SceneObject> _unusedObjects = new();
    readonly List<SceneObject> _usedObjects = [];
    bool _isDisposed;

    public SimpleObjectPoolGameObject(Func<SceneObject?> createObject, int initialSize, int maxSize)
    {
        (_createObject, _maxSize) = (createObject, maxSize);
        for (var i = 0; i < initialSize; i++)
            if (createObject() is { } made) _unusedObjects.Push(made);
    }

    /// <summary>As it was left: the caller switches it on.</summary>
    public SceneObject? Get()
    {
        if (_isDisposed) return null;
        SceneObject? item = null;
        while (item is null && _unusedObjects.TryPop(out var waiting))
            if (waiting.Exists()) item = waiting;
        item ??= _createObject();
        if (item is not null) _usedObjects.Add(item);
        return item;
    }

    public void Return(SceneObject? obj, bool remove)
    {
        if (_isDisposed || !obj.Exists()) return;
        // What is not handed out has come back already: stored twice, it would go to two users.
        if (remove && !_usedObjects.Remove(obj)) return;
        if (_unusedObjects.Count >= _maxSize) obj.Destroy();
        else Store(obj);
    }

    /// <summary>Takes back the one handed out last that the predicate accepts; it is kept beyond the cap.</summary>
    public void Return(Predicate<SceneObject> predicate)
    {
        if (_isDisposed) return;
        var at = _usedObjects.FindLastIndex(item => item.Exists() && predicate(item));
        if (at < 0) return;
        var found = _usedObjects[at];
        _usedObjects.RemoveAt(at);
        Store(found);
    }

    public void Clear()
    {
        foreach (var item in _usedObjects.ToArray()) Return(item, remove: false);
        _usedObjects.Clear();
    }

    public void Dispose()
    {
        foreach (var item in _usedObjects.Concat(_unusedObjects)) if (item.Exists()) item.Destroy();
        _usedObjects.Clear();
        _unusedObjects.Clear();
        _isDisposed = true;
    }

    void Store(SceneObject item)
    {
        _unusedObjects.Push(item);
        item.Active = false;
        item.SetParent(null);
    }
}
