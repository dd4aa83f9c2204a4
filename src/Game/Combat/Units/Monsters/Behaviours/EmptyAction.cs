/*
 * Does nothing, while its row still swings, recovers and cools down.
 */
namespace Game.Combat;

public sealed class EmptyAction : MonsterBehaviourAction
{
    public override void Execute() { }
}
