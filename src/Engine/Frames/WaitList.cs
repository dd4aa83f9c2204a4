namespace Toybox;

readonly record struct Waiting(WaitKind Kind, double Due, Func<bool>? Condition, CancellationToken Token, Work? Work, Action Continue);

/// <summary>Waits of one point of the frame, resumed in the order in which they began.</summary>
sealed class WaitList
{
    List<Waiting> _waiting = [], _spare = [];

    public void Add(Waiting wait) => _waiting.Add(wait);

    public void Resume(Clock clock)
    {
        if (_waiting.Count == 0) return;
        // New waits of resumed work go to the fresh list and so last at least until the next frame.
        var turn = _waiting;
        (_waiting, _spare) = (_spare, turn);
        foreach (ref readonly var wait in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(turn))
        {
            if (!IsDue(wait, clock)) { _waiting.Add(wait); continue; }
            try { wait.Continue(); }
            catch (Exception error) { Log.Error(error, "Awaited work"); }
        }
        turn.Clear();
    }

    static bool IsDue(in Waiting wait, Clock clock)
    {
        if (wait.Token.IsCancellationRequested || wait.Work is { Ended: true }) return true;
        try
        {
            return wait.Kind switch
            {
                WaitKind.Seconds => clock.Now >= wait.Due,
                WaitKind.RealSeconds => clock.UnscaledNow >= wait.Due,
                WaitKind.Until => wait.Condition!(),
                _ => true,
            };
        }
        catch (Exception error)
        {
            FrameLoop.SetFault(error);
            return true;
        }
    }
}
