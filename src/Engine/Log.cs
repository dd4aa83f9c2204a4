namespace Toybox;

public enum LogLevel { Info, Warning, Error }

/// <summary>One log for everybody. Where its lines go is the program's business: it subscribes to <see cref="Written"/>.</summary>
public static class Log
{
    static Log() => Engine.Changed += static () => IsOn = true;

    /// <summary>Raised on the thread that logs.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Whether anything is written.</summary>
    public static bool IsOn { get; set; } = true;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <param name="place">Where it happened: an object's path, a file, an operation.</param>
    public static void Error(Exception error, string place) => Error($"{place}: {error}");

    static void Write(LogLevel level, string text)
    {
        if (IsOn) Written?.Invoke(level, text);
    }
}
