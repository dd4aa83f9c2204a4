#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game;

// How a gear comes into being in a run.
public partial class GearData
{
    public SceneObject CreateInstance(Unit owner, bool increaseMastery) => throw new NotImplementedException();
}
