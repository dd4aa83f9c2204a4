namespace Toybox;

/// <summary>One owner's brake on game time. Several holds don't multiply: the strongest counts.</summary>
public sealed class TimeHold(Clock clock, object owner, float scale) : IDisposable
{
    public object Owner => owner;
    /// <summary>0 stands still, 1 doesn't brake. May change while held, for a soft stop.</summary>
    public float Scale { get; set; } = scale;

    public void Dispose() => clock.Release(this);
}
