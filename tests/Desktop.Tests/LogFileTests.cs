using Toybox;

namespace Mislaid.Desktop.Tests;

public class LogFileTests
{
    [Fact]
    public void A_console_that_takes_no_more_stops_nobody()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-log-").FullName;
        var console = Console.Out;
        using var full = new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
        Console.SetOut(new StreamWriter(full) { AutoFlush = true });
        try
        {
            using var log = LogFile.OpenIn(folder);
            Log.Info("first");
            Log.Info("second");
        }
        finally { Console.SetOut(console); }

        Assert.Contains("second", File.ReadAllText(Path.Combine(folder, "logs", "mislaid.log")));
        Directory.Delete(folder, true);
    }
}
