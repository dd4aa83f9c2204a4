/*
 * Checks what the engine keeps and reads: preferences, files written whole, content keys, loads
 * and translated texts. A TestEngine stands for one run of the game, and Preferences, Assets and
 * Texts work on the engine that is current, so each test makes one before it uses them. To test a
 * restart, an engine is disposed and another made on the same data folder.
 */
using Toybox;

public class ContentTests
{
    [Fact]
    public void Preferences_survive_and_a_damaged_file_is_set_aside()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-prefs-").FullName;
        // The block ends the first run before the second reads the same folder.
        using (var game = new TestEngine(folder))
        {
            Preferences.Set("name", "Tansy");
            Preferences.Set("coins", 7);
            Preferences.Set("volume", 1f);
        }
        using (var game = new TestEngine(folder))
            Assert.Equal(("Tansy", 7, 1f), (Preferences.GetText("name"), Preferences.GetInt("coins"), Preferences.GetFloat("volume")));

        // The JSON breaks off inside a text. The next start must begin without preferences, log
        // one error and keep these very characters in a .damaged file, where they can still be
        // rescued.
        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{\"name\": \"Tan");
        using (var game = new TestEngine(folder))
        {
            Assert.False(Preferences.Has("name"));
            Assert.Single(game.Errors);
        }
        Assert.Equal("{\"name\": \"Tan", File.ReadAllText(Path.Combine(folder, "preferences.json.damaged")));
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_write_that_fails_takes_no_room()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-write-").FullName;
        // A folder with another folder in it stands where the file should go, so the write can't
        // replace it. Parent leads back from the inner folder to "taken".
        var taken = Directory.CreateDirectory(Path.Combine(folder, "taken", "by a folder")).Parent!.FullName;

        Assert.ThrowsAny<Exception>(() => AtomicFile.Write(taken, [1, 2, 3]));

        // Looks beside the target, where a half-finished temporary file would be left lying.
        Assert.Empty(Directory.GetFiles(folder));
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("../secret")]
    [InlineData("texts/../../secret")]
    [InlineData("/etc/hostname")]
    [InlineData("C:/secret")]
    public void Keys_never_leave_the_content_root(string key)
    {
        using var game = new TestEngine();
        // The file really exists next to the content root, so for "../secret" a null means that
        // the key was refused and not just that nothing was found.
        File.WriteAllText(Path.Combine(game.Content, "..", "secret.json"), "{}");
        Assert.Null(Assets.Text(key));
        Assert.NotEmpty(game.Errors);
    }

    [Fact]
    public void Loads_finish_on_a_later_frame_and_report_what_is_missing()
    {
        using var game = new TestEngine();
        // The provider knows only "there", yet "there.prefab" is found: the ending is cut off
        // before it is asked.
        Assets.Provide<string>(key => key == "there" ? "found" : null);
        var handle = Assets.Load<string>("there.prefab");
        var missing = Assets.Load<string>("nowhere");
        // A load isn't done in the frame that asked for it, even if the value is at hand. Wait
        // gives the value without a step in between.
        Assert.False(handle.IsDone);
        Assert.Equal("found", handle.Wait());
        game.Step(2);
        Assert.Equal((true, "found"), (handle.Succeeded, handle.Result));
        Assert.Equal((true, false, "There is no String \"nowhere\""), (missing.IsDone, missing.Succeeded, missing.Error));
        handle.Release();
        // Releasing a handle again must not count twice. Of the two loads one stays held, the
        // failed one.
        handle.Release();
        Assert.Equal(1, Assets.HeldCount);
    }

    [Fact]
    public void Texts_fall_back_to_english_and_then_to_their_key()
    {
        using var game = new TestEngine();
        // German has only "BAG/Empty", so "BAG/Full" has to come from English, with its arguments
        // filled in. "Coming Soon!" is in neither and comes back as it is.
        foreach (var (language, json) in new[] { ("en", "{\"BAG/Full\": \"Full: {[0]} of {[1]}\", \"BAG/Empty\": \"Empty\"}"), ("de", "{\"BAG/Empty\": \"Leer\"}") })
        {
            Directory.CreateDirectory(Path.Combine(game.Content, "texts", language));
            File.WriteAllText(Path.Combine(game.Content, "texts", language, "BAG.json"), json);
        }
        // All of these are fetched in English. When they are passed to Get after the switch, they
        // come out in German, including the argument inside another text, the capitals and the
        // composed one. The last is spelled like the first but never came from Texts, so it has to
        // stay.
        var kept = new[] { Texts.Get("BAG/Empty"), Texts.Get("BAG/Full", Texts.Get("BAG/Empty"), 9), Texts.Upper("BAG/Empty"), Texts.Compose(() => $"{Texts.Get("BAG/Empty")}!"), "Empty" };
        Texts.Language = "de";
        Assert.Equal(("Leer", "Full: 3 of 9", "Coming Soon!"), (Texts.Get("BAG/Empty"), Texts.Get("BAG/Full", 3, 9), Texts.Get("Coming Soon!")));
        // What a screen got before follows, but not a player's own words.
        Assert.Equal(["Leer", "Full: Leer of 9", "LEER", "Leer!", "Empty"], kept.Select(text => Texts.Get(text)));
    }

    // A countdown shows another one each second, for days.
    [Fact]
    public void Labels_that_are_no_keys_are_forgotten()
    {
        using var game = new TestEngine();
        var before = GC.GetTotalMemory(forceFullCollection: true);
        for (var seconds = 0; seconds < 50_000; seconds++) Texts.Get($"New in <b>{seconds}</b>");
        // Only growth is limited. The collector may also free what was there before, which makes
        // the difference negative, hence the open lower end.
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, 1_000_000);
    }

    // A player's choice counts more than what the system says.
    [Theory]
    [InlineData("", "ja", "ja")]
    [InlineData("", "fr-CA fr en", "fr")]
    [InlineData("", "tlh pt-PT", "pt-BR")]
    [InlineData("", "tlh", "en")]
    [InlineData("de", "ja", "de")]
    [InlineData("tlh", "", "en")]
    public void The_first_language_is_one_that_the_player_reads(string chosen, string readable, string expected)
    {
        // The real content decides which languages there are. "fr-CA" finds fr and "pt-PT" finds
        // pt-BR, "tlh" finds none and is passed over, even as the player's choice, and English is
        // left at the end.
        using var game = new TestEngine(realContent: true);
        if (chosen != "") Preferences.Set("language", chosen);
        // The language is picked when the table is made, so a new one is built after the
        // preference is set. An empty list of readable languages arrives as one empty text,
        // because Split returns that.
        Assert.Equal(expected, new TextTable(Engine.Current.Content, Engine.Current.Preferences, readable.Split(' ')).Language);
    }

    [Fact]
    public void Texts_that_look_like_dates_stay_texts()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-prefs-").FullName;
        // A JSON reader that turns such texts into dates would give them back in another form.
        using (new TestEngine(folder)) Preferences.Set("seen", "2026-03-05T12:00:00");
        using (var game = new TestEngine(folder)) Assert.Equal(("2026-03-05T12:00:00", 0), (Preferences.GetText("seen"), game.Errors.Count));
        Directory.Delete(folder, true);
    }
}
