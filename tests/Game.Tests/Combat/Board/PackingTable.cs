using Mislaid.Shots;

namespace Game.Tests.Combat;

/// <summary>The game's own packing table and a hand that moves over it.</summary>
sealed class PackingTable : IDisposable
{
    readonly HeadlessGame _game = new();

    public PackingTable(params int[] gears)
    {
        Assert.True(_game.WaitUntil(() => LoadingScreen.AlreadLoadSaveFile));
        foreach (var scene in Scenes.Loaded.ToArray()) Scenes.Unload(scene);
        PackingGround.FirstGears = gears;
        Ground = Open();
    }

    public PackingGround Ground { get; private set; }
    public Bag Bag => Ground.Bag;
    public BagContentDropArea Content => Bag.ContentDropArea;
    public CounterDropArea Shelf => CounterDropArea.Instance!;
    public BenchDropArea Bench { get => field ??= Scenes.Find<BenchDropArea>()!; }
    public InputState Input => _game.Engine.Input;

    /// <summary>The scene draws a layout by chance.</summary>
    public PackingTable WithLayout(string name)
    {
        while (Scenes.Find<BagLayoutManager>()!.LayoutName != name)
        {
            Scenes.Unload(Scenes.Active);
            Ground = Open();
        }
        return this;
    }

    /// <summary>What the gears are worth with all that they give each other.</summary>
    public static string Worth(List<Gear> gears) => string.Join(" ", Gear.AllGears.Where(gears.Contains).Select(static gear =>
        $"{gear.Object.Name}:{gear.BuffReceived}:{gear.StatHolder.GetValue(StatName.Attack):0.###}:{gear.StatHolder.GetValue(StatName.AttackSpeed):0.###}"));

    public void Step(int frames = 1) => _game.Step(frames);
    public void Wait(double seconds) => _game.Wait(seconds);

    /// <summary>Takes a gear and holds it over a point of the world, ready to be dropped.</summary>
    public void Hold(Gear gear, Vector2 over)
    {
        var at = Pixels(gear.Object.WorldPosition);
        Input.Press(at.X, at.Y);
        Step(8);
        at = Pixels(over);
        Input.Move(at.X, at.Y);
        // Until it has slid below the finger.
        Step(20);
    }

    public void LetGo(int frames = 3)
    {
        var at = _game.Engine.Screen.ToPixels(Input.Position);
        Input.Release(at.X, at.Y);
        Step(frames);
    }

    public void Press(Vector2 point)
    {
        var at = Pixels(point);
        Input.Press(at.X, at.Y);
    }

    public void Throw(Vector2 to)
    {
        var at = Pixels(to);
        Input.Move(at.X, at.Y);
    }

    /// <summary>What is in the hand would fall there.</summary>
    public bool Hovers(DropArea area) => Gear.DraggingGear!.Draggable.TryGetDropAreas().FirstOrDefault()?.Object == area.Object;

    public void Move(Gear gear, Vector2 to)
    {
        Hold(gear, to);
        LetGo();
        Wait(.4);
    }

    /// <summary>The middle of a gear when its anchor lies on this cell.</summary>
    public Vector2 Over(Gear gear, int x, int y) => Bag.GearContainer.ToWorld(new Vector2(x, y) - gear.Offset);

    /// <summary>Whatever happened: every gear is in one place, and place and gear agree.</summary>
    public void Check(string when)
    {
        if (_game.Errors.Find(error => error.Contains("Exception")) is { } failure) Assert.Fail($"{when}: {failure}");
        Assert.True(Gear.DraggingGear is null, $"{when}: a gear is still in the hand");
        var places = Content.GearPlacementPoints;
        foreach (var gear in Gear.AllGears)
        {
            bool inBag = places.ContainsKey(gear), onShelf = Shelf.Items.Contains(gear.Object), onBench = Bench.Current == gear;
            Assert.True((gear.InBag, gear.InCounter, gear.InBench) == (inBag, onShelf, onBench) && (inBag ? 1 : 0) + (onShelf ? 1 : 0) + (onBench ? 1 : 0) == 1,
                $"{when}: {gear.Object.Name} is {gear.State}, but bag {inBag}, shelf {onShelf}, bench {onBench}");
            if (!inBag) continue;
            var cells = places[gear];
            Assert.True(cells.SequenceEqual(gear.PlacementPoints.Select(cell => cell + cells[0])), $"{when}: {gear.Object.Name} lies on cells that are not its shape");
            Assert.All(cells, cell => Assert.Same(gear, Content.GridMap[cell]));
        }
        Assert.Equal(Gear.AllGears.Count, places.Count + Shelf.Items.Count + (Bench.IsEmpty ? 0 : 1));
    }

    public void Dispose() => _game.Dispose();

    PackingGround Open()
    {
        var ground = Scenes.Open(PackingGround.SceneName).Root.Require<PackingGround>();
        _game.Wait(2);
        return ground;
    }

    Vector2 Pixels(Vector2 world) => Camera.Main!.WorldToScreen(world);
}
