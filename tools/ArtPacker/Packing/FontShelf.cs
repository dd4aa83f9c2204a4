using System.Diagnostics;

namespace Mislaid.ArtPacker;

/// <summary>The typefaces of all languages, each with its licence. Apart from the art, so that a new one doesn't have all pictures looked at again.</summary>
sealed class FontShelf(string content, string packer, ArtCache cache)
{
    const string Joiner = "Packing/join-font.cjs", Weight = "800";

    /// <summary>By their files in the game: the file in the package, or the folder of slices to join.</summary>
    static readonly (string File, string Package, string Source)[] Fonts =
    [
        ("LilitaOne", "@expo-google-fonts/lilita-one", "400Regular/LilitaOne_400Regular.ttf"),
        ("Baloo2", "@expo-google-fonts/baloo-2", "800ExtraBold/Baloo2_800ExtraBold.ttf"),
        ("MPlusRounded", "@expo-google-fonts/m-plus-rounded-1c", "800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf"),
        ("ChironGoRound", "@fontsource-variable/chiron-goround-tc", "files"),
    ];

    public Product[] Make()
    {
        var stamp = SourceCode.HashFiles([Path.Combine(content, "package-lock.json"), Path.Combine(packer, Joiner), Path.Combine(packer, "Packing/FontShelf.cs")]);
        return [.. Fonts.SelectMany(font => new[] { Keep(font.File + ".ttf", () => Read(font.Package, font.Source)), Keep(font.File + "-licence.txt", () => Licence(font.Package)) })];

        Product Keep(string file, Func<byte[]> make)
        {
            cache.Get("fonts", $"{stamp}-{file}", () =>
            {
                NpmPackages.Ensure(content);
                return make();
            });
            return new($"fonts/{file}", "fonts", $"{stamp}-{file}");
        }
    }

    byte[] Read(string package, string source)
    {
        var path = Path.Combine(content, "node_modules", package, source);
        return File.Exists(path) ? File.ReadAllBytes(path) : Join(path);
    }

    byte[] Licence(string package)
    {
        var folder = Path.Combine(content, "node_modules", package);
        // Some packages have a licence of their own beside the font's.
        return File.ReadAllBytes(new[] { "LICENSE_FONT", "LICENSE" }.Select(name => Path.Combine(folder, name)).First(File.Exists));
    }

    byte[] Join(string slices)
    {
        var file = Path.GetTempFileName();
        try
        {
            using var node = Process.Start(new ProcessStartInfo("node", [Path.Combine(packer, Joiner), slices, Weight, file]) { WorkingDirectory = content })!;
            node.WaitForExit();
            return node.ExitCode == 0 ? File.ReadAllBytes(file) : throw new ArtException($"Node.js could not join the font in {slices}");
        }
        finally { File.Delete(file); }
    }
}
