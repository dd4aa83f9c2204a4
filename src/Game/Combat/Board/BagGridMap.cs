#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BagGridMap
{
    public GridMap Map => throw new NotImplementedException();
    public GridPlaces ItemPositions => throw new NotImplementedException();
}
