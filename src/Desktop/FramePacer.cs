using System.Diagnostics;
using static SDL.SDL3;

namespace Mislaid.Desktop;

/// <summary>Gives each frame its share of time, also where the display doesn't hold the program back.</summary>
sealed class FramePacer
{
    long _last = Stopwatch.GetTimestamp();

    /// <summary>Sleeps until the next frame is due.</summary>
    /// <param name="synced">Showing the picture waits for the display already, so only a clearly early frame is held.</param>
    /// <returns>Seconds since the last call returned.</returns>
    public double Next(double framesPerSecond, bool synced)
    {
        var period = 1 / framesPerSecond;
        var early = period - Stopwatch.GetElapsedTime(_last).TotalSeconds;
        if (early > (synced ? period * .3 : 0)) SDL_DelayNS((ulong)(early * 1e9));
        var now = Stopwatch.GetTimestamp();
        var seconds = Stopwatch.GetElapsedTime(_last, now).TotalSeconds;
        _last = now;
        return seconds;
    }
}
