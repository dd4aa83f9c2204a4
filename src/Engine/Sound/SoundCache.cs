using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Keeps made clips in a folder, one file each, named for the clip and for the recipe it came from.</summary>
sealed class SoundCache(string folder)
{
    const int HeaderBytes = 4;
    // What can be made again must not take the last of the disk: saves need it.
    const long LeftFree = 100 << 20;

    bool _hasFailed;

    public bool Has(string name, string key) => File.Exists(PathOf(name, key));

    /// <summary>Null when the clip isn't there as this recipe makes it.</summary>
    public SoundSamples? Read(string name, string key)
    {
        try
        {
            using var file = File.OpenRead(PathOf(name, key));
            Span<byte> header = stackalloc byte[HeaderBytes];
            file.ReadExactly(header);
            var length = file.Length - HeaderBytes;
            if (length <= 0 || header[0] is not (1 or 2) || length % (2 * header[0]) != 0) return null;
            // Straight to its place: a copy of a tune would be tens of megabytes that nobody collects for minutes.
            var samples = new short[length / 2];
            file.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
            return new SoundSamples(samples, header[0]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Replaces what the clip's earlier recipes left, and what a kill has cut short. A full disk costs only the time to make the clip again.</summary>
    public void Write(string name, string key, SoundSamples samples)
    {
        ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(samples.Data.AsSpan()), header = [(byte)samples.Channels, 0, 0, 0];
        try
        {
            Directory.CreateDirectory(folder);
            if (!HasRoom(bytes.Length)) throw new IOException("the disk is nearly full");
            var path = PathOf(name, key);
            AtomicFile.Write(path, bytes, $".{Environment.ProcessId}", header);
            foreach (var file in Directory.GetFiles(folder, $"{name}.*"))
            {
                if (file != path) File.Delete(file);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A hundred clips would say the same.
            if (!Interlocked.Exchange(ref _hasFailed, true)) Log.Warning($"[Sound] Not everything can be kept for the next start: {error.Message}");
        }
    }

    bool HasRoom(int bytes)
    {
        try { return new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace >= bytes + LeftFree; }
        // Folders of other machines lie on no drive.
        catch (ArgumentException) { return true; }
    }

    string PathOf(string name, string key) => Path.Combine(folder, $"{name}.{key}.pcm");
}
