/*
 * Builds a small scene with the bag, its shelf, bench and bin, a player with fixed stats and a
 * canvas, so that gears can be packed without a fight. BuildScene puts the objects together and
 * hands the player over; OnCreate then registers the player and wires the bag and its drop areas.
 * OnStart waits for the bag before it gives gold and puts FirstGears on the shelf through Offer.
 * OnDestroy takes the same profile out of Globals again.
 */
namespace Game.Combat;

/// <summary>The packing table alone, with any gears: to try how it feels, and for tests.</summary>
public sealed class PackingGround : Component
{
    public const string SceneName = "Packing";

    /// <summary>Put on the shelf at the start. Set it before the scene opens.</summary>
    public static int[] FirstGears { get; set; } = [147, 147, 38, 7, 12];

    /// <summary>
    /// FirstGears is static and outlives a scene, so a list that somebody has set is put back when
    /// the engine changes.
    /// </summary>
    static PackingGround() => Engine.Changed += static () => FirstGears = [147, 147, 38, 7, 12];

    readonly SceneObject _board = BagScene.Build();
    PlayerUnit _player = null!;
    PlayerProfile _profile = null!;

    public Bag Bag => _board.GetInChildren<Bag>()!;

    internal static SceneObject BuildScene()
    {
        var ground = new PackingGround();
        var player = new PlayerUnit();
        // OnCreate and Offer read the player from this field, so it must be set before the scene
        // opens.
        ground._player = player;
        return new(SceneName)
        {
            Components = [ground],
            Children =
            [
                new("Camera") { Components = [new Camera { Size = RunLayout.DesignHeight / 2 / Camera.CanvasUnits, Background = Palette.SkyLight }] },
                new("Player") { Tag = "Player", Components = [new SimpleStatHolder { InitList = [new(StatName.Attack, 1), new(StatName.AttackSpeed, 1), new(StatName.MaxHealth, 100), new(StatName.ShieldingProficiency, 1), new(StatName.HealingProficiency, 1)] }, new Unit(), new StatusManager(), player] },
                ground._board,
                new Canvas("Canvas", order: 1) { new UINagivator { SaveOnDestroy = false } },
                ToastNotification.Build(),
            ],
        };
    }

    /// <summary>A new gear on the shelf.</summary>
    public Gear Offer(int id)
    {
        var gear = Database.AllGears[id].CreateInstance(_player.Unit, increaseMastery: false).Require<Gear>();
        // The bin is looked up even while inactive, because its unlock conditions can switch it
        // off. The gear is placed at the bin first and then dropped on the counter, so it sets out
        // from there.
        _board.GetInChildren<RecyleDropArea>(includeInactive: true)!.SetGearPositionHere(gear);
        CounterDropArea.Instance!.DropGearHere(gear);
        return gear;
    }

    protected override void OnCreate()
    {
        Globals.SetCampaign(Database.AllCampaigns[3], 0, isContinuing: false);
        // Nobody is introduced here: that would lock the others meanwhile.
        foreach (var id in Database.AllGears.Keys) Globals.PlayerInfo.AddShowedGearInCombat(id);
        var counter = _board.GetInChildren<CounterDropArea>()!;
        Globals.AddPlayer(_profile = new(1, _player, Bag));
        BagConnections.Connect(Bag, _board.GetInChildren<BagLayoutManager>()!, _board.GetInChildren<BagNewSlotManager>()!, _board.GetInChildren<GameplayBagInitializer>()!, saved: null);
        // Nothing of a saved run comes in: the bag is connected with no save, this object is off,
        // and bin and bench are told not to load.
        _board.Find("SaveInitializer")!.Active = false;
        DropArea.Default = counter;
        var bin = _board.GetInChildren<RecyleDropArea>()!;
        (bin.UnlockConditions, bin.DoNotLoadSave) = ([], true);
        _board.GetInChildren<BenchSlot>()!.DoNotLoadSave = true;
        foreach (var area in (ReadOnlySpan<DropArea>)[Bag.ContentDropArea, counter, _board.GetInChildren<BenchDropArea>()!]) area.SetMergeService(new GearMergeService(_player.Unit));
        var tag = _board.GetInChildren<BuySlotView>()!;
        tag.OnBuySlotEvent += () =>
        {
            _board.GetInChildren<BagNewSlotManager>()!.BuySlot();
            // The tag is refreshed after the purchase, so that it shows what holds for the next
            // cell.
            tag.Refresh();
        };
    }

    protected override void OnStart() => Run(async () =>
    {
        // Gold, bench charges and gears are given only once the bag reports that it is ready.
        await Frame.Until(() => Bag.Ready);
        Globals.PlayerInfo.CombatGold.Value = 36;
        _board.GetInChildren<BenchSlot>()!.SetCharges(2);
        foreach (var id in FirstGears) Offer(id);
    });

    protected override void OnDestroy() => Globals.RemovePlayer(_profile);
}
