namespace Game;

/// <summary>One step of a monster's behaviour: when it may do what.</summary>
public class MonsterBehaviourData
{
    public ExcelMonsterBehaviourData Data { get; init; }
}
