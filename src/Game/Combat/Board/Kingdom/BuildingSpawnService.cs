/*
 * Fills a pool with the buildings of the database once, in the constructor, and draws from it on
 * each Spawn. The template, the rarity and the validity test come from the caller as functions.
 */
namespace Game.Combat;

/// <summary>Draws buildings by rarity and makes them.</summary>
public class BuildingSpawnService
{
    readonly Func<SceneObject> _template;
    readonly Func<Rarity> _rarityGetter;
    readonly Func<KingdomBuildingData, bool> _validator;
    readonly RarityPool<KingdomBuildingData> _pool = new();

    public BuildingSpawnService(Func<SceneObject> template, Func<Rarity> rarityGetter, Func<KingdomBuildingData, bool> validator)
    {
        (_template, _rarityGetter, _validator) = (template, rarityGetter, validator);
        _pool.InitializePool();
        foreach (var building in Database.AllKingdomBuildingDatas.Values) _pool.Add(building.Rarity, building, -1);
    }

    public event Action<Building>? OnBuildingCreatedEvent;

    /// <summary>Fewer come when nothing fits.</summary>
    public void Spawn(int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            // The rarity is asked anew for each building. A draw that finds nothing uses up its
            // turn and isn't repeated.
            if (_pool.GetRandomly(_rarityGetter(), building => _validator(building)) is not { } data) continue;
            var built = SceneObject.Build(_template);
            Scenes.Active.Root.Add(built);
            var building = built.Require<Building>();
            building.Initialize(data);
            // Raised only after Initialize, so that listeners can already read the data and the
            // width.
            OnBuildingCreatedEvent?.Invoke(building);
        }
    }
}
