/*
 * Builds the settings popup for the home and for a run from one shared card, to which the home
 * adds further elements. Each switch gets a getter and a setter over Globals, and SettingToggle
 * carries the values between them. The setters for sound also apply the mutes. As a PausePopup,
 * the component holds time while it is enabled.
 */
namespace Game.Combat;

/// <summary>What the player can set: each switch takes effect at once and is kept on this device.</summary>
public sealed class SettingPopup : PausePopup
{
    public static void OnOffMasterSound(bool on)
    {
        Globals.MasterSoundOn = on;
        // Must follow the assignment, since it reads the saved settings back to decide which
        // tracks to mute.
        Globals.LoadAudioSettings();
    }

    public static void OnOffMusic(bool on)
    {
        Globals.MusicOn = on;
        Globals.LoadAudioSettings();
    }

    /// <summary>The sounds of the game and of its buttons.</summary>
    public static void OnOffSound(bool on)
    {
        Globals.SoundOn = on;
        // Mutes or opens two tracks, Sfx and UI, as both follow this one setting.
        Globals.LoadAudioSettings();
    }

    public static void OnOffScreenShake(bool on) => Globals.ScreenShakeOn = on;

    /// <summary>
    /// SettingToggle calls this before PlayHaptic, so switching haptics on asks for a touch at
    /// once, and switching them off asks for none.
    /// </summary>
    public static void OnOffHaptic(bool on) => Globals.HapticOn = on;

    /// <summary>The touch that goes with every switch.</summary>
    public static void PlayHaptic(bool on) => Globals.VibrateButton();

    internal static SceneObject BuildInRun() => Build(nameof(UINameType.Page_GameplaySettingPopup));

    /// <summary>
    /// The elements after the name land below the switches in the order given here.
    /// </summary>
    internal static SceneObject BuildAtHome() => Build(nameof(UINameType.Page_Setting),
        new Row(spacing: Style.Gap)
        {
            Anchor = Anchor.StretchTop, Height = 104,
            Children =
            [
                new Button("SETTING/Rate", Tone.Gold) { Anchor = Anchor.Stretch, Components = [new RateButton()] },
                new Button("SETTING/Support", Tone.Sky) { Anchor = Anchor.Stretch, Components = [new SupportButton()] },
            ],
        },
        new Button("SETTING/Consent", Tone.Plum, Style.Caption) { Anchor = Anchor.StretchTop, Height = 84, Components = [new WithdrawConsentButton()] },
        new Label("SETTING/Version", Style.Small) { Components = [new AppVersionText()] }, PlayerId());

    /// <summary>Support asks for it. A tap copies it.</summary>
    static Button PlayerId()
    {
        var id = new Label("", Style.Small with { Size = Style.SmallestText }) { Anchor = Anchor.Stretch, Wraps = false };
        var button = new Button { Name = "PlayerId", Anchor = Anchor.StretchTop, Height = 44, Children = [id] };
        // The component gets both the label that shows the id and the button that copies it.
        button.Add(new PlayerIdText { Text = id, CopyButton = button });
        return button;
    }

    static Popup Build(string name, params UiObject[] more)
    {
        // Made before the card, because the card's close action must name this very component to
        // the navigator.
        var popup = new SettingPopup();
        var card = new PopupCard("SETTING/Title", close: () => UINagivator.Instance?.Close(popup)) { Spacing = 26 };
        card.Add(new Column(spacing: 14)
        {
            Anchor = Anchor.StretchTop,
            Children =
            [
                new SettingRow("speaker-high-volume", "SETTING/MasterSound", Switch(() => Globals.MasterSoundOn, OnOffMasterSound)),
                new SettingRow("musical-note", "SETTING/Music", Switch(() => Globals.MusicOn, OnOffMusic)),
                new SettingRow("bell", "SETTING/Sound", Switch(() => Globals.SoundOn, OnOffSound)),
                new SettingRow("collision", "SETTING/ScreenShake", Switch(() => Globals.ScreenShakeOn, OnOffScreenShake)),
                new SettingRow("mobile-phone", "SETTING/Haptic", Switch(() => Globals.HapticOn, OnOffHaptic), note: Haptics.Device is null ? "SETTING/Haptic_NoDevice" : ""),
                new SettingRow("globe-showing-europe-africa", "SETTING/Language", SettingPopup_Language.BuildOpener()),
            ],
        });
        foreach (var element in more) card.Add(element);
        return new Popup(name, card) { popup };
    }

    /// <summary>
    /// The getter is read here for the first look and again by SettingToggle on every update, so it
    /// should stay cheap. The setter runs only when the player switches.
    /// </summary>
    static Switch Switch(Func<bool> isOn, Action<bool> onSwitched) => new(isOn()) { Components = [new SettingToggle(isOn, onSwitched)] };
}
