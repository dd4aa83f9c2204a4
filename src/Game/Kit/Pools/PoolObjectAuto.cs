namespace Game.Tools;

/// <summary>Brings its object back to the pool when it is switched off, itself or with a parent.</summary>
public sealed class PoolObjectAuto : Component
{
    public SimpleObjectPoolAuto? Pool { get; set; }
    /// <summary>In the pool, or on the way there.</summary>
    public bool Returned { get; set; }

    protected override void OnDisable()
    {
        if (Returned || IsDestroyed) return;
        Returned = true;
        if (Pool is { IsDisposed: false }) Pool.Return(this, remove: true);
        else Object.Destroy();
    }
}
