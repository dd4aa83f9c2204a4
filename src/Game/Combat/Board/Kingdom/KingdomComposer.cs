/*
 * Puts the kingdom scene together in two steps. Build creates the tree with camera, player, board
 * and buttons; OnCreate then finds the board's parts, registers the player and connects the
 * events. OnDestroy takes the player's profile out of Globals again.
 */
namespace Game.Combat;

/// <summary>The packing table with buildings instead of gears. Nothing leads here yet but the scene's name.</summary>
public sealed class KingdomComposer : Component
{
    public const string SceneName = "Kingdom";

    readonly SceneObject _board = BagScene.Build();
    readonly KingdomBuildingManager _buildings = new();
    /// <summary>
    /// Build sets the player and OnCreate the profile; neither may be read earlier.
    /// </summary>
    PlayerUnit _player = null!;
    PlayerProfile _profile = null!;

    internal static SceneObject Build()
    {
        var composer = new KingdomComposer();
        var player = new PlayerUnit();
        composer._player = player;
        var reroll = new KingdomBuildingRerollView { BuildingManager = composer._buildings };
        return new(SceneName)
        {
            Components = [composer, composer._buildings],
            Children =
            [
                new("Camera") { Components = [new Camera { Size = RunLayout.DesignHeight / 2 / Camera.CanvasUnits, Background = Palette.SkyLight }] },
                new("Player") { Tag = "Player", Components = [new KingdomPlayerStatHolder(), new Unit(), player] },
                composer._board,
                new Canvas("Canvas", order: 1) { new UiObject("Buttons") { Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight), Children = [reroll.Build()] }, new UINagivator { SaveOnDestroy = false } },
            ],
        };
    }

    protected override void OnCreate()
    {
        var bag = _board.GetInChildren<Bag>()!;
        var layouts = _board.GetInChildren<BagLayoutManager>()!;
        var counter = _board.GetInChildren<CounterDropArea>()!;
        // New slots ask Globals for the bag of player 1 and throw without one, so the profile must
        // be there before the bag is built.
        Globals.AddPlayer(_profile = new(1, _player, bag));
        // Its Begin only raises OnFailed, so no saved cells are read.
        var saved = new KingdomBagSaveInitializer { LayoutManager = layouts };
        // The board's own initializer for saves is switched off, else it could restore the bag of
        // a run here.
        _board.Find("SaveInitializer")!.Active = false;
        _board.GetInChildren<BenchSlot>()!.DoNotLoadSave = _board.GetInChildren<RecyleDropArea>()!.DoNotLoadSave = true;
        _board.Add(new SceneObject("KingdomSaveInitializer") { Components = [saved] });
        // The new initializer takes the place of the board's own in the connections, next to the
        // one for fresh bags.
        BagConnections.Connect(bag, layouts, _board.GetInChildren<BagNewSlotManager>()!, _board.GetInChildren<GameplayBagInitializer>()!, saved);
        // This brings each spawned building onto the shelf; the service itself only adds it to the
        // scene's root.
        _buildings.OnBuildingCreatedEvent += counter.DropItemHere;
        DropArea.Default = counter;
    }

    protected override void OnDestroy() => Globals.RemovePlayer(_profile);
}
