/*
 * Holds timers in a list that Run walks, firing those whose due time the given clock has reached.
 * Creating or changing a timer lists it through Enlist. Run unlists each one, fires it if due and
 * lists it again unless its due time is infinite.
 */
namespace Toybox;

/// <summary>Timers that follow one of the engine's clocks and fire on the game's thread.</summary>
sealed class EngineTimeProvider(Func<double> now) : TimeProvider
{
    List<FrameTimer> _timers = [], _spare = [];

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => (long)(now() * TimeSpan.TicksPerSecond);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new FrameTimer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    public void Run()
    {
        if (_timers.Count == 0) return;
        // A timer created by a callback joins the other list and waits for the next Run, even when
        // due at once.
        var turn = _timers;
        (_timers, _spare) = (_spare, turn);
        var time = now();
        foreach (var timer in turn)
        {
            // Cleared before firing: a Change in the callback may list the timer again, and the
            // Enlist below then adds no duplicate.
            timer.Listed = false;
            timer.Fire(time);
            Enlist(timer);
        }
        turn.Clear();
    }

    void Enlist(FrameTimer timer)
    {
        if (timer.Listed || double.IsPositiveInfinity(timer.Due)) return;
        timer.Listed = true;
        _timers.Add(timer);
    }

    sealed class FrameTimer(EngineTimeProvider clock, TimerCallback callback, object? state) : ITimer
    {
        double _period;

        public double Due { get; private set; } = double.PositiveInfinity;
        public bool Listed { get; set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            _period = period == Timeout.InfiniteTimeSpan ? 0 : period.TotalSeconds;
            Due = dueTime == Timeout.InfiniteTimeSpan ? double.PositiveInfinity : clock.Now() + dueTime.TotalSeconds;
            clock.Enlist(this);
            return true;
        }

        public void Fire(double time)
        {
            // With Due 10, period 2 and time 15, three beats are added and Due becomes 16. It is
            // set before the callback, so a Change or Dispose in there wins.
            if (time < Due) return;
            // After a long frame it fires once and keeps its beat; it doesn't catch up in a burst.
            Due = _period <= 0 ? double.PositiveInfinity : Due + _period * Math.Max(1, Math.Floor((time - Due) / _period) + 1);
            try { callback(state); }
            catch (Exception error) { Log.Error(error, "Timer"); }
        }

        /// <summary>
        /// The next Run drops it from the list.
        /// </summary>
        public void Dispose() => Due = double.PositiveInfinity;
        public ValueTask DisposeAsync() { Dispose(); return default; }
    }

    double Now() => now();
}
