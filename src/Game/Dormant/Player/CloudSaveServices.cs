using System.Text;

namespace WendleServices;

/// <summary>Keeps records on a server under names. The profile itself lives in this device's files only.</summary>
public static class CloudSaveServices
{
    static readonly SaveLoadManagerMethodJson Json = new();
    static readonly Dictionary<string, object?> _loadedCloudData = [];
    static readonly Dictionary<string, byte[]> _latestSaveData = [];

    static CloudSaveServices() => Engine.Changed += static () =>
    {
        _loadedCloudData.Clear();
        _latestSaveData.Clear();
        (Files, LastSyncTime, InSavingProgress, LatestSavingResult) = (null, default, false, true);
    };

    /// <summary>Null where there is no such service: then nothing is loaded or saved.</summary>
    public static ICloudFiles? Files { get; set; }

    /// <summary>When the last attempt to save ended.</summary>
    public static DateTime LastSyncTime { get; private set; }
    public static bool InSavingProgress { get; private set; }
    public static bool LatestSavingResult { get; private set; } = true;

    /// <summary>Null when it can't be read.</summary>
    public static async Task<object?> LoadCloudSaveFile(string fileName, Type type)
    {
        try
        {
            var content = await Service.Load(fileName);
            Log("Read cloud data");
            return _loadedCloudData[fileName] = Json.Load(type, content);
        }
        catch (Exception error)
        {
            Log($"Unable read cloud data : {error.Message}");
            return null;
        }
    }

    /// <summary>What <see cref="LoadCloudSaveFile"/> has brought; null when it never did.</summary>
    public static object? GetLoadedData(string fileName) => _loadedCloudData.GetValueOrDefault(fileName);
    /// <summary>Forgets what was loaded.</summary>
    public static void Clear() => _loadedCloudData.Clear();

    public static void SaveCloudFile(string fileName, object objectToSave) => Frame.Run(() => Upload(fileName, Json.Save(objectToSave)));
    public static Task SaveCloudFile(string fileName, string dataInStr) => Upload(fileName, Encoding.UTF8.GetBytes(dataInStr));

    public static void DeleteGloudFile(string fileName) => Frame.Run(async () =>
    {
        _loadedCloudData.Remove(fileName);
        // The same content may be saved anew.
        _latestSaveData.Remove(fileName);
        try { await Service.Delete(fileName); }
        catch (Exception error) { Log($"Unable delete cloud data: {error.Message}"); }
    });

    static ICloudFiles Service => Files ?? throw new InvalidOperationException("There is no cloud service");

    // What the server has already isn't sent again.
    static async Task Upload(string fileName, byte[] content)
    {
        InSavingProgress = true;
        try
        {
            if (!_latestSaveData.TryGetValue(fileName, out var latest) || !latest.AsSpan().SequenceEqual(content))
            {
                await Service.Save(fileName, content);
                _latestSaveData[fileName] = content;
                Log("Saved cloud data");
            }
            LatestSavingResult = true;
        }
        catch (Exception error)
        {
            Log($"Unable save cloud data: {error.Message}");
            LatestSavingResult = false;
        }
        finally
        {
            InSavingProgress = false;
            LastSyncTime = NetworkTime.TimeNow;
        }
    }

    static void Log(string message) => Toybox.Log.Info($"[CLOUDSAVE] {message}");
}
