namespace Game.Combat;

/// <summary>Makes the player known, and connects bag, shelf, bench, bin and chest.</summary>
public class GameplayComposer : Component
{
    PlayerProfile _profile = null!;
    Unit _player = null!;

    public required BagLayoutManager _bagLayoutManager { get; init; }
    public required BagNewSlotManager _bagNewSlotManager { get; init; }
    /// <summary>Builds the bag of a saved run; the other one builds a new bag when there is none.</summary>
    public GameplayBagSaveInitializer? _bagSaveInitializer { get; init; }
    public required GameplayBagInitializer _bagInitializer { get; init; }
    public required Bag _bag { get; init; }
    public required GameplayGearManager _gameplayGearManager { get; init; }
    public RecyleDropArea? _recycleDropArea { get; init; }
    public required CounterDropArea _counterDropArea { get; init; }
    public required BenchDropArea _benchDropArea { get; init; }
    public required GearLuckyEffectSpawner _gearLuckEffectSpawner { get; init; }
    public required GearSynercyEffectManager _gearSynercyEffectManager { get; init; }

    public override int StartOrder => RunStart.Passives;

    protected override void OnCreate()
    {
        InitializePlayers();
        BagConnections.Connect(_bag, _bagLayoutManager, _bagNewSlotManager, _bagInitializer, _bagSaveInitializer);
        _gameplayGearManager.OnGearCreatedEvent += gear =>
        {
            _recycleDropArea?.SetGearPositionHere(gear);
            _counterDropArea.DropGearHere(gear);
        };
        _gameplayGearManager.OnGearReceivedLuckEvent += gear => _gearLuckEffectSpawner.ShowLuckEffect(gear);
        _bag.ContentDropArea.OnItemPlaced += ShowSynergy;
        DropArea.Default = _counterDropArea;
        foreach (var area in (DropArea[])[_bag.ContentDropArea, _counterDropArea, _benchDropArea]) area.SetMergeService(new GearMergeService(_player));
    }

    protected override void OnStart() => _profile.PassiveManager.InitializePassives(Globals.PlayerPassives, _player);

    protected override void OnDestroy()
    {
        var own = _profile;
        // Whatever ends in the same frame may still ask for the player. The next scene may have one of its own by then.
        Frame.Run(async () =>
        {
            await Frame.Next();
            Globals.RemovePlayer(own);
        });
    }

    protected virtual void InitializePlayers()
    {
        var player = Object.Scene!.Root.GetInChildren<PlayerUnit>()!;
        _player = player.Unit;
        Globals.AddPlayer(_profile = new(1, player, _bag));
    }

    void ShowSynergy(IBagGridItem item) =>
        _gearSynercyEffectManager.PlayEffects(item, _bag.ContentDropArea.GetSynercyRelatives(item), sequenceOther: true, (item as Gear)?.SynercyTriggerFeedback, timeScale: 1);
}
