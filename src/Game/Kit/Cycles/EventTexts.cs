namespace _Game.Events.Model;

/// <summary>What the timed events remember. It belongs to the profile, so that a kill never leaves a new season with the old one's points.</summary>
public static class EventTexts
{
    static Dictionary<string, string> Saved => Globals.PlayerInfo.PlayerDataSeason.Texts;

    /// <summary>Earlier versions kept it in the preferences.</summary>
    public static string? Find(string key) => Saved.GetValueOrDefault(key) ?? (Preferences.Has(key) ? Preferences.GetText(key) : null);

    public static void Set(string key, string text)
    {
        Saved[key] = text;
        Globals.PlayerInfo.SaveSeason();
    }

    public static void Delete(string key)
    {
        Preferences.Delete(key);
        if (Saved.Remove(key)) Globals.PlayerInfo.SaveSeason();
    }
}
