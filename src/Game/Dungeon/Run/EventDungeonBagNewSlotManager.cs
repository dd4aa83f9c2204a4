using Game.Combat;

namespace Game.EventDungeon;

/// <summary>Whatever a bag could have sold is open at once.</summary>
public sealed class EventDungeonBagNewSlotManager : BagNewSlotManager
{
    const float AppearDelay = .2f;

    public override void AddNewSlots(NewSlot slot) => slot.DoUnlock(AppearDelay);
    public override bool BuySlot() => false;
}
