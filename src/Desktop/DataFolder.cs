namespace Mislaid.Desktop;

static class DataFolder
{
    /// <summary>The player's own, where the system keeps such files: ~/.local/share/Mislaid, %LOCALAPPDATA%\Mislaid or ~/Library/Application Support/Mislaid.</summary>
    public static string Default =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Mislaid");
}
