using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Toybox;

namespace Mislaid.Shots;

/// <summary>How long the frames of a game keep this thread busy without a graphics card, whatever else the machine does. Others help to paint, and aren't counted.</summary>
public sealed class Pace(HeadlessGame game) : IDisposable
{
    readonly SKSurface _surface = SKSurface.Create(KeptPixels.Info(game.Engine.Screen.PixelWidth, game.Engine.Screen.PixelHeight));
    readonly List<(double Step, double Draw)> _frames = [];

    /// <summary>Milliseconds of each frame so far.</summary>
    public IEnumerable<double> Frames => _frames.Select(static frame => frame.Step + frame.Draw);

    public void Run(double seconds)
    {
        for (var left = seconds / game.FrameTime; left > 0; left--) _frames.Add((Measure(() => game.Step()), Measure(() => game.Engine.Draw(_surface.Canvas))));
    }

    /// <summary>For how many milliseconds this thread works on it. Where the system doesn't tell, the time that passes.</summary>
    public static double Measure(Action work)
    {
        var start = ThreadTime;
        work();
        return ThreadTime - start;
    }

    public override string ToString()
    {
        var sorted = Frames.Order().ToList();
        var (worst, at) = Frames.Select(static (time, i) => (time, i)).Max();
        return $"{sorted[sorted.Count / 2]:0.0} ms a frame (step {_frames.Average(static f => f.Step):0.0}, drawing {_frames.Average(static f => f.Draw):0.0}), "
            + $"one in twenty {sorted[sorted.Count * 19 / 20]:0.0}, worst {worst:0.0} after {at * game.FrameTime:0.00} s, over 33 ms {sorted.Count(static time => time > 33)} of {sorted.Count}";
    }

    public void Dispose() => _surface.Dispose();

    static double ThreadTime
    {
        get
        {
            const int threadTime = 3;
            return OperatingSystem.IsLinux() && GetTime(threadTime, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;
        }
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out Moment time);

    readonly struct Moment
    {
        public readonly nint Seconds, Nanoseconds;
    }
}
