namespace Toybox;

public enum LogLevel { Info, Warning, Error }

/// <summary>One log for everybody. Where its lines go is the program's business: it subscribes to <see cref="Written"/>.</summary>
public static class Log
{
    /// <summary>Raised on the thread that logs.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text);
    public static void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);
    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    /// <param name="place">Where it happened: an object's path, a file, an operation.</param>
    public static void Error(Exception error, string place) => Error($"{place}: {error}");
}
