namespace Game.Combat;

/// <summary>Plays a clip of the gear's own animator.</summary>
public sealed class FloatGearAnimatorAnimationService(Animator animator) : IFloatGearAnimationStopable, IDisposable
{
    // The clip's last picture is seen, too.
    const double OneFrame = .0166;

    CancellationTokenSource? _pending;

    public event Action? OnStopped;

    public void Play(string trigger)
    {
        _pending?.Cancel();
        var pending = _pending = new();
        animator.Enabled = true;
        animator.Play(trigger);
        var length = animator.LengthOf(trigger);
        animator.Run(async () =>
        {
            await Frame.Seconds(length + OneFrame, pending.Token);
            Stop();
        });
    }

    public bool IsPlaying() => animator.Enabled;

    public void Stop()
    {
        Dispose();
        // Stopped half-way, it is back in its place.
        animator.Skip();
        animator.Enabled = false;
        OnStopped?.Invoke();
    }

    public void Dispose()
    {
        _pending?.Cancel();
        _pending = null;
    }
}
