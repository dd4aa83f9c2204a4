namespace Toybox;

/// <summary>Small values that belong to this device, by key. They survive a kill within a second of their change, or at once after <see cref="Flush"/>.</summary>
public static class Preferences
{
    static PreferenceFile File => Engine.Current.Preferences;

    public static string GetText(string key, string fallback = "") => File.Get(key, fallback);
    public static int GetInt(string key, int fallback = 0) => File.Get(key, fallback);
    public static float GetFloat(string key, float fallback = 0) => File.Get(key, fallback);
    public static void Set(string key, string value) => File.Set(key, value);
    public static void Set(string key, int value) => File.Set(key, value);
    public static void Set(string key, float value) => File.Set(key, value);
    public static bool Has(string key) => File.Has(key);
    public static void Delete(string key) => File.Delete(key);
    public static void Clear() => File.Clear();
    public static void Flush() => File.Flush();
}
