/*
 * Sets up a fight that is steered by hand instead of by a run. Prepare loads the pictures, Build
 * puts hero, bag, organizer, land and controls around the component, and OnCreate registers the
 * player before anything is equipped. The control panel then calls the public methods. A change of
 * gears goes through the Prepare phase: the bag is altered, a frame passes, and Fight returns to
 * the Fight phase and wakes the skills of all gears in the shared list.
 */
namespace Game.Combat;

/// <summary>
/// A fight to look at: any gears, traits and Keepers against each other, at once and without a run around them. Who falls
/// is nobody's loss; the hero gets up again.
/// </summary>
public sealed class ProvingGround : Component
{
    public const string SceneName = "ProvingGround";
    const int Level = 10, Profile = 1, BagSide = 8;
    // Where Keepers arrive, far and near.
    static readonly Vector2 Far = RunLayout.At(1150, 800), Near = RunLayout.At(1150, 1340);

    readonly PlayerUnit _hero;
    readonly Bag _bag;
    readonly GearOrganizer _organizer;
    readonly List<Gear> _gears = [];

    ProvingGround(PlayerUnit hero, Bag bag, GearOrganizer organizer) => (_hero, _bag, _organizer) = (hero, bag, organizer);

    // Gears and skills ask for the player from the first moment.
    public override int StartOrder => -1;

    /// <summary>
    /// Build asks for the same land "1" that is loaded here, so both have to change together.
    /// </summary>
    public static async Task Prepare(IProgress<float> progress)
    {
        await Battlefield.Load("1");
        await Sprites.Load("interface", "small", "combat", "gears", "skills", "creatures-parts", Heroes.Picture("-parts"));
        progress.Report(1);
    }

    public static SceneObject Build()
    {
        SceneObject hero = PlayerUnit.Build(), board = BagScene.Build(), organizer = GearOrganizer.Build();
        hero.Position = RunLayout.At(236, 1196);
        var ground = new ProvingGround(hero.Require<PlayerUnit>(), board.GetInChildren<Bag>(includeInactive: true)!, organizer.Require<GearOrganizer>());
        var land = Battlefield.Build("1");
        land.Require<Battlefield>().Show(near: true, 0);
        // The bag only holds the gears here; nobody packs it.
        board.Position = new(0, -40);
        board.Find("SaveInitializer")!.Active = false;
        BagConnections.Connect(ground._bag, board.GetInChildren<BagLayoutManager>()!, board.Require<BagNewSlotManager>(), board.GetInChildren<GameplayBagInitializer>()!, null);
        return new(SceneName)
        {
            Components = [ground],
            Children =
            [
                RunCamera.Build(), new("Pools") { new GameplayPooler() }, new("Texts") { new FloatingTextSpawner() }, land, hero, board, organizer,
                new Canvas("Controls", 10) { new UINagivator { SaveOnDestroy = false }, new ProvingControls(ground) { Anchor = Anchor.StretchBottom, Height = 420 } },
            ],
        };
    }

    public PlayerUnit Hero => _hero;
    public IReadOnlyList<Gear> Gears => _gears;

    /// <summary>Adds some to those that circle the hero.</summary>
    public void Equip(params GearData[] gears) => Run(async () =>
    {
        await Frame.Until(() => _bag.Ready);
        Globals.GamePhase = GamePhase.Prepare;
        // Offers all 64 cells, from (-4, -4) to (3, 3); index 10 is (-2, -3). This runs again with
        // each Equip, over the same cells.
        for (var cell = 0; cell < BagSide * BagSide; cell++) _bag.AddSquare(new(cell % BagSide - BagSide / 2, cell / BagSide - BagSide / 2));
        foreach (var data in gears)
        {
            var gear = data.CreateInstance(_hero.Unit, increaseMastery: false).Require<Gear>();
            // Nobody needs to be introduced here.
            gear.Object.Get<NewGearAppearCheck>()?.Destroy();
            // Listed before it has a place, so a gear that finds no room is still activated by
            // Fight and destroyed by Undress.
            _gears.Add(gear);
            Place(gear);
        }
        await Frame.Next();
        Fight();
    });

    /// <summary>
    /// Each gear leaves the bag and stops its skill while its object still exists, and is destroyed
    /// last. Gears that are already gone are skipped. The list is emptied before Fight runs, so
    /// none of them is activated again.
    /// </summary>
    public void Undress()
    {
        foreach (var gear in _gears)
            if (gear.Exists())
            {
                _bag.ContentDropArea.Remove(gear.Draggable);
                gear.DeactiveSkill();
                gear.Object.Destroy();
            }
        _gears.Clear();
        Globals.GamePhase = GamePhase.Prepare;
        Run(async () =>
        {
            await Frame.Next();
            Fight();
        });
    }

    public void Learn(BuffData trait) => trait.Activate(_hero.Unit);

    public void Send(params MonsterData[] keepers)
    {
        for (var i = 0; i < keepers.Length; i++)
        {
            var data = keepers[i];
            var monster = data.CreateInstance(Templates.Instantiate(data.ModelPath), Level, _hero.Unit, 1, 1);
            // One alone takes the middle. In a group the fraction spreads them between Far and
            // Near without a regular pattern: .15, .532, .914, then 1.296 wraps to .296. Each also
            // starts half a unit further along x than the one before.
            var lane = keepers.Length == 1 ? .5f : (i * .382f + .15f) % 1;
            monster.WorldPosition = Vector2.Lerp(Far, Near, lane) + new Vector2(i * .5f, 0);
            monster.Require<EnemyController>().CheckLastStandByPortal();
        }
    }

    /// <summary>
    /// Reaches only the units of Team B; gears and learned traits are left alone.
    /// </summary>
    public void Clear() => ListUnits.GetByTeam(Team.TeamB).KillAll();

    // ---- movements alone, without a skill or an aim ----

    public void PlayRecoil() => Swing(static (gear, _, _) => gear.PlayRecoil());
    public void PlaySlash() => Swing(static (gear, distance, direction) => gear.PlaySlash(distance, direction, 2, 2, 1, 1, null, null, null));
    public void PlayThrust() => Swing(static (gear, distance, direction) => gear.PlayThrust(distance, direction, 1, null, null, null));

    public void TestAttack() => Act(static model => model.PlayAttackAnimation());
    public void TestMove() => Act(static model => model.PlayMoveAnimation());
    public void TestIdle() => Act(static model => model.PlayIdleAnimation());

    /// <summary>
    /// Runs the movement on each orbiter that still exists and has an animator, aimed at one fixed
    /// point of the layout. An offset of (3, 4) to that point gives distance 5 and direction (.6,
    /// .8).
    /// </summary>
    void Swing(Action<FloatGearAnimator, float, Vector2> play)
    {
        foreach (var orbiter in _organizer.OrbiterDatas.Select(static data => data.Orbiter))
        {
            if (!orbiter.Exists() || orbiter.Object.Get<FloatGearAnimator>() is not { } animator) continue;
            var way = RunLayout.At(760, 1100) - orbiter.Object.WorldPosition;
            play(animator, way.Length(), Vector2.Normalize(way));
        }
    }

    /// <summary>
    /// Units without a model are passed over.
    /// </summary>
    static void Act(Action<CharacterModel> play)
    {
        foreach (var unit in ListUnits.GetByTeam(Team.TeamB).Units)
            if (unit.Model is { } model) play(model);
    }

    protected override void OnCreate()
    {
        _organizer.Owner = _hero.Unit;
        Globals.AddPlayer(new(Profile, _hero, _bag));
        foreach (var ui in Object.GetAllInChildren<WorldUI>()) ui.BagUi.Active = false;
        _hero.Unit.health.CanNotBellow1 = true;
        Globals.GamePhase = GamePhase.Fight;
    }

    /// <summary>
    /// The same Profile as in OnCreate, so that the globals don't keep a hero whose scene is gone.
    /// </summary>
    protected override void OnDestroy() => Globals.RemovePlayer(Profile);

    void Fight()
    {
        Globals.GamePhase = GamePhase.Fight;
        Run(async () =>
        {
            // Their doubles have to take their places first.
            await Frame.Seconds(.5);
            // The list is read after the wait, so gears taken off in the meantime are not
            // activated.
            foreach (var gear in _gears) gear.ActivateSkill();
        });
    }

    /// <summary>Anywhere in the bag, however many are there: only the first cell counts for nobody here.</summary>
    void Place(Gear gear)
    {
        var content = _bag.ContentDropArea;
        // Tries the cells by y, then x, and takes the first where the whole shape fits. A gear
        // with points (0, 0) and (1, 0) tried at (-4, -4) needs that cell and (-3, -4) both
        // unlocked and empty.
        foreach (var cell in _bag.Squares.Keys.OrderBy(static cell => cell.Y).ThenBy(static cell => cell.X))
        {
            Vector2Int[] cells = [.. gear.PlacementPoints.Select(point => cell + point)];
            if (!Array.TrueForAll(cells, at => content.IsUnlocked(at) && !content.TryGetGearAt(at, out _))) continue;
            // Stands in for a drag by hand: target cells and drop area are set before the drop.
            gear.UpdateDraggingGridPoints(cells);
            gear.Draggable.DropArea = content;
            content.Drop(gear.Draggable);
            return;
        }
        Log.Warning($"[ProvingGround] The bag has no room for {gear.Name}");
    }
}
