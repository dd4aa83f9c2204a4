using Game;
using Game.Combat;
using Game.Data;
using Game.EquipmentSystem;

namespace Mislaid.Shots;

/// <summary>
/// Compares what a player pays with what it bought, frame by frame: what is paid in one frame and given in the next is lost
/// when the program dies in between.
/// </summary>
sealed class Purchases
{
    readonly List<Ware> _wares = [];
    readonly Dictionary<(string Source, int Resource), int> _paid = [];
    int _itemsGone, _itemsFused;

    public Purchases()
    {
        var player = Globals.PlayerInfo;
        player.OnResourceChangedWithPlacementEvent += (owned, change, source) =>
        {
            // Tickets that spare an advert buy what has no price.
            if (change >= 0 || owned.ResourceId is ResourceId.CombatGold or ResourceId.AdsTicket) return;
            _paid[(source, owned.ResourceId)] = _paid.GetValueOrDefault((source, owned.ResourceId)) - change;
            HasPaid = true;
        };
        player.OnRemoveItemEvent += _ => _itemsGone++;
        player.OnEquipmentFusedEvent += (materials, _) =>
        {
            _itemsFused += materials.Length;
            HasPaid = true;
        };

        foreach (var id in Database.AllGearUpgrade.Keys) Add("gear_upgrade", () => player.GetGearUpgradeLevel(id), level => [Database.AllGearUpgrade[id][level - 1].CardRequired, .. Database.AllGearUpgrade[id][level - 1].UpgradeRequires]);
        // All lines of a part cost the same.
        foreach (var part in Database.AllEquipments.Values.DistinctBy(static data => data.Type))
            Add(part.Type == EquipmentPart.Character ? "none" : "equipment_upgrade", () => player.GetEquipmentLevel(part), level => part.UpgradeData!.Get(level)!.UpgradeRequires);
        foreach (var hero in Database.AllEquipmentPrices) Add("none", () => player.HasOwnedAnyItemWithId(hero.EquipmentId) ? 1 : 0, _ => hero.Price);
        foreach (var hero in Database.AllEquipments.Values.Where(static data => data is { Type: EquipmentPart.Character, Next: not null }))
            if (Heroes.AscendOf(hero) is { } ascend) Add("none", () => player.HasOwnedAnyItemWithId(hero.Next!.Id) ? 1 : 0, _ => ascend.AscendRequires);
        foreach (var track in Database.AllTalents.GroupBy(static talent => talent.GetType()))
            Add("talent", () => track.First().Progress, last => track.First(talent => talent.Order == last + 1).UpgradeCosts.Select(static cost => new ResourceRequireData(cost.Id, cost.Value)));
        Add("energy_shop_gem", player.GetDailyEnergyPurchaseCountToday, static count => [GlobalConfigs.EnergyPurchaseCost[Math.Min(count, GlobalConfigs.EnergyPurchaseCost.Length - 1)]]);
        Add("patrol_quick", player.GetQuickAFKRewardBySpendEnergyCount, static _ => [GlobalConfigs.QuickHuntEnergyCost]);
        foreach (var dungeon in Database.GetEventDungeonUnlockViewStates())
            Add(Globals.GetRewardPlacementOfDungeon(dungeon.item.Dungeon_ID), dungeon.GetBuyTicketTimes, count => dungeon.GetBuyTicketPrices(count) is { } price ? [new(price.CurrencyId, price.Price)] : []);
        foreach (var pack in Database.AllShopPacks.Values) Add(pack.GetPlacement(), () => player.GetShopPackTotalClaimCount(pack.Id), _ => pack.IngameCurrencyCost, isFreeAtTimes: true);

        void Add(string source, Func<int> count, Func<int, IEnumerable<ResourceRequireData>> price, bool isFreeAtTimes = false) => _wares.Add(new(source, count, price, isFreeAtTimes) { Known = count() });
    }

    /// <summary>Something was paid or fused since this was last set to false.</summary>
    public bool HasPaid { get; set; }

    /// <summary>Call it at the end of each frame.</summary>
    /// <returns>What is wrong, or null.</returns>
    public string? Check()
    {
        var due = new Dictionary<(string Source, int Resource), int>();
        var free = new HashSet<string>();
        foreach (var ware in _wares)
        {
            var count = ware.Count();
            for (; ware.Known < count; ware.Known++)
            {
                if (ware.IsFreeAtTimes) free.Add(ware.Source);
                foreach (var price in ware.Price(ware.Known).Where(static price => price.Value > 0)) due[(ware.Source, price.Id)] = due.GetValueOrDefault((ware.Source, price.Id)) + price.Value;
            }
            // A new day counts from the beginning.
            ware.Known = count;
        }
        var fault = _wares.Select(static ware => ware.Source).Distinct().Select(Compare).FirstOrDefault(static fault => fault is not null)
            ?? (_itemsFused > 0 && _itemsGone != _itemsFused ? $"{_itemsGone} items went into a fusion of {_itemsFused}" : null);
        _paid.Clear();
        (_itemsGone, _itemsFused) = (0, 0);
        return fault;

        string? Compare(string source)
        {
            var (paid, owed) = (Of(_paid), Of(due));
            return paid == owed || (paid == "" && free.Contains(source)) ? null : $"Paid for {source}: {paid}, due: {owed}";

            string Of(Dictionary<(string Source, int Resource), int> sums) => string.Join(' ', sums.Where(sum => sum.Key.Source == source).OrderBy(static sum => sum.Key.Resource).Select(static sum => $"{sum.Value} of {sum.Key.Resource}"));
        }
    }

    /// <param name="Count">How often it was bought, or how high its level is.</param>
    /// <param name="Price">Of the next one after so many.</param>
    sealed record Ware(string Source, Func<int> Count, Func<int, IEnumerable<ResourceRequireData>> Price, bool IsFreeAtTimes)
    {
        public int Known { get; set; }
    }
}
