using System.Text;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Which typefaces the texts take. The two faces are there from the start; a language that needs other letters
/// brings its own typefaces. All texts follow a change by themselves.
/// </summary>
public static class Fonts
{
    static FontTable Table => Engine.Current.Fonts;

    /// <summary>Replaces a face by a file of the content folder "fonts", or, with null, goes back to the game's own.</summary>
    public static void Use(Face face, string? name) => Table.Use(face, name);

    /// <summary>Where to look for letters that a face lacks, in order: names of files in the content folder "fonts".</summary>
    public static void UseFallbacks(params IReadOnlyList<string> names) => Table.UseFallbacks(names);

    /// <summary>Whether texts in this face can show a letter.</summary>
    public static bool Has(Face face, Rune letter) => Table.Find(face, letter) is not null;

    /// <summary>Reads a face and draws letters for nobody, so that their first text costs no more than the next.</summary>
    public static void Prepare(Face face, string letters)
    {
        using var surface = SKSurface.Create(new SKImageInfo(512, 512));
        using var text = new TextBlock(letters, new() { Face = face, Size = 24 }) { Width = 512 };
        text.Draw(surface.Canvas);
    }
}
