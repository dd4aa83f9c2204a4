namespace Toybox;

/// <summary>Where the content lies: beside an installed program, or in the work tree of a built one.</summary>
public static class ContentFolders
{
    // Written by people, then made by the art packer.
    static readonly string[] Places = ["content", "out/art"];

    /// <summary>What <see cref="EngineOptions.ContentFolders"/> wants. Throws when there is no content anywhere.</summary>
    public static string[] Find() => Find(AppContext.BaseDirectory);

    internal static string[] Find(string start)
    {
        for (var folder = start; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, Places[0], "ExcelData")))
                return [.. Places.Select(place => Path.Combine(folder, place)).Where(Directory.Exists)];
        throw new DirectoryNotFoundException($"The game's \"content\" folder is missing: it belongs beside the program in {start}");
    }
}
