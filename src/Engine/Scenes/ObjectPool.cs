using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>
/// Scene objects, or components that stand for theirs, waiting switched off for their next use. All pools are built on
/// it. Taking and releasing allocate nothing once enough have been made.
/// </summary>
/// <param name="create">Makes another one; it may have none to give.</param>
/// <param name="maxSize">How many may wait; what comes back beyond that is destroyed.</param>
public sealed class ObjectPool<T>(Func<T?> create, int maxSize = 10_000) where T : class
{
    readonly Stack<T> _waiting = new();
    readonly HashSet<T> _returned = new(ReferenceEqualityComparer.Instance);

    /// <summary>Hears of each one that is about to wait, before it is switched off.</summary>
    public Action<T>? Storing { get; init; }
    /// <summary>Hears of each one that is about to be destroyed.</summary>
    public Action<T>? Destroying { get; init; }

    /// <summary>Makes some at once, to be taken first.</summary>
    public void Fill(int count)
    {
        for (var i = 0; i < count; i++)
            if (create() is { } made && _returned.Add(made)) _waiting.Push(made);
    }

    /// <summary>One that lives in a scene, switched on or off as it was left.</summary>
    /// <param name="parent">Where one goes that has no parent; the active scene's root when it is not given.</param>
    public T? Take(SceneObject? parent = null)
    {
        T? item = null;
        while (item is null && _waiting.TryPop(out var waiting))
        {
            _returned.Remove(waiting);
            if (Exists(waiting)) item = waiting;
        }
        item ??= create();
        if (item is null) return null;
        // In no scene it could be switched on, but would neither show nor run.
        var o = ObjectOf(item);
        if (o.Parent is null) (parent.Exists() ? parent : Scenes.Active.Root).Add(o);
        return item;
    }

    /// <summary>False when it waits already, or is on its way: stored twice, it would go to two users.</summary>
    /// <param name="shelf">Where it waits; in no scene when it is not given.</param>
    public bool Release(T item, SceneObject? shelf = null, bool beyondMaximum = false)
    {
        if (_returned.Contains(item)) return false;
        if (!Exists(item)) return true;
        if (_returned.Count >= maxSize && !beyondMaximum)
        {
            Destroy(item);
            return true;
        }
        _returned.Add(item);
        Storing?.Invoke(item);
        var o = ObjectOf(item);
        // Off before it moves, or it might come on once more in its new place.
        o.Active = false;
        o.SetParent(shelf, keepWorld: false);
        // Last, so that nobody who hears of its end takes it while it is still being put away.
        _waiting.Push(item);
        return true;
    }

    /// <summary>Destroys what waits.</summary>
    public void Clear()
    {
        while (_waiting.TryPop(out var item)) Destroy(item);
        _returned.Clear();
    }

    public void Destroy(T item)
    {
        if (!Exists(item)) return;
        Destroying?.Invoke(item);
        ObjectOf(item).Destroy();
    }

    public static bool Exists([NotNullWhen(true)] T? item) => item is Component component ? component.Exists() : (item as SceneObject).Exists();
    static SceneObject ObjectOf(T item) => item as SceneObject ?? ((Component)(object)item).Object;
}
