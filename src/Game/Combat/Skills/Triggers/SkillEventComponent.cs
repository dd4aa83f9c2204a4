namespace Game.Combat.SkillSystem;

/// <summary>A trigger that listens to something for as long as it belongs to its skill.</summary>
public abstract class SkillEventComponent(SimpleSkill skill) : SafeDisposeable, ISkillComponent
{
    DisposableBag _subscriptions;

    public SimpleSkill Skill { get; } = skill;

    protected void Listen<T>(Observable<T> events, Action<T> answer) => events.Subscribe(answer).AddTo(ref _subscriptions);

    protected void Listen(PlayerActionEventType type, Action answer) => Listen(PlayerActionEvent.PlayerActionObserver, action =>
    {
        if (action.EventType == type) answer();
    });

    /// <summary>
    /// Sets the skill off, unless its own effects are the cause: a heal that follows every heal would never come to an end.
    /// </summary>
    protected void FollowUp(object? source)
    {
        if (source != Skill && !Skill.EffectController.IsExecuting) Skill.DoActivateOrCast();
    }

    protected override void DoDispose() => _subscriptions.Dispose();
}
