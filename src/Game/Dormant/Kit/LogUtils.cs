namespace _KIT.Utils;

/// <summary>Log lines with a colour mark.</summary>
public static class LogUtils
{
    public enum LogType { Error, Assert, Warning, Log, Exception }

    public static string Message(string content, SKColor color) => $"<color=#{color.Red:X2}{color.Green:X2}{color.Blue:X2}>{content}</color>";

    /// <summary>Errors and plain lines are written; warnings and assertions are not.</summary>
    public static void Log(string message, SKColor color, LogType logType = LogType.Log)
    {
        if (logType is LogType.Error or LogType.Exception) Toybox.Log.Error(Message(message, color));
        else if (logType is LogType.Log) Toybox.Log.Info(Message(message, color));
    }
}
