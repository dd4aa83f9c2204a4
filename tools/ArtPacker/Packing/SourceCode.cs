using System.Security.Cryptography;

namespace Mislaid.ArtPacker;

/// <summary>
/// The code that draws, as part of what a picture is made from: whoever changes how something is drawn never has to
/// think of the cache.
/// </summary>
/// <param name="folders">Where it lies: the packer's own, and the engine's, whose paints it shares.</param>
sealed class SourceCode(params string[] folders)
{
    /// <param name="paths">Files, or folders with all that is in them; the first of the <c>folders</c> that has one counts.</param>
    public string Stamp(params IEnumerable<string> paths) =>
        HashFiles(paths.Select(path => folders.Select(folder => Path.Combine(folder, path)).First(Path.Exists)));

    public static string HashFiles(IEnumerable<string> paths)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in paths.SelectMany(Files)) hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..24];
    }

    // The compiler writes files of its own below "obj", others in every clone.
    static IEnumerable<string> Files(string path) =>
        !Directory.Exists(path) ? [path]
        : Directory.EnumerateDirectories(path).Where(d => Path.GetFileName(d) is not ("obj" or "bin")).Order(StringComparer.Ordinal).SelectMany(Files)
            .Concat(Directory.EnumerateFiles(path, "*.cs").Order(StringComparer.Ordinal));
}
