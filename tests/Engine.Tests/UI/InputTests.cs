/*
 * Feeds presses, moves and releases to the engine's input and checks which object gets them. Pad,
 * Card and Shelf write what they are told into a list, so its order shows how press, drag, drop
 * and click follow one another. Point steps a frame after its event, so that it is handled before
 * the next one comes; the slow frame test feeds several events without a step between them.
 */
using System.Numerics;
using Toybox;

public class InputTests
{
    /// <summary>Catches everything and writes it down.</summary>
    sealed class Pad(string name, List<string> lines) : UiObject(name), IPressHandler, IClickHandler
    {
        public void OnPress(Pointer pointer) => lines.Add(Name + " press");
        public void OnRelease(Pointer pointer) => lines.Add(Name + " release");
        public void OnClick(Pointer pointer) => lines.Add(Name + " click");
    }

    sealed class Card(string name, List<string> lines) : UiObject(name), IDragHandler
    {
        public void OnBeginDrag(Pointer pointer) => lines.Add(Name + " begin");
        /// <summary>
        /// Adds up the pointer's movement, so the card's place tells how much of the way was
        /// counted.
        /// </summary>
        public void OnDrag(Pointer pointer) => Position += pointer.Delta;
        public void OnEndDrag(Pointer pointer) => lines.Add(Name + " end");
    }

    sealed class Shelf(string name, List<string> lines) : UiObject(name), IDropHandler
    {
        public void OnDrop(Pointer pointer) => lines.Add($"{Name} gets {pointer.Dragged!.Name}");
    }

    [Fact]
    public void The_pointer_finds_what_the_eye_sees()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        Pad Make(string name, float x, int? order = null) => new(name, lines) { Rect = new(x, 0, 100, 100), SortingOrder = order };
        // The ghost covers everything but takes no hits, nor does what it holds. The window cuts
        // off its child, which spans 300 to 400, at 350.
        UiObject ghost = new("ghost") { Anchor = Anchor.Stretch, BlocksHits = false }, window = new("window") { Rect = new(300, 0, 50, 100), Clips = true };
        ghost.Add(Make("unreachable", 0));
        window.Add(Make("cut", 0));
        var back = new Canvas("back")
        {
            Make("a", 0), Make("b", 50), new UiObject("picture") { Anchor = Anchor.Stretch },
            window, new Group("dead") { Interactable = false, Children = [Make("asleep", 400)] }, Make("lifted", 600, order: 5),
        };
        var front = new Canvas("front", order: 1) { ghost, new UiObject("wall") { Rect = new(500, 0, 200, 50), TakesHits = true } };
        game.Root.Add(front);
        game.Root.Add(back);
        game.Step();

        string? At(float x, float y) => Ui.At(new(x, game.Engine.Screen.Height - y))?.Name;
        (float X, string? Name)[] expected = [(20, "a"), (70, "b"), (120, "b"), (340, "cut"), (360, null), (450, "asleep"), (550, "wall"), (650, "lifted"), (800, null)];
        // At 70 the later sibling wins; at 120 the picture lets the pointer through; at 550 the
        // wall wins as its canvas is higher; at 650 order 5 beats that canvas's 1.
        foreach (var (x, name) in expected) Assert.Equal((x, name), (x, At(x, 20)));

        // Stops the pointer, but doesn't answer.
        Tap(game, 450, 20);
        Assert.Empty(lines);
        var lifted = (UiObject)back.Find("lifted")!;
        lifted.SortingOrder = null;
        Assert.Equal("wall", At(650, 20));
        // 2 is enough to beat the front canvas's 1, and the change counts without stepping a
        // frame.
        lifted.SortingOrder = 2;
        Assert.Equal("lifted", At(650, 20));
        lifted.Active = false;
        Assert.Equal("wall", At(650, 20));
    }

    [Fact]
    public void A_drag_steals_the_press_and_drops_on_what_lies_below()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var card = new Card("card", lines) { Rect = new(0, 0, 200, 200), Children = [new Pad("pad", lines) { Rect = new(0, 0, 100, 100) }] };
        game.Root.Add(new Canvas("canvas") { new Shelf("shelf", lines) { Rect = new(500, 0, 200, 200) }, card });

        // An unsteady tap is a click.
        Point(game, game.Engine.Input.Press, 50, 50);
        // Six units aren't enough to begin a drag; the 50 units of the next press are.
        Point(game, game.Engine.Input.Move, 56, 50);
        Point(game, game.Engine.Input.Release, 56, 50);
        Assert.Equal(["pad press", "pad release", "pad click"], lines);

        lines.Clear();
        Point(game, game.Engine.Input.Press, 50, 50);
        Point(game, game.Engine.Input.Move, 100, 50);
        Point(game, game.Engine.Input.Move, 550, 50);
        // The card moved by 550 - 50 = 500, so the way that began the drag is counted too.
        Assert.Equal(500, card.Rect.X, 1);
        Point(game, game.Engine.Input.Release, 550, 50);
        // The pad loses its press, without a click, before the card's drag begins. The shelf is
        // found though the card itself now lies over it.
        Assert.Equal(["pad press", "pad release", "card begin", "shelf gets card", "card end"], lines);

        // A window that loses the focus taps nothing.
        lines.Clear();
        Point(game, game.Engine.Input.Press, 550, 50);
        game.Engine.Input.LetGo();
        game.Step();
        Assert.Equal(["pad press", "pad release"], lines);

        // What disappears in the hand is let go.
        lines.Clear();
        // The card now spans 500 to 700 and its pad 500 to 600, so 650 meets the card alone and no
        // pad lines come.
        Point(game, game.Engine.Input.Press, 650, 50);
        Point(game, game.Engine.Input.Move, 700, 50);
        card.Active = false;
        game.Step();
        Assert.Equal(["card begin", "card end"], lines);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void What_a_slow_frame_hides_is_seen_in_its_order()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var card = new Card("card", lines) { Rect = new(0, 0, 200, 200), Children = [new Pad("pad", lines) { Rect = new(0, 0, 200, 200) }] };
        game.Root.Add(new Canvas("canvas") { card, new Pad("other", lines) { Rect = new(300, 0, 200, 200) } });
        game.Step();
        var (input, screen) = (game.Engine.Input, game.Engine.Screen);
        // A flick, all within one frame: neither a press of what it ends on, nor a tap.
        void Feed(Action<float, float> feed, float x) { var at = screen.ToPixels(new(x, screen.Height - 50)); feed(at.X, at.Y); }
        // The events are fed before a frame is stepped, so the input has to keep them in order.
        // The drag goes to the card under the press at 50, and the other pad at 350 hears nothing.
        Feed(input.Press, 50);
        Feed(input.Move, 350);
        Feed(input.Release, 350);
        input.Key("A", true);
        input.LetGo();
        game.Step(3);
        Assert.Equal(["pad press", "pad release", "card begin", "card end"], lines);
        // The key had no release of its own; LetGo has to end it.
        Assert.Equal((300f, false, false), (MathF.Round(card.Rect.X), input.Held, input.IsDown("A")));
    }

    internal static void Tap(TestEngine game, float x, float y)
    {
        Point(game, game.Engine.Input.Press, x, y);
        Point(game, game.Engine.Input.Release, x, y);
    }

    /// <summary>Feeds one pointer event at a point of the canvas, y downwards, and steps a frame.</summary>
    internal static void Point(TestEngine game, Action<float, float> feed, float x, float y)
    {
        // The screen's y grows upwards, so the canvas y is turned over before it becomes pixels.
        var pixels = game.Engine.Screen.ToPixels(new(x, game.Engine.Screen.Height - y));
        feed(pixels.X, pixels.Y);
        game.Step();
    }
}
