/*
 * Writes a small icon package to a temporary folder, laid out as Drawings expects it, and lets a
 * test repaint it.
 */
using Mislaid.ArtPacker;

/// <summary>An icon package of plain squares, in a folder of its own.</summary>
sealed class TinyIcons : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-icons-").FullName;

    public TinyIcons(params string[] names) => Paint("#FF0000", names);

    /// <summary>
    /// Each access makes new Drawings over the folder, so whoever asks after a Paint doesn't get an
    /// object that had read the old colours.
    /// </summary>
    public Drawings Drawings => new(new(_folder));

    /// <summary>
    /// Replaces the whole package, so names that aren't passed are gone afterwards. The rectangle
    /// of 24 by 16 has its centre at 16, 16.
    /// </summary>
    public void Paint(string colour, params string[] names)
    {
        var file = Path.Combine(_folder, "@iconify-json/fluent-emoji/icons.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var icons = names.Select(name => $$"""  "{{name}}": { "body": "<rect x='4' y='8' width='24' height='16' fill='{{colour}}'/>" } """);
        File.WriteAllText(file, $$"""{ "icons": { {{string.Join(',', icons)}} }, "aliases": {} }""");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
