/*
 * Starts an Xvfb server for tests that open real windows, offers its display name through Name,
 * and ends the server in Dispose.
 */
using System.Diagnostics;

namespace Mislaid.Desktop.Tests;

/// <summary>A screen that nobody sees, for real windows.</summary>
public sealed class VirtualScreen : IDisposable
{
    readonly Process _server;

    public VirtualScreen()
    {
        _server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1400x1200x24", "-nolisten", "tcp"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        _server.ErrorDataReceived += static (_, _) => { };
        // Errors are read and dropped, because a full pipe would block the server.
        _server.BeginErrorReadLine();
        // With -displayfd 1 Xvfb chooses a free display and writes its number to standard output
        // once it is ready, so this read is also the wait for the server. "99" becomes ":99".
        Name = ":" + (_server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb didn't start"));
    }

    public string Name { get; }

    public void Dispose()
    {
        _server.Kill();
        _server.WaitForExit();
        _server.Dispose();
    }
}
