/*
 * Plays real clips through the sound manager and the sound components, then looks at the voices
 * that the audio holds. Place puts a component into the scene so that it lives and is stepped. Tap
 * presses and releases at a point of the canvas and returns the names of the clips which that one
 * tap started.
 */
namespace Game.Tests.Ui;

public sealed class SoundTests : IDisposable
{
    readonly TestEngine _game = new(realContent: true);
    /// <summary>
    /// Initialisers run from top to bottom, so the engine and its content are there when the clip
    /// is looked up.
    /// </summary>
    readonly SoundClip _hit = Ready("Sound_Hit_Soft");

    static SoundClip Ready(string name)
    {
        var clip = Audio.Find(name)!;
        // Makes the sound now, so that the tests begin with a finished clip.
        clip.Make();
        return clip;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Of_many_equal_effects_the_oldest_makes_room()
    {
        // Three equal voices may stay: the fourth makes the first fade out, and within 12 frames,
        // .24 s, it is gone.
        var manager = Place(new SoundManager { NewSoundLogic = true });
        Voice[] hits = [.. Enumerable.Range(0, 4).Select(_ => manager.PlaySound(_hit))];
        Assert.Equal([true, false, false, false], hits.Select(hit => hit.IsFadingOut));
        _game.Step(12);
        Assert.False(hits[0].IsAlive);

        // What is meant to come thick and fast, other tracks, and copies that are not new any more are left alone.
        Voice[] more = [.. Enumerable.Range(0, 5).Select(_ => manager.PlaySound(_hit, new() { FrequentSound = true }))];
        Assert.DoesNotContain(more, hit => hit.IsFadingOut);
    }

    [Fact]
    public void A_clip_rests_for_its_cooldown()
    {
        var manager = Place(new SoundManager { NewSoundLogic = true });
        // The cooldown is .1 s. A second call at once gets the first voice back, one after 3
        // frames (.06 s) gets none, and one after 6 frames (.12 s) starts anew.
        var options = new SoundOptions { MinimalCooldown = .1f };
        var first = manager.PlaySound(_hit, options);
        Assert.Equal(first, manager.PlaySound(_hit, options));
        _game.Step(3);
        Assert.Equal(default, manager.PlaySound(_hit, options)); // the first is too old to stand for it
        _game.Step(3);
        Assert.True(manager.PlaySound(_hit, options).IsAlive);
    }

    [Fact]
    public void Names_without_a_sound_are_silent_and_rest_too()
    {
        DefaultSoundConfig.PlaySound("Sound_Hit_Soft", null, .5f);
        // Falls into the cooldown of half a second, so one voice remains. The unknown name below
        // adds neither a voice nor an error.
        DefaultSoundConfig.PlaySound("Sound_Hit_Soft", null, .5f);
        Assert.Single(Audio.Playing);
        DefaultSoundConfig.PlaySound("Nowhere", null, .5f);
        Assert.Single(Audio.Playing);
        Assert.Null(DefaultSoundConfig.GetSoundData("sound_hit_soft"));
        Assert.Empty(_game.Errors); // nor does the configuration name any that don't exist
    }

    [Fact]
    public void Device_settings_mute_their_tracks()
    {
        // Stored before the manager enters the scene, because it takes them over from there. Sound
        // at 0 mutes effects and interface, and music is muted by a 2 as well; nothing is stored
        // for the master, which stays audible.
        Preferences.Set("system_sound", 0);
        Preferences.Set("system_music", 2);
        Place(new SoundManager());
        _game.Step();
        Assert.Equal([true, true, true, false], new[] { SoundTrack.Sfx, SoundTrack.UI, SoundTrack.Music, SoundTrack.Master }.Select(Audio.IsMuted));
    }

    [Fact]
    public void Buttons_sound_once_and_by_their_own_component_if_they_have_one()
    {
        Place(new SoundManager());
        // The buttons are 200 wide and begin at 0, 300 and 600, so taps at 100, 400 and 700 hit
        // their middles.
        var plain = new Button(Tone.Green) { Size = new(200), Anchor = Anchor.BottomLeft };
        var refusing = new Button(Tone.Green) { Size = new(200), Anchor = Anchor.BottomLeft, X = 300, Components = [new SoundButton { Negative = true, _negativeSoundName = "UI_ButtonClick_Negative" }] };
        var toggle = new Switch { Size = new(200), Anchor = Anchor.BottomLeft, X = 600, Components = [new SoundToggle { _soundName = "UI_Toggle" }] };
        _game.Root.Add(new Canvas("Canvas") { plain, refusing, toggle });
        _game.Step();
        Assert.Equal(["ButtonClickSound"], Tap(100));
        // The button's own component replaces the common click, so a second name here would mean
        // that both had played.
        Assert.Equal(["UI_ButtonClick_Negative"], Tap(400));
        Assert.Equal(["UI_Toggle"], Tap(700));
        Assert.Empty(Tap(700)); // switched off
    }

    string[] Tap(float x)
    {
        // Silences what earlier taps left, so that the result holds the sounds of this tap alone.
        Audio.StopAll();
        var at = _game.Engine.Screen.ToPixels(new(x, 100));
        _game.Engine.Input.Press(at.X, at.Y);
        // Press and release need a frame each to be seen as two events.
        _game.Step();
        _game.Engine.Input.Release(at.X, at.Y);
        _game.Step();
        return [.. Audio.Playing.Select(voice => voice.Clip!.Name)];
    }

    /// <summary>
    /// Returns the component, so that a test can make, place and keep it in one line.
    /// </summary>
    T Place<T>(T component) where T : Component
    {
        _game.Root.Add(new SceneObject { component });
        return component;
    }
}
