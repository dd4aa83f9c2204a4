/*
 * Turns what a player owns at home into strength, in a fixed order: chests, equipment, levels,
 * then shop swaps. UseEverything is the way in, and the steps hand nothing to each other: each
 * reads the player behind Globals.PlayerInfo, so it sees what the one before has changed. New
 * equipment from chests can thus be worn and levelled on the same call, and the swaps see only
 * what growth has left.
 */
using Game;
using Game.Constant;
using Game.Data;
using Game.EquipmentSystem;
using Game.Shop;
using Game.Talent;

namespace Mislaid.Balance.Days;

/// <summary>Makes power of what a day has brought, by the calls of the screens' buttons.</summary>
static class Spending
{
    /// <summary>
    /// Swap walks the ids from the first of these to the last, both included, and passes over the
    /// middle one.
    /// </summary>
    const int SwapForGoldKey = 1104, SecondSandwich = 1106, LastSwapForSilverKey = 1109;

    /// <summary>
    /// WearBest fills these slots one after another. Offers levels worn equipment only if its type
    /// is listed here or is the character.
    /// </summary>
    public static readonly EquipmentPart[] Parts = [EquipmentPart.Head, EquipmentPart.Body, EquipmentPart.Weapon, EquipmentPart.Accessory];

    static PlayerInfo Player => Globals.PlayerInfo;

    /// <summary>Those that runs offer, by the first of each family.</summary>
    public static IEnumerable<GearData> OwnGears => Database.AllGears.Values.Where(static gear => gear is { IsActive: true, MergeLevel: 1 } && Player.IsEquippedGear(gear.Id));

    public static void UseEverything()
    {
        if (HomeHands.IsOpen("Shop")) OpenChests();
        if (HomeHands.IsOpen("Equipment")) Dress();
        // Needs no gate here, because Offers itself asks whether talents, heroes and the armory
        // are open.
        Grow();
        if (HomeHands.IsOpen("Shop")) Swap();
    }

    // ---- chests ----

    static void OpenChests()
    {
        foreach (var id in new[] { GlobalConfigs.GachaFixId, GlobalConfigs.BlueChestIds[0] })
        {
            var data = Database.GachaDatas.First(chest => chest.ChestId == id);
            var chest = new GachaChestService(data);
            // Attached before the first draw, so that no pack is drawn without its rewards being
            // handed over.
            chest.OnGachaPerformedEvent += pack => RewardManager.Instance.Reward(pack.Rewards, null, data.GetPlacement(), claim: true, showRewardPopup: false);
            // The body is empty because the draws are the condition. The first that succeeds ends
            // the pass, so free draws go before adverts, adverts before keys, and gems come last
            // and only for one chest. The loop ends when a whole pass draws nothing.
            while (chest.DrawFree() || chest.DrawForAdvert() || chest.DrawForKeys() || (id == GlobalConfigs.GachaFixId && chest.DrawForGems(isTen: false))) { }
        }
    }

    /// <summary>Gold and patterns that nothing else wants become keys.</summary>
    static void Swap()
    {
        for (var id = SwapForGoldKey; id <= LastSwapForSilverKey; id++)
        {
            if (id == SecondSandwich || !Database.AllShopPacks.TryGetValue(id, out var pack)) continue;
            pack.CheckResetClaimCountNextDay();
            // Each cost must be owned twice over, so a purchase takes at most half of a stock.
            // With a price of 100 and 250 owned it buys once, and the 150 left are too few for
            // another.
            while (pack.IsUnlocked() && pack.CanPurchasedToday() && pack.IngameCurrencyCost.TrueForAll(static cost => cost.Owned.Value >= 2 * cost.Value))
            {
                pack.IngameCurrencyCost.Cost(pack.GetPlacement());
                pack.Claim();
            }
        }
    }

    // ---- the uniform ----

    static void Dress()
    {
        Fusion.AutoFuseAll();
        // Has to run again after each fusion, since the new piece may now be the best for its
        // slot.
        WearBest();
        while (FuseRare()) WearBest();
    }

    static void WearBest()
    {
        foreach (var part in Parts)
        {
            // Items without equipment data fail the pattern and drop out like materials. A slot
            // with no candidate gives null.
            var best = Player.GetAllOwnedItems().Where(item => DataOf(item) is { IsMaterial: false } data && data.Type == part).MaxBy(WorthOf);
            var worn = Player.GetEquippmentEquippedAtPart(part);
            // On equal worth the worn piece stays, which spares a pointless change.
            if (best is null || (worn is not null && WorthOf(worn) >= WorthOf(best))) continue;
            if (worn is not null) Player.UnequipItem(worn);
            Player.EquipItem(best);
        }
    }

    /// <summary>From Epic on one chooses: what is worn rises first, and the least useful goes.</summary>
    static bool FuseRare()
    {
        // The strongest come first, so they get the materials first. The list is a snapshot that
        // one fusion makes stale, which is why the method returns after a success and is called
        // again.
        var items = Player.GetAllOwnedItems().Where(static item => DataOf(item) is { Type: not EquipmentPart.Character, Rarity: >= Rarity.Epic }).OrderByDescending(WorthOf).ToList();
        foreach (var main in items.Where(static item => DataOf(item)!.Fuseable))
        {
            var data = DataOf(main)!;
            // Materials go before real pieces, and weak ones before strong ones. If two are
            // needed, and there are one material and pieces worth 10 and 30, the material and the
            // 10 are taken.
            var materials = items.Where(other => other != main && data.CanFuseWith(DataOf(other)!)).OrderBy(static other => DataOf(other)!.IsMaterial ? 0 : 1).ThenBy(WorthOf).Take(data.FuseMaterialRequireCount).ToList();
            // Take may find too few, and Fuse may return null; either way the next candidate is
            // tried.
            if (materials.Count == data.FuseMaterialRequireCount && Fusion.Fuse([main, .. materials]) is not null) return true;
        }
        return false;
    }

    static EquipmentData? DataOf(OwnedItemEntity item) => item.GetResourceEntity<EquipmentData>();
    static double WorthOf(OwnedItemEntity item) => DataOf(item) is { } data ? data.Power * data.GetBaseStatMod() : 0;

    // ---- levels ----

    /// <summary>Whatever has a badge, the cheapest first.</summary>
    static void Grow()
    {
        while (Offers().MinBy(static offer => offer.Gold) is { } cheapest && Player.HasResource(ResourceId.Gold, cheapest.Gold)) cheapest.Buy();
    }

    /// <summary>
    /// Grow enumerates this anew after each purchase, so prices and levels are current. Nothing is
    /// paid until Buy is called, and Grow stops once the cheapest offer is beyond the gold at hand.
    /// </summary>
    static IEnumerable<Offer> Offers()
    {
        if (HomeHands.IsOpen("Talent"))
            foreach (var talent in Database.AllTalents.Where(static talent => talent.IsCurrent && talent.ReachedRequireLevel))
                yield return new(talent.UpgradeCosts.Sum(static cost => cost.Value), () => TalentGlobal.Learn(talent));

        foreach (var item in Player.GetEquippedEquipments())
        {
            var data = DataOf(item)!;
            if (data.Type == EquipmentPart.Character ? !HomeHands.IsOpen(Heroes.Feature) : !Parts.Contains(data.Type)) continue;
            if (Player.GetEquipmentLevelData(data) is not { } level || level.Level >= data.HighestLevel || !HasMaterials(level.UpgradeRequires)) continue;
            yield return new(GoldIn(level.UpgradeRequires), () =>
            {
                level.UpgradeRequires.Cost("equipment_upgrade");
                Player.IncreaseEquipmentLevel(item);
            });
        }

        if (HomeHands.IsOpen(Heroes.Feature) && Heroes.Worn is { } hero && Heroes.AscendOf(DataOf(hero)!) is { } ascend && HasMaterials(ascend.AscendRequires))
            yield return new(GoldIn(ascend.AscendRequires), () => Heroes.Ascend(hero));

        if (!HomeHands.IsOpen("Armory")) yield break;
        foreach (var gear in OwnGears)
        {
            var price = gear.GetGearUpgradeData();
            if (!gear.IsMaxUpgraded() && price.CardRequired.IsEnough && HasMaterials(price.UpgradeRequires)) yield return new(GoldIn(price.UpgradeRequires), () => GearUpgrading.Upgrade(gear));
        }
    }

    /// <summary>
    /// Gold is passed over here, because Grow compares it with the offer's price. An offer that
    /// lacks only gold is therefore still listed.
    /// </summary>
    static bool HasMaterials(IEnumerable<ResourceRequireData> price) => price.All(static cost => cost.Id == ResourceId.Gold || cost.IsEnough);
    /// <summary>
    /// A price without gold gives 0, which puts the offer ahead of those that cost some.
    /// </summary>
    static int GoldIn(IEnumerable<ResourceRequireData> price) => price.Where(static cost => cost.Id == ResourceId.Gold).Sum(static cost => cost.Value);

    sealed record Offer(int Gold, Action Buy);
}
