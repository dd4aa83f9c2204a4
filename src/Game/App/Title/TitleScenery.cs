namespace Game.Title;

/// <summary>
/// The world of the title, alive: sky, hills, creatures, lost things, Tansy, the Bag and the game's name. It fills its
/// parent at any height, enters by itself, and answers to taps. What the screen is for goes into <see cref="Slot"/>.
/// </summary>
public sealed class TitleScenery : Group, IPressHandler
{
    const float Unit = 1 / Camera.CanvasUnits;

    readonly TitleSky _sky = new();
    readonly TitleBag _bag = new();
    readonly TitleLogo _logo = new();
    readonly Parallax _parallax = new();
    readonly Surroundings _surroundings = new(Sprites.Backdrop("title")) { Sky = TitleSky.Evening };
    readonly SceneObject _land, _tansy, _goose, _snail;
    readonly LostThing[] _far, _near;
    // Front first.
    readonly Touchable[] _touchables;

    /// <param name="haste">How much shorter than usual the name's entrance is: where the title soon gives way, it must be read at once.</param>
    public TitleScenery(float haste = 1) : base("Title")
    {
        _land = Landscape.Build(_parallax);
        _tansy = WavingTansy.Build(7.6f, _parallax);
        _goose = Onlooker.Build("keeper-301", 1, 2.62f, "Sound_Monster_Quack");
        _snail = Onlooker.Build("keeper-103", 2, 1.3f, "Sound_Monster_Squeak");
        var (far, near) = (Plane("Far", .24f, ThingPlan.Far.Select(LostThing.Build)), Plane("Near", -.3f, ThingPlan.Near.Select(LostThing.Build)));
        (_far, _near) = ([.. far.GetAllInChildren<LostThing>()], [.. near.GetAllInChildren<LostThing>()]);
        far.Add(new SceneObject("Petals") { Position = new(1.5f, 9), Components = [new Particles("Petals")] });

        // Back to front.
        var behind = Stage(_land, far, Plane("Meadow", .05f, [_snail, _goose]), Plane("Middle", .03f, [_tansy]));
        var before = Stage(near);
        foreach (var part in (UiObject[])[_sky, behind, _bag, before, _logo]) Add(part);
        _touchables = [.. behind.GetAllInChildren<Touchable>().Concat(before.GetAllInChildren<Touchable>()).Reverse()];

        var entrance = new Entrance();
        entrance.Add(_land, Sprites.Backdrop("title")?.Load() ?? Task.CompletedTask, () => Landscape.Enter(_land));
        entrance.Add(_bag, Sprites.Get("bag").Page.Load(), _bag.Enter);
        entrance.Add(_tansy, () => _tansy.Require<WavingTansy>().Enter(.25f));
        entrance.Add(_logo, Sprites.Get("logo-1").Page.Load(), () => _logo.Enter(.35f / haste, haste));
        entrance.Add(far, () => Arrive(_far, .4f, 1.1f));
        entrance.Add(near, () => Arrive(_near, .8f, 1.3f));
        entrance.Add(_snail, () => _snail.Require<Onlooker>().Enter(.6f));
        entrance.Add(_goose, () => _goose.Require<Onlooker>().Enter(.75f));
        foreach (var component in (Component[])[_parallax, entrance, new Gusts(), _surroundings]) Add(component);
    }

    /// <summary>Its pictures, in the background. It lets its parts in as they come, but the earlier, the better.</summary>
    public static Task LoadArt() => Task.WhenAll(Sprites.Backdrop("title")?.Load() ?? Task.CompletedTask, Sprites.Load("title", "large", "tansy-parts", "creatures-parts", "small"));

    /// <summary>The free fabric of the Bag, about 880 wide and 300 high: for a button or a progress bar.</summary>
    public UiObject Slot => _bag.Slot;

    /// <summary>All that floats behind the Bag falls into it.</summary>
    public async Task PackUp()
    {
        _tansy.Require<WavingTansy>().Cheer();
        await Task.WhenAll(_far.Where(thing => thing.IsInTheAir).Select(thing => Swallow(thing, ViewRng.Range(0, .5f))));
    }

    /// <summary>What fell into the Bag has escaped and comes back on the wind.</summary>
    public void Unpack() => Arrive(_far.Where(thing => thing.HasFallen), 0, .8f);

    protected override void OnResized()
    {
        var layout = new TitleLayout(Size.Y);
        _sky.Horizon = _surroundings.Horizon = layout.Horizon;
        _bag.Top = layout.BagTop;
        _logo.Y = layout.Logo;
        _land.Y = layout.Horizon * Unit;
        _goose.Position = new Vector2(386, layout.Horizon - 190) * Unit;
        _snail.Position = new Vector2(-380, layout.Horizon - 194) * Unit;
        _tansy.Position = new Vector2(-112, layout.BagTop - 30) * Unit;
        _tansy.Scale = new(layout.Tansy);
        foreach (var thing in _far.Concat(_near)) thing.Place(layout);
    }

    void IPressHandler.OnPress(Pointer pointer)
    {
        // Both stages count from the middle of the foot.
        var point = (ToLocal(pointer.Position) + new Vector2(0, Size.Y / 2)) * Unit;
        Array.Find(_touchables, t => t.Contains(point))?.Touch();
    }

    void IPressHandler.OnRelease(Pointer pointer) { }

    SceneObject Plane(string name, float shift, IEnumerable<SceneObject> things)
    {
        var plane = new SceneObject(name) { Children = [.. things] };
        _parallax.Add(plane, shift);
        return plane;
    }

    static Stage Stage(params SceneObject[] planes)
    {
        for (var i = 0; i < planes.Length; i++) planes[i].Z = planes.Length - i;
        return new() { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = planes };
    }

    static void Arrive(IEnumerable<LostThing> things, float from, float to)
    {
        foreach (var thing in things) thing.Arrive(ViewRng.Range(from, to));
    }

    async Task Swallow(LostThing thing, float delay)
    {
        await thing.Fall(delay);
        DefaultSoundConfig.PlaySound("Sound_Gear_Land", pitch: ViewRng.Range(.9f, 1.3f), volume: .7f);
        _bag.Gulp();
    }

    /// <summary>Now and then the wind carries something into the Bag, and brings it back later.</summary>
    sealed class Gusts : Component
    {
        protected override void OnStart() => Run(async () =>
        {
            var scenery = (TitleScenery)Object;
            while (true)
            {
                await Frame.Seconds(ViewRng.Range(5f, 9f));
                var thing = scenery._far[ViewRng.Range(0, scenery._far.Length)];
                if (!thing.IsInTheAir || !thing.IsActive) continue;
                await scenery.Swallow(thing, 0);
                await Frame.Seconds(ViewRng.Range(1f, 2.5f));
                if (thing.HasFallen) thing.Arrive(0);
            }
        });
    }
}
