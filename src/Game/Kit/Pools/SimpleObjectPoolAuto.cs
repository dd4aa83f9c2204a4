/*
 * Pools copies that each carry a PoolObjectAuto. Get links the copy to this pool and switches it
 * on; when it is switched off, its OnDisable hands it back, with Returned guarding against a
 * second return.
 */
namespace Game.Tools;

/// <summary>Copies of one template that come back by themselves when they are switched off.</summary>
public class SimpleObjectPoolAuto : SimpleObjectPool<PoolObjectAuto>
{
    public SimpleObjectPoolAuto(SceneObject template, int initialSize, int maxSize) : base(() => CreateFunc(template), initialSize, maxSize) { }
    public SimpleObjectPoolAuto(Func<PoolObjectAuto?> createObject, int initialSize, int maxSize) : base(createObject, initialSize, maxSize) { }

    /// <summary>Switched on already.</summary>
    public override PoolObjectAuto? Get()
    {
        if (base.Get() is not { } item) return null;
        item.Pool = this;
        // Cleared before the object is switched on, so that switching it off again, even at once,
        // returns it.
        item.Returned = false;
        item.Object.Active = true;
        return item;
    }

    protected override void OnBackPool(PoolObjectAuto obj) => obj.Returned = true;
    /// <summary>
    /// With Returned set, a later OnDisable neither returns nor destroys the object again.
    /// </summary>
    protected override void OnDestroyed(PoolObjectAuto obj) => obj.Returned = true;

    static PoolObjectAuto? CreateFunc(SceneObject template)
    {
        if (!template.Exists()) return null;
        var copy = template.CopyAsleep();
        copy.Name += "_ObjPooled";
        return copy.Add<PoolObjectAuto>();
    }
}
