namespace Game.Tools;

/// <summary>Reuses plain objects. Once disposed, it does nothing more and says nothing.</summary>
public sealed class SimpleObjectPoolGameObject(Func<SceneObject?> createObject, int initialSize, int maxSize) : TrackingPool<SceneObject>(createObject, initialSize, maxSize)
{
    protected override bool KeepsFound => true;
}
