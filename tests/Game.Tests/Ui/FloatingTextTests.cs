/*
 * Drives a FloatingTextSpawner frame by frame and reads the WorldText objects it puts into the
 * tree. Requests enter through damage texts, added-up counts, callouts and UI texts, and the
 * spawner decides in later steps which of them appear, wait, merge or fade. Letters and Shown read
 * the texts in tree order, which the tests use as order of appearance. Hit and New supply the
 * usual request and a fresh source at the origin, so sources crowd one spot unless a test places
 * them.
 */
namespace Game.Tests.Ui;

/// <summary>Which texts show at which moment. A frame is 0.02 s.</summary>
public sealed class FloatingTextTests : IDisposable
{
    readonly TestEngine _game = new();
    /// <summary>
    /// Both intervals lie just under a whole number of frames, so rounding can't delay a text by
    /// one: .09 s is over on the fifth frame (.10 s), .19 s on the tenth (.20 s).
    /// </summary>
    readonly FloatingTextSpawner _spawner = new() { _damageTextMinInterval = .09f, _synercyTextMinInterval = .19f };

    public FloatingTextTests()
    {
        _game.Root.Add(new SceneObject("Texts") { Position = new(50, 50), Components = [_spawner] });
        _game.Step(20); // no channel has to wait for its first text
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Numbers_of_one_channel_follow_each_other_and_the_last_makes_way()
    {
        var unit = New();
        foreach (var text in (string[])["1", "2", "3"]) Hit(unit, text);
        Hit(unit, "other channel", channel: 1);
        // "1" appears in this frame. After four more only .08 s have passed and "2" still waits;
        // the fifth makes it .10 s, past the interval of .09 s. Channel 1 has its own clock and
        // shows its text at once.
        _game.Step();
        Assert.Equal(["1", "other channel"], Shown());
        _game.Step(4);
        Assert.Equal(["1", "other channel"], Shown());
        _game.Step();
        Assert.Equal(["1", "other channel", "2"], Shown());
        Assert.Equal([1, 1, 1], Letters().Select(text => text.Opacity));
        _game.Step(4);
        // "2" has taken over the channel, so "1" fades early, while the text of channel 1, just as
        // old, stays opaque.
        Assert.True(Letters()[0].Opacity < 1);
        Assert.Equal(1, Letters()[1].Opacity); // other channels don't care
        _game.Step(8);
        Assert.Equal(["other channel", "2", "3"], Shown());
        _game.Step(60);
        Assert.Empty(Shown());
    }

    [Fact]
    public void Numbers_of_neighbours_never_read_as_one()
    {
        // Three sources at one point show the same number in the same frame. Side by side they
        // could read as 757575, so they must be stacked more than half a unit apart.
        for (var i = 0; i < 3; i++) _spawner.CreateDamageHealShieldText(New(), "75", new(), 84, default, 1, 0);
        _game.Step();
        float[] heights = [.. Letters().Select(text => text.Object.WorldPosition.Y).Order()];
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > .5f));
    }

    [Fact]
    public void Quick_hits_add_up_and_nothing_of_them_is_lost()
    {
        var unit = New();
        for (var tick = 0; tick < 5; tick++)
        {
            // The hits of one source on one unit come .1 s apart and go into a text that is
            // already showing: 5 * 20 = 100.
            Count("flames", 20);
            _game.Step(5);
        }
        Assert.Equal(["100"], Shown());
        Count("sword", 7);
        Assert.Equal(["100", "7"], Shown());
        // A third and a fourth weapon find no place of their own.
        Count("pen", 30);
        Count("bees", 3);
        // 30 and 3 are added to the texts already there: 100 + 7 + 30 + 3 = 140 in two texts.
        Assert.Equal(140, Shown().Sum(int.Parse));
        Assert.Equal(2, Shown().Length);
        // A number with another sign can't join a plain sum, so it starts a text of its own.
        Count("sword", 50, "!");
        Assert.Equal("!50", Shown()[^1]);

        void Count(string by, float amount, string sign = "") => _spawner.Count(new(unit, by, amount, sign, SKColors.White, 84, FontStyles.None, 1), default);
    }

    [Fact]
    public void Whoever_finds_no_place_for_a_number_shows_it_later()
    {
        // All stand in one spot, which has few places.
        var units = Enumerable.Range(1, 8).Select(_ => New()).ToArray();
        // The amounts run from 1 to 8, so each unit has a text of its own and the distinct texts
        // seen later count the units served.
        for (var i = 0; i < units.Length; i++) _spawner.Count(new(units[i], "sword", i + 1, "", SKColors.White, 84, FontStyles.None, 1), default);
        Assert.True(Shown().Length < units.Length);
        var seen = new HashSet<string>();
        // Texts come and go during these 6 s, so they are collected in each frame; no single
        // moment shows all eight.
        for (var step = 0; step < 300; step++)
        {
            seen.UnionWith(Shown());
            _game.Step();
        }
        Assert.Equal(units.Length, seen.Count);
        Assert.Empty(Shown());
    }

    [Fact]
    public void The_dead_fall_silent_but_what_floats_finishes()
    {
        var unit = New();
        Hit(unit, "shown");
        // This one is queued behind the interval when its unit dies. It would be due after .1 s,
        // so its absence after .4 s shows that the queue was dropped.
        Hit(unit, "never");
        _game.Step();
        unit.Destroy();
        _game.Step(20);
        Assert.Equal(["shown"], Shown());
        _game.Step(40);
        Assert.Empty(Shown());

        var other = New();
        Hit(other, "shown");
        Hit(other, "dropped");
        _game.Step();
        // Clearing the queue of a living unit has the same effect as its death: what waits is
        // gone, what floats stays.
        _spawner.RemoveAllRemainTextInQueue(other);
        _game.Step(20);
        Assert.Equal(["shown"], Shown());
    }

    [Fact]
    public void Few_callouts_begin_in_one_frame_the_youngest_gears_first()
    {
        SceneObject[] gears = [.. Enumerable.Range(0, 7).Select(_ => New())];
        for (var i = 0; i < gears.Length; i++) _spawner.CreateSynercyText(gears[i], $"{i}", default);
        // Gear 6 has two requests, and the second must wait out the .19 s between callouts of one
        // source.
        _spawner.CreateSynercyText(gears[6], "second", default);
        _game.Step();
        // Three callouts begin per frame, beginning with the gear made last: 6, 5, 4, then 3, 2,
        // 1, then 0.
        Assert.Equal(["6", "5", "4"], Shown());
        _game.Step();
        Assert.Equal(["6", "5", "4", "3", "2", "1"], Shown()); // the one that waits takes nobody's place
        _game.Step();
        Assert.Equal("0", Shown()[^1]);
        _game.Step(42);
        float[] heights = [.. Letters().Select(text => text.Object.WorldPosition.Y).Order()];
        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > .5f)); // nobody covers another

        _spawner.DestroyAllSynercyTextFromSource(gears[5]);
        // A source that never had a callout is accepted and changes nothing.
        _spawner.DestroyAllSynercyTextFromSource(New());
        Assert.DoesNotContain("5", Shown());
        _spawner.DestroyAllSynercyTexts();
        _game.Step(20);
        Assert.Empty(Shown());
        // Removing the callouts of a source doesn't mute it: gear 5 can speak again.
        _spawner.CreateSynercyText(gears[5], "again", default);
        _game.Step();
        Assert.Equal(["again"], Shown());
        _game.Step(60);
        Assert.Empty(Shown());
    }

    [Fact]
    public void A_pooled_callout_gets_its_own_colour_back()
    {
        _spawner.CreateSynercyText(New(), "red", default, color: SKColors.Red);
        _game.Step();
        Assert.Equal(SKColors.Red, Letters()[0].Style.Color);
        // The red text is removed first, so that the next request can reuse its object. Given no
        // colour, that request must set the usual one and not keep the red.
        _spawner.DestroyAllSynercyTexts();
        _spawner.CreateSynercyText(New(), "usual", default);
        _game.Step();
        Assert.Equal(Palette.GoldLight, Letters()[0].Style.Color);
    }

    [Fact]
    public void Texts_stand_where_their_source_does()
    {
        var widget = new UiObject("Widget") { Size = new(100), Position = new(300, 200) };
        _game.Root.Add(new Canvas("Canvas") { widget });
        // For a source on a canvas the position is in canvas units and is divided by
        // Camera.CanvasUnits to reach the world. For a source in the world it is taken as it is,
        // without its z.
        _spawner.CreateUiText(widget, "over the widget", new(widget.Middle, 0), SKColors.White, variant: 7);
        _spawner.CreateUiText(New(), "in the world", new(3, 2, -1), SKColors.White, variant: 1);
        _spawner.CreateDamageHealShieldText(widget, "+7", new(), 36, new(widget.Middle, 0), 1, 0);
        _game.Step();
        var texts = Letters();
        // It has begun to rise.
        Assert.Equal(0, Vector2.Distance(widget.Middle / Camera.CanvasUnits, texts.Single(text => text.Text == "+7").Object.WorldPosition), .5f);
        Assert.Equal(widget.Middle / Camera.CanvasUnits, texts.Single(text => text.Text == "over the widget").Object.WorldPosition);
        Assert.Equal(new(3, 2), texts.Single(text => text.Text == "in the world").Object.WorldPosition);
        // The switch silences sources on a canvas; a number over an object in the world still
        // appears.
        _spawner.ShowUiText = false;
        _spawner.CreateDamageHealShieldText(widget, "dropped", new(), 36.5f, default, 1, 0);
        _spawner.CreateDamageHealShieldText(New(), "even", new(), 36.5f, default, 1, 0);
        _game.Step();
        Assert.DoesNotContain("dropped", Shown());
        // Sizes become whole numbers: 36.5 is shown as 36.
        Assert.Equal(36, Letters().Single(text => text.Text == "even").Style.Size);
    }

    void Hit(SceneObject unit, string text, int channel = 0) => _spawner.CreateDamageHealShieldText(unit, text, new(), 36, default, 1, channel);

    SceneObject New()
    {
        var made = new SceneObject("Source");
        _game.Root.Add(made);
        return made;
    }

    /// <summary>
    /// Read anew on each call, because texts enter and leave the tree with every step.
    /// </summary>
    List<WorldText> Letters() => [.. _game.Root.GetAllInChildren<WorldText>()];
    string[] Shown() => [.. Letters().Select(text => text.Text)];
}
