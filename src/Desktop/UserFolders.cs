namespace Mislaid.Desktop;

/// <summary>The player's own folders, where each system wants them.</summary>
public static class UserFolders
{
    /// <summary>Saves, settings and the log: ~/.local/share/Mislaid, %LOCALAPPDATA%\Mislaid or ~/Library/Application Support/Mislaid.</summary>
    public static string Data =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Mislaid");

    /// <summary>What can be made again.</summary>
    public static string Cache
    {
        get
        {
            if (OperatingSystem.IsWindows()) return Path.Combine(Data, "Cache");
            var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
            if (OperatingSystem.IsMacOS()) return Path.Combine(home, "Library/Caches/Mislaid");
            return Path.Combine(Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache ? cache : Path.Combine(home, ".cache"), "mislaid");
        }
    }
}
