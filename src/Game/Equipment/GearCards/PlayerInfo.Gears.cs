/*
 * Reads and changes the player's gear state, which lies in PlayerDataGears: unlocked gears,
 * upgrade levels, mastery and collection claims. Equipping, upgrading and mastery changes go into
 * the list first, then through SaveGears, and only then to the event, so listeners read the new
 * state. Upgrade and mastery entries are created at the first change; until then the getters
 * answer with a default.
 */
namespace Game;

// The gears that a run may offer, and how far the player has brought them between the runs.
public partial class PlayerInfo
{
    public event Action<OwnedItemEntity>? OnGearEquipped;
    public event Action<OwnedItemEntity>? OnGearUnequipped;
    /// <summary>An upgrade line and its new level.</summary>
    public event Action<int, int>? OnGearUpgradedEvent;
    /// <summary>A gear group and its new points.</summary>
    public event Action<int, int>? OnGearMasteryIncreasedEvent;
    /// <summary>A gear group and the level claimed.</summary>
    public event Action<int, int>? OnGearMasteryLevelClaimedEvent;
    public event Action<int>? OnGearCollectionClaimedEvent;

    /// <summary>The gears unlocked for runs.</summary>
    public IReadOnlyList<OwnedItemEntity> GetEquippedGears() => PlayerDataGears.EquippedGears;

    /// <summary>Unlocks a gear that isn't yet: ask <see cref="IsEquippedGear(int)"/> first.</summary>
    public void AddGear(int gearId) => AddGear(gearId, "campaign");

    public void EquipGear(OwnedItemEntity item)
    {
        // Compares items, not ids. A caller that knows only the id has to ask the other overload
        // first.
        if (IsEquippedGear(item)) return;
        PlayerDataGears.EquippedGears.Add(item);
        SaveGears();
        OnGearEquipped?.Invoke(item);
    }

    public void UnEquipGear(OwnedItemEntity item)
    {
        // Remove returns false for a gear that isn't in the list; then nothing is saved and no
        // event is raised.
        if (!PlayerDataGears.EquippedGears.Remove(item)) return;
        SaveGears();
        OnGearUnequipped?.Invoke(item);
    }

    public bool IsEquippedGear(OwnedItemEntity item) => PlayerDataGears.EquippedGears.Contains(item);
    // Owned items are new at every start, those stored here are not: across starts only the id tells.
    public bool IsEquippedGear(int id) => PlayerDataGears.EquippedGears.Exists(gear => gear.ItemId == id);

    /// <summary>
    /// Hands out the list itself, not a copy, so it changes as further gears are shown.
    /// </summary>
    public IReadOnlyList<int> GetAppearedGearIds() => PlayerDataGears.ShowedGearInCombat;
    /// <summary>
    /// Ids for which the database gives no gear drop out at OfType.
    /// </summary>
    public List<GearData> GetAppearedGearsLv1() => [.. PlayerDataGears.ShowedGearInCombat.Select(Database.GetGearResource).OfType<GearData>().Where(gear => gear.MergeLevel == 1)];
    public bool WasGearShowedInCombat(int gearId) => PlayerDataGears.ShowedGearInCombat.Contains(gearId);

    public void AddShowedGearInCombat(int gearId)
    {
        AddOnce(PlayerDataGears.ShowedGearInCombat, gearId);
        SaveGears();
    }

    /// <summary>From 1.</summary>
    public int GetGearUpgradeLevel(int upgradeId) => Math.Max(1, FindGearUpgrade(upgradeId)?.Level ?? 1);

    public void IncreaseGearUpgradeLevel(int upgradeId)
    {
        // Takes no payment and knows no top level; the caller has to check both before.
        var progress = FindGearUpgrade(upgradeId);
        if (progress is null) PlayerDataGears.GearLevels.Add(progress = new() { Id = upgradeId });
        // A new entry has level 0 but counts as level 1, so the first upgrade must give Max(1, 0)
        // + 1 = 2. Without the Max it would store 1 and the player would gain nothing.
        progress.Level = Math.Max(1, progress.Level) + 1;
        SaveGears();
        OnGearUpgradedEvent?.Invoke(upgradeId, progress.Level);
    }

    public int GetGearMasteryPoint(int id) => FindGearMastery(id)?.Point ?? 0;
    public int GetGearMasteryLevelClaimed(int id) => FindGearMastery(id)?.LevelClaimed ?? 0;

    public void IncreaseGearMasteryPoint(int id, int value)
    {
        var progress = FindOrAddGearMastery(id);
        progress.Point += value;
        SaveGears();
        // Passes on the new total, not the gain: 30 points and 5 more report 35.
        OnGearMasteryIncreasedEvent?.Invoke(id, progress.Point);
    }

    public void MarkMasteryLevelClaimed(int id, int level)
    {
        // Overwrites the level. GearMasteryData offers only levels above it, so storing 3 also
        // settles 1 and 2.
        FindOrAddGearMastery(id).LevelClaimed = level;
        SaveGears();
        OnGearMasteryLevelClaimedEvent?.Invoke(id, level);
    }

    public bool WasGearCollectionClaimed(int gearId) => PlayerDataGears.GearCollectionClaimed.Contains(gearId);

    public void MarkGearCollectionClaimed(int gearId)
    {
        PlayerDataGears.GearCollectionClaimed.Add(gearId);
        OnGearCollectionClaimedEvent?.Invoke(gearId);
        SaveGears();
    }

    void InitializeFirstGears()
    {
        // The check by id makes this repeatable: a second run adds only gears that are still
        // missing.
        foreach (var gear in Database.AllGears.Values)
            if (gear.UnlockedFromPlayerLevel == 1 && !IsEquippedGear(gear.Id)) AddGear(gear.Id, "none");
    }

    /// <summary>
    /// An item the player already owns is used again; a new one is received only when GetItem finds
    /// none.
    /// </summary>
    void AddGear(int gearId, string source) => EquipGear(GetItem(gearId) ?? ReceiveItem(gearId, source));

    GearUpgradeLevelProgress? FindGearUpgrade(int upgradeId) => PlayerDataGears.GearLevels.Find(progress => progress.Id == upgradeId);
    GearMasteryProgress? FindGearMastery(int id) => PlayerDataGears.MasteryProgresses.Find(progress => progress.Id == id);

    /// <summary>
    /// Keeps one entry per group by looking before adding. It doesn't save, so the caller sets its
    /// value and then calls SaveGears.
    /// </summary>
    GearMasteryProgress FindOrAddGearMastery(int id)
    {
        if (FindGearMastery(id) is { } existing) return existing;
        var progress = new GearMasteryProgress { Id = id };
        PlayerDataGears.MasteryProgresses.Add(progress);
        return progress;
    }
}
