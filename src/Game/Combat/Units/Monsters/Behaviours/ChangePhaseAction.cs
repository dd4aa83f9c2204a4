/*
 * Sets the controller's phase, which limits the rows it next chooses from.
 */
namespace Game.Combat;

public sealed class ChangePhaseAction(MonsterBehaviourController controller, int phase) : MonsterBehaviourAction
{
    public override void Execute() => controller.ChangePhase(phase);
}
