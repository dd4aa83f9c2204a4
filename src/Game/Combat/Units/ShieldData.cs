/*
 * Holds a shield's amount beside its source and text scale, as a mutable value compared field by
 * field.
 */
namespace Game.Combat;

public record struct ShieldData
{
    public object? Source;
    public float Amount;
    public float FloatingTextScale;
}
