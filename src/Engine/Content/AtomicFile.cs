namespace Toybox;

/// <summary>Writes files so that a kill at any moment leaves the old or the new content, never a mixture.</summary>
public static class AtomicFile
{
    /// <param name="temporaryEnding">Of the file that takes the bytes first. It stays behind after a kill.</param>
    /// <param name="head">Stands before the others in the file.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, string temporaryEnding = ".tmp", ReadOnlySpan<byte> head = default)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var aside = path + temporaryEnding;
        try
        {
            WriteToDisk(aside, bytes, head);
            File.Move(aside, path, overwrite: true);
        }
        catch
        {
            // On a full disk it would take the room that the next save needs.
            File.Delete(aside);
            throw;
        }
    }

    /// <summary>The plain first half, for whoever gives several files their places together: when it returns, the disk has the bytes.</summary>
    public static void WriteToDisk(string path, ReadOnlySpan<byte> bytes, ReadOnlySpan<byte> head = default)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(head);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Moves an unreadable file out of the way, so that nothing overwrites what may still be rescued.</summary>
    /// <returns>Where it lies now.</returns>
    public static string SetAside(string path)
    {
        var to = $"{path}.damaged";
        for (var i = 2; File.Exists(to); i++) to = $"{path}.damaged{i}";
        File.Move(path, to);
        return to;
    }
}
