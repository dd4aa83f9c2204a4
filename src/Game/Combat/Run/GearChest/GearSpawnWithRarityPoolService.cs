/*
 * Keeps a pool of gear rows and builds an offer from it, one gear for each rarity that the getter
 * returns. Spawn looks at the player's gears, Pick chooses a row with a bias towards those, and
 * Create rolls the luck and makes the gear. Rarities, luck and level come through functions, so
 * each offer reads their current values.
 */
namespace Game.Combat;

/// <summary>Draws from the gears that the player has unlocked. Whoever has no weapon gets one.</summary>
/// <param name="raritiesGetter">Of the next offer, one gear each.</param>
/// <param name="luckGetter">The chance that a gear comes one merge level higher, 0 to 1.</param>
public sealed class GearSpawnWithRarityPoolService(Unit gearOwner, Func<IReadOnlyCollection<Rarity>> raritiesGetter, Func<float>? luckGetter, Func<LevelData?> levelDataGetter) : IGearSpawnService, IGearLuckySpawnService
{
    const string Weapon = "weapon";

    readonly RarityPool<GearData> _pool = NewPool();

    public event Action<Gear>? OnGearCreatedEvent;
    public event Action<Gear>? OnGearReceveidLuck;

    public void Add(GearData gearData)
    {
        // A second entry would give the row two places among the candidates, so repeated calls
        // change nothing.
        if (!_pool.Contains(gearData.Rarity, gearData)) _pool.Add(gearData.Rarity, gearData, gearData.SpawnTime);
    }

    public void Remove(GearData gearData) => _pool.Remove(gearData.Rarity, gearData);

    public List<Gear> Spawn()
    {
        var owned = new List<int>();
        var hasWeapon = false;
        foreach (var gear in Gear.AllGears)
        {
            if (gear.IsDestroyed) continue;
            // Weights follow what is in bag, bench or hand; a weapon counts wherever it is.
            if (gear.InBag || gear.InBench || gear.InDragging) owned.Add(gear.GroupId);
            hasWeapon |= gear.Tags.Contains(Weapon);
        }
        var gears = new List<Gear>();
        foreach (var rarity in raritiesGetter())
        {
            if (Pick(rarity, weaponsOnly: !hasWeapon, owned) is not { } row) continue;
            var gear = Create(row);
            // One weapon lifts the filter for the rest of this offer.
            hasWeapon |= gear.Tags.Contains(Weapon);
            gears.Add(gear);
        }
        return gears;
    }

    public Gear? CreateGearWithID(GearData? gearData) => gearData is null ? null : GearUtility.Create(gearData, gearOwner, OnGearCreatedEvent);

    /// <summary>A row of this rarity; if there is none a common one, else any.</summary>
    public GearData? Pick(Rarity rarity, bool weaponsOnly, IReadOnlyCollection<int> ownedGroups)
    {
        RarityPool<GearData>.EntityValidate? filter = weaponsOnly ? static gear => gear.Tags.Contains(Weapon) : null;
        if (_pool.GetRandomGearDataWithWeight(rarity, filter, ownedGroups, levelDataGetter()) is { } wanted) return wanted;
        Log.Warning($"Out of {rarity}. System Automatically uses Common");
        if (_pool.GetRandomGearDataWithWeight(Rarity.Common, filter, ownedGroups, levelDataGetter()) is { } common) return common;
        Log.Warning("Out of Common lv 1. System Automatically uses any rarities and level");
        // The weapon filter is dropped here too, and null comes back from an empty pool.
        return _pool.GetRandomlyAllRarities();
    }

    Gear Create(GearData row)
    {
        // Luck .25 raises a gear on rolls below .25; a row with nothing to merge to stays as
        // drawn.
        var isLucky = row.MergeTo is not null && Rng.Range(0f, 1f) < (luckGetter?.Invoke() ?? 0);
        var gear = GearUtility.Create(isLucky ? row.MergeTo! : row, gearOwner, OnGearCreatedEvent);
        if (isLucky) OnGearReceveidLuck?.Invoke(gear);
        return gear;
    }

    static RarityPool<GearData> NewPool()
    {
        var pool = new RarityPool<GearData>();
        pool.InitializePool();
        return pool;
    }
}
