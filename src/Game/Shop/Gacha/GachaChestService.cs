/*
 * Checks, charges and carries out the draws of one chest. Each way to pay first asks whether it is
 * open and whether the chest can give anything, then books the payment, then calls Gacha. Gacha
 * lets GetReward pick the finds one by one, merges them and raises OnGachaPerformedEvent; granting
 * them is left to the listener. Counters and times are kept in PlayerInfo, so a second service for
 * the same chest sees the same progress.
 */
namespace Game.Shop;

/// <summary>Draws from a chest, and what a draw costs. Each of the ways to pay does nothing when it isn't open to the player now.</summary>
public sealed class GachaChestService
{
    public const int MaxKeyCost = 10;

    readonly GachaData _gachaData;
    readonly GachaChestPityService[] _gachaChestPityServices;

    public GachaChestService(GachaData gachaData)
    {
        _gachaData = gachaData;
        // Keeps the order of Pities: GetRemainPityAttempt goes by position, and GetReward takes
        // the last as the best.
        _gachaChestPityServices = [.. gachaData.Pities.Select(pity => new GachaChestPityService(gachaData, pity))];
    }

    public event Action<RewardPack>? OnGachaPerformedEvent;

    static PlayerInfo Player => Globals.PlayerInfo;
    int Id => _gachaData.ChestId;
    ResourceRequireData Key => _gachaData.Costs[0];

    public int GetRemainPityAttempt(int pityIndex) => _gachaChestPityServices[pityIndex].GetRemainAttempt();

    // ---- the ways to pay ----

    public TimeSpan GetNextFreeDrawTime() => TimeSpan.FromHours(_gachaData.FreePurchaseCooldown) - (NetworkTime.TimeNow - Player.GetFreeDrawLatestTime(Id));
    /// <summary>
    /// A cooldown of 0 means that the chest has no free draws, not that it is free at all times.
    /// </summary>
    public bool HasFreeDrawAvailable() => _gachaData.FreePurchaseCooldown > 0 && GetNextFreeDrawTime() <= TimeSpan.Zero;

    public int GetRemainingAdsDraws()
    {
        // Has to come before the count is read, or the draws of a past day would still be taken
        // off.
        Player.UpdateGachaAdsDrawRefreshTime(Id);
        return Math.Max(0, _gachaData.AdsPurchasePerDay - Player.GetGachaAdsDrawCount(Id));
    }

    /// <summary>
    /// Id 0 stands for a chest without a key.
    /// </summary>
    public int GetOwnedKeys() => Key.Id == 0 ? 0 : Key.Owned.Value;

    public bool DrawFree()
    {
        if (!HasFreeDrawAvailable() || !CanDraw()) return false;
        Player.UpdateGachaFreeDrawLatestTime(Id);
        Gacha(1);
        return true;
    }

    /// <summary>An advert was watched, or a ticket spent.</summary>
    public bool DrawForAdvert()
    {
        if (GetRemainingAdsDraws() <= 0 || !CanDraw()) return false;
        // IncreaseGachaAdsDrawCount passes over a chest without a history, so the entry is made
        // first and the first advert counts too.
        Player.GetOrAddGachaHistory(Id);
        Player.IncreaseGachaAdsDrawCount(Id);
        Gacha(1);
        return true;
    }

    /// <summary>Up to ten at once.</summary>
    public bool DrawForKeys()
    {
        var count = Math.Min(GetOwnedKeys(), MaxKeyCost);
        if (count == 0 || !CanDraw()) return false;
        // Costs as many keys as there are draws: 3 owned pay for 3, 25 owned pay for 10 and leave
        // 15.
        new ResourceRequireData(Key.Id, count).Cost(_gachaData.GetPlacement());
        Gacha(count);
        return true;
    }

    /// <param name="isTen">Ten draws for their own price.</param>
    public bool DrawForGems(bool isTen)
    {
        var cost = _gachaData.Costs[isTen ? 2 : 1];
        if (!cost.IsEnough || !CanDraw()) return false;
        cost.Cost(_gachaData.GetPlacement());
        Gacha(isTen ? 10 : 1);
        return true;
    }

    // ---- drawing ----

    public RewardPack Gacha(int drawCount)
    {
        var packs = new List<RewardPack>();
        for (var i = 0; i < drawCount; i++)
        {
            packs.Add(GetReward().RewardPack);
            // Has to follow each draw within the loop, because GetReward reads this count to find
            // its place in GachaFix.
            _gachaData.IncreaseDrawCount();
        }
        var pack = packs.Merge();
        OnGachaPerformedEvent?.Invoke(pack);
        QuestSystemManager.Instance.TrackEquipmentGacha(Id, drawCount);
        // Comes after the whole batch, so the other banners get the final counters once. For a
        // chest that isn't a banner it does nothing.
        Player.SyncAllShopBannerPityFrom(Id);
        return pack;
    }

    /// <summary>
    /// More than a look: each call moves the counters of all promises on or resets them.
    /// GachaChances follows the same rules, so a change here has to be made there too.
    /// </summary>
    public ItemData GetReward()
    {
        // The first draws of this one chest are set: with three entries in GachaFix, the counts 0,
        // 1 and 2 take them in order and luck begins at 3.
        if (Id == GlobalConfigs.GachaFixId && _gachaData.GetDrawCount() is var drawn && drawn < GlobalConfigs.GachaFix.Length)
        {
            foreach (var pity in _gachaChestPityServices.Reverse())
            {
                // A promise that falls due among the set draws starts over without giving its
                // entry.
                if (pity.IsPityAchieved()) pity.ResetPityCount();
                else pity.IncrementPityCount();
            }
            return new() { RewardPack = new(0, new List<ResourceRewardData> { new(GlobalConfigs.GachaFix[drawn], 1) }) };
        }

        // The later promise is the better one.
        ItemData? promised = null;
        // Only one promise is kept in a draw. With Attempts 10 and 50 and counters 9 and 49, the
        // second is given and goes to 0, while the first goes to 10, stays due and is given by the
        // next draw.
        foreach (var pity in _gachaChestPityServices.Reverse())
        {
            if (promised is null && pity.IsPityAchieved())
            {
                promised = pity.GetPityReward();
                // The counter is left as it is, so the promise is still due at the next draw, and
                // an earlier one may step in now.
                if (promised is null) Log.Warning($"Pity null? {Id}");
                else pity.ResetPityCount();
            }
            else pity.IncrementPityCount();
        }
        if (promised is not null) return promised;

        var item = Helper.RandomWithWeight<ItemData>(_gachaData.CommonPool)!;
        // A lucky find fulfils just the last promise that holds it. The others keep the step they
        // were moved on above.
        if (item.IsPity) _gachaChestPityServices.LastOrDefault(pity => pity.InPool(item))?.ResetPityCount();
        return item;
    }

    // Nothing is paid for a chest that holds nothing.
    bool CanDraw()
    {
        if (_gachaData.CommonPool.Exists(static item => item.Weight > 0)) return true;
        Log.Error($"Chest {Id} is empty");
        return false;
    }
}
