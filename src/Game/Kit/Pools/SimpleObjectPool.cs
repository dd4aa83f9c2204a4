namespace Game.Tools;

/// <summary>Reuses components with their objects; whoever took one gives it back.</summary>
public class SimpleObjectPool<T>(Func<T?> createObject, int initialSize, int maxSize) : TrackingPool<T>(createObject, initialSize, maxSize) where T : Component
{
    protected override bool RefusesWork()
    {
        if (IsDisposed) Log.Error("The pool has already been disposed.");
        return IsDisposed;
    }

    protected override void ReturnTooLate(T obj)
    {
        if (Alive.Exists(obj)) obj.Object.Destroy();
    }
}
