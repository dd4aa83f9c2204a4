namespace Game;

/// <summary>
/// Writes and reads the files of the records. What is saved together counts whole or not at all: new files are written
/// into a folder of their own, whose renaming is the moment in which all of them count; then each takes the old one's
/// place. A kill in between is made good by the next start. Lives on the game's thread; only the encryption and the disk
/// are left to others.
/// </summary>
public class LocalSaveService(string folder, SaveSettings settings)
{
    public const string Record = ".dat";
    // Earlier versions wrote each record aside by itself.
    const string Aside = ".tmp";
    const string Unfinished = "Unfinished", Finished = "Finished";
    // The records as the last start has read them, or as they were at the end of the last run.
    const string Copies = "Copies";

    static Task? _warmUp;

    readonly SaveLoadManagerMethodJsonEncrypted _encrypter = new(settings);
    bool _hasCopies;

    /// <summary>Records that were damaged or had gone: true for those that a copy has replaced.</summary>
    public Dictionary<string, bool> Damaged { get; } = [];

    /// <summary>Prepares the process's first save, in the background.</summary>
    public void WarmUp(IEnumerable<Type> types) => Frame.Run(() => _warmUp ??= Engine.Current.Background.Run(() => _encrypter.WarmUp(types)));

    /// <summary>The records are written as they are now, whatever happens to them meanwhile. One call at a time.</summary>
    /// <param name="withCopies">Copies the files afterwards.</param>
    /// <exception cref="Exception">Not all of it is in place. What was there before is, or all of the new, so the same or newer records must be saved again.</exception>
    public Task SaveObjectsAsyn(IEnumerable<SaveOrder> orders, bool withCopies)
    {
        var files = orders.Select(order => (Name: order.FileName + Record, Content: _encrypter.Serialize(order.ObjectToSave))).ToList();
        return Engine.Current.Background.Run(() => Write(files, withCopies));
    }

    /// <summary>Puts in place what a kill has left between the two steps of a save. Comes before the first record is loaded.</summary>
    public void FinishLastSave()
    {
        try { MoveIntoPlace(); }
        // The records can be read where they are, and the next save tries again.
        catch (Exception error) when (IsDiskFault(error)) { Log.Warning($"[LOCALSAVE] The last save can't be put in place yet: {error.Message}"); }
    }

    /// <summary>A record that can't be read costs only what is new in it: its file is set aside and its copy takes the place.</summary>
    public object LoadObject(string fileName, Type type) =>
        ReadAside(PathOf(Finished, fileName + Record), type, out _) ?? TryRecoverFromTemp(fileName, type) ?? LoadRecord(fileName, type) ?? Activator.CreateInstance(type)!;

    /// <summary>Also its copy, which would take its place.</summary>
    public void Delete(string fileName)
    {
        SaveLoadManager.DeleteSave(fileName + Record, folder);
        if (File.Exists(PathOf(Copies, fileName + Record))) File.Delete(PathOf(Copies, fileName + Record));
    }

    void Write(List<(string Name, byte[] Content)> files, bool withCopies)
    {
        MoveIntoPlace();
        // Until the first save the files are those that could be read.
        if (!_hasCopies) KeepCopies();
        var unfinished = PathOf(Unfinished);
        try
        {
            Directory.CreateDirectory(unfinished);
            foreach (var (name, content) in files) AtomicFile.WriteToDisk(Path.Combine(unfinished, name), _encrypter.Encrypt(content));
            Directory.Move(unfinished, PathOf(Finished));
        }
        catch
        {
            // A full disk needs the room.
            DropUnfinished();
            throw;
        }
        MoveIntoPlace();
        if (withCopies) KeepCopies();
    }

    void KeepCopies()
    {
        if (!Directory.Exists(PathOf())) return;
        _hasCopies = true;
        try
        {
            foreach (var file in Directory.GetFiles(PathOf(), "*" + Record)) AtomicFile.Write(PathOf(Copies, Path.GetFileName(file)), File.ReadAllBytes(file));
        }
        // The save itself counts more.
        catch (Exception error) when (IsDiskFault(error)) { Log.Warning($"[LOCALSAVE] The records can't be copied: {error.Message}"); }
    }

    void MoveIntoPlace()
    {
        DropUnfinished();
        var finished = PathOf(Finished);
        if (!Directory.Exists(finished)) return;
        foreach (var file in Directory.GetFiles(finished))
        {
            // It is older, and would win at the next start.
            File.Delete(PathOf(Path.ChangeExtension(Path.GetFileName(file), Aside)));
            File.Move(file, PathOf(Path.GetFileName(file)), overwrite: true);
        }
        // Programs that back up a disk leave folders of their own in others.
        Directory.Delete(finished, recursive: true);
    }

    void DropUnfinished()
    {
        if (Directory.Exists(PathOf(Unfinished))) Directory.Delete(PathOf(Unfinished), recursive: true);
    }

    object? TryRecoverFromTemp(string fileName, Type type)
    {
        var aside = PathOf(fileName + Aside);
        if (!File.Exists(aside)) return null;
        var record = ReadAside(aside, type, out var fault);
        try
        {
            if (record is null)
            {
                Log.Warning($"[LOCALSAVE] Temp file for '{fileName}' is empty/corrupt, discarding. ({fault})");
                File.Delete(aside);
            }
            else
            {
                File.Move(aside, PathOf(fileName + Record), overwrite: true);
                Log.Info($"[LOCALSAVE] Recovered temp save for: {fileName}");
            }
        }
        // The next save replaces it.
        catch (Exception error) when (IsDiskFault(error)) { Log.Warning($"[LOCALSAVE] {error.Message}"); }
        return record;
    }

    object? LoadRecord(string fileName, Type type)
    {
        var (file, copy) = (PathOf(fileName + Record), PathOf(Copies, fileName + Record));
        if (File.Exists(file))
        {
            if (Read(() => SaveLoadManager.Load(type, fileName + Record, folder), out var fault) is { } intact) return intact;
            Log.Error($"[LOCALSAVE] {file} is damaged and lies at {AtomicFile.SetAside(file)} now. {fault}");
        }
        // Whoever repairs or cleans a disk may take a single one.
        else if (File.Exists(copy)) Log.Error($"[LOCALSAVE] {file} has gone.");
        else return null;
        var record = ReadAside(copy, type, out _);
        // Needs no room on the disk. The next save makes a new copy.
        if (record is not null) File.Move(copy, file);
        Damaged[fileName] = record is not null;
        return record;
    }

    // A file that was cut off is nothing to worry about here.
    object? ReadAside(string path, Type type, out string? fault)
    {
        fault = null;
        return File.Exists(path) ? Read(() => _encrypter.Deserialize(type, File.ReadAllBytes(path)), out fault) : null;
    }

    // A disk that fails is no damaged record: its error ends the load, and nothing is overwritten.
    static object? Read(Func<object?> read, out string? fault)
    {
        fault = null;
        try
        {
            return read();
        }
        catch (Exception error) when (!IsDiskFault(error))
        {
            fault = error.Message;
            return null;
        }
    }

    static bool IsDiskFault(Exception error) => error is IOException or UnauthorizedAccessException;
    string PathOf(params ReadOnlySpan<string> names) => SaveLoadManager.DetermineSavePath(folder) + Path.Combine(names);
}
