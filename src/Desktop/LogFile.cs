using System.Text.RegularExpressions;
using Toybox;

namespace Mislaid.Desktop;

/// <summary>The game's log on the console and in a file. Each start begins a new file; it has a limit, and a few old ones are kept.</summary>
sealed partial class LogFile : IDisposable
{
    const int OldFiles = 4;
    const long MostBytes = 2_000_000;

    readonly string _folder;
    readonly Lock _gate = new();
    StreamWriter? _file;

    LogFile(string folder)
    {
        _folder = Directory.CreateDirectory(folder).FullName;
        _file = OpenNext();
        Log.Written += Write;
    }

    /// <summary>The first thing that is written, so it finds out whether the player's folder can be used at all.</summary>
    public static LogFile OpenIn(string dataFolder)
    {
        try { return new(Path.Combine(dataFolder, "logs")); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"nothing can be saved in {dataFolder} ({error.Message})");
        }
    }

    public string Name => NameOf(0);

    public void Dispose()
    {
        Log.Written -= Write;
        lock (_gate) _file?.Dispose();
    }

    /// <summary>The text without the colours and sizes that the game's own log window shows.</summary>
    internal static string Plain(string text) => text.Contains('<') ? Markup().Replace(text, "") : text;

    void Write(LogLevel level, string text)
    {
        text = Plain(text);
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
        WriteToFile(level, text);
    }

    /// <summary>For what belongs in the file but would only frighten on the console.</summary>
    public void WriteToFile(LogLevel level, string text)
    {
        lock (_gate)
        {
            if (_file is null) return;
            try
            {
                if (_file.BaseStream.Position > MostBytes)
                {
                    _file.Dispose();
                    _file = OpenNext();
                }
                _file.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {level,-7} {text}");
            }
            catch (IOException error)
            {
                // A full disk must not end the game.
                _file = null;
                Console.Error.WriteLine($"The log file stops here: {error.Message}");
            }
        }
    }

    StreamWriter OpenNext()
    {
        for (var i = OldFiles; i > 0; i--)
            if (File.Exists(NameOf(i - 1))) File.Move(NameOf(i - 1), NameOf(i), overwrite: true);
        return new(new FileStream(Name, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
    }

    string NameOf(int age) => Path.Combine(_folder, age == 0 ? "mislaid.log" : $"mislaid.{age}.log");

    [GeneratedRegex("</?(color|size|b|i)(=[^<>]*)?>", RegexOptions.IgnoreCase)]
    private static partial Regex Markup();
}
