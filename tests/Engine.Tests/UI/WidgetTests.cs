/*
 * Drives toggles, buttons, masks, text fields and labels as a player would, through taps and keys,
 * and also from code. Each test builds its widgets on a Canvas, sends input to the engine, and
 * reads the state or the events that come out. Steps pass the time that cooldowns, input and
 * animations need. The last test throws from inside widgets and expects the engine to record the
 * errors and carry on.
 */
using System.Numerics;
using SkiaSharp;
using Toybox;

public class WidgetTests
{
    [Fact]
    public void Toggles_of_a_group_tell_every_change_once()
    {
        using var game = new TestEngine();
        List<string> lines = [];
        var group = new ToggleGroup();
        Toggle Make(string name, bool isOn = false)
        {
            // The initial state is set before the handler is attached, so it writes no line. The
            // list is empty for both calls, so both toggles start at x = 0.
            var toggle = new Toggle(isOn) { Group = group, Rect = new(lines.Count, 0, 100, 100) };
            toggle.Changed += on => lines.Add($"{name} {on}");
            return toggle;
        }
        Toggle a = Make("a", true), b = Make("b");
        // Moves the first toggle aside, so that a tap at 50 meets only b and one at 250 only a.
        a.Rect = new(200, 0, 100, 100);
        game.Root.Add(new Canvas("canvas") { a, b });

        b.IsOn = true;
        b.IsOn = true;
        // The toggle going off reports before the one coming on, and setting b a second time adds
        // nothing.
        Assert.Equal(["a False", "b True"], lines);
        // The one that is on stays on, by tap and by code.
        InputTests.Tap(game, 50, 50);
        b.IsOn = false;
        // Still two lines: a refused change raises no event.
        Assert.Equal((b, 2), (group.Active, lines.Count));
        InputTests.Tap(game, 250, 50);
        Assert.Equal(["b False", "a True"], lines[2..]);
        group.AllowsNone = true;
        InputTests.Tap(game, 250, 50);
        Assert.Null(group.Active);
    }

    [Fact]
    public void A_button_answers_once_within_its_cooldown()
    {
        using var game = new TestEngine();
        List<string?> sounds = [];
        var clicks = 0;
        var button = new Button { Rect = new(0, 0, 100, 100), Cooldown = 1, OnClick = () => clicks++ };
        game.Root.Add(new Canvas("canvas") { button });
        Button.Clicked += b => sounds.Add(b.Sound);
        InputTests.Tap(game, 50, 50);
        InputTests.Tap(game, 50, 50);
        // The second tap falls within the cooldown of one second and gives neither click nor
        // sound.
        Assert.Equal((1, 1), (clicks, sounds.Count));
        game.Step(60);
        InputTests.Tap(game, 50, 50);
        button.Click();
        // Click runs the action at once, even right after a tap, but doesn't raise Clicked: three
        // clicks, two sounds.
        Assert.Equal((3, 2), (clicks, sounds.Count));
        button.Interactable = false;
        // Waits out the cooldown, so that only Interactable can be what stops the next tap.
        game.Step(60);
        InputTests.Tap(game, 50, 50);
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void A_mask_lets_the_pointer_through_its_holes()
    {
        using var game = new TestEngine();
        var clicks = 0;
        var button = new Button { Rect = new(300, 400, 100, 100), OnClick = () => clicks++ };
        var mask = new HighlightMask();
        // The mask comes after the button and so lies over it, taking the first tap.
        game.Root.Add(new Canvas("canvas") { button, mask });
        InputTests.Tap(game, 350, 450);
        Assert.Equal(0, clicks);
        mask.AddHole(new UiRect(0, 0, 50, 50));
        mask.AddHole(button);
        // A hole made for an object is 12 wider on each side: 300 - 12 = 288 and 100 + 2 * 12 =
        // 124.
        Assert.Equal(new UiRect(288, 388, 124, 124), mask.Holes[1]);
        InputTests.Tap(game, 350, 450);
        Assert.Equal(1, clicks);
        Assert.Same(mask, Ui.At(new(600, 600)));
    }

    [Fact]
    public void A_field_takes_the_keys_while_it_has_the_focus()
    {
        using var game = new TestEngine();
        var backs = 0;
        string? sent = null;
        var field = new TextInput("12", numbersOnly: true) { Rect = new(0, 0, 300, 80), MostLetters = 6 };
        field.Submitted += text => sent = text;
        Ui.Back += () => backs++;
        game.Root.Add(new Canvas("canvas") { field });
        var input = game.Engine.Input;
        // Press and release fall in separate frames, so each is seen on its own.
        void Key(string key) { input.Key(key, true); game.Step(); input.Key(key, false); game.Step(); }

        field.Focus();
        Key("End");
        input.Type("3x4");
        game.Step();
        Key("Left");
        Key("Backspace");
        input.Type("99999");
        game.Step();
        // The x is dropped, giving 1234. Left and Backspace remove the 3, and only three of the
        // five nines fit between 12 and 4 before the limit of six letters.
        Assert.Equal(("129994", 129994d), (field.Text, field.Number));
        Key("Escape");
        // Escape submits the text and ends typing; only an Escape with no field in focus counts as
        // Back.
        Assert.Equal(("129994", false, 0), (sent, Ui.IsTyping, backs));
        Key("Escape");
        Assert.Equal(1, backs);
    }

    [Fact]
    public void Labels_follow_the_language_and_their_box_the_text()
    {
        using var game = new TestEngine(realContent: true);
        foreach (var (language, text) in new[] { ("en", "{[0]} coins"), ("de", "Insgesamt {[0]} Goldmünzen") })
        {
            var folder = Directory.CreateDirectory(Path.Combine(game.Content, "texts", language)).FullName;
            File.WriteAllText(Path.Combine(folder, "TEST.json"), $$"""{ "TEST/Price": "{{text}}" }""");
        }
        Label label = new("TEST/Price") { Values = [5] }, asleep = new("TEST/Price") { Active = false };
        game.Root.Add(new Canvas("canvas") { new Column(spacing: 0) { Children = [label, asleep] } });
        game.Step();
        // Both are read before the switch, since the label changes in place.
        var (text1, width) = (label.ShownText, label.Width);
        Texts.Language = "de";
        game.Step();
        asleep.Active = true;
        // The sleeping label missed the switch but shows the new language as soon as it is active.
        // It has no Values, so its placeholder stays as written.
        Assert.Equal(("5 coins", "Insgesamt 5 Goldmünzen", "Insgesamt {[0]} Goldmünzen"), (text1, label.ShownText, asleep.ShownText));
        Assert.True(label.Width > width + 50);
    }

    [Fact]
    public void A_button_that_switches_its_page_off_is_up_again_when_it_returns()
    {
        using var game = new TestEngine();
        var page = new Group("page");
        var button = new Button("Go", Tone.Green) { Rect = new(0, 0, 300, 150), OnClick = () => page.Active = false };
        page.Add(button);
        game.Root.Add(new Canvas("canvas") { page });
        InputTests.Tap(game, 50, 50);
        // The page goes off in the middle of the tap, before the button's rise can play out.
        Assert.False(page.Active);
        game.Step(30);
        page.Active = true;
        game.Step(30);
        // A Sink of zero means that the button isn't left pressed in.
        Assert.Equal(0, button.ContentLook.Sink);
    }

    sealed class Faulty : UiObject
    {
        /// <summary>
        /// Fails in the middle of layout, where an exception could take the other canvases with it.
        /// </summary>
        protected override void OnResized() => throw new InvalidOperationException("resized");
    }

    [Fact]
    public void A_faulty_screen_does_not_end_the_game()
    {
        using var game = new TestEngine(realContent: true);
        var field = new TextInput { Rect = new(0, 0, 300, 80) };
        field.Changed += _ => throw new InvalidOperationException("changed");
        game.Root.Add(new Canvas("first") { new Faulty { Rect = new(0, 0, 10, 10) } });
        game.Root.Add(new Canvas("second", order: 1) { new Panel(static (c, box) => c.Clear(SKColors.Red)) { Anchor = Anchor.Stretch } });
        game.Root.Add(new Canvas("third") { field });
        field.Focus();
        game.Engine.Input.Type("x");
        using var picture = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(picture);
        game.Engine.Draw(canvas);
        game.Step();
        Assert.Equal(SKColors.Red, picture.GetPixel(300, 300));
        // Exactly two errors in this order: the failed resize isn't reported again by the step
        // after the draw.
        Assert.Collection(game.Errors, e => Assert.Contains("resized", e), e => Assert.Contains("changed", e));
    }
}
