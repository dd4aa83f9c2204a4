#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class WorldUI : Component
{
    public static WorldUI? Instance { get; private set; }

    public SceneObject Recycle => throw new NotImplementedException();

    public void OpenBag(Action? onDone) => throw new NotImplementedException();
    public void CloseBag(Action? onDone) => throw new NotImplementedException();
    public void CloseBagCounter() => throw new NotImplementedException();
    public Tween HideBagUi() => throw new NotImplementedException();
}
