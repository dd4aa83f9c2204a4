using System.Runtime.InteropServices;

namespace Mislaid.Desktop;

/// <summary>The console that the game was started from. Windows keeps it from programs that open none of their own.</summary>
static class OuterConsole
{
    const int OfParent = -1, HasOneAlready = 5;

    /// <summary>To be called before anything is written.</summary>
    /// <returns>Whether somebody may read there.</returns>
    public static bool Join() => !OperatingSystem.IsWindows() || AttachConsole(OfParent) || Marshal.GetLastPInvokeError() == HasOneAlready;

    [DllImport("kernel32", SetLastError = true)]
    static extern bool AttachConsole(int process);
}
