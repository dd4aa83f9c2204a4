using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>The machine's monotonic clock, which nobody can set. It goes on while the machine sleeps.</summary>
static class MachineTime
{
    // The runtime's stopwatch stands still during sleep on both systems; on Windows it doesn't.
    const int LinuxBootTime = 7, MacMonotonicRaw = 4;

    static readonly int? Id = OperatingSystem.IsLinux() ? LinuxBootTime : OperatingSystem.IsMacOS() ? MacMonotonicRaw : null;

    public static double Seconds =>
        Id is { } id && clock_gettime(id, out var time) == 0 ? time.Seconds + time.Nanoseconds * 1e-9 : (double)Stopwatch.GetTimestamp() / Stopwatch.Frequency;

    [DllImport("libc")]
    static extern int clock_gettime(int id, out Timespec time);

    readonly struct Timespec
    {
        public readonly nint Seconds, Nanoseconds;
    }
}
