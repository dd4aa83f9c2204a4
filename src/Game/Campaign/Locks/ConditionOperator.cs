namespace Game;

/// <summary>How a condition joins the result of those before it.</summary>
public enum ConditionOperator
{
    And = 0,
    Or = 1,
}
