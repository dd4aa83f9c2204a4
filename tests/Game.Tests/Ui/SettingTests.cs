/*
 * Opens the settings pages in a fresh scene and checks that what they show, what is stored and
 * what the engine does agree. Open builds the scene with its navigator, pushes a page and returns
 * it once its opening has had time to end. All then collects the controls below it in the order of
 * the tree, which the tests rely on when they compare whole lists.
 */
using Newtonsoft.Json;

namespace Game.Tests.Ui;

public sealed class SettingTests : IDisposable
{
    readonly TestEngine _game = new(realContent: true);

    public SettingTests()
    {
        Features.Register();
        UISystemLoader.Initialize();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Switches_show_what_is_kept_and_act_at_once()
    {
        // Two are switched off beforehand, so that the list shows both states and a click turns
        // each the other way.
        Globals.MusicOn = Globals.HapticOn = false;
        var switches = Open("Page_Setting").GetInChildren<SettingPopup>()!.Object.Children.SelectMany(All<Switch>).ToArray();
        Assert.Equal([true, false, true, true, false], switches.Select(s => s.IsOn));
        foreach (var one in switches) one.Click();
        Assert.Equal([false, true, false, false, true], [Globals.MasterSoundOn, Globals.MusicOn, Globals.SoundOn, Globals.ScreenShakeOn, Globals.HapticOn]);
        // The one switch for sounds mutes two tracks, effects and interface; music was just
        // switched on and is heard.
        Assert.Equal([true, false, true, true], new[] { SoundTrack.Master, SoundTrack.Music, SoundTrack.Sfx, SoundTrack.UI }.Select(Audio.IsMuted));
        // The fallback is 1, so a 0 can come from nowhere but the stored setting.
        Assert.Equal(0, Preferences.GetInt("system_sound", 1));
    }

    [Fact]
    public void The_game_stands_still_until_the_last_popup_is_gone()
    {
        Open("Page_Setting");
        UINagivator.Instance!.Push(SettingPopup_Language.ScreenName);
        _game.Step(30);
        Assert.Equal(0, Time.Scale);
        // One of two pages is gone, but the other still holds the time; it runs again after the
        // second.
        UINagivator.Instance.PopPage();
        _game.Step(30);
        Assert.Equal(0, Time.Scale);
        UINagivator.Instance.PopPage();
        _game.Step(30);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Every_translated_language_can_be_chosen_and_is_kept()
    {
        var options = All<Button>(Open("Page_SettingLanguage")).Where(button => button.Name == "Language").ToArray();
        Assert.Equal(Texts.Languages.Count, options.Length);
        var german = options.Single(option => All<Label>(option).First().ShownText == "Deutsch");
        Assert.False(IsChosen(german));
        german.Click();
        Assert.True(IsChosen(german));
        // The language chosen before has to give up its mark.
        Assert.Single(options, IsChosen);
        Assert.Equal(("de", "de"), (Globals.Language, Preferences.GetText("language")));
        // Nobody closes the page here: the choice itself has to.
        _game.Step(30);
        Assert.Empty(UINagivator.Instance!.PageContainers[0].Pages);

        static bool IsChosen(Button option) => option.Require<SettingLanguageOptionView>().OnState.Active;
    }

    [Fact]
    public void Languages_have_names_and_fonts()
    {
        foreach (var code in Texts.Languages) Assert.True(Texts.Has(LanguageFontCollection.Default.GetTerm(code)), code);
        // The spaces around a name and its case don't count, so " English" is found by "english ";
        // an empty or unknown name gives null.
        var languages = JsonConvert.DeserializeObject<LanguageFontCollection>("""{ "_languageFontPairs": [{ "LanguageName": " English", "Code": "en", "FontAsset": "A" }] }""")!;
        Assert.Equal(["A", "A", null, null], new[] { "english ", "English", "", "Klingon" }.Select(languages.GetFontAsset));
    }

    GameScreen Open(string name)
    {
        Scenes.Register("Test", () => new SceneObject { new Canvas("Canvas") { new UiObject { Anchor = Anchor.Stretch, Components = [new UINagivator { SaveOnDestroy = false }] } } });
        Scenes.Open("Test");
        Assert.True(UINagivator.Instance!.Push(name));
        _game.Step(30);
        return UINagivator.Instance.PageContainers[0].Pages[^1];
    }

    /// <summary>
    /// Yields the object itself before its children, depth first, so First is the topmost match.
    /// </summary>
    static IEnumerable<T> All<T>(SceneObject at) where T : SceneObject => (at is T found ? [found] : Enumerable.Empty<T>()).Concat(at.Children.SelectMany(All<T>));
}
