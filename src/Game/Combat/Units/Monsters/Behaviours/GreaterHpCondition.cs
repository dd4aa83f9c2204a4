namespace Game.Combat;

/// <param name="threshold">A share of all its life.</param>
public sealed class GreaterHpCondition(Health health, float threshold) : MonsterBehaviourCondition
{
    public override bool IsConditionOk() => threshold < health.CurrentHP / health.MaxHP != IsNegative;
}
