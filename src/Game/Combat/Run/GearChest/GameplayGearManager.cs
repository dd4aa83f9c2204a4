namespace Game.Combat;

/// <summary>The source of all new gears of a run: first those that the wave lists, then such as the player has unlocked.</summary>
public class GameplayGearManager : Component
{
    const int OfferSize = 3, EpicShortSword = 149;

    readonly List<Gear> _newGearsThisFrame = [];
    GearSpawnWithRarityPoolService _normalService = null!;
    GearSpawnWithScenarioService _fixService = null!;
    IReadOnlyCollection<Rarity> _gearRarities = [];
    float _luck;
    LevelData? _scenarioOf;

    /// <summary>Whom the gears belong to.</summary>
    public required Unit GearOwner { get; set; }

    public event Action<Gear>? OnGearCreatedEvent;
    /// <summary>A gear came one merge level higher than it was drawn.</summary>
    public event Action<Gear>? OnGearReceivedLuckEvent;

    // Others put gears into the pool, or ask for the first, when they start.
    public override int StartOrder => -100;

    static LevelData LevelData => Globals.Level;

    public void AddToPool(GearData gear) => _normalService.Add(gear);
    public void RemoveFromPool(GearData gear) => _normalService.Remove(gear);

    /// <summary>The next offer of the chest.</summary>
    public List<Gear> Spawn()
    {
        FollowLevel();
        // One great sword is what the first chapter's list is for. Whoever has it wants something else.
        var gears = Globals.IsLastLevel && Gear.AllGears.Any(static gear => gear.Id == EpicShortSword && !gear.IsDestroyed) && Globals.GetCurrentCampaign() is { Index: 1 } ? [] : _fixService.Spawn();
        if (gears.Count >= OfferSize || LevelData.ChestData is not { } chest) return gears;
        _gearRarities = chest.GetRarities(OfferSize - gears.Count);
        _luck = GearOwner.StatHolder.GetValue(StatName.Luck) + chest.LuckyRate;
        gears.AddRange(_normalService.Spawn());
        return gears;
    }

    /// <summary>A lesson's offer: a great sword first, then the given gears anew.</summary>
    public List<Gear> TutorialSpawnEpicShortSwordOnly(List<int> remainGears) =>
        [.. remainGears.Prepend(EpicShortSword).Select(Database.GetGearResource).Select(row => _fixService.CreateGearWithID(row) ?? _normalService.CreateGearWithID(row)).OfType<Gear>()];

    protected override void OnStart()
    {
        _normalService = new(GearOwner, () => _gearRarities, () => _luck, static () => LevelData);
        _normalService.OnGearCreatedEvent += Announce;
        _normalService.OnGearReceveidLuck += gear => OnGearReceivedLuckEvent?.Invoke(gear);
        foreach (var owned in Globals.PlayerInfo.GetEquippedGears())
            if (owned.GetGear<GearData>() is { AppearCondition: 0 } gear) AddToPool(gear);
        FollowLevel();
    }

    protected override void OnUpdate() => FollowLevel();

    protected override void OnLateUpdate()
    {
        if (_newGearsThisFrame.Count == 0) return;
        foreach (var same in _newGearsThisFrame.Where(static gear => gear.Exists()).GroupBy(static gear => gear.Id))
            Globals.TrackGearIncome(same.Key, same.Count(), TrackingServices.GEAR_SOURCE_ROLL);
        _newGearsThisFrame.Clear();
    }

    // Each wave has its own list; what was left of the last one lapses.
    void FollowLevel()
    {
        if (_scenarioOf == LevelData) return;
        _scenarioOf = LevelData;
        _fixService = new(GearOwner, LevelData.InitialGearsPool.Select(Database.GetGearResource).OfType<GearData>());
        _fixService.OnGearCreatedEvent += Announce;
    }

    void Announce(Gear gear)
    {
        _newGearsThisFrame.Add(gear);
        OnGearCreatedEvent?.Invoke(gear);
    }
}
