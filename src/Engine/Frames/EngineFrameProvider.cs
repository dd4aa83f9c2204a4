/*
 * Advances each registered stream item once per Run; one that returns false or throws is not kept.
 */
using R3;

namespace Toybox;

/// <summary>Runs per-frame streams ("watch this value") right after the frame's updates.</summary>
sealed class EngineFrameProvider(Clock clock) : FrameProvider
{
    List<IFrameRunnerWorkItem> _items = [], _spare = [];

    public override long GetFrameCount() => clock.FrameCount;
    public override void Register(IFrameRunnerWorkItem item) => _items.Add(item);

    public void Run()
    {
        if (_items.Count == 0) return;
        // Swapped first, so that an item registered during the loop waits for the next Run and
        // doesn't disturb the enumeration.
        var turn = _items;
        (_items, _spare) = (_spare, turn);
        foreach (var item in turn)
        {
            try { if (item.MoveNext(clock.FrameCount)) _items.Add(item); }
            catch (Exception error) { Log.Error(error, "Frame stream"); }
        }
        turn.Clear();
    }
}
