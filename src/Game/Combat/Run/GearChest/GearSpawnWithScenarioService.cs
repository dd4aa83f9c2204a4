/*
 * Hands out a fixed list of gears in its order, up to three a call, and makes each gear as it
 * leaves the queue. A list of five gives three, then two, then an empty offer unless Add has put
 * in more.
 */
namespace Game.Combat;

/// <summary>Offers what the wave's row lists, one after the other.</summary>
public sealed class GearSpawnWithScenarioService(Unit gearOwner, IEnumerable<GearData> scenario) : IGearSpawnService
{
    const int OfferSize = 3;

    readonly Queue<GearData> _scenario = new(scenario);

    public event Action<Gear>? OnGearCreatedEvent;

    public void Add(GearData gearData) => _scenario.Enqueue(gearData);
    public void Remove(GearData gearData) { }

    public List<Gear> Spawn()
    {
        var gears = new List<Gear>();
        while (gears.Count < OfferSize && _scenario.TryDequeue(out var gearData)) gears.Add(GearUtility.Create(gearData, gearOwner, OnGearCreatedEvent));
        return gears;
    }

    public Gear? CreateGearWithID(GearData? gearData) => gearData is null ? null : GearUtility.Create(gearData, gearOwner, OnGearCreatedEvent);
}
