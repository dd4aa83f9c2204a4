namespace Game.Combat;

/// <summary>Makes the gears that the chest offers.</summary>
public interface IGearSpawnService
{
    event Action<Gear>? OnGearCreatedEvent;

    void Add(GearData gearData);
    void Remove(GearData gearData);
    List<Gear> Spawn();
    Gear? CreateGearWithID(GearData? gearData);
}
