#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public partial class DropArea : Component
{
    public static DropArea? Default { get; set; }

    public virtual bool CanAccept(DragDropHandler handler) => throw new NotImplementedException();
    public virtual void OnHover(DragDropHandler handler) => throw new NotImplementedException();
    public virtual void OnExit(DragDropHandler handler) => throw new NotImplementedException();
    public virtual void OnClick() => throw new NotImplementedException();
    public virtual void Drop(DragDropHandler handler) => throw new NotImplementedException();
    public virtual void Remove(DragDropHandler? handler) => throw new NotImplementedException();
    public virtual void DropGearHere(Gear gear) => throw new NotImplementedException();
    public virtual void SetMergeService(IMergeService? mergeService) => throw new NotImplementedException();
}
