namespace Game.Combat;

/// <summary>When a monster may do something.</summary>
public abstract class MonsterBehaviourCondition
{
    /// <summary>It must not be so.</summary>
    public bool IsNegative { get; init; }

    public abstract bool IsConditionOk();
}
