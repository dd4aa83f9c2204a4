#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BagLayoutManager : Component
{
    public string LayoutName => throw new NotImplementedException();
    public event Action<SceneObject>? OnLayoutCreatedEvent;
}
