using System.Security.Cryptography;
using System.Text;

namespace Mislaid.ArtPacker;

/// <summary>Finished work by the hash of what it was made from. It belongs to the user, so that a fresh clone finds it too.</summary>
sealed class ArtCache(string folder)
{
    const long Room = 1 << 30;
    static readonly TimeSpan Refresh = TimeSpan.FromDays(1);

    public static string UserFolder => Path.Combine(
        OperatingSystem.IsWindows() ? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData)
        : OperatingSystem.IsMacOS() ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "Library/Caches")
        : Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache ? cache
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache"), "mislaid-art");

    public static string Hash(params IEnumerable<string> parts) => Hash(Encoding.UTF8.GetBytes(string.Join('\n', parts)));
    public static string Hash(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes))[..24];

    public byte[] Get(string kind, string stamp, Func<byte[]> make)
    {
        if (Find(kind, stamp) is { } known) return known;
        var made = make();
        Put(kind, stamp, made);
        return made;
    }

    public byte[]? Find(string kind, string stamp)
    {
        var file = new FileInfo(Path.Combine(folder, kind, stamp));
        // An empty file is what a power cut leaves of a new one.
        if (file is not { Exists: true, Length: > 0 }) return null;
        if (file.LastWriteTimeUtc < DateTime.UtcNow - Refresh) file.LastWriteTimeUtc = DateTime.UtcNow;
        return File.ReadAllBytes(file.FullName);
    }

    public void Put(string kind, string stamp, byte[] bytes)
    {
        var file = Path.Combine(folder, kind, stamp);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Several packers may run at once: each writes a file of its own, and the last rename wins.
        var aside = $"{file}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
        File.WriteAllBytes(aside, bytes);
        File.Move(aside, file, overwrite: true);
    }

    /// <summary>Keeps the cache below a gigabyte: what nobody has asked for longest goes first.</summary>
    public void Clean()
    {
        var left = Room;
        try
        {
            foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).OrderByDescending(f => f.LastWriteTimeUtc))
                if ((left -= file.Length) < 0) file.Delete();
        }
        catch (FileNotFoundException) { } // Another packer is cleaning: once is enough.
    }
}
