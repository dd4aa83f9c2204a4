namespace Game.Tools;

/// <summary>Copies of one template that come back by themselves when they are switched off.</summary>
public class SimpleObjectPoolAuto : SimpleObjectPool<PoolObjectAuto>
{
    readonly SceneObject? _template;

    public SimpleObjectPoolAuto(SceneObject template, int initialSize, int maxSize)
    {
        _template = template;
        (_createObject, _maxSize) = (CreateFunc, maxSize);
        Fill(initialSize);
    }

    public SimpleObjectPoolAuto(Func<PoolObjectAuto?> createObject, int initialSize, int maxSize) : base(createObject, initialSize, maxSize) { }

    /// <summary>Where those go that have no parent; the active scene when it is not set.</summary>
    public SceneObject? Parent { get; set; }

    public override PoolObjectAuto? Get()
    {
        if (base.Get() is not { } item) return null;
        item.Pool = this;
        item.Returned = false;
        if (item.Object.Parent is null) (Parent ?? Scenes.Active.Root).Add(item.Object);
        item.Object.Active = true;
        return item;
    }

    protected PoolObjectAuto? CreateFunc()
    {
        if (!_template.Exists()) return null;
        var copy = _template.CopyAsleep();
        copy.Name += "_ObjPooled";
        return copy.Add<PoolObjectAuto>();
    }

    protected override void OnBackPool(PoolObjectAuto obj) => obj.Returned = true;
    protected override void OnDestroyed(PoolObjectAuto obj) => obj.Returned = true;
}
