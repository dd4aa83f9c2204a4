/*
 * Checks what the log sends to the error console and what it keeps in its file. Both tests go
 * through Write, which swaps the process-wide error console for the given writer, opens a log in a
 * fresh folder, runs the logging calls and returns the text of the file once the log is closed.
 */
using Toybox;

namespace Mislaid.Desktop.Tests;

public class LogFileTests
{
    [Fact]
    public void A_console_that_takes_no_more_stops_nobody()
    {
        // /dev/full refuses each write as a full disk would. With no buffer here and AutoFlush on
        // the writer, the failure comes during the log call itself and not at some later flush.
        using var full = new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);

        var file = Write(new StreamWriter(full) { AutoFlush = true }, static () =>
        {
            Log.Error("first");
            Log.Error("second");
        });

        Assert.Contains("second", file);
    }

    [Fact]
    public void The_console_is_spared_all_but_a_line_for_each_fault()
    {
        var console = new StringWriter();

        var file = Write(console, static () =>
        {
            Log.Warning("There is no network");
            try { throw new IOException("The disk is full"); }
            catch (IOException error) { Log.Error(error, "Save"); }
        });

        Assert.Equal($"Save: System.IO.IOException: The disk is full{Environment.NewLine}", console.ToString());
        Assert.Contains("There is no network", file);
        Assert.Contains($"at {typeof(LogFileTests).FullName}", file);
    }

    /// <returns>What the file holds then.</returns>
    static string Write(TextWriter console, Action log)
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-log-").FullName;
        var before = Console.Error;
        Console.SetError(console);
        try
        {
            // The log is closed before its file is read, so that nothing is left unwritten or
            // open.
            using (LogFile.OpenIn(folder)) log();
            return File.ReadAllText(Path.Combine(folder, "logs", "mislaid.log"));
        }
        finally
        {
            Console.SetError(before);
            Directory.Delete(folder, true);
        }
    }
}
