namespace Game.Combat;

/// <summary>Lets the monsters of a wave come, each at its time through its portal.</summary>
public class Spawner : Component
{
    public const string ArrivalEffect = "Combat/Misc/Arrival";

    readonly List<SceneObject> _monsterSpawneds = [];
    readonly Dictionary<string, AssetHandle<SceneObject>> _monsterModels = [];
    readonly Dictionary<string, PrefabAddressable> _spawnVfxLoaders = [];
    readonly List<Work> _arriving = [];

    List<SpawnGroupPoint> _spawnGroupPoints = [];
    // Those still to come, the next one last.
    readonly List<SpawnGroupPoint> _due = [];
    float _countTime;
    int _distributeGold, _totalGold;

    /// <summary>For each portal who stands farthest back of those that came through it.</summary>
    public static SceneObject?[] StandAtEndFilterWithPortal { get; private set; } = [];

    static Spawner() => Engine.Changed += static () => StandAtEndFilterWithPortal = [];

    public required Vector2[] _portals { get; init; }
    /// <summary>How many of a kind carry gold, as a share. Above a half, so that a single one does.</summary>
    public float _goldDropRateByEnemy { get; init; } = .6f;
    /// <summary>Of monsters without an effect of their own.</summary>
    public string _spawnVfxPrefabPath { get; init; } = ArrivalEffect;
    public float _spawnVfxDuration { get; init; } = .12f;
    public UiObject? _uiCanvas { get; init; }
    public GoldBar? _combatGoldBar { get; set; }

    public int SpawnId { get; set; }
    /// <summary>When the last group of the wave may come, in seconds after its start.</summary>
    public float TotalSpawningTime { get; private set; }
    public int TotalSpawnNumber { get; private set; }
    public int CurrentSpawnNumber => _monsterSpawneds.Count;
    /// <summary>Planned for the wave, as long as its monsters are not on the field.</summary>
    public IReadOnlyList<SpawnGroupPoint> Points => _spawnGroupPoints;

    /// <summary>Plans the wave and begins to load its monsters.</summary>
    public void CalculateTotalSpawnCount()
    {
        _spawnGroupPoints = WavePlan.Expand(Database.GetSpawnData(SpawnId) ?? []);
        foreach (var point in _spawnGroupPoints) Prepare(point.MonsterData);
        PlanGold();
        WavePlan.SpreadRewards(_spawnGroupPoints, Globals.WinWaveRewards.Where(static reward => reward.Id != ResourceId.Gold), _goldDropRateByEnemy);
        TotalSpawnNumber = _spawnGroupPoints.Count;
    }

    public void Spawn()
    {
        Stop();
        _monsterSpawneds.Clear();
        _countTime = 0;
        TotalSpawningTime = (Database.GetSpawnData(SpawnId) ?? []).Select(static row => row.Data.End_Time).DefaultIfEmpty().Max();
        _due.AddRange(_spawnGroupPoints.OrderBy(static point => point.Time));
        _due.Reverse();
    }

    /// <summary>Whoever has not come yet never will.</summary>
    public void Stop()
    {
        _due.Clear();
        foreach (var work in _arriving) work.Stop();
        _arriving.Clear();
    }

    public void ShowUi(bool show)
    {
        if (_uiCanvas is { } canvas) canvas.Alpha = show ? 1 : 0;
    }

    /// <summary>The wave's gold that none of those who came carries.</summary>
    public int GetRemainGold() => Math.Max(0, _totalGold - _distributeGold);

    /// <summary>The same, for somebody who pays it now.</summary>
    public int TakeRemainGold()
    {
        var gold = GetRemainGold();
        _distributeGold += gold;
        return gold;
    }

    /// <summary>The next one of a portal comes behind whoever holds it.</summary>
    public static void ClaimPortal(int portal, SceneObject by)
    {
        if (portal < 0 || portal >= StandAtEndFilterWithPortal.Length) return;
        ref var holder = ref StandAtEndFilterWithPortal[portal];
        if (!holder.Exists() || !holder.ActiveInHierarchy || holder.WorldPosition.X < by.WorldPosition.X) holder = by;
    }

    protected override void OnStart()
    {
        StandAtEndFilterWithPortal = new SceneObject?[_portals.Length];
        ShowUi(false);
    }

    protected override void OnFixedUpdate()
    {
        if (!Globals.PlayerAlive) return;
        _countTime += Time.Delta;
        while (_due.Count > 0 && _due[^1].Time <= _countTime)
        {
            var point = _due[^1];
            _due.RemoveAt(_due.Count - 1);
            _arriving.RemoveAll(static work => work.IsDone);
            _arriving.Add(RunWhileActive(() => SpawnMonster(point)));
        }
    }

    protected override void OnDestroy()
    {
        foreach (var model in _monsterModels.Values) model.Release();
        _monsterModels.Clear();
        Array.Clear(StandAtEndFilterWithPortal);
    }

    // The next wave's chest is filled by this wave's monsters.
    void PlanGold()
    {
        (_distributeGold, _totalGold) = (0, 0);
        if (Globals.IsLastLevel) return;
        _totalGold = Math.Max(0, Globals.NextLevel.ChestRewards?.Rewards.Find(static reward => reward.Id == ResourceId.CombatGold)?.Value ?? 0);
        WavePlan.SpreadGold(_spawnGroupPoints, _totalGold, _goldDropRateByEnemy);
    }

    void Prepare(MonsterData monster)
    {
        // One that failed is tried again with the next wave.
        if (!_monsterModels.TryGetValue(monster.ModelPath, out var model) || model is { IsDone: true, Succeeded: false })
        {
            model?.Release();
            _monsterModels[monster.ModelPath] = Assets.Load<SceneObject>(monster.ModelPath);
        }
        if (monster.SpawnVfxName == "" || _spawnVfxLoaders.ContainsKey(monster.SpawnVfxName)) return;
        var loader = Object.Add<PrefabAddressable>();
        loader.SetPrefab(monster.SpawnVfxName);
        _spawnVfxLoaders[monster.SpawnVfxName] = loader;
    }

    async Task SpawnMonster(SpawnGroupPoint point)
    {
        var monster = point.MonsterData;
        if (_monsterModels[monster.ModelPath].Result is not { } model || Globals.GetPlayerUnit(1) is not { } player)
        {
            Log.Error($"[Spawn] Monster {monster.Id} can't come: \"{monster.ModelPath}\" is not there");
            TotalSpawnNumber--;
            return;
        }
        var position = FindPlace(point);
        var sign = Announce(monster, position, out var delay);
        if (sign is not null)
        {
            ClaimPortal(point.Portal, sign);
            await Frame.Seconds(delay);
        }
        if (Build(point, model, player.Unit) is not { } arrived) return;
        arrived.WorldPosition = position;
        // The sign soon announces somebody else, elsewhere.
        if (sign is not null && StandAtEndFilterWithPortal[point.Portal] == sign) StandAtEndFilterWithPortal[point.Portal] = arrived;
        if (arrived.Get<EnemyController>() is { } controller)
        {
            (controller.PortalFrom, controller.GoldDrop, controller.RewardDrops, controller.GoldBar) = (point.Portal, point.GoldDrop, point.RewardDrops, _combatGoldBar);
            controller.CheckLastStandByPortal();
        }
        _distributeGold += point.GoldDrop;
        _monsterSpawneds.Add(arrived);
    }

    /// <summary>Who can't be built is not waited for, or the wave would never end.</summary>
    SceneObject? Build(SpawnGroupPoint point, SceneObject model, Unit player)
    {
        try { return point.MonsterData.CreateInstance(model, point.MonsterLevel, player, point.AtkModifier, point.HpModifier); }
        catch (Exception error)
        {
            Log.Error(error, $"[Spawn] Monster {point.MonsterData.Id}");
            TotalSpawnNumber--;
            return null;
        }
    }

    Vector2 FindPlace(SpawnGroupPoint point)
    {
        var place = _portals[point.Portal];
        if (StandAtEndFilterWithPortal[point.Portal] is { } last && last.Exists())
            place.X = Math.Max(place.X, Math.Abs(last.Scale.X) * point.OffsetXPerUnit + last.WorldPosition.X);
        place.Y += Rng.Range(0, point.RandomYFactor);
        return place;
    }

    /// <summary>Shows that somebody comes, if there is anything to show it with.</summary>
    SceneObject? Announce(MonsterData monster, Vector2 position, out float duration)
    {
        SceneObject? sign = null;
        duration = monster.SpawnVfxDuration;
        if (_spawnVfxLoaders.TryGetValue(monster.SpawnVfxName, out var loader) && loader.Prefab is not null) sign = loader.SpawnInstance();
        else if (IEffectPool.Current is { } pool && _spawnVfxPrefabPath != "" && pool.IsReady(_spawnVfxPrefabPath))
        {
            sign = pool.Get(_spawnVfxPrefabPath, 1);
            duration = _spawnVfxDuration;
        }
        if (sign is not null) sign.WorldPosition = position;
        return sign;
    }
}
