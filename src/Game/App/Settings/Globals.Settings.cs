namespace Game;

// What the player has chosen for this device. Everything is on until it is switched off.
public static partial class Globals
{
    const float ButtonCooldown = .0333f;

    public static bool ScreenShakeOn { get => IsOn("screen_shake"); set => Switch("screen_shake", value); }
    public static bool HapticOn { get => IsOn("haptic"); set => Switch("haptic", value); }
    public static bool MasterSoundOn { get => IsOn("master_sound"); set => Switch("master_sound", value); }
    public static bool MusicOn { get => IsOn("music"); set => Switch("music", value); }
    /// <summary>Effects and the sounds of the interface.</summary>
    public static bool SoundOn { get => IsOn("sound"); set => Switch("sound", value); }

    /// <summary>The code of the language that texts come in.</summary>
    public static string Language
    {
        get => Texts.Language;
        set
        {
            Texts.Language = value;
            LanguageFontCollection.Default.UseFonts();
        }
    }

    public static void ChangeLanguage(string languageCode) => Language = languageCode;

    public static string GetSystemSaveKey(string key) => "system_" + key;
    public static int GetSavedSystemInt(string key, int defaultValue = 1) => Preferences.GetInt(GetSystemSaveKey(key), defaultValue);
    public static void SaveSystemInt(string key, int value) => Preferences.Set(GetSystemSaveKey(key), value);

    /// <summary>Mutes the tracks that the player has switched off.</summary>
    public static void LoadAudioSettings()
    {
        Audio.Mute(SoundTrack.Master, !MasterSoundOn);
        Audio.Mute(SoundTrack.Music, !MusicOn);
        Audio.Mute(SoundTrack.Sfx, !SoundOn);
        Audio.Mute(SoundTrack.UI, !SoundOn);
    }

    /// <param name="cooldown">Seconds in which the same touch isn't repeated.</param>
    public static void Vibrate(HapticType type, float cooldown = 0)
    {
        if (HapticOn) Haptics.Play(type, cooldown);
    }

    public static void VibrateButton() => Vibrate(HapticType.Selection, ButtonCooldown);

    static bool IsOn(string key) => GetSavedSystemInt(key) == 1;
    static void Switch(string key, bool on) => SaveSystemInt(key, on ? 1 : 0);
}
