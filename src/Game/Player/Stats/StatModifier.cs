namespace Game;

/// <summary>One change of a stat.</summary>
/// <param name="Value">A share for the percent kinds: 0.1 is 10 %.</param>
/// <param name="Order">Smaller ones are applied first.</param>
/// <param name="Source">Its owner, by whom it is found and removed again.</param>
/// <param name="CanTransfered">Goes along when another stat takes over this one's modifiers.</param>
public readonly record struct StatModifier(float Value, ModificationType Type, int Order, object? Source, bool CanTransfered)
{
    /// <summary>Applied in the order flat, added per cents, multiplied per cents, override.</summary>
    public StatModifier(float value, ModificationType type, object? source, bool canTransfered = false)
        : this(value, type, (int)type, source, canTransfered)
    {
    }

    public bool FromSource(object? source) => Source != null && Source.Equals(source);
}
