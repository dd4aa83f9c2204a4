using System.Text.RegularExpressions;
using Toybox;

namespace Mislaid.Desktop;

/// <summary>The game's log in a file. The console tells only what is wrong, one line for each.</summary>
sealed partial class LogFile : IDisposable
{
    readonly RotatingFile _file;

    LogFile(string folder)
    {
        _file = new(folder, "mislaid", ".log");
        Log.Written += Write;
    }

    public static LogFile OpenIn(string dataFolder) => new(Path.Combine(dataFolder, "logs"));

    public string Name => _file.Name;

    public void Dispose()
    {
        Log.Written -= Write;
        _file.Dispose();
    }

    /// <summary>The text without the colours and sizes that the game's own log window shows.</summary>
    internal static string Plain(string text) => text.Contains('<') ? Markup().Replace(text, "") : text;

    void Write(LogLevel level, string text)
    {
        text = Plain(text);
        WriteToFile(level, text);
        if (level != LogLevel.Error) return;
        // The terminal may be closed by now, or the disk full to which somebody sends its lines.
        try { Console.Error.WriteLine(text.Split('\n', 2)[0].TrimEnd()); }
        catch (IOException) { }
    }

    /// <summary>For what belongs in the file but would only frighten on the console.</summary>
    public void WriteToFile(LogLevel level, string text) => _file.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {level,-7} {text}");

    [GeneratedRegex("</?(color|size|b|i)(=[^<>]*)?>", RegexOptions.IgnoreCase)]
    private static partial Regex Markup();
}
