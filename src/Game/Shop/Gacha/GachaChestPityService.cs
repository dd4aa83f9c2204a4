/*
 * Ties one promise to its counter in PlayerInfo; it keeps no count itself, so several instances
 * for the same promise agree.
 */
namespace Game.Shop;

/// <summary>One promise of a chest: an entry of its pool after so many draws.</summary>
public sealed class GachaChestPityService(GachaData chest, PityData pity)
{
    public int GetPityCount() => Globals.PlayerInfo.GetGachaPityCount(chest.ChestId, pity.Index);
    /// <summary>
    /// The counter holds the draws gone by: with Attempt 10 it is due at 9, for the tenth draw.
    /// </summary>
    public bool IsPityAchieved() => GetPityCount() >= pity.Attempt - 1;
    /// <summary>
    /// At least 1, as a due promise that gives way to another counts on past Attempt.
    /// </summary>
    public int GetRemainAttempt() => Math.Max(1, pity.Attempt - GetPityCount());
    public ItemData? GetPityReward() => Helper.RandomWithWeight<ItemData>(pity.PityPool);
    public void ResetPityCount() => Globals.PlayerInfo.ResetGachaPityCount(chest.ChestId, pity.Index);
    public void IncrementPityCount() => Globals.PlayerInfo.IncreaseGachaPityCount(chest.ChestId, pity.Index);
    public bool InPool(ItemData item) => pity.PityPool.Contains(item);
}
