namespace Game;

/// <summary>An entry that stands for a value, among which a pick is made in proportion to the weights.</summary>
public interface IHasWeight<out T>
{
    T Value { get; }
    float Weight { get; }
}
