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
    public void WarmUp(IEnumerable<Type> types) => Frame.Run(() => _warmUp ??= Task.Run(() => _encrypter.WarmUp(types)));

    /// <summary>The record is written as it is now, whatever happens to it meanwhile. One write of a name at a time.</summary>
    /// <returns>False when it failed; the old file is still there then.</returns>
    public async Task<bool> SaveObjectAsyn(string fileName, object saveData)
    {
        if (!_inProgress.Add(fileName)) throw new InvalidOperationException($"{fileName} is still being written");
        try
        {
            var path = SaveLoadManager.DetermineSavePath(folder) + fileName;
            var content = _encrypter.Serialize(saveData);
            // One after another: a thread for each would cost the frame more than the records themselves.
            await (_lastWrite = _lastWrite.ContinueWith(
                _ => AtomicFile.WriteThrough(path + Aside, path + Record, _encrypter.Encrypt(content)), TaskScheduler.Default));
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
    public object LoadObject(string fileName, Type type)
    {
        var path = SaveLoadManager.DetermineSavePath(folder) + fileName;
        return TryRecoverFromTemp(fileName, path, type) ?? LoadRecord(path + Record, type) ?? Activator.CreateInstance(type)!;
    }

    // A kill between the two steps of a write leaves the newest record aside.
    object? TryRecoverFromTemp(string fileName, string path, Type type)
    {
        if (!File.Exists(path + Aside)) return null;
        if (Read(path + Aside, type, out var fault) is { } record)
        {
            File.Move(path + Aside, path + Record, overwrite: true);
            Log.Info($"[LOCALSAVE] Recovered temp save for: {fileName}");
            return record;
        }
        Log.Warning(fault is null
            ? $"[LOCALSAVE] Temp file for '{fileName}' is empty/corrupt, discarding."
            : $"[LOCALSAVE] Temp file for '{fileName}' is corrupt, discarding. ({fault})");
        File.Delete(path + Aside);
        return null;
    }

    object? LoadRecord(string file, Type type)
    {
        if (!File.Exists(file)) return null;
        if (Read(file, type, out var fault) is { } record) return record;
        Log.Error($"[LOCALSAVE] {file} is damaged and lies at {AtomicFile.SetAside(file)} now. {fault}");
        return null;
    }

    // A disk that fails is no damaged record: its error ends the load, and nothing is overwritten.
    object? Read(string file, Type type, out string? fault)
    {
        fault = null;
        var content = File.ReadAllBytes(file);
        try
        {
            return _encrypter.Load(type, content);
        }
        catch (Exception error)
        {
            fault = error.Message;
            return null;
        }
    }
}
