namespace Game.Combat;

/// <summary>Is being pushed. A blow that was on its way is lost.</summary>
public sealed class EnemyInKnockbackState : EnemyState
{
    public override void EnterState() => Controller.Unit.Model?.DisableCurrentAttack();
}
