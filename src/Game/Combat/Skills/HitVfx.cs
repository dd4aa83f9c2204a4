namespace Game.Combat.SkillSystem;

/// <summary>Shows one kind of hit, again and again.</summary>
sealed class HitVfx : IDisposable
{
    // More at once nobody can tell apart.
    const int Most = 24;

    // So many hits shine at a time before they make themselves smaller, and so many before some leave it to the others.
    const float Many = 2, TooMany = 12, Smallest = .42f;
    const double Shining = .24;

    // Of all skills together.
    static double _latest;
    static float _shining;

    static HitVfx() => Engine.Changed += static () => (_latest, _shining) = (0, 0);

    readonly PrefabAddressable _loader;
    SimpleObjectPoolAuto? _pool;

    public HitVfx(SceneObject home, string name)
    {
        _loader = home.Add<PrefabAddressable>();
        _loader.OnPrefabLoaded += prefab =>
        {
            _pool?.Dispose();
            _pool = prefab is null ? null : new(() => Copy(prefab), initialSize: 0, Most);
        };
        _loader.SetPrefab(name);
    }

    /// <summary>Nothing, while it is still being fetched. In a crowd who fights counts for more than how they are hit.</summary>
    public void Show(Vector2 at, float scale)
    {
        _shining = 1 + _shining * (float)Math.Exp((_latest - Time.Now) / Shining);
        _latest = Time.Now;
        if (ViewRng.Range(0f, _shining) > TooMany) return;
        scale *= Math.Clamp(MathF.Sqrt(Many / _shining), Smallest, 1);
        if (_loader.Prefab is not { } prefab || _pool is not { InUse: < Most } pool || pool.Get()?.Object is not { } vfx) return;
        vfx.WorldPosition = at;
        vfx.Scale = prefab.Scale * scale;
    }

    public void Dispose() => _pool?.Dispose();

    // It comes back when its first particles are gone.
    static PoolObjectAuto Copy(SceneObject prefab)
    {
        var copy = prefab.CopyAsleep();
        if (copy.GetInChildren<Particles>(includeInactive: true) is { } particles) particles.Stopped += () => copy.Active = false;
        return copy.Add<PoolObjectAuto>();
    }
}
