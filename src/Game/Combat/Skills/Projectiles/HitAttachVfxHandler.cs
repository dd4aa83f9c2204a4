namespace Game.Combat.SkillSystem;

/// <summary>Takes an effect off whoever it sticks to when its time is over, or theirs.</summary>
public sealed class HitAttachVfxHandler : Component
{
    OnTimeActionOnDisable? _notifier;
    Work? _end;

    /// <param name="duration">0: as long as the target is there.</param>
    public void Initialize(SceneObject target, float duration)
    {
        StopListening();
        _notifier = target.GetOrAdd<OnTimeActionOnDisable>();
        _notifier.Event += OnTargetDisabled;
        _end?.Stop();
        if (duration <= 0) return;
        _end = Run(async () =>
        {
            await Frame.Seconds(duration);
            Object.Destroy();
        });
    }

    protected override void OnDestroy() => StopListening();

    void OnTargetDisabled(SceneObject target) => Object.Destroy();

    void StopListening()
    {
        if (_notifier is not null) _notifier.Event -= OnTargetDisabled;
        _notifier = null;
    }
}
