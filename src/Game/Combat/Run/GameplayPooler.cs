namespace Game.Combat;

/// <summary>
/// The effects that come and go in a run. Some are declared and stay as long as the scene; others are asked for by skills,
/// and given up at the start of a battle when nobody needs them any more.
/// </summary>
public sealed class GameplayPooler(params IReadOnlyList<GameplayPooler.PoolData> datas) : Component, IEffectPool
{
    readonly Dictionary<string, Handler> _pools = [];

    public void Register(string key, int initial, int max)
    {
        if (_pools.TryGetValue(key, out var handler)) handler.RefCount++;
        else _pools[key] = new(this, key, initial, max, isOriginal: false);
    }

    public void Unregister(string key)
    {
        if (_pools.TryGetValue(key, out var handler)) handler.RefCount--;
    }

    public bool Has(string key) => !string.IsNullOrEmpty(key) && _pools.TryGetValue(key, out var handler) && handler.IsNeeded;
    public bool IsReady(string key) => Has(key) && _pools[key].Pooler is not null;

    /// <summary>Null while the effect is still being loaded.</summary>
    public SceneObject? Get(string key, float scale)
    {
        if (!_pools.TryGetValue(key, out var handler) || handler.Pooler?.Get()?.Object is not { } effect) return null;
        effect.Scale = handler.Scale * scale;
        return effect;
    }

    public void ClearZeroCount()
    {
        foreach (var (key, handler) in _pools.Where(static pool => !pool.Value.IsNeeded).ToList())
        {
            handler.End();
            _pools.Remove(key);
        }
    }

    protected override void OnCreate()
    {
        IEffectPool.Current = this;
        foreach (var data in datas)
            if (data.PrefabPath != "") _pools[data.PrefabPath] = new(this, data.PrefabPath, data.Initial, data.Max, isOriginal: true);
        PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.StartBattle).Subscribe(_ => ClearZeroCount()).RegisterTo(DestroyToken);
    }

    protected override void OnDestroy()
    {
        if (IEffectPool.Current == this) IEffectPool.Current = null;
        foreach (var handler in _pools.Values) handler.Pooler?.Dispose();
        _pools.Clear();
    }

    /// <param name="Initial">Copies made at once.</param>
    /// <param name="Max">Copies kept.</param>
    public sealed record PoolData(string PrefabPath, int Initial, int Max);

    sealed class Handler
    {
        readonly bool _isOriginal;
        readonly PrefabAddressable _prefab;

        public Handler(GameplayPooler owner, string key, int initial, int max, bool isOriginal)
        {
            _isOriginal = isOriginal;
            _prefab = owner.Object.Add<PrefabAddressable>();
            _prefab.OnPrefabLoaded += prefab =>
            {
                Pooler?.Dispose();
                Pooler = prefab is null ? null : new SimpleObjectPoolAuto(prefab, initial, max);
                Scale = prefab?.Scale ?? Vector2.One;
            };
            _prefab.SetPrefab(key);
        }

        /// <summary>Those who said that they need it.</summary>
        public int RefCount { get; set; } = 1;
        public bool IsNeeded => _isOriginal || RefCount > 0;
        /// <summary>Null until the template has been loaded.</summary>
        public SimpleObjectPoolAuto? Pooler { get; private set; }
        /// <summary>The template's own.</summary>
        public Vector2 Scale { get; private set; }

        public void End()
        {
            Pooler?.Dispose();
            _prefab.Destroy();
        }
    }
}
