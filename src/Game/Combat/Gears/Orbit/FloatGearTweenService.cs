namespace Game.Combat;

/// <summary>A motion that one tween at a time carries.</summary>
public abstract class FloatGearTweenService : SafeDisposeable, IFloatGearAnimationStopable
{
    Tween? _tween;

    public event Action? OnStopped;

    public bool IsPlaying() => _tween is { IsAlive: true };

    public void Stop()
    {
        if (!IsPlaying()) return;
        _tween!.Kill();
        Restore();
    }

    /// <summary>Contacts depend on where a gear is, so it moves in fixed steps.</summary>
    protected void Play(Tween tween, SceneObject owner) =>
        _tween = tween.OnFixedSteps().Link(owner).Id(owner).OnEnd(() => OnStopped?.Invoke());

    /// <summary>After a stop half-way.</summary>
    protected virtual void Restore() { }

    protected override void DoDispose() => Stop();
}
