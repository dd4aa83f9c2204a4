namespace Mislaid.Desktop;

/// <summary>
/// One game at a time plays on a folder of saves: of two the last to save would win. A second start calls the first
/// one's window instead. The system lets go of the lock however the program ends.
/// </summary>
sealed class SaveFolderLock : IDisposable
{
    const int WindowsSharingViolation = unchecked((int)0x80070020), LinuxWouldBlock = 11, MacWouldBlock = 35;

    readonly FileStream _file;
    readonly string _call;

    /// <summary>The first thing that is written, so it finds out whether the player's folder can be used at all.</summary>
    public SaveFolderLock(string folder)
    {
        _call = Path.Combine(folder, "show-window");
        try
        {
            Directory.CreateDirectory(folder);
            _file = new(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            File.Delete(_call);
        }
        catch (IOException error) when (error.HResult is WindowsSharingViolation or LinuxWouldBlock or MacWouldBlock)
        {
            File.WriteAllText(_call, "");
            throw new StartException($"it is open already on {folder}, and its window comes to the front") { IsSeen = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"nothing can be saved in {folder} ({error.Message})");
        }
    }

    /// <summary>Whether another start has asked for this game's window since the last question.</summary>
    public bool TakeCall()
    {
        if (!File.Exists(_call)) return false;
        File.Delete(_call);
        return true;
    }

    public void Dispose() => _file.Dispose();
}
