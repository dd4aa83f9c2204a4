namespace Game.Combat;

/// <summary>Strikes, and does nothing else until its figure has finished.</summary>
public sealed class EnemyAttackState : EnemyState
{
    public override void EnterState()
    {
        Controller.SkillCooldownTime = Controller.ActiveSkillCooldown;
        Controller.Unit.Model?.PlayAttackAnimation();
    }

    public void OnAttackCompleted()
    {
        Controller.ComeNearer();
        Controller.TransitionTo(Controller.Reached() ? Controller.IdleState : Controller.MovingState);
    }
}
