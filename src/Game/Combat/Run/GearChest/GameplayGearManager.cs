#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GameplayGearManager : Component
{
    public event Action<Gear>? OnGearCreatedEvent, OnGearReceivedLuckEvent;

    public void AddToPool(GearData gear) => throw new NotImplementedException();
}
