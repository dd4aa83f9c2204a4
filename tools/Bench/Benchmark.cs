using System.Diagnostics;
using Mislaid.Shots;

namespace Mislaid.Bench;

/// <summary>Compares something of the engine with the barest loop that does the same work. Subclasses are found by themselves.</summary>
abstract class Benchmark
{
    public abstract string Name { get; }
    public abstract double Limit { get; }
    /// <summary>Whether the ratio may not exceed the limit, instead of having to reach it.</summary>
    public virtual bool IsUpperLimit => false;

    public abstract double Measure();

    /// <summary>
    /// The medians of both and of how many times as long ours takes, measured in turns so that a busy machine slows both alike.
    /// </summary>
    protected static (double Ours, double Bare, double Ratio) Race(Action ours, Action bare, int rounds = 60, bool withWaits = false)
    {
        var times = (Ours: new double[rounds], Bare: new double[rounds], Ratio: new double[rounds]);
        for (var i = -rounds / 2; i < rounds; i++)
        {
            var (a, b) = (Time(ours, withWaits), Time(bare, withWaits));
            if (i >= 0) (times.Ours[i], times.Bare[i], times.Ratio[i]) = (a, b, a / b);
        }
        return (Middle(times.Ours), Middle(times.Bare), Middle(times.Ratio));
    }

    protected static double Median(Action action, Action? between = null, int rounds = 21, bool withWaits = false)
    {
        var times = new double[rounds];
        for (var i = 0; i < rounds; i++)
        {
            times[i] = Time(action, withWaits);
            between?.Invoke();
        }
        return Middle(times);
    }

    protected static double Middle(double[] values)
    {
        Array.Sort(values);
        return values[values.Length / 2];
    }

    /// <summary>Milliseconds of this thread's own work, which a busy machine hardly changes.</summary>
    /// <param name="withWaits">Also what it waits for, where other threads or the disk have a share in it.</param>
    static double Time(Action action, bool withWaits)
    {
        if (!withWaits) return Pace.Measure(action);
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
