/*
 * Opens the game's real screens through one navigator in a scene of its own and drives them as a
 * player would, by buttons, tabs and the Escape key. The constructor loads the features, the
 * screen table, the player and a campaign, then opens the scene that holds the navigator. Tests
 * push a screen by name, step the engine until the transition is over and look at what the page,
 * modal and sheet containers still hold. The screen table is static, so Dispose empties it after
 * each test.
 */
using System.Text.RegularExpressions;

namespace Game.Tests.Ui;

/// <summary>The game's own screens, opened by its own table.</summary>
public sealed partial class ScreenTests : IDisposable
{
    readonly TestEngine _game = new(realContent: true);
    readonly UINagivator _navigator = new() { NavigatorButtons = new NavigationBar(), SaveOnDestroy = false };

    public ScreenTests()
    {
        Features.Register();
        UISystemLoader.Initialize();
        Globals.LoadPlayerInfo();
        Globals.SetCampaign(Database.AllCampaigns[0], wave: 0, isContinuing: false);
        Scenes.Register("Screens", () => new SceneObject("Screens") { new Canvas("Canvas") { _navigator } });
        // Comes last, so that the table, the player and the campaign are set before the navigator
        // enters a scene.
        Scenes.Open("Screens");
    }

    public void Dispose()
    {
        _game.Dispose();
        UISystemLoader.ReloadConfig(new([]));
    }

    /// <summary>
    /// Needs no steps of its own: the constructor has already loaded the table, and the engine has
    /// collected the errors of that.
    /// </summary>
    [Fact]
    public void Every_row_has_a_screen_and_every_screen_a_row() => Assert.Empty(_game.Errors);

    [Fact]
    public void Every_screen_that_code_asks_for_has_a_row()
    {
        // Reads the game's sources, found relative to the content folder, so the test needs a
        // checkout around it.
        var code = Path.Combine(ContentFolders.Find()[0], "../src/Game");
        var asked = Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories).SelectMany(file => ScreenName().Matches(File.ReadAllText(file))).Select(match => match.Groups[1].Value);
        Assert.DoesNotContain(asked, name => !UISystemLoader.TryGetPath(name, out _, out _));
    }

    [Fact]
    public void Each_opens_and_closes()
    {
        // The names are copied first, so that a template registered while a screen opens can't
        // disturb the loop.
        foreach (var name in Templates.Keys.Where(name => name.StartsWith("Page_") || name.StartsWith("Modal_")).ToArray())
        {
            Assert.True(_navigator.Push(name), name);
            _game.Step(20);
            // Some ask something that has to be answered.
            var isClosable = _navigator.ModalContainer.Modals.Concat(_navigator.PageContainers[0].Pages).SingleOrDefault()?.CloseButton is not null;
            // With no screen or no close button found, Escape is not tried and the navigator
            // closes everything. SingleOrDefault throws if two screens are open, so one left over
            // from an earlier round is noticed too.
            if (isClosable) PressEscape();
            else _ = _navigator.CloseAll();
            _game.Step(20);
            // Looks at the children rather than the lists of open screens, so a screen that left
            // its list but still lies in the scene counts as open.
            Assert.True(!_navigator.ModalContainer.Children.Concat(_navigator.PageContainers[0].Children).OfType<GameScreen>().Any(), $"{name} stays open");
        }
        // Those of a run look for its hero.
        Assert.DoesNotContain(_game.Errors, static error => error != "No player 1!.");
    }

    [Fact]
    public void Escape_closes_nothing_behind_a_curtain()
    {
        _navigator.Push(UINameType.Modal_Infopage);
        _game.Step(20);
        // The curtain lies on a canvas of its own, far above the screens, and covers it all. The
        // first Escape must leave the modal alone, the second, with the curtain gone, must close
        // it.
        var curtain = new Canvas("Advert", 10_000) { new Panel("Curtain", Style.Dim) { Anchor = Anchor.Stretch } };
        Scenes.Persistent.Add(curtain);
        PressEscape();
        Assert.Single(_navigator.ModalContainer.Modals);
        curtain.Destroy();
        PressEscape();
        Assert.Empty(_navigator.ModalContainer.Modals);
    }

    [Fact]
    public void A_shortcut_to_a_closed_place_closes_nothing()
    {
        _navigator.Push(UINameType.Modal_Infopage);
        _game.Step(20);
        var row = new GotoFunctionView();
        row.UpdateInfo(new(FeatureNavigationType.Shop, "", ""), new(FeatureNavigationType.Shop)); // the player isn't at home
        row.OnGotoButtonClicked();
        _game.Step(20);
        Assert.Single(_navigator.ModalContainer.Modals);
    }

    [Fact]
    public void A_confirmation_answers_once_and_goes_even_if_its_answer_opens_another()
    {
        var (yes, no) = (0, 0);
        // The answer pushes another modal while the popup is still closing. The popup must go and
        // the new one must stay.
        ConfirmationPopup.Show("Sure?", "", () => { yes++; _navigator.Push(UINameType.Modal_Infopage); }, () => no++);
        _game.Step(20);
        Find<Button>("POPUP/Continue").Click();
        _game.Step(20);
        Assert.Equal(["Modal_Infopage"], _navigator.ModalContainer.Modals.Select(modal => modal.Name));
        _navigator.PopModal();
        _game.Step(20);
        ConfirmationPopup.Show("Sure?", "", () => yes++, () => no++);
        _game.Step(20);
        // Closing the popup without an answer counts as a no, which gives the one no below.
        Find<Button>("Close").Click();
        _game.Step(20);
        Assert.Empty(_navigator.ModalContainer.Modals);
        Assert.Equal((1, 1), (yes, no));
    }

    [Fact]
    public void Tabs_and_sheets_follow_each_other()
    {
        var sheets = new[] { "Sheet_Shop", "Sheet_Battle", "Sheet_Talent" };
        // Replaces the real table by three bare sheets, so that nothing but the navigation itself
        // is tested.
        UISystemLoader.ReloadConfig(new([.. sheets.Select(sheet => new UIInfo(sheet, sheet, UIType.Sheet))]));
        foreach (var sheet in sheets)
        {
            Templates.Register(sheet, () => new GameScreen(sheet));
            Frame.Run(() => _navigator.SheetContainer.Register(sheet));
        }
        _game.Step(2);
        _navigator.Push("Sheet_Battle");
        _game.Step(20);
        Assert.Equal(["Battle"], WideTabs());
        Find<Toggle>("Shop").Click();
        // The later click has to win although the first transition is unfinished; 40 frames leave
        // time for both.
        Find<Toggle>("Talent").Click(); // while the shop is still sliding in
        _game.Step(40);
        Assert.Equal("Sheet_Talent", _navigator.SheetContainer.ActiveSheet!.Name);
        Assert.Equal(["Talent"], WideTabs());
        _navigator.Push("Sheet_Battle");
        _game.Step(20);
        Find<Toggle>("Talent").Click(); // its toggle must know that it was left
        _game.Step(20);
        Assert.Equal("Sheet_Talent", _navigator.SheetContainer.ActiveSheet.Name);
    }

    /// <summary>
    /// Holds the key for one frame, so that the engine sees it go down, then gives a closing screen
    /// 20 frames to leave.
    /// </summary>
    void PressEscape()
    {
        _game.Engine.Input.Key("Escape", down: true);
        _game.Step();
        _game.Engine.Input.Key("Escape", down: false);
        _game.Step(20);
    }

    /// <summary>
    /// Compares the width exactly, so a tab that is still growing or shrinking is not counted; call
    /// it after the transition has ended.
    /// </summary>
    IEnumerable<string> WideTabs() => _navigator.NavigatorButtons!.GetAllInChildren<NavigationHomeButton>()
        .Where(tab => tab.Toggle.Width == NavigationHomeButton.PREFERED_SELECTED_WIDTH).Select(tab => tab.FeatureName);

    /// <summary>
    /// Accepts subclasses of T and fails the test when nothing of that name and type is in the
    /// scenes.
    /// </summary>
    static T Find<T>(string name) where T : SceneObject => Assert.IsType<T>(Scenes.FindObject(o => o.Name == name && o is T), exactMatch: false);

    /// <summary>
    /// The group holds the bare name: UINameType.Modal_Infopage gives Modal_Infopage.
    /// </summary>
    [GeneratedRegex(@"\bUINameType\.(\w+)")]
    private static partial Regex ScreenName();
}
