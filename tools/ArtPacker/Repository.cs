namespace Mislaid.ArtPacker;

static class Repository
{
    /// <summary>The checkout in which this program was built, or null.</summary>
    public static string? Find()
    {
        var folder = AppContext.BaseDirectory;
        while (folder is not null && !File.Exists(Path.Combine(folder, "Mislaid.slnx"))) folder = Path.GetDirectoryName(folder);
        return folder;
    }
}
