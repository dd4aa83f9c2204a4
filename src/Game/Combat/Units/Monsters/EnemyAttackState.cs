namespace Game.Combat;

/// <summary>Strikes, and does nothing else until its figure has finished.</summary>
public sealed class EnemyAttackState : EnemyState
{
    const float DisguisedBlow = .5f;

    float _disguisedTime;

    public override void EnterState()
    {
        _disguisedTime = 0;
        Controller.SkillCooldownTime = Controller.ActiveSkillCooldown;
        Controller.Unit.Model?.PlayAttackAnimation();
    }

    /// <summary>Disguised, it has no figure of its own that tells when a blow lands.</summary>
    public override void UpdateState(float delta)
    {
        if (Controller.Unit.Model?.Object.Active != false || Controller.Object.Get<IFreezeable>()?.IsFrozen == true || (_disguisedTime += delta) < DisguisedBlow) return;
        Controller.Cast();
        OnAttackCompleted();
    }

    public void OnAttackCompleted()
    {
        Controller.ComeNearer();
        Controller.TransitionTo(Controller.Reached() ? Controller.IdleState : Controller.MovingState);
    }
}
