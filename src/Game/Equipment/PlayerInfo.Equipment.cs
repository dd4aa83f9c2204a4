using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

// What the player owns and wears. The level belongs to a part of the body: whatever is worn there has it. Unlocked gears
// are owned items, too.
public partial class PlayerInfo
{
    readonly List<OwnedItemEntity> _ownedItems = [], _equippedItems = [];

    public event Action<OwnedItemEntity>? OnReceivedItemEvent;
    public event Action<OwnedItemEntity>? OnRemoveItemEvent;
    public event Action<OwnedItemEntity>? OnEquipmentEquippedEvent;
    public event Action<OwnedItemEntity>? OnEquipmentUnequippedEvent;
    /// <summary>A part of the body and its new level.</summary>
    public event Action<int, int>? OnEquipmentLevelChangedEvent;
    /// <summary>The materials and what became of them.</summary>
    public event Action<OwnedItemEntity[], OwnedItemEntity>? OnEquipmentFusedEvent;

    // ---- owning ----

    public IReadOnlyList<OwnedItemEntity> GetAllOwnedItems() => _ownedItems;
    public OwnedItemEntity? GetItem(int itemId) => _ownedItems.Find(item => item.ItemId == itemId);
    public bool HasOwnedAnyItemWithId(int itemId) => GetItem(itemId) is not null;
    public bool IsOwnedAnyEquipmentOfPart(EquipmentPart part) => _ownedItems.Exists(item => DataOf(item)?.Type == part);

    /// <param name="source">Where it comes from.</param>
    public OwnedItemEntity ReceiveItem(int itemId, string source)
    {
        var item = new OwnedItemEntity(itemId);
        _ownedItems.Add(item);
        PlayerDataInventory.OwnedIds.Add(itemId);
        OnReceivedItemEvent?.Invoke(item);
        // Relics work from the moment they are found, all of them together.
        if (DataOf(item)?.Type == EquipmentPart.Relic) EquipItem(item);
        SaveItems();
        return item;
    }

    public OwnedItemEntity[] ReceiveManyItems(int itemId, int amount, string source)
    {
        var items = new OwnedItemEntity[Math.Max(0, amount)];
        for (var i = 0; i < items.Length; i++) items[i] = ReceiveItem(itemId, source);
        return items;
    }

    /// <summary>Take it off first. False when the player doesn't own this very item.</summary>
    public bool RemoveItem(OwnedItemEntity? item)
    {
        if (item is null || !_ownedItems.Remove(item)) return false;
        PlayerDataInventory.OwnedIds.Remove(item.ItemId);
        OnRemoveItemEvent?.Invoke(item);
        SaveItems();
        return true;
    }

    // ---- wearing ----

    public IReadOnlyList<OwnedItemEntity> GetEquippedEquipments() => _equippedItems;
    public bool IsItemEquipped(OwnedItemEntity item) => _equippedItems.Contains(item);
    public OwnedItemEntity? GetEquippmentEquippedAtPart(EquipmentPart part) => _equippedItems.Find(item => DataOf(item)?.Type == part);
    public bool HasAnyEquipmentEquippedAtPart(EquipmentPart part) => GetEquippmentEquippedAtPart(part) is not null;

    /// <summary>What else is worn there stays on: take it off first.</summary>
    public void EquipItem(OwnedItemEntity item)
    {
        if (IsItemEquipped(item)) return;
        PlayerDataInventory.EquippedIds.Add(item.ItemId);
        _equippedItems.Add(item);
        ApplyAllItemStat(item);
        OnEquipmentEquippedEvent?.Invoke(item);
        SaveItems();
        TrackingServices.SendEquipmentEquipped(TrackingNameOf(item), SlotOf(item));
    }

    public void UnequipItem(OwnedItemEntity item)
    {
        if (!_equippedItems.Remove(item)) return;
        PlayerDataInventory.EquippedIds.Remove(item.ItemId);
        RemoveAllItemStat(item);
        OnEquipmentUnequippedEvent?.Invoke(item);
        SaveItems();
        TrackingServices.SendEquipmentUnequipped(TrackingNameOf(item), SlotOf(item));
    }

    // ---- levels ----

    /// <summary>The part of the body to which the level belongs; -1 for what has none.</summary>
    public int GetLevelIdOfEquipment(EquipmentData? data) => data is null ? -1 : (int)data.Type;
    public int GetLevelIdOfItem(OwnedItemEntity item) => GetLevelIdOfEquipment(DataOf(item));

    /// <summary>Counted from 0; players see one more.</summary>
    public int GetEquipmentLevel(int levelId) => FindEquipmentLevel(levelId)?.Value ?? 0;
    public int GetEquipmentLevel(EquipmentData? data) => GetEquipmentLevel(GetLevelIdOfEquipment(data));
    public int GetEquipmentLevel(OwnedItemEntity item) => GetEquipmentLevel(GetLevelIdOfItem(item));

    /// <summary>What holds at the present level. An item with fewer levels than its part has reached stays at its last one.</summary>
    public EquipmentLevelData? GetEquipmentLevelData(EquipmentData? data) => data?.UpgradeData is { } levels ? levels.Get(GetEquipmentLevel(data)) ?? levels.Last() : null;
    public EquipmentLevelData? GetEquipmentLevelData(OwnedItemEntity item) => GetEquipmentLevelData(DataOf(item));

    public void IncreaseEquipmentLevel(OwnedItemEntity item, int amount = 1)
    {
        if (DataOf(item) is not { } data) return;
        var levelId = GetLevelIdOfEquipment(data);
        var cost = GetEquipmentLevelData(data)?.UpgradeRequires;

        var counter = FindEquipmentLevel(levelId);
        if (counter is null) PlayerDataInventory.EquipmentLevels.Add(counter = new(levelId));
        counter.Value += amount;
        var level = counter.Value;

        foreach (var worn in _equippedItems.FindAll(worn => GetLevelIdOfItem(worn) == levelId))
        {
            RemoveAllItemStat(worn);
            ApplyAllItemStat(worn);
        }
        OnEquipmentLevelChangedEvent?.Invoke(levelId, level);
        TrackEquipmentUpgraded(levelId);
        TrackEquipmentLevelReached(levelId, level);
        SaveItems();
        TrackingServices.SendEquipmentUpgraded(level + 1, data.TrackingName, cost is null ? "{}" : WendleServices.WendleServices.CostToJson(cost, resource => (resource.Id, resource.Value)));
    }

    // ---- turning items into others ----

    /// <summary>Tells everybody. The materials are gone and the result is there already.</summary>
    public void InvokeEquipmentFused(OwnedItemEntity[] materials, OwnedItemEntity result)
    {
        OnEquipmentFusedEvent?.Invoke(materials, result);
        if (DataOf(result) is { } data) TrackEquipmentFused((int)data.Rarity, data.RarityLevel);
        var consumed = materials.GroupBy(item => item.ItemId).Select(same => new JObject(new JProperty(TrackingNameOf(same.First()), same.Count())));
        TrackingServices.SendEquipmentFused(TrackingNameOf(result), new JObject(new JProperty("consumed_items", new JArray(consumed))).ToString(Formatting.None));
    }

    /// <summary>Takes an item apart and grants what it yields. If it was worn, the first item of the yield takes its place. Null when that can't be done.</summary>
    public RewardPack? ExecuteRevert(OwnedItemEntity? item)
    {
        if (item is null)
        {
            Log.Error("[Revert] Cannot revert a null item.");
            return null;
        }
        if (DataOf(item) is not { IsRevertable: true } data)
        {
            Log.Error($"[Revert] Equipment {item.ItemId} has no valid RevertYields.");
            return null;
        }
        // A second tap on the same item must not yield a second time.
        if (!_ownedItems.Contains(item))
        {
            Log.Error($"[Revert] Equipment {item.ItemId} is not owned any more.");
            return null;
        }

        var wasEquipped = IsItemEquipped(item);
        UnequipItem(item);
        RemoveItem(item);
        data.RevertItems.Reward("equipment_revert");
        if (!wasEquipped) return data.RevertItems;

        var successor = data.RevertItems.Rewards.Where(reward => Database.AllEquipments.GetValueOrDefault(reward.Id) is { IsMaterial: false })
            .Select(reward => GetItem(reward.Id)).FirstOrDefault(owned => owned is not null);
        if (successor is not null)
        {
            if (GetEquippmentEquippedAtPart(data.Type) is { } worn) UnequipItem(worn);
            EquipItem(successor);
        }
        TriggerStatChanged();
        return data.RevertItems;
    }

    // ---- what badges ask ----

    public bool IsEquipmentBetterThanEquipped(EquipmentData data)
    {
        if (GetEquippmentEquippedAtPart(data.Type) is not { } item) return true;
        var worn = DataOf(item)!;
        return worn.CompareRarity == data.CompareRarity ? worn.Tier < data.Tier : worn.CompareRarity < data.CompareRarity;
    }

    /// <summary>It has a next level, and that can be paid.</summary>
    public bool IsEquipmentUpgradeable(EquipmentData? data) => GetEquipmentLevelData(data) is { UpgradeRequires: { Count: > 0 } price } level && level.Level < data!.HighestLevel && price.IsEnough();
    public bool HasAnyEquippedEquipmentUpgradeable() => _equippedItems.Exists(item => IsEquipmentUpgradeable(DataOf(item)) && (DataOf(item)!.Type != EquipmentPart.Character || IsFeatureUnlocked(Heroes.Feature)));

    public bool HasBetterEquippableEquipment() => GetEquippedEquipmentInPartTable().Any(worn => _ownedItems.Exists(item =>
        item != worn.Value.Item && DataOf(item) is { IsMaterial: false } data && data.Type == worn.Key && data.CompareRarity > (worn.Value.Data?.CompareRarity ?? -1)));

    public bool HasAnyEmptyEquipSlotEquippable() => GetEquippedEquipmentInPartTable().Any(worn =>
        worn.Value.Item is null && _ownedItems.Exists(item => DataOf(item) is { IsMaterial: false } data && data.Type == worn.Key));

    public bool HasAnyMergeableEquipments()
    {
        var map = new FuseMap();
        map.Build();
        return map.AnyFuseableItems();
    }

    /// <summary>The four parts that everybody dresses, empty or not.</summary>
    public Dictionary<EquipmentPart, (OwnedItemEntity? Item, EquipmentData? Data)> GetEquippedEquipmentInPartTable() => InventoryMap.WornParts.ToDictionary(static part => part, part =>
    {
        var worn = GetEquippmentEquippedAtPart(part);
        return (worn, worn is null ? null : DataOf(worn));
    });

    // What quests count.
    partial void TrackEquipmentUpgraded(int levelId);
    partial void TrackEquipmentLevelReached(int levelId, int currentLevel);
    partial void TrackEquipmentFused(int rarity, int rarityLevel);

    void InitializeEquipmentInventory()
    {
        // Those of a profile that was played before in the same process.
        Globals.PlayerPassives.Clear();
        DivideLargeLevels();
        _ownedItems.AddRange(PlayerDataInventory.OwnedIds.Select(id => new OwnedItemEntity(id)));
        foreach (var id in PlayerDataInventory.EquippedIds)
            if (_ownedItems.Find(item => item.ItemId == id && !IsItemEquipped(item)) is { } item) _equippedItems.Add(item);

        if (!IsOwnedAnyEquipmentOfPart(EquipmentPart.Character) && Database.AllEquipments.Values.FirstOrDefault(data => data.Type == EquipmentPart.Character) is { } hero)
            ReceiveItem(hero.Id, "none");
        // Somebody always carries the Bag.
        if (!HasAnyEquipmentEquippedAtPart(EquipmentPart.Character) && _ownedItems.Find(static item => DataOf(item)?.Type == EquipmentPart.Character) is { } carrier)
        {
            _equippedItems.Add(carrier);
            PlayerDataInventory.EquippedIds.Add(carrier.ItemId);
        }
        foreach (var item in _equippedItems) ApplyAllItemStat(item);
    }

    // Nobody is weaker after an update than before.
    void DivideLargeLevels()
    {
        if (PlayerDataInventory.HasSmallLevels) return;
        PlayerDataInventory.HasSmallLevels = true;
        foreach (var level in PlayerDataInventory.EquipmentLevels.Where(static level => level.ResourceId != (int)EquipmentPart.Character)) level.Value = (int)Math.Ceiling(level.Value * 2.5);
        SaveItems();
    }

    static EquipmentData? DataOf(OwnedItemEntity item) => item.GetResourceEntity<EquipmentData>();
    static string TrackingNameOf(OwnedItemEntity item) => DataOf(item)?.TrackingName ?? item.ItemId.ToString(CultureInfo.InvariantCulture);
    static string SlotOf(OwnedItemEntity item) => DataOf(item)?.Type.ToString() ?? "Unknown";

    OwnedResourceEntity? FindEquipmentLevel(int levelId) => PlayerDataInventory.EquipmentLevels.Find(level => level.ResourceId == levelId);

    void ApplyAllItemStat(OwnedItemEntity item)
    {
        ApplyMainStat(item);
        foreach (var skill in DataOf(item)?.Passives ?? []) ApplySkillToStat(skill, item);
        if (DataOf(item) is { Type: EquipmentPart.Character } hero)
            foreach (var special in Heroes.SpecialsOf(hero))
                if (special.LevelUnlock <= GetEquipmentLevelData(hero)?.Level) ApplySkillToStat(Database.AllSkills.GetValueOrDefault(special.SkillId), item);
        TriggerStatChanged();
    }

    void ApplyMainStat(OwnedItemEntity item)
    {
        if (GetEquipmentLevelData(item) is not { } level) return;
        var scale = DataOf(item)!.GetBaseStatMod();
        foreach (var modifier in level.StatModifiers) GetStat(modifier.StatId)?.AddModifier(new(modifier.Value * scale, ModificationType.Flat, item));
    }

    /// <summary>A skill that only raises stats does so now; any other goes along into the runs.</summary>
    void ApplySkillToStat(SkillData? skill, object source)
    {
        if (skill is null) return;
        if (!skill.IsStatEffect())
        {
            Globals.AddPlayerBuff(skill, source);
            return;
        }
        foreach (var effect in skill.EffectDatas) ApplyStatEffect(effect, source);
    }

    void ApplyStatEffect(EffectData effect, object source)
    {
        Helper.GetStatFromEffectParam(effect.Params, out var id, out var type, out var value);
        GetStat(id)?.AddModifier(new(value, type, source));
    }

    void RemoveAllItemStat(OwnedItemEntity item)
    {
        foreach (var stat in Stats) stat.RemoveAllModifiersFromSource(item);
        Globals.RemovePlayerBuffs(item);
        TriggerStatChanged();
    }
}
