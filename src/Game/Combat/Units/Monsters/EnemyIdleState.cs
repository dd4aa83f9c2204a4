namespace Game.Combat;

/// <summary>Stands within reach and waits for its next blow. Only then a hit makes it stagger.</summary>
public sealed class EnemyIdleState : EnemyState
{
    public override void EnterState()
    {
        Controller.Unit.Model?.PlayIdleAnimation();
        Controller.SetStagger(true);
    }

    public override void UpdateState(float delta)
    {
        Controller.SkillCooldownTime -= delta;
        if (!Controller.Reached()) Controller.TransitionTo(Controller.MovingState);
        else if (Controller.SkillCooldownTime <= 0) Controller.TransitionTo(Controller.AttackState);
    }

    public override void ExitState() => Controller.SetStagger(false);
}
