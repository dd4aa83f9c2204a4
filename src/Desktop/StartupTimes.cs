using System.Diagnostics;

namespace Mislaid.Desktop;

/// <summary>How long each part of the program's start took.</summary>
sealed class StartupTimes
{
    readonly List<(string Part, double Milliseconds)> _marks = [];

    public void Mark(string part) => _marks.Add((part, (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds));

    public void Print()
    {
        var last = 0d;
        foreach (var (part, milliseconds) in _marks)
        {
            Console.WriteLine($"{milliseconds,6:0} ms  (+{milliseconds - last:0})  {part}");
            last = milliseconds;
        }
    }
}
