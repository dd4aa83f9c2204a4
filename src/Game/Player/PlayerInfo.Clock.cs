/*
 * Pulls stored stamps that lie ahead of the clock back to the present, record by record.
 * InitializeClock hooks ForgetFutureTimes to the updates of the network time, for as long as the
 * profile lives. Each record changes in place and is queued only when one of its own stamps moved.
 */
namespace Game;

// Times that a clock has left in the future when it was ahead. They would block what waits for them until that date.
public partial class PlayerInfo
{
    void InitializeClock()
    {
        NetworkTime.onTimeUpdated += ForgetFutureTimes;
        // Without this the event would hold on to a disposed profile and go on changing its
        // records.
        _disposableBag.Add(Disposable.Create(() => NetworkTime.onTimeUpdated -= ForgetFutureTimes));
        // After an earlier check the event alone would leave this profile as it is until the next
        // update.
        if (NetworkTime.FirstChecked) ForgetFutureTimes();
    }

    /// <summary>
    /// What was had in the future was had now, so going back gains nothing. Only stamps that block something are moved:
    /// what was bought for a time keeps its beginning.
    /// </summary>
    void ForgetFutureTimes()
    {
        // It will be set before long.
        if (NetworkTime.Today < NetworkTime.FirstCredibleDay) return;
        var now = GetTimeNowInLong();

        var changed = false;
        // The operator must stay |=, which calls the right side even when changed is already true;
        // a short-circuiting || would leave the later stamps unmoved.
        foreach (var refill in PlayerDataResources.RefillDatas) changed |= IsWaitFromFuture(ref refill.LatestRefillTime);
        if (changed) SaveResources();

        changed = IsWaitFromFuture(ref PlayerDataAFK.AFKStartTime);
        changed |= IsWaitFromFuture(ref PlayerDataAFK.AFKLastCheckTime);
        changed |= PlayerDataAFK.QuickAFKRewardChanceRefreshTime.ForgetFuture();
        if (changed) SavePlayerAfk();

        changed = IsWaitFromFuture(ref PlayerData.DailyGift.CycleStartTime);
        changed |= IsDayFromFuture(ref PlayerData.DailyLoginLastClaimedTime);
        changed |= PlayerData.EnergyPurchaseTime.ForgetFuture();
        foreach (var week in PlayerData.SevenDayEvents)
        {
            changed |= IsDayFromFuture(ref week.UnlockedTime);
            changed |= IsDayFromFuture(ref week.CurrentLoopStartTime);
        }
        foreach (var card in PlayerData.Subscriptions) changed |= IsDayFromFuture(ref card.LatestDailyClaimTime);
        if (changed) SavePlayerData();

        changed = false;
        foreach (var offer in PlayerNewbieEventData.List) changed |= offer.ForgetFuture();
        if (changed) SaveNewbie();

        changed = false;
        foreach (var chain in PlayerChainPackEventData.List)
            changed |= chain.ForgetFuture(Database.AllGeneralPackData.GetValueOrDefault(GeneralFeature.ChainPack)?.Find(offer => offer.GroupID == chain.GroupId).Duration ?? 0);
        if (changed) SaveChainPack();

        changed = false;
        // Packs that remove adverts are left out, because InAdsRemoval1 counts their days from
        // ClaimLatestTime. A pack that the table doesn't hold is moved like the others.
        foreach (var pack in PlayerDataShop.ShopPackHistory)
            if (Database.AllShopPacks.GetValueOrDefault(pack.Id) is not { } data || !IAPManager.IsAdsRemoval1(data.IapProductId))
                changed |= IsDayFromFuture(ref pack.ClaimLatestTime);
        foreach (var chest in PlayerDataShop.GachaHistory)
        {
            changed |= IsDayFromFuture(ref chest.FreeDrawLatestTime);
            changed |= chest.AdsDrawRefreshTime.ForgetFuture();
        }
        if (changed) SaveShop();

        if (IsDayFromFuture(ref PlayerDataQuest.LatestDailyQuestCheckinTime)) SaveQuest();
        if (EventDungeonSaveData.ED_RefreshTime.ForgetFuture()) SaveEventDungeonProgress();
        BattlePassService.ForgetFutureTimes();

        bool IsWaitFromFuture(ref long time)
        {
            // With now at 1000, a stamp of 5000 becomes 1000, while 1000 and 900 stay, so a
            // repeated pass changes nothing more.
            if (time <= now) return false;
            time = now;
            return true;
        }

        // The call that writes stands last: the stamp moves only if its day counts as future too.
        bool IsDayFromFuture(ref long time) =>
            time > now && ShopRefreshTime.IsFromFuture(TypeConverter.ConvertEpochToDateTime(time).Date) && IsWaitFromFuture(ref time);
    }
}
