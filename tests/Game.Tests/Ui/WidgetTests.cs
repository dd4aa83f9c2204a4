/*
 * Tries small widgets and button behaviours on one canvas, with clicks, raw presses and a clock
 * that moves by whole frames. Place wraps a component in a button on that canvas, while Press and
 * Release send pointer input at a canvas point. Callbacks write words into the shared list _told,
 * so that its content shows which of them ran, how often and in what order. Many tests interrupt
 * an animation on purpose and then check that the state at rest is right.
 */
namespace Game.Tests.Ui;

public sealed class WidgetTests : IDisposable
{
    readonly TestEngine _game = new();
    readonly Canvas _canvas = new("Canvas");
    readonly List<string> _told = [];

    public WidgetTests() => _game.Root.Add(_canvas);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_condition_decides_what_a_click_does()
    {
        // Three clicks, two answers: without a condition the click succeeds, with one that is
        // false it fails, and when not interactable it does neither.
        var may = false;
        var decider = new AnimatedButton { Success = () => _told.Add("yes"), Failure = () => _told.Add("no") };
        var button = Place(decider);
        button.Click();
        decider.Condition = new(() => may);
        button.Click();
        decider.Interactable = false;
        button.Click();
        Assert.Equal(["yes", "no"], _told);
    }

    [Fact]
    public void What_is_hidden_while_it_appears_answers_no_taps()
    {
        var group = new Group("Buttons") { Alpha = 0 };
        _canvas.Add(group);
        group.ShowWithTween(.2f);
        _game.Step(5);
        // Showing takes 10 frames and is broken off after 5. Its end must not come later and make
        // the hidden group take taps again.
        group.HideWithTween(.2f);
        _game.Step(30);
        Assert.Equal((0, false, false), (group.Alpha, group.Interactable, group.BlocksHits));
        group.ShowWithTween(.2f);
        _game.Step(30);
        Assert.Equal((1, true, true), (group.Alpha, group.Interactable, group.BlocksHits));
    }

    [Fact]
    public void A_button_nods_once_and_then_acts()
    {
        var nod = new UIButtonAnimationEvent { Success = () => _told.Add("done") };
        var button = Place(nod);
        // The nod has to run while the game's time is held, as on a pause screen.
        using var pause = Time.Hold(this);
        nod.DoSuccess();
        // Comes during the first nod and must be ignored, or "done" would be told twice.
        nod.DoSuccess();
        _game.Step(5);
        Assert.Empty(_told);
        _game.Step(10);
        Assert.Equal(["done"], _told);
        Assert.Equal(Vector2.One, button.Scale);
        nod.DoSuccess();
        // Going inactive cuts the nod short. The next one must neither be refused nor start from a
        // half-changed scale.
        button.Active = false;
        button.Active = true;
        nod.DoSuccess(); // the guard went with the old life
        _game.Step(15);
        Assert.Equal(Vector2.One, button.Scale);
    }

    [Fact]
    public void An_answer_that_interrupts_another_leaves_the_button_where_it_was()
    {
        var button = Place(new AnimatedButton());
        button.Position = new(200, 300);
        Func<Button, Tween>[] answers = [ButtonExtensions.DoFailureAnimation, ButtonExtensions.DoClickAnimation, ButtonExtensions.DoSuccessAnimation, ButtonExtensions.DoClickAnimation];
        // Each answer begins 3 frames into the one before. If one took the button's momentary
        // place or size for its resting state, the button would end shifted or scaled.
        foreach (var answer in answers)
        {
            answer(button);
            _game.Step(3);
        }
        _game.Step(15);
        Assert.Equal((new Vector2(200, 300), Vector2.One), (button.Position, button.Scale));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(30)] // longer than the panel takes to shrink
    public void The_button_of_a_panel_opens_and_closes_it_however_long_the_tap(int frames)
    {
        var panel = new UiObject("Panel") { Active = false };
        var owner = new AutoHideViaTapPanel { DescriptionPanel = panel };
        _canvas.Add(panel);
        var button = Place(owner);
        (button.Size, button.Anchor, button.OnClick) = (new(200), Anchor.BottomLeft, owner.ToggleDescriptionPanel);
        // The press on the button must not count as a tap beside the panel. If it did, the second
        // round would close the panel on the press and the click on release would open it again.
        foreach (var isOpen in (bool[])[true, false, true])
        {
            Press(new(100));
            _game.Step(frames);
            Release(new(100));
            _game.Step(20);
            Assert.Equal(isOpen, panel.Active);
        }
        // Far from the button, which covers the lower left 200 x 200, so here the press alone
        // closes the panel.
        Press(new(900));
        _game.Step(20);
        Assert.False(panel.Active);
    }

    [Fact]
    public void A_panel_that_a_press_opens_survives_it()
    {
        var panel = new UiObject("Panel") { Active = false };
        var owner = new AutoHideViaTapPanel { DescriptionPanel = panel };
        _canvas.Add(panel);
        var button = Place(owner);
        (button.Size, button.Anchor) = (new(200), Anchor.BottomLeft);
        var finger = new PointerEvents();
        // Opens the panel in the middle of the very press that hides panels on a tap elsewhere;
        // that press must not close it again.
        finger.Pressed += _ => owner.ShowDescriptionPanel();
        button.Add(finger);
        Press(new(100));
        _game.Step(20);
        Assert.True(panel.Active);
    }

    [Fact]
    public void A_hasty_finger_acts_once()
    {
        var guard = new CooldownButton();
        var button = Place(guard);
        // This listener throws and the next removes itself while the list is being run; the last
        // must be called all the same.
        guard.AddListener(() => throw new InvalidOperationException("broken"));
        // Declared before it is assigned, because the lambda has to name itself to be removed.
        Action once = null!;
        once = () => { _told.Add("once"); guard.RemoveListener(once); };
        guard.AddListener(once);
        guard.AddListener(() => _told.Add("always"));
        button.Click();
        _game.Step(5);
        // Comes 5 frames after the first click, before the listeners have run, and must not add a
        // second call. By frame 9 they have run once.
        button.Click();
        Assert.Empty(_told);
        _game.Step(4);
        Assert.Equal(["once", "always"], _told); // whatever the others did
        Assert.Single(_game.Errors);
        _game.Step(8);
        using (Time.Hold(this))
        {
            button.Click();
            _game.Step(20);
            Assert.Equal(2, _told.Count); // the game stands still
        }
        // The click made during the pause is not lost: its listeners run once time goes on, now
        // without the one that removed itself.
        _game.Step(9);
        Assert.Equal(["once", "always", "always"], _told);
        _game.Step(9);
        button.Click();
        // A click still waiting for its listeners dies with the button, so the count stays at 3.
        button.Destroy();
        _game.Step(20);
        Assert.Equal(3, _told.Count);
    }

    [Fact]
    public void Frames_play_once_return_to_the_base_and_tell_their_end()
    {
        Sprite[] frames = [.. new[] { "soft-dot", "soft-disc", "soft-ring", "soft-spark" }.Select(SoftSprites.Find)];
        var renderer = new SpriteRenderer { Sprite = frames[0] };
        var player = new SpriteMultiplierAnimation { OnStopppedEvent = () => _told.Add("end") };
        _game.Root.Add(new SceneObject { renderer, player });
        // At 25 pictures a second each one lasts .04 s, two engine frames. The rate of 0 that
        // follows must not stop the player or make it divide by zero.
        player.SetAnimationFrameRate(25);
        player.SetAnimationFrameRate(0);
        // The null is passed over, so three pictures take 6 of the 8 frames and the rest show the
        // base again.
        player.AddMultiplierSprites([frames[1], null, frames[2], frames[3]]);
        player.Play();
        var seen = new List<string>();
        for (var i = 0; i < 8; i++)
        {
            seen.Add(renderer.Sprite!.Key);
            _game.Step();
        }
        // Distinct keeps the order of first appearance, so this checks the sequence and not the
        // length of each picture.
        Assert.Equal(["soft-disc", "soft-ring", "soft-spark", "soft-dot"], seen.Distinct());
        // The player has already ended by itself, so this Stop tells nothing. The second "end"
        // comes from going inactive while playing.
        player.Stop();
        player.Play();
        player.Object.Active = false;
        Assert.Equal(["end", "end"], _told);
        Assert.False(player.IsPlaying());
    }

    [Fact]
    public void A_copied_place_lies_exactly_over_its_model()
    {
        // The model stretches with a parent at half scale, while the copy lies directly on the
        // canvas. Its height of 80 must therefore come out as 40 there; copying the plain numbers
        // would not do.
        var inner = new UiObject { Anchor = Anchor.StretchTop, Height = 80, Y = -20 };
        _canvas.Add(new UiObject { Size = new(400), Scale = new(.5f), Position = new(100, 50), Children = [inner] });
        var flying = new UiObject();
        _canvas.Add(flying);
        RectTransformExtension.Copy(flying, inner);
        Assert.Equal(inner.CanvasBounds, flying.CanvasBounds);
    }

    /// <summary>
    /// Takes canvas points and sends pixels. It steps no frame, so the caller decides how long the
    /// finger stays down.
    /// </summary>
    void Press(Vector2 at)
    {
        at = _game.Engine.Screen.ToPixels(at);
        _game.Engine.Input.Press(at.X, at.Y);
    }

    void Release(Vector2 at)
    {
        at = _game.Engine.Screen.ToPixels(at);
        _game.Engine.Input.Release(at.X, at.Y);
    }

    Button Place(Component component)
    {
        // The component is in the button before the button joins the canvas, so it starts with its
        // button around it.
        var button = new Button(Tone.Green) { Components = [component] };
        _canvas.Add(button);
        return button;
    }
}
