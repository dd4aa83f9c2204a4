using System.Diagnostics;

namespace Mislaid.Desktop;

/// <summary>How long each part of the program's start took.</summary>
sealed class StartupTimes
{
    readonly Queue<(string Part, double Milliseconds)> _marks = [];
    double _last;

    public void Mark(string part) => _marks.Enqueue((part, (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds));

    /// <summary>What was marked since the last time.</summary>
    public void Print()
    {
        while (_marks.TryDequeue(out var mark))
        {
            Console.WriteLine($"{mark.Milliseconds,6:0} ms  (+{mark.Milliseconds - _last:0})  {mark.Part}");
            _last = mark.Milliseconds;
        }
    }
}
