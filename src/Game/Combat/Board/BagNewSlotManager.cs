#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BagNewSlotManager : Component
{
    public virtual void AddNewSlots(NewSlot slot) => throw new NotImplementedException();
    public void Initialize() => throw new NotImplementedException();
    public virtual bool BuySlot() => throw new NotImplementedException();
}
