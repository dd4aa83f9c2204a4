/*
 * Names the folders and files of test runs, all under AutomationTest in the data folder, and reads
 * and writes profiles there as JSON. SaveLoadProgress stores recordings through SaveTestProfile,
 * and ToolGlobal loads profiles by bare name through LoadTestProfile. Both methods log and toast
 * the file errors they catch and return null, so a caller has to expect null.
 */
using System.Text.RegularExpressions;
using Game.Combat;
using Newtonsoft.Json;

namespace Game.Testing;

/// <summary>Where test runs find and leave their files: in the player's folder.</summary>
static partial class TestFolders
{
    /// <summary>
    /// 16 * 2^20 = 16,777,216 bytes; a file of just this length is still read.
    /// </summary>
    const long LargestProfile = 16 << 20;

    static readonly SaveLoadManagerMethodJson Json = new();

    public static string Base => Path.Combine(Engine.Current.Options.DataFolder, "AutomationTest");
    public static string Marker => Path.Combine(Base, "autotestOn");
    public static string Profiles => Path.Combine(Base, "TestProfile");
    public static string Reports => Path.Combine(Base, "TestReports");
    public static string ReportName => $"{ToolGlobal.ScenarioName}_{DateTime.UtcNow:yyyy-MM-dd_HH-mm-ss}.csv";

    /// <summary>The path itself, or the first numbered one that is free.</summary>
    public static string GetUniqueFileName(string path)
    {
        // With Profile.json and Profile (1).json taken, the loop ends at Profile (2).json.
        if (!File.Exists(path)) return path;
        var (folder, name, extension) = (Path.GetDirectoryName(path)!, Path.GetFileNameWithoutExtension(path), Path.GetExtension(path));
        for (var n = 1; ; n++)
            if (Path.Combine(folder, $"{name} ({n}){extension}") is var free && !File.Exists(free)) return free;
    }

    /// <returns>Null when there is none, or none that can be played.</returns>
    public static TestProfileData? LoadTestProfile(string profileName)
    {
        // Letters, digits, _, -, parentheses and spaces pass, 1 to 100 of them, so no dot or slash
        // can lead out of Profiles. Numbered names from GetUniqueFileName, such as "Profile (1)",
        // still fit.
        if (!PlainName().IsMatch(profileName)) return Refuse("not the name of a profile");
        var path = Path.Combine(Profiles, profileName + ".json");
        // No message here: ToolGlobal.NewScenarioSetup throws with the scenario's number and the
        // profile's name.
        if (!File.Exists(path)) return null;
        try
        {
            // Checked before ReadAllBytes would bring the whole file into memory.
            if (new FileInfo(path).Length > LargestProfile) return Refuse("too large");
            // Fails for a JSON null as well as for an empty list, so a loaded profile has a first
            // wave for ToolGlobal to start from.
            if (Json.Load(typeof(TestProfileData), File.ReadAllBytes(path)) is not TestProfileData { SaveDatas.Count: > 0 } profile) return Refuse("no waves in it");
            // What the tables don't know any more.
            foreach (var wave in profile.SaveDatas) wave.CombatSaveData.Mend();
            return profile;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            return Refuse(error.Message);
        }

        TestProfileData? Refuse(string why)
        {
            Log.Error($"[Testing] Profile \"{profileName}\": {why}");
            ToastNotification.Show(GameMessageType.Toast, $"TestProfile load failed: {profileName}", 2);
            return null;
        }
    }

    /// <returns>Where it lies, or null.</returns>
    public static string? SaveTestProfile(TestProfileData profile)
    {
        try
        {
            Directory.CreateDirectory(Profiles);
            var path = GetUniqueFileName(Path.Combine(Profiles, "Profile.json"));
            File.WriteAllBytes(path, Json.Save(profile));
            Log.Info($"TestProfile saved: {path}");
            ToastNotification.Show(GameMessageType.Toast, $"TestProfile saved: {Path.GetFileName(path)}", 2);
            return path;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"TestProfile save failed: {error.Message}");
            ToastNotification.Show(GameMessageType.Toast, "TestProfile save failed", 2);
            return null;
        }
    }

    // A row of a scenario names it.
    [GeneratedRegex(@"\A[\w\-() ]{1,100}\z")]
    private static partial Regex PlainName();
}
