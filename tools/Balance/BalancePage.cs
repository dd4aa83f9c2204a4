/*
 * Replaces one report's chapter in a Markdown page and leaves the others as they are, after
 * finding the project's folder by walking up from the program.
 */
namespace Mislaid.Balance;

/// <summary>The page docs/balance.md, of which each report writes one chapter.</summary>
static class BalancePage
{
    /// <summary>The project's folder.</summary>
    public static string Root
    {
        get
        {
            var folder = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(folder, "Mislaid.slnx"))) folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The project's folder isn't above this program");
            return folder;
        }
    }

    public static void Replace(string title, string text)
    {
        var path = Path.Combine(Root, "docs", "balance.md");
        var page = File.ReadAllText(path);
        var heading = $"# {title}\n";
        var start = page.IndexOf(heading, StringComparison.Ordinal);
        // A title that isn't on the page yet is added at its end, after one more line break; the
        // new start is then the page's new length.
        if (start < 0) (page, start) = (page + "\n", page.Length + 1);
        // Only a heading with a single # ends the chapter, so deeper ones belong to it.
        var end = page.IndexOf("\n# ", start, StringComparison.Ordinal);
        File.WriteAllText(path, $"{page[..start]}{heading}\n{text.TrimEnd()}\n{(end < 0 ? "" : page[end..])}");
    }
}
