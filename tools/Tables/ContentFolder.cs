namespace Mislaid.Tables;

/// <summary>The folder "content" of the working copy that this program was built in.</summary>
public static class ContentFolder
{
    public static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Mislaid.slnx"))) return Path.Combine(folder.FullName, "content");
        }

        throw new DirectoryNotFoundException("No folder above this program holds Mislaid.slnx.");
    }
}
