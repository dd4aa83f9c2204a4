namespace Game;

/// <summary>An entry among which a pick is made in proportion to the weights.</summary>
public interface IHasWeight
{
    int Weight { get; }
}
