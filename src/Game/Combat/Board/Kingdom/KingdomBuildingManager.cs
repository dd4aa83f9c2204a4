/*
 * Owns the spawn service and hands its event on, so others can subscribe before OnStart has made
 * the service. Until then Spawn does nothing.
 */
namespace Game.Combat;

/// <summary>Offers three buildings at a time.</summary>
public class KingdomBuildingManager : Component
{
    const int Offer = 3;

    BuildingSpawnService? _spawnService;

    public event Action<Building>? OnBuildingCreatedEvent;

    public void InitializePool()
    {
        // Both rules are virtual and passed as methods, so an override decides each draw.
        _spawnService = new(Building.Build, GetRarityOnCreate, IsBuildingDataValid);
        _spawnService.OnBuildingCreatedEvent += building => OnBuildingCreatedEvent?.Invoke(building);
    }

    public virtual Rarity GetRarityOnCreate() => Rarity.Common;
    public virtual bool IsBuildingDataValid(KingdomBuildingData data) => true;
    public void Spawn() => _spawnService?.Spawn(Offer);

    protected override void OnStart() => InitializePool();
}
