namespace Game.Combat;

/// <summary>
/// A monster's figure that times its attacks by a clock of its own, in the steps of the fight: whoever is frozen stops in
/// the middle of a blow and goes on later.
/// </summary>
public class MonsterModelCharacterModelAnimator : CharacterModelAnimator
{
    string _currentAnimation = "";
    float _timer, _animationEndTime, _attackHitTime;
    bool _completed = true, _waitAttackHit;

    public string MoveTriggerName { get; set; } = Move;
    public float MoveAnimationDuration { get; set; } = 1;
    public string AttackTriggerName { get; set; } = "atk";
    public float AttackAnimationDuration { get; set; } = .5f;
    /// <summary>When the blow lands, counted from its beginning.</summary>
    public float AttackHitTime { get; set; } = .3f;

    public override bool IsMoving() => Animator is null ? Is(MoveTriggerName) : Animator.IsPlaying(MoveTriggerName);
    public override bool IsAttacking() => Is(AttackTriggerName) && !_completed;

    public override void PlayAnimation(string animationName)
    {
        if (animationName.Equals(AttackTriggerName, StringComparison.OrdinalIgnoreCase)) PlayAttackAnimation();
        else if (animationName.Equals(MoveTriggerName, StringComparison.OrdinalIgnoreCase)) PlayMoveAnimation();
        else
        {
            Animator?.Play(animationName);
            (_currentAnimation, _completed, _waitAttackHit) = (animationName, true, false);
        }
    }

    public override void PlayMoveAnimation()
    {
        Begin(MoveTriggerName, MoveAnimationDuration);
        _waitAttackHit = false;
    }

    public override void PlayAttackAnimation()
    {
        Begin(AttackTriggerName, AttackAnimationDuration);
        _waitAttackHit = true;
        _attackHitTime = _timer + AttackHitTime;
    }

    public override void PlayIdleAnimation()
    {
        _currentAnimation = Idle;
        if (Animator is { } animator && !animator.IsPlaying(Idle)) animator.Play(Idle);
    }

    /// <summary>Once for each attack, whether the clock or the clip says so first.</summary>
    public override void InvokeAttackHit()
    {
        if (!_waitAttackHit) return;
        _waitAttackHit = false;
        base.InvokeAttackHit();
    }

    public override void DisableCurrentAttack() => _waitAttackHit = false;

    /// <summary>Takes names and lengths from the clips of a model that brought none.</summary>
    public void InitializeLegacy()
    {
        Animator ??= Object.GetInChildren<Animator>(includeInactive: true);
        if (Animator is null) return;
        foreach (var clip in Animator.Clips)
            switch (clip.Name.ToLowerInvariant())
            {
                case "atk": (AttackTriggerName, AttackAnimationDuration, AttackHitTime) = (clip.Name, clip.Length, clip.Length - 1 / 60f); break;
                case "move" or "walk": (MoveTriggerName, MoveAnimationDuration) = (clip.Name, clip.Length); break;
            }
    }

    protected override void OnDisable() => (_currentAnimation, _timer, _completed, _waitAttackHit) = ("", 0, true, false);

    protected override void OnFixedUpdate()
    {
        _timer += speed * Time.Delta;
        if (_waitAttackHit && _attackHitTime <= _timer) InvokeAttackHit();
        if (_completed || _timer < _animationEndTime) return;
        _waitAttackHit = false;
        _completed = !Is(MoveTriggerName);
        if (_currentAnimation == AttackTriggerName) InvokeAttackCompleted();
    }

    bool Is(string name) => _currentAnimation.Equals(name, StringComparison.OrdinalIgnoreCase);

    void Begin(string name, float duration)
    {
        Animator?.Play(name);
        (_currentAnimation, _completed, _animationEndTime) = (name, false, _timer + duration);
    }
}
