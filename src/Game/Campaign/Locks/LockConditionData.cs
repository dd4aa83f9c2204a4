namespace Game;

/// <summary>One condition of something that opens later.</summary>
public sealed class LockConditionData
{
    public ConditionOperator conditionOperator;
    public LockCondition lockCondition;
    /// <summary>A chapter or a wave.</summary>
    public int intValue;
    public float floatValue;
    public string stringValue = "";
    public bool boolValue;
}
