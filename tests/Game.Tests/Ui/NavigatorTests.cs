namespace Game.Tests.Ui;

/// <summary>Which screens open, close and come back; on a clock that is stepped by hand.</summary>
public sealed class NavigatorTests : IDisposable
{
    readonly TestEngine _game = new();

    public NavigatorTests()
    {
        UISystemLoader.ReloadConfig(new(
        [
            Row("Sheet_A", UIType.Sheet), Row("Sheet_B", UIType.Sheet),
            Row("Page_A", UIType.Page), Row("Page_B", UIType.Page), Row("Page_Popup", UIType.Page),
            Row("Modal_A", UIType.Modal), Row("Builtin_A", UIType.None), Row("Builtin_TooltipPopup", UIType.None),
            new("Page_Broken", "Missing", UIType.Page),
        ]));
        foreach (var key in (string[])["Sheet_A", "Sheet_B", "Page_A", "Page_B", "Modal_A", "Builtin_A"])
            Templates.Register(key, () => new GameScreen(key) { new Marker() });
        Templates.Register("Page_Popup", () => new SeeThrough());
        Templates.Register("Builtin_TooltipPopup", TooltipPopup.Build);

        static UIInfo Row(string name, UIType type) => new(name, name, type, ScreenLocation.Home);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_moving_container_refuses_and_says_so()
    {
        var navigator = Open("Moving");
        Assert.True(navigator.Push("Page_A"));
        // Page_A is still moving in, so layer 0 takes neither a push nor a pop. Layer 1 and the
        // modals have containers of their own, and the modal container refuses in the same way
        // while it moves.
        Assert.False(navigator.Push("Page_B"));
        Assert.False(navigator.PopPage());
        Assert.True(navigator.Push("Page_B", 1)); // another layer doesn't care
        Assert.True(navigator.Push("Modal_A"));
        Assert.False(navigator.PopModal());
        // A paused game must be able to close what it opened.
        using var pause = Time.Hold(this);
        Settle();
        Assert.True(navigator.Push("Page_B"));
        Settle();
        Assert.Equal(["Page_A", "Page_B"], Names(navigator.PageContainers[0].Pages));
        Assert.True(navigator.PopAllPages());
        // The list is empty at once, but the screens stay among the children until they have moved
        // out.
        Assert.Empty(navigator.PageContainers[0].Pages);
        Settle();
        Assert.Empty(navigator.PageContainers[0].Children.OfType<GameScreen>());
        Assert.False(navigator.PopPage());
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void What_cannot_open_is_refused_and_logged()
    {
        var navigator = Open("Refusing");
        Assert.False(navigator.Push("Page_Nowhere"));
        Assert.False(navigator.PushNonStackPage<Marker>("Page_Nowhere"));
        Assert.False(navigator.Push("Builtin_A"));
        Assert.False(navigator.Push("Page_Broken"));
        // Four refusals, one error each: a name missing from the table, asked for in two ways with
        // two wordings, a built-in that Push doesn't open, and a row without a template.
        Assert.Equal(4, _game.Errors.Count);
        Assert.Equal("Path Page_Nowhere not found in UINavigator.", _game.Errors[0]);
        Assert.Equal("Page Page_Nowhere not found in UINavigator.", _game.Errors[1]);
        Assert.True(navigator.Push("Page_A")); // the failed one blocks nothing
    }

    [Fact]
    public void Pages_cover_each_other_and_passing_ones_do_not_come_back()
    {
        var navigator = Open("Covering");
        Marker? marker = null;
        // The callback runs within Push, before the page starts, so a caller can hand over data
        // that OnStart may rely on.
        navigator.Push<Marker>("Page_A", 0, loaded => marker = loaded);
        Assert.False(marker!.HasStarted); // its data arrives before it starts
        Settle();
        navigator.Push("Page_Popup");
        Settle();
        Assert.True(marker.IsActive); // seen through the popup
        navigator.PopPage();
        Settle();
        // This page hides Page_A but doesn't stay on the stack: the next push replaces it, which
        // leaves Page_A and the popup.
        navigator.PushNonStackPage<Marker>("Page_B");
        Settle();
        Assert.False(marker.IsActive);
        navigator.Push("Page_Popup");
        Settle();
        Assert.Equal(["Page_A", "Page_Popup"], Names(navigator.PageContainers[0].Pages));
        // Destroying a page goes round PopPage. The container must still drop it from the list and
        // show the page below.
        navigator.PageContainers[0].Pages[1].Destroy(); // not closed, but gone
        Settle();
        Assert.Equal(["Page_A"], Names(navigator.PageContainers[0].Pages));
        Assert.True(marker.IsActive);
    }

    [Fact]
    public void Sheets_change_once_for_each_request()
    {
        var navigator = Open("Sheets");
        List<string> pushed = [];
        navigator.OnSheetPushedEvent += pushed.Add;
        Assert.False(navigator.Push("Sheet_A")); // not registered yet
        foreach (var sheet in UISystemLoader.GetPaths(UIType.Sheet, ScreenLocation.Home)) Frame.Run(() => navigator.SheetContainer.Register(sheet));
        // Registering is asynchronous, so the sheets need some frames before they can be pushed.
        _game.Step(2);
        Assert.True(navigator.Push("Sheet_A"));
        Assert.False(navigator.Push("Sheet_B"));
        Settle();
        // Asking for the sheet that is already open succeeds without a transition or an event,
        // which is why Sheet_B can follow at once.
        Assert.True(navigator.Push("Sheet_A"));
        Assert.True(navigator.Push("Sheet_B"));
        Settle();
        Assert.Equal(["Sheet_A", "Sheet_B"], pushed);
        Assert.Equal("Sheet_B", navigator.SheetContainer.ActiveSheet!.Name);
        // Sheets stay loaded as children in the order of registration and are switched on and off.
        Assert.Equal([false, true], navigator.SheetContainer.Children.Select(sheet => sheet.Active));
    }

    [Fact]
    public void Open_pages_return_with_their_scene_in_order()
    {
        UISystemLoader.Initialize();
        // Drops whatever Initialize logged, so that the check at the end counts later errors
        // alone.
        _game.Errors.Clear();
        var navigator = Open("Returning");
        navigator.Push("Page_Popup", 1);
        navigator.Push("Page_A");
        Settle();
        navigator.Push("Page_B");
        navigator.Push("Modal_A");
        Settle();
        navigator.PopPage(1); // still closing when the scene ends, so it doesn't count
        Scenes.Unload(Scenes.Active);
        _game.Step();
        // Adds a page for a scene that isn't open; it comes after the pages remembered from the
        // last visit.
        UINagivator.AddPath("Page_Popup", "Returning");

        // As long as the loading screen is up, nothing is restored, however many frames pass.
        LoadingScreen.InLoading = true;
        navigator = Open("Returning");
        Settle();
        Assert.Empty(navigator.PageContainers[0].Pages);
        LoadingScreen.InLoading = false;
        // Three pages return one after another, since a moving container takes no second one. That
        // needs far more frames than one Settle.
        _game.Step(100);
        Assert.Equal(["Page_A", "Page_B", "Page_Popup"], Names(navigator.PageContainers[0].Pages));
        // Modal_A was open when the scene ended, but modals aren't brought back.
        Assert.Empty(navigator.ModalContainer.Modals);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_new_run_begins_without_the_pages_of_the_last()
    {
        UISystemLoader.Initialize();
        // Leaves a page open as in the test above, but in the scene named "Gameplay", whose pages
        // aren't restored.
        Open("Gameplay").Push("Page_A");
        Settle();
        Scenes.Unload(Scenes.Active);
        _game.Step();

        var navigator = Open("Gameplay");
        Settle();
        Assert.Empty(navigator.PageContainers[0].Pages);
    }

    [Fact]
    public void The_younger_navigator_of_a_scene_answers_and_stays()
    {
        var older = Open("Twice");
        var younger = new UINagivator { SceneName = "Twice" };
        Scenes.Active.Add(new Canvas("Other") { younger });
        Assert.Same(younger, UINagivator.Instance);
        // The older navigator must not clear Instance as it goes, because Instance already belongs
        // to the younger one.
        older.Object.Destroy();
        _game.Step();
        Assert.Same(younger, UINagivator.Instance);
        younger.Object.Destroy();
        _game.Step();
        Assert.Null(UINagivator.Instance);
    }

    [Fact]
    public void Built_ins_lie_on_each_other_by_layer()
    {
        var navigator = Open("Built-ins");
        // Popping a layer on which nothing lies is allowed.
        navigator.PopBuiltInMethod(1);
        List<Marker> open = [];
        navigator.PushBuiltInMethod<Marker>("Builtin_A", 1, open.Add);
        navigator.PushBuiltInMethod<Marker>("Builtin_A", 1, open.Add);
        // Layer 0 is empty, so this leaves both of layer 1 alone. The next pop takes the upper
        // one, and the first stays.
        navigator.PopBuiltInMethod(0);
        navigator.PopBuiltInMethod(1);
        Assert.Equal([true, false], open.Select(marker => marker.Exists()));
    }

    [Fact]
    public void A_tip_leaves_with_what_it_explains()
    {
        var navigator = Open("Telling");
        // Three ways for the explained part to vanish: it is switched off, turns fully
        // transparent, or leaves with its page. The tip has to notice each without being told.
        foreach (var leave in (Action<Marker>[])[static part => part.Object.Active = false, static part => ((UiObject)part.Object).Alpha = 0, _ => navigator.PopPage()])
        {
            Marker? marker = null;
            navigator.Push<Marker>("Page_A", 0, part => marker = part);
            Settle();
            TooltipPopup.Show("", "What is this?", marker!.Object, default, TooltipType.Middle);
            Settle();
            Assert.Single(navigator.BuiltInContainer.Children);
            leave(marker);
            Settle();
            Assert.Empty(navigator.BuiltInContainer.Children);
        }
    }

    static UINagivator Open(string scene)
    {
        var navigator = new UINagivator();
        // The scene's factory holds on to this navigator, so each call registers the scene anew.
        // Opening a name a second time thus gives a new navigator, as a return to the scene would.
        Scenes.Register(scene, () => new SceneObject(scene) { new Canvas("Screens") { navigator } });
        Scenes.Open(scene);
        return navigator;
    }

    /// <summary>
    /// Twenty frames are enough for one transition to end and its container to accept requests
    /// again.
    /// </summary>
    void Settle() => _game.Step(20);

    static IEnumerable<string> Names(IEnumerable<GameScreen> screens) => screens.Select(screen => screen.Name);

    sealed class Marker : Component
    {
        /// <summary>
        /// Tells a page that is merely loaded from one that has started.
        /// </summary>
        public bool HasStarted { get; private set; }
        protected override void OnStart() => HasStarted = true;
    }

    sealed class SeeThrough() : GameScreen("")
    {
        /// <summary>
        /// Keeps the page underneath active, where an ordinary GameScreen would switch it off.
        /// </summary>
        public override bool ShowsBelow => true;
    }
}
