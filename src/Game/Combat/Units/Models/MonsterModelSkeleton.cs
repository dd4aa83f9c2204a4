/*
 * Plays clips by name and times moves and attacks by a clock of its own, while the clip itself
 * reports the blow. OnCreate ties the clip's trigger to InvokeAttackHit. Begin starts a timed clip
 * and sets its end, at which OnFixedUpdate completes it and, after an attack, tells so. Other
 * animations count as completed from the start.
 */
namespace Game.Combat;

/// <summary>A large figure whose blows land when its clip says so.</summary>
public class MonsterModelSkeleton : CharacterModelAnimator
{
    string _currentAnimation = "";
    float _timer, _animationEndTime;
    bool _completed = true;

    public string MoveTriggerName { get; init; } = Move;
    public float MoveAnimationDuration { get; init; } = 1;
    public string AttackTriggerName { get; init; } = "atk";
    public float AttackAnimationDuration { get; init; } = .8f;

    public override bool IsMoving() => Is(MoveTriggerName);

    public override void PlayAnimation(string animationName)
    {
        if (animationName.Equals(AttackTriggerName, StringComparison.OrdinalIgnoreCase)) PlayAttackAnimation();
        else if (animationName.Equals(MoveTriggerName, StringComparison.OrdinalIgnoreCase)) PlayMoveAnimation();
        else
        {
            Animator?.Play(animationName);
            (_currentAnimation, _completed) = (animationName, true);
        }
    }

    public override void PlayMoveAnimation() => Begin(MoveTriggerName, MoveAnimationDuration);
    public override void PlayAttackAnimation() => Begin(AttackTriggerName, AttackAnimationDuration);
    public override void PlayIdleAnimation() => PlayAnimation(Idle);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Animator is { } animator) animator.Object.GetOrAdd<MonsterModelSkeletonTriggerEvent>().OnTriggerEvent = InvokeAttackHit;
    }

    /// <summary>
    /// An attack cut off here never reports its completion, because _completed is true again.
    /// </summary>
    protected override void OnDisable() => (_currentAnimation, _timer, _completed) = ("", 0, true);

    protected override void OnFixedUpdate()
    {
        // Speed stretches the durations: at 0.5, an attack of 0.8 takes 1.6 seconds, and at 0 the
        // clock stands still.
        _timer += speed * Time.Delta;
        if (_completed || _timer < _animationEndTime) return;
        // Set before the call below, so that an attack begun in answer to it isn't marked as
        // completed.
        _completed = true;
        if (_currentAnimation == AttackTriggerName) InvokeAttackCompleted();
    }

    bool Is(string name) => _currentAnimation.Equals(name, StringComparison.OrdinalIgnoreCase);

    void Begin(string name, float duration)
    {
        Animator?.Play(name);
        (_currentAnimation, _completed, _animationEndTime) = (name, false, _timer + duration);
    }
}
