namespace Game.Combat;

public record struct HealData
{
    public object? Source;
    /// <summary>A share of the greatest health with <see cref="Method.Percent"/>.</summary>
    public float Value;
    public Method Type;
    public float FloatingTextScale;

    public enum Method
    {
        Flat = 0,
        Percent = 1,
    }
}
