#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class Bag : Component, IGameplayReady
{
    public BagContentDropArea ContentDropArea => throw new NotImplementedException();
    public IReadOnlyDictionary<Vector2Int, Square> Squares => throw new NotImplementedException();
    public SceneObject GearContainer => throw new NotImplementedException();
    public Vector2 CenterPosition => throw new NotImplementedException();
    public Camera UICamera => throw new NotImplementedException();
    public bool Ready => throw new NotImplementedException();

    public Square? GetHighestSquare() => throw new NotImplementedException();
    public void AddSquare(Vector2Int cell) => throw new NotImplementedException();
    public void SetLayout(SceneObject layout) => throw new NotImplementedException();
    public void Initialize() => throw new NotImplementedException();
    public void FeedbackReceivedBuff(float time) => throw new NotImplementedException();
}
