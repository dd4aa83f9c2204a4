namespace Game.Combat;

/// <param name="threshold">A share of all its life.</param>
public sealed class LessHpCondition(Health health, float threshold) : MonsterBehaviourCondition
{
    public override bool IsConditionOk() => health.CurrentHP / health.MaxHP < threshold != IsNegative;
}
