using System.Text;
using SkiaSharp;

namespace Toybox;

sealed class FontTable(ContentRoot content)
{
    // A file is read once for the whole process: typefaces never change. The fonts here only answer who has a letter.
    static readonly Dictionary<string, SKFont> Files = [];

    readonly SKFont?[] _faces = new SKFont?[2];
    SKFont[] _fallbacks = [];

    /// <summary>Rises with every change of fonts: texts laid out before are stale.</summary>
    public int Version { get; private set; }

    public SKTypeface this[Face face] => Main(face).Typeface;

    public void Use(Face face, string? name)
    {
        _faces[(int)face] = name is null ? null : Find(name);
        Version++;
    }

    public void UseFallbacks(IEnumerable<string> names)
    {
        _fallbacks = [.. names.Select(Find).OfType<SKFont>()];
        Version++;
    }

    /// <summary>The first typeface that has the letter; without any, the face itself shows its empty box.</summary>
    public SKTypeface For(Face face, Rune letter) => (Find(face, letter) ?? Main(face)).Typeface;

    /// <summary>The same for what stands among Chinese or Japanese signs: the typefaces of these come first.</summary>
    public SKTypeface ForBesideSigns(Face face, Rune letter) => (FindFallback(letter) ?? Find(face, letter) ?? Main(face)).Typeface;

    public SKFont? Find(Face face, Rune letter)
    {
        var own = Main(face);
        if (own.ContainsGlyph(letter.Value)) return own;
        if (FindFallback(letter) is { } other) return other;
        var second = Main(face == Face.Title ? Face.Text : Face.Title);
        return second.ContainsGlyph(letter.Value) ? second : null;
    }

    SKFont? FindFallback(Rune letter)
    {
        foreach (var font in _fallbacks)
            if (font.ContainsGlyph(letter.Value)) return font;
        return null;
    }

    SKFont Main(Face face) => _faces[(int)face] ??= FindByStart(face == Face.Title ? "Lilita" : "Baloo");

    SKFont FindByStart(string name)
    {
        foreach (var file in content.FindFiles("fonts", ".ttf"))
            if (Path.GetFileName(file).StartsWith(name, StringComparison.OrdinalIgnoreCase) && Read(file) is { } font) return font;
        Log.Error($"[Fonts] No usable file \"fonts/{name}*.ttf\" in {string.Join(", ", content.Folders)}");
        return new(SKTypeface.Default);
    }

    SKFont? Find(string name)
    {
        if (content.FindFile("fonts/" + name, ".ttf", ".otf") is { } file) return Read(file);
        Log.Error($"[Fonts] There is no font \"{name}\"");
        return null;
    }

    static SKFont? Read(string file)
    {
        if (Files.TryGetValue(file, out var known)) return known;
        if (SKTypeface.FromFile(file) is { } typeface) return Files[file] = new(typeface);
        Log.Error($"[Fonts] {file} is no font");
        return null;
    }
}
