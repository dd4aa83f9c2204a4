namespace Game.Combat;

/// <summary>The hero's figure: driven by the names of its clips alone.</summary>
public class SkeletonCharacterModel : CharacterModelAnimator
{
    const string Attack = "atk", Lose = "lose";

    public override bool IsMoving() => Animator?.IsPlaying(Move) == true;
    public override void PlayMoveAnimation() => Animator?.Play(Move);
    public override void PlayIdleAnimation() => Animator?.Play(Idle);
    public override void PlayDieAnimation() => Animator?.Play(Lose);

    /// <summary>Goes on standing by itself afterwards.</summary>
    public override void PlayAttackAnimation()
    {
        if (Animator is { } animator && !animator.IsPlaying(Attack)) animator.Play(Attack);
    }

    public override void SetSpeed(float value)
    {
        if (Animator is not null) Animator.Speed = value;
    }
}
