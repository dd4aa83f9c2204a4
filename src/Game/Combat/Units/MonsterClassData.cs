namespace Game;

/// <summary>What a class of monsters makes of the values of their level.</summary>
public class MonsterClassData
{
    public int Id { get; init; }
    public string Name { get; init; } = "";
    public float HpScale { get; init; }
    public float AtkScale { get; init; }
    public float ResScale { get; init; }
    public float AtkIntervalScale { get; init; }
    /// <summary>Divides the walking speed.</summary>
    public float StepSpeedScale { get; init; }
}
