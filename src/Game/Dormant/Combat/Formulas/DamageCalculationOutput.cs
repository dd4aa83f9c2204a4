namespace Game;

public struct DamageCalculationOutput
{
    public float Damage;
    /// <summary>The element was the right one.</summary>
    public bool IsEffective;
    public bool IsImmue;
}
