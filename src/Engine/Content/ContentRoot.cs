namespace Toybox;

/// <summary>Finds content by key in a few folders. A key is a relative path with forward slashes and never leaves them.</summary>
public sealed class ContentRoot
{
    readonly string[] _folders;

    public ContentRoot(IEnumerable<string> folders) => _folders = [.. folders.Select(Path.GetFullPath)];

    public IReadOnlyList<string> Folders => _folders;

    public string? FindFile(string key, params ReadOnlySpan<string> endings)
    {
        if (!IsSafe(key)) { Log.Error($"[Content] Refused the key \"{key}\": it leaves the content folders"); return null; }
        foreach (var folder in _folders)
        {
            var path = Path.Combine(folder, key);
            if (File.Exists(path)) return path;
            foreach (var ending in endings)
                if (File.Exists(path + ending)) return path + ending;
        }
        return null;
    }

    /// <summary>The files right inside a folder, by name; where two folders have the same one, the first counts.</summary>
    public IReadOnlyList<string> FindFiles(string folder, string ending)
    {
        if (!IsSafe(folder)) { Log.Error($"[Content] Refused the folder \"{folder}\": it leaves the content folders"); return []; }
        return [.. _folders.Select(f => Path.Combine(f, folder)).Where(Directory.Exists)
            .SelectMany(f => Directory.EnumerateFiles(f, "*" + ending))
            .DistinctBy(Path.GetFileName).OrderBy(Path.GetFileName, StringComparer.Ordinal)];
    }

    static bool IsSafe(string key) =>
        key.Length > 0 && !Path.IsPathRooted(key) && !key.Contains('\\') && !key.Contains(':') && !key.Contains('\0') && !key.Split('/').Contains("..");
}
