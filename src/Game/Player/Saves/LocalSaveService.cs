namespace Game;

/// <summary>
/// Writes and reads the files of the records. A new file is written aside and then takes the old one's place, so a kill
/// at any moment leaves a whole record. Lives on the game's thread; only the encryption and the disk are left to others.
/// </summary>
public class LocalSaveService(string folder, SaveSettings settings)
{
    public const string Record = ".dat";
    const string Aside = ".tmp";

    static Task? _warmUp;

    readonly SaveLoadManagerMethodJsonEncrypted _encrypter = new(settings);
    readonly HashSet<string> _inProgress = [];
    Task _lastWrite = Task.CompletedTask;

    public bool IsInProgress(string fileName) => _inProgress.Contains(fileName);
    public bool IsCompleteAll() => _inProgress.Count == 0;

    /// <summary>Prepares the process's first save, in the background.</summary>
    public void WarmUp(IEnumerable<Type> types) => Frame.Run(() => _warmUp ??= Engine.Current.Background.Run(() => _encrypter.WarmUp(types)));

    /// <summary>The record is written as it is now, whatever happens to it meanwhile. One write of a name at a time.</summary>
    /// <returns>False when it failed; the old file is still there then.</returns>
    public async Task<bool> SaveObjectAsyn(string fileName, object saveData)
    {
        if (!_inProgress.Add(fileName)) throw new InvalidOperationException($"{fileName} is still being written");
        try
        {
            var (aside, record) = (PathOf(fileName + Aside), PathOf(fileName + Record));
            var content = _encrypter.Serialize(saveData);
            // One after another: a thread for each would cost the frame more than the records themselves.
            await (_lastWrite = _lastWrite.ContinueWith(
                _ => AtomicFile.WriteThrough(aside, record, _encrypter.Encrypt(content)), Engine.Current.Background));
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"[LOCALSAVE] '{fileName}' couldn't be written: {error.Message}");
            return false;
        }
        finally
        {
            _inProgress.Remove(fileName);
        }
    }

    /// <summary>A record that can't be read costs only itself: its file is set aside and a new record takes its place.</summary>
    public object LoadObject(string fileName, Type type) =>
        TryRecoverFromTemp(fileName, type) ?? LoadRecord(fileName, type) ?? Activator.CreateInstance(type)!;

    // A kill between the two steps of a write leaves the newest record aside.
    object? TryRecoverFromTemp(string fileName, Type type)
    {
        var aside = PathOf(fileName + Aside);
        if (!File.Exists(aside)) return null;
        if (Read(fileName + Aside, type, out var fault) is { } record)
        {
            File.Move(aside, PathOf(fileName + Record), overwrite: true);
            Log.Info($"[LOCALSAVE] Recovered temp save for: {fileName}");
            return record;
        }
        Log.Warning(fault is null
            ? $"[LOCALSAVE] Temp file for '{fileName}' is empty/corrupt, discarding."
            : $"[LOCALSAVE] Temp file for '{fileName}' is corrupt, discarding. ({fault})");
        try { File.Delete(aside); }
        // The next write replaces it.
        catch (Exception error) when (IsDiskFault(error)) { Log.Warning($"[LOCALSAVE] {error.Message}"); }
        return null;
    }

    object? LoadRecord(string fileName, Type type)
    {
        var file = PathOf(fileName + Record);
        if (!File.Exists(file)) return null;
        if (Read(fileName + Record, type, out var fault) is { } record) return record;
        Log.Error($"[LOCALSAVE] {file} is damaged and lies at {AtomicFile.SetAside(file)} now. {fault}");
        return null;
    }

    // A disk that fails is no damaged record: its error ends the load, and nothing is overwritten.
    object? Read(string fileName, Type type, out string? fault)
    {
        fault = null;
        try
        {
            return SaveLoadManager.Load(type, fileName, folder);
        }
        catch (Exception error) when (!IsDiskFault(error))
        {
            fault = error.Message;
            return null;
        }
    }

    static bool IsDiskFault(Exception error) => error is IOException or UnauthorizedAccessException;
    string PathOf(string fileName) => SaveLoadManager.DetermineSavePath(folder) + fileName;
}
