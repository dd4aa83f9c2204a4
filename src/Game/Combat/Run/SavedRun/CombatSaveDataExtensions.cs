/*
 * Judges and repairs a saved run before it is used. CombatSaveManager.Load calls Mend on a record
 * it has not mended yet; after that IsNothing and CanBePlayed decide together whether there is a
 * save to continue. Mend changes the record in place, so both tests see the mended values.
 */
namespace Game.Combat;

public static class CombatSaveDataExtensions
{
    /// <summary>It stands for no run. Lists that are empty say more than lists that are missing.</summary>
    public static bool IsNothing([NotNullWhen(false)] this CombatSaveData? data)
    {
        if (data is null || data.CampaignId == 0 || data.GearDatas is null) return true;
        // One value away from its start makes it a run. An empty SelectedBuffIds already counts,
        // as only null means none, and Mend keeps that difference by filtering the list without
        // replacing it.
        if (data.WaveReached != 0 || data.GearDatas.Count > 0 || data.SelectedBuffIds is not null || data.FreeRerollCount != 0 || data.LastBuffSelectedWave != -1) return false;
        return data.LastFirstSpawnGearWave == -1;
    }

    /// <summary>The chapter and its wave still exist. Dungeons count levels instead, and look after them themselves.</summary>
    public static bool CanBePlayed(this CombatSaveData data) =>
        Database.AllCampaigns.FirstOrDefault(campaign => campaign.Id == data.CampaignId) is { } campaign && data.WaveReached >= 0 && data.WaveReached < campaign.LevelCount;

    /// <summary>The file could be changed by anybody: what no run can hold is taken back to what it can.</summary>
    public static void Mend(this CombatSaveData data)
    {
        if (!float.IsFinite(data.PlayerHp)) data.PlayerHp = 0;
        // Math.Max(0, NaN) is NaN, so finiteness has to be tested first. -5 becomes 0, and 12
        // stays 12.
        data.PlayerShield = float.IsFinite(data.PlayerShield) ? Math.Max(0, data.PlayerShield) : 0;
        if (!float.IsFinite(data.RecycleValue)) data.RecycleValue = 0;
        data.Gold = Math.Max(0, data.Gold);
        data.BuffRerollCount = Math.Max(0, data.BuffRerollCount);
        data.BuffTakeAllCount = Math.Max(0, data.BuffTakeAllCount);
        data.BuffTakeAllByAdsCount = Math.Max(0, data.BuffTakeAllByAdsCount);
        data.BuffPicksLeft = Math.Max(0, data.BuffPicksLeft);
        data.RerollCount = Math.Max(0, data.RerollCount);
        data.FreeRerollCount = Math.Max(0, data.FreeRerollCount);
        data.RerollPriceIndex = Math.Max(0, data.RerollPriceIndex);
        data.AdsGearRerollUsedCount = Math.Max(0, data.AdsGearRerollUsedCount);
        data.AdsSlotBuyUsedCount = Math.Max(0, data.AdsSlotBuyUsedCount);
        data.RecycleLevel = Math.Max(0, data.RecycleLevel);
        data.RecycleFreererollRemainCharges = Math.Max(0, data.RecycleFreererollRemainCharges);
        data.BenchCharges = Math.Max(0, data.BenchCharges);
        data.BuffsDealt.RemoveAll(static buff => !Database.AllBuffs.ContainsKey(buff));
        data.SelectedBuffIds?.RemoveAll(static buff => !Database.AllBuffs.ContainsKey(buff.Id));
        // One malformed cell drops the whole gear. A gear without cells passes, as those outside
        // the bag are saved that way.
        data.GearDatas?.RemoveAll(static gear => !Database.AllGears.ContainsKey(gear.Id) || gear.Positions.Any(static cell => cell.Values is not { Length: 2 }));
        // Here only the malformed cell goes, and null stays null.
        data.BagSlotUnlockeds = data.BagSlotUnlockeds?.Where(static cell => cell.Values is { Length: 2 }).ToArray();
        data.Rewarded.RemoveAll(static reward => reward.Value <= 0);
        data.WaveRewards.RemoveAll(static reward => reward.Value <= 0);
    }
}
