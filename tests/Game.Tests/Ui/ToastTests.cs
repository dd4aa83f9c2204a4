/*
 * Shows toasts on a canvas of their own and checks how long they stay, where they lie and what
 * sends them away. Each test calls Place once with the settings it needs, then shows messages
 * through the static ToastNotification. Wait turns seconds into frames, and Shown reads the text
 * of the message that is there, whether fully visible or fading.
 */
namespace Game.Tests.Ui;

public sealed class ToastTests : IDisposable
{
    readonly TestEngine _game = new();
    readonly Canvas _canvas = new("Toasts");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void One_at_a_time_for_its_own_seconds()
    {
        Place(new());
        ToastNotification.Show(GameMessageType.Toast, "First", 1);
        // Just past its one second, so the message is in its fade when the next arrives and has to
        // replace it at once.
        Wait(1.05f);
        Assert.Equal("First", Shown); // fading
        ToastNotification.Show(GameMessageType.Toast, "Second");
        Assert.Equal("Second", Shown);
        // With the game's time held, the message must still run out. Shown without seconds of its
        // own, it is there after 2.9 s and gone after 3.4 s.
        using var pause = Time.Hold(this);
        Wait(2.9f); // the fade of the first must not take the second along
        Assert.Equal("Second", Shown);
        Wait(.5f);
        Assert.Null(Shown);
        // Zero seconds mean no end: it stays until it is hidden.
        ToastNotification.Show(GameMessageType.Toast, "Stays", 0);
        Wait(60);
        Assert.Equal("Stays", Shown);
        ToastNotification.HideToast();
        Assert.Null(Shown);
    }

    [Fact]
    public void The_pointer_stops_its_time_and_a_tap_sends_it_away()
    {
        Place(new() { MessageScreenPosition = MessageScreenPosition.Center });
        ToastNotification.Show(GameMessageType.Toast, "Wait", 1);
        var middle = _game.Engine.Screen.ToPixels(_canvas.Size / 2);
        // The pointer rests on the message, which outlasts its one second five times over.
        _game.Engine.Input.Move(middle.X, middle.Y);
        Wait(5);
        Assert.Equal("Wait", Shown);
        _game.Engine.Input.Press(middle.X, middle.Y);
        _game.Step();
        _game.Engine.Input.Release(middle.X, middle.Y);
        _game.Step();
        Assert.Null(Shown);
    }

    /// <summary>
    /// The canvas measures 1080 x 1920 from its lower left corner, so the top right message lies at
    /// 1080 - 20 and 1920 - 40. In the centre the margin has no effect.
    /// </summary>
    [Theory]
    [InlineData(MessageScreenPosition.TopLeft, 20, 1880)]
    [InlineData(MessageScreenPosition.TopRight, 1060, 1880)]
    [InlineData(MessageScreenPosition.BottomCenter, 540, 40)]
    [InlineData(MessageScreenPosition.BottomRight, 1060, 40)]
    [InlineData(MessageScreenPosition.Center, 540, 960)]
    public void It_keeps_its_margin(MessageScreenPosition position, float x, float y)
    {
        Place(new() { MessageScreenPosition = position, Margin = new(20, 40) });
        ToastNotification.Show(GameMessageType.Toast, "Here");
        Assert.Equal(new(x, y), _canvas.Children[0].WorldPosition);
    }

    /// <summary>
    /// The title is tried at two heights near the toast's margin of 150; the message must evade it
    /// in both.
    /// </summary>
    [Theory]
    [InlineData(-220)]
    [InlineData(-60)]
    public void It_leaves_the_title_of_an_open_screen_readable(float y)
    {
        var navigator = new UINagivator { SaveOnDestroy = false };
        Scenes.Register("Screens", () => new SceneObject("Screens") { new Canvas("Canvas") { navigator } });
        Scenes.Open("Screens");
        Place(new() { MessageScreenPosition = MessageScreenPosition.TopCenter, Margin = new(20, 150) });
        var title = new Ribbon("Title") { Anchor = Anchor.Top, Y = y, Size = new(600, 110) };
        Templates.Register("Page_Titled", () => new GameScreen("Page_Titled") { title });
        // Without animation the title is at its final place before the toast looks for room.
        navigator.PageContainers[0].Push("Page_Titled", animate: false);
        _game.Step();
        ToastNotification.Show(GameMessageType.Toast, "Here");
        _game.Step(20);
        Assert.False(((UiObject)_canvas.Children[0]).CanvasBounds.IntersectsWith(title.CanvasBounds));
    }

    /// <summary>
    /// Null when no message is there. Two at once make SingleOrDefault throw, so each use also
    /// checks that there is one at most.
    /// </summary>
    string? Shown => _canvas.Children.Where(message => message.Exists()).Select(message => ((Label)message.Find("Text")!).ShownText).SingleOrDefault();

    void Place(ToastNotification root)
    {
        _canvas.Add(root);
        // Lies among the persistent objects, apart from the scene that a test may open for its
        // screens.
        Scenes.Persistent.Add(_canvas);
    }

    /// <summary>
    /// Rounds because the division of floats may end just below a whole number, and the cast alone
    /// would then lose a frame.
    /// </summary>
    void Wait(float seconds) => _game.Step((int)MathF.Round(seconds / .02f));
}
