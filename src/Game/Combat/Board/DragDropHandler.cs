#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class DragDropHandler : Component
{
    public bool Interactable { get; set; } = true;
    public DropArea? DropArea { get; set; }
    public Vector2 ExternalOffset { get; set; }
    public event Action? OnStartDrag, OnDragging;
    public event Action<DropArea?>? OnDrop;

    public void DropNInvoke() => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
    public List<Collider> TryGetDropAreas() => throw new NotImplementedException();
}
