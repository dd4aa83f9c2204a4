namespace Toybox;

public sealed class Clock
{
    // After a hitch or a dragged window the game goes on where it was; it doesn't leap.
    const float LongestFrame = .1f;

    readonly List<TimeHold> _holds = [];
    readonly double _started = MachineTime.Seconds;
    double _frameNow, _stepped;
    float _frameDelta;

    /// <summary>Replaces the machine's monotonic clock, for tests and for stepping by hand.</summary>
    public Func<double>? RealSource { get; set; }
    /// <summary>The device's calendar clock. A test travels in time by giving its own.</summary>
    public Func<DateTime> DeviceSource { get; set; } = static () => DateTime.Now;

    public double Now { get; private set; }
    public float Delta { get; private set; }
    public double UnscaledNow { get; private set; }
    public float UnscaledDelta { get; private set; }
    public long FrameCount { get; private set; }
    public float NormalScale { get; set; } = 1;
    public float StepPart => (float)Math.Clamp((_frameNow - _stepped) / Time.FixedStep, 0, 1);
    public double RealNow => RealSource?.Invoke() ?? MachineTime.Seconds - _started;

    public float Scale
    {
        get
        {
            var brake = 1f;
            foreach (var hold in _holds) brake = Math.Min(brake, hold.Scale);
            return NormalScale * brake;
        }
    }

    public TimeHold Hold(object owner, float scale = 0)
    {
        var hold = new TimeHold(this, owner, scale);
        _holds.Add(hold);
        return hold;
    }

    public IReadOnlyList<TimeHold> Holds => _holds;

    internal void Release(TimeHold hold) => _holds.Remove(hold);

    internal void Advance(double seconds)
    {
        FrameCount++;
        UnscaledDelta = (float)Math.Clamp(seconds, 0, LongestFrame);
        UnscaledNow += UnscaledDelta;
        Delta = _frameDelta = UnscaledDelta * Scale;
        Now = _frameNow += Delta;
    }

    /// <summary>
    /// Sets the game's time to the next fixed step of this frame, or back to the frame's own when all are done. None is
    /// ever left out, however slow the machine: what counts in steps and what counts in frames must see the same time.
    /// </summary>
    internal bool NextFixedStep()
    {
        var next = _stepped + Time.FixedStep;
        var isDue = next <= _frameNow;
        if (isDue) _stepped = next;
        (Now, Delta) = isDue ? (next, Time.FixedStep) : (_frameNow, _frameDelta);
        return isDue;
    }
}
