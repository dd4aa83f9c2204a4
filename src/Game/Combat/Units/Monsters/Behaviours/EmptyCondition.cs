/*
 * Holds at any time, leaving phase and cooldown to decide.
 */
namespace Game.Combat;

public sealed class EmptyCondition : MonsterBehaviourCondition
{
    public override bool IsConditionOk() => true;
}
