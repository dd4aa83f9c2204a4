/*
 * Puts the whole packing table together in one call and returns its root. Build makes the shelf
 * first, because bench, bin and bag are each given the shelf's drop area to hand gears on to, and
 * the bag is given the bench's as well. Each helper returns its root together with the components
 * that Build still has to join. The canvas widgets come last: they are set on the seats' views and
 * also hung under the canvas, so one object serves both. The class keeps no state, so every call
 * makes a new tree, apart from a slot manager passed in.
 */
namespace Game.Combat;

/// <summary>Builds the packing table: bag, shelf, bench and bin, and what belongs to them on the canvas.</summary>
public static class BagScene
{
    /// <summary>
    /// Tooltips of both seats start here. The seats' colliders are 1.9 high, so .9 above the middle
    /// is just inside their upper edge at .95.
    /// </summary>
    static readonly Vector2 SeatTop = new(0, .9f);
    const float PlankTop = 1562;
    /// <summary>Bench and bin leave this much of the shelf, in world units.</summary>
    const float ShelfRoom = 6.5f, ShelfGap = .34f;
    /// <summary>Up to the lowest cells of the bag.</summary>
    const float ShelfHeadroom = 2.86f;

    /// <summary>
    /// One tree for the run's scene. Its components are found by their types; <see cref="BagConnections"/> joins them, before
    /// they come to life.
    /// </summary>
    /// <param name="layouts">Of which the bag has one; those of ordinary runs unless they are given.</param>
    public static SceneObject Build(IReadOnlyList<string>? layouts = null, BagNewSlotManager? slots = null)
    {
        // The same instance goes to the buy button and into the root's components, so a default
        // must be made before either is built.
        slots ??= new();
        // The scale makes one unit in here one shelf cell. That is why the world lengths below are
        // divided by ShelfCell: multiplied by the scale again, 6.5 is 6.5 in the world.
        var shelfContent = new SceneObject("ShelfContent") { Position = BoardLayout.Shelf, Scale = new(BoardLayout.ShelfCell) };
        var counter = new CounterDropArea
        {
            ContentContainer = shelfContent, ScreenWidth = ShelfRoom / BoardLayout.ShelfCell, SpaceBetweenItems = ShelfGap / BoardLayout.ShelfCell, Headroom = ShelfHeadroom / BoardLayout.ShelfCell,
        };
        // The catching area is a sibling of the content and has no scale, so its size is in world
        // units.
        var shelf = new SceneObject("Shelf") { Layer = Layers.DropAreas, Components = [counter, Catch(RunLayout.At(540, 1480), new(6.6f, 2.9f))] };
        var (bench, benchArea, benchSlot) = Bench(counter);
        var (bin, binView) = Bin(counter);
        // The plank is placed by its middle, so half of its 104 is added to PlankTop and its upper
        // edge lies at 1562. One order above the cloth keeps it on top.
        var background = new SceneObject("Background")
        {
            Shape("Cloth", RunLayout.At(540, 1218), Painter.Around(0, 0, 1080, 1404), BoardArt.Cloth, BoardLayout.ClothOrder),
            Shape("Plank", RunLayout.At(540, PlankTop + 52), Painter.Around(0, 0, 1080, 104), BoardArt.Plank, BoardLayout.ClothOrder + 1),
            shelf, shelfContent, bench, bin,
        };
        var (bag, lid) = BagItself(counter, benchArea, layouts ?? BagLayouts.All);
        // Found here because both initializers below must work on the very manager that BagItself
        // made.
        var layoutManager = bag.GetInChildren<BagLayoutManager>()!;
        var buySlots = new BuySlotView { BagNewSlotManager = slots };

        var buy = buySlots.Build();
        // Set while the tree is still being built, since BenchSlot gives this button its click in
        // OnStart and passes over a missing one. The bin's button gets its click right here
        // instead.
        benchSlot.WatchAdsButton = new() { Rect = new(60, 1432, 120, 106) };
        binView.RefillButton = new() { Rect = new(900, 1432, 120, 106) };
        binView.RefillButton.OnClick = bin.GetInChildren<RecycleChargeView>(includeInactive: true)!.ShowOffer;
        var binArea = bin.GetInChildren<RecyleDropArea>(includeInactive: true)!;
        // Both answers are functions, so subscription and count are read when the hint asks and
        // not when the table is built.
        benchSlot.UsesHint = Uses(BoardLayout.Bench, "BATTLE/Explain_BenchUses", () => BenchSlot.IsPremium() ? null : benchSlot.Charges);
        binView.UsesHint = Uses(BoardLayout.Bin, "BATTLE/Explain_BinUses", () => RecyleDropArea.IsPremium() ? null : binArea.FreererollRemainCharges);
        // The refill buttons and hints hang here and not under their seats, so switching a seat
        // off does not hide them by itself. The views have to do that.
        var bagUi = new UiObject("BagUi") { Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight), Children = [HeroLife.Build(), buy, benchSlot.WatchAdsButton, binView.RefillButton, benchSlot.UsesHint, binView.UsesHint] };

        // It starts hidden and hangs under Fight, apart from the packing widgets in bagUi.
        var look = ViewBagButton.Build();
        (look.Rect, look.Active) = (new(934, 1492, 84, 84), false);
        return new("Board")
        {
            Components =
            [
                new WorldUI
                {
                    // Button and content are one object here, so whatever is done to either is
                    // done to both.
                    Bag = bag, Lid = lid, BagUi = bagUi, BagBackground = background, BenchSlot = bench, Recycle = bin, BuySlotBtn = buy, BuySlotBtnContent = buy,
                    ViewBagButton = look,
                },
                new DragDropManager(), slots,
            ],
            Children =
            [
                new("Initializer") { Components = [new GameplayBagInitializer { LayoutManager = layoutManager }] },
                new("SaveInitializer") { Components = [new GameplayBagSaveInitializer { LayoutManager = layoutManager }] },
                // What lies in the bag is told about by others, so they are there first.
                background, bag,
                // A tap beside everything else.
                new("Behind") { Z = 100, Components = [new CloseGearPopupInfo(), new BoxCollider { Size = new(10.8f, 19.2f) }] },
                new Canvas("BagCanvas") { bagUi, new UiObject("Fight") { Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight), Children = [look] } },
            ],
        };
    }

    /// <summary>
    /// The grid comes first, as layouts, drop area and animator all refer to it. The lid is
    /// returned beside the root because WorldUI is handed it directly.
    /// </summary>
    static (SceneObject Bag, Renderer Lid) BagItself(CounterDropArea counter, BenchDropArea bench, IReadOnlyList<string> pool)
    {
        // With this scale a child's position counts in cells.
        var grid = new SceneObject("Grid") { Scale = new(BoardLayout.Cell) };
        var layouts = new SceneObject("Layouts") { Components = [new BagLayoutManager { LayoutPool = pool, LayoutContainer = new("Layout"), LayoutReference = grid }] };
        var manager = layouts.Require<BagLayoutManager>();
        var middle = new SceneObject("Middle") { Position = BoardLayout.CellsCentre };
        var content = new BagContentDropArea { GearContainer = grid, CounterDropArea = counter, BenchDropArea = bench };
        // Bag and drop area share the one grid. Another container for either would put their gears
        // in different places.
        var bag = new Bag
        {
            ContentDropArea = content, Content = middle, GearContainer = grid, ReceivedBuffFeedeback = new() { TweenStep.PunchScale(.03f, .25f) },
        };

        // Fabric and lid share this box and centre, so the closed lid covers the fabric exactly.
        var box = Painter.Around(0, 0, 984, 716);
        var centre = RunLayout.At(540, 956);
        // 598 is the fabric's upper edge: 956 less half of 716. The strap's ends reach 42 below it
        // and vanish under the fabric, which is one order higher.
        var handle = Shape("Handle", RunLayout.At(540, 598), Painter.Around(0, -80, 300, 300), static (c, _) => BoardArt.Handle(c), BoardLayout.FabricOrder);
        // Four buckles, the upper pair first. 48 and 1032 are both 492 from the middle at 540,
        // which is half the fabric's width, so each buckle sits on a side edge with its inner half
        // under the fabric.
        SceneObject[] buckles = [.. from y in new[] { 806, 1126 } from x in new[] { 48, 1032 } select Shape("Buckle", RunLayout.At(x, y), Painter.Around(0, 0, 80, 120), static (c, _) => BoardArt.Buckle(c), BoardLayout.FabricOrder)];
        var animator = new BagAnimator { Bag = bag, Borders = [handle, .. buckles] };
        // Undoes the grid's scale: Cell times 1 / Cell is 1, so the opening is drawn in world
        // units although it moves with the grid.
        grid.Add(new SceneObject("Opening") { Scale = new(1 / BoardLayout.Cell), Components = [animator, animator.Opening] });

        var lid = new ShapeRenderer(box.Grow(40), c => BoardArt.Fabric(c, box)) { Order = BoardLayout.LidOrder };
        // The manager only refers to its LayoutContainer, so it has to be added to the tree here
        // as well.
        var root = new SceneObject("Bag")
        {
            Components = [bag, bag.ReceivedBuffFeedeback],
            Children =
            [
                handle, .. buckles,
                Shape("Fabric", centre, box, BoardArt.Fabric, BoardLayout.FabricOrder + 1),
                layouts, manager.LayoutContainer, middle,
                new("Content") { Layer = Layers.DropAreas, Components = [content, Catch(BoardLayout.CellsCentre, new(9.5f, 7))] },
                grid,
                new("Lid") { Position = centre, Components = [lid] },
            ],
        };
        return (root, lid);
    }

    static (SceneObject Root, BenchDropArea Area, BenchSlot View) Bench(CounterDropArea counter)
    {
        // One player for both occasions. It must also be among the seat's components below.
        var nod = new FeedbackPlayer { TweenStep.PunchScale(.1f, .2f) };
        var area = new BenchDropArea { CounterDropArea = counter, PlacePositionOffset = new(0, .1f), TooltipOffset = SeatTop, GearPlaceFeedback = nod, ClickShowTooltipFeedback = nod };
        var view = new BenchSlot { BenchDropArea = area };
        // Stays off until BenchConnectionVisuals shows it after a charge was used.
        var line = new LineRenderer { Order = 500, Width = .08f, Color = Palette.SkyLight.Fade(.85f), Enabled = false };
        // The outer one slides aside for a fight.
        var seat = new SceneObject("Seat")
        {
            Layer = Layers.DropAreas, Position = BoardLayout.Bench,
            Components = [area, view, nod, new BenchConnectionVisuals { BenchDropArea = area, Line = line }, new BoxCollider { Size = new(1.8f, 1.9f) }],
            Children = [.. view.Parts, new("Link") { Components = [line] }],
        };
        return (new("Bench") { seat }, area, view);
    }

    static (SceneObject Root, RecycleView View) Bin(CounterDropArea counter)
    {
        var view = new RecycleView();
        var nod = new FeedbackPlayer { TweenStep.PunchScale(.12f, .2f) };
        // The puff is made here but does not play when it is enabled, so it waits for the drop
        // area to start it.
        var area = new RecyleDropArea
        {
            CounterDropArea = counter, View = view, TooltipOffset = SeatTop,
            UnlockConditions = [new() { lockCondition = LockCondition.WinChapterLevel, intValue = FirstChapter }],
            DropGearFeedback = nod, ClickShowTooltipFeedback = nod,
            SuckingVFX = new("Puff") { PlaysOnEnable = false, Order = BoardLayout.SeatOrder + 5 },
        };
        var seat = new SceneObject("Seat")
        {
            Layer = Layers.DropAreas, Position = BoardLayout.Bin,
            Components = [area, view, new RecycleChargeView { Recycle = area }, nod, area.SuckingVFX, new BoxCollider { Size = new(1.8f, 1.9f) }],
            Children = [.. view.Parts],
        };
        // A mere place without a picture. It is a sibling of the seat, so its position is not
        // counted from the seat's.
        var reroll = new SceneObject("Reroll") { Position = RunLayout.At(210, 1786) };
        return (new("Bin") { Components = [new RecycleCompleteVfxSpawner { Recycle = area, SpawnPosition = seat, Destination = reroll }], Children = [seat, reroll] }, view);
    }

    /// <summary>The bin opens with this chapter.</summary>
    const int FirstChapter = 4;

    /// <summary>Over the pill that counts a seat's uses: it explains them.</summary>
    /// <param name="left">Answers null for no limit.</param>
    static UiObject Uses(Vector2 seat, string text, Func<int?> left)
    {
        // From world to canvas: the origin moves from the middle to a corner, and Y is subtracted
        // because it grows upwards in the world but downwards on the canvas.
        var pill = (seat + BoardLayout.UsesPlace) * Camera.CanvasUnits;
        // Null chooses the endless text. A count below 0, such as -2, is told as 0.
        var hint = new HoverHint(() => left() is { } count ? Texts.Get(text, Math.Max(0, count)) : Texts.Get("BATTLE/Explain_EndlessUses"));
        var zone = new UiObject("Uses") { Active = false, Rect = Painter.Around(Screen.Width / 2 + pill.X, RunLayout.DesignHeight / 2 - pill.Y, 84, 60), Components = [hint] };
        hint.AnswerTaps();
        return zone;
    }

    /// <summary>
    /// The renderer gets 40 more on each side than the painter, which leaves room for shadows and
    /// outlines that reach beyond the box.
    /// </summary>
    static SceneObject Shape(string name, Vector2 at, SKRect box, Action<SKCanvas, SKRect> paint, int order) =>
        new(name) { Position = at, Components = [new ShapeRenderer(box.Grow(40), c => paint(c, box)) { Order = order }] };

    static BoxCollider Catch(Vector2 centre, Vector2 size) => new() { Offset = centre, Size = size };
}
