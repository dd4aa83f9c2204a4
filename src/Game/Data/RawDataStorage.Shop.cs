/*
 * Converts what is sold and drawn: shop packs, gacha chests, battle passes and the newbie, general
 * and chain packs. The order of loading matters: GetGachaDatas reads the item lists in
 * Database.GachaChestDatas, and GetNewbiePackData needs both shop packs and reward packs. Most
 * tables with several rows per owner pass through Group and come out as sorted lists. Battle pass
 * and general pack rows are handed out as they are, without a separate record.
 */
using static Game.Tools.TypeConverter;

namespace Game.Data;

public sealed partial class RawDataStorage
{
    public IReadOnlyDictionary<int, ShopPackData> GetShopDatas() => Map(Rows(ShopRawDatas), row => row.Id, row =>
    {
        // Needed before the record is built, because the purchase limit depends on it.
        var packType = ToEnum(At(row.ProductType), PackType.Consumable);
        // The fallback int.MaxValue stands for no limit. For a non-consumable IAP pack the step
        // below lowers it to 1, while a cell of 0 stays 0.
        var purchaseMax = ToInt(At(row.PurchaseMax), int.MaxValue);
        // The store itself sells such a pack only once.
        if (row.IsIap && packType == PackType.NonConsumable) purchaseMax = Math.Min(purchaseMax, 1);
        return new ShopPackData
        {
            IsActive = row.Active,
            Id = row.Id,
            GroupId = row.GroupId,
            Name = row.Name,
            Description = row.Description,
            IconName = row.Icon,
            Banner = row.Icon,
            Category = ToEnum(At(row.Category), ShopCategory.None),
            PurchaseMax = purchaseMax,
            PurchaseMaxInDay = ToInt(At(row.PurchaseMaxInDay), int.MaxValue),
            IngameCurrencyCost = ToCosts(At(row.IngameCurrencyCost)),
            RewardPack = ToRewards(At(row.Reward)),
            GachaChestId = row.GachaChestId,
            RefreshType = ToEnum(At(row.RefreshType), RefreshType.None),
            FakeMultipeValue = row.FakeMultipeValue,
            AdsPurchasePerDay = row.AdsPurchasePerDay,
            FreePurchasePerDay = row.FreePurchasePerDay,
            UnlockAtChapter = row.UnlockAtChapter,
            PackType = packType,
            IsIap = row.IsIap,
            IapProductId = row.IapProductId,
            DurationInDays = row.Duration,
            DailyBonus = ToRewards(At(row.DailyBonus)),
            SubscriptionIds = ToIntsArray(At(row.SubscriptionIds)),
        };
    });

    /// <summary>
    /// Each row is one item of a chest, wrapped in a reward pack with a single reward. A Group_ID
    /// other than 0 marks a pity item, and GetGachaDatas later selects its pools by that same
    /// number.
    /// </summary>
    public IReadOnlyDictionary<int, List<GachaChestData>> GetGachaChestDatas() => Group(Rows(GachaChestRawDatas), row => row.Chest_ID, row => new GachaChestData
    {
        ChestId = row.Chest_ID,
        GroupId = row.Group_ID,
        Item = new()
        {
            IsPity = row.Group_ID != 0,
            Weight = row.Weight,
            RewardPack = new(0, new List<ResourceRewardData> { new(row.Item_ID, row.Quantity) }),
        },
    });

    public IReadOnlyList<GachaData> GetGachaDatas() => Rows(GachaRawDatas).Select(row =>
    {
        // Fetched once per row and shared by the common pool and both pity pools.
        var items = Get(Database.GachaChestDatas, At(row.Chest_ID));
        var pities = new List<PityData>();
        // The order of these two calls sets the Index of the pities.
        AddPity(row.Pity_Description_1, row.Pity_Attempt_1, row.Pity_Eqm_GroupID_1);
        AddPity(row.Pity_Description_2, row.Pity_Attempt_2, row.Pity_Eqm_GroupID_2);
        return new GachaData
        {
            ChestId = row.Chest_ID,
            Type = ToMember<ChestType>(At(row.Chest_Type)),
            ChestName = row.Chest_Name,
            ChestDescription = row.Chest_Description,
            CommonPool = items.Select(item => item.Item).ToList(),
            Pities = pities,
            FreePurchaseCooldown = row.Free_Purchase_Cooldown,
            AdsPurchasePerDay = row.Ads_Purchase_Per_Day,
            Costs = [ResourceRequireData.Parse(At(row.Key_Cost)), ResourceRequireData.Parse(At(row.Currency_Cost)), ResourceRequireData.Parse(At(row.Currency_Cost_2))],
            Banner = row.Banner,
            StartTime = ConvertEpochToDateTime(row.StartTime),
            EndTime = ConvertEpochToDateTime(row.EndTime),
            LoopInDay = row.Loop_Days,
        };

        // Fills the list above, so both calls have to come before the record is returned.
        void AddPity(string description, int attempt, int groupId)
        {
            // Skipped only if all three cells are blank or 0; a single filled one keeps the pity.
            // Index comes from the list's count, so a blank first pity gives the second one Index
            // 0.
            if (description == "" && attempt == 0 && groupId == 0) return;
            pities.Add(new PityData
            {
                Index = pities.Count,
                Description = description,
                Attempt = attempt,
                PityPool = items.Where(item => item.GroupId == groupId).Select(item => item.Item).ToList(),
            });
        }
    }).ToList();

    /// <summary>
    /// Hands out the loaded array itself, or an empty list when the table is absent.
    /// </summary>
    public IReadOnlyList<BattlePassBundleData> GetBattlePassDatas() => BattlePassRawDatas ?? [];

    public IReadOnlyDictionary<int, List<BattlePassQuestData>> GetBattlePassQuestData() => Group(OptionalRows(BattlePassQuestRawDatas), row => row.Pass_ID, row => row);

    /// <summary>
    /// One table holds both kinds of level, so getting them all takes a call for each value of the
    /// flag.
    /// </summary>
    public IReadOnlyDictionary<int, List<BattlePassLevelData>> GetBattlePassLevelData(bool isExtraReward) =>
        Group(OptionalRows(BattlePassLevelRawDatas).Where(row => row.Is_Extra == isExtraReward), row => row.Pass_ID, row =>
        {
            // Called on the raw row, which is itself the record, before anyone receives it.
            row.CachePurchaseValue();
            return row;
        }, sort: level => level.Pass_Level);

    /// <summary>By the group of the shop pack.</summary>
    public IReadOnlyDictionary<int, List<NewbiePackData>> GetNewbiePackData()
    {
        // The single & is deliberate in effect: both checks run, so a row with two unknown ids
        // gets two reports. Filtering has to come first, because the lookups below index the
        // dictionaries directly and would throw on a missing id.
        var rows = OptionalRows(NewbiePackRawDatas).Where(row =>
            IsThere(Database.AllShopPacks, At(row.Pack_ID), "Shop pack") & IsThere(Database.AllRewardPacks, At(row.Reward_ID), "Reward pack"));
        // Sorting by Pack_ID first decides ties: the later sort by day is stable, so packs of the
        // same day stay in Pack_ID order.
        return Group(rows.OrderBy(row => row.Pack_ID), row => Database.AllShopPacks[row.Pack_ID].GroupId,
            row => new NewbiePackData(row.Pack_ID, row.Day, Database.AllRewardPacks[row.Reward_ID]), sort: pack => pack.Day);

        bool IsThere<T>(IReadOnlyDictionary<int, T> records, int id, string kind)
        {
            if (records.ContainsKey(id)) return true;
            Log.Error($"{kind} data not found: {id}");
            Tell($"{id} names nothing: the row is left out");
            return false;
        }
    }

    /// <summary>
    /// An empty feature is refused outright, since the fallback of ToEnum would otherwise put the
    /// pack under the default feature.
    /// </summary>
    public IReadOnlyDictionary<GeneralFeature, List<GeneralPackData>> GetGeneralPackData() =>
        Group(OptionalRows(GeneralPackRawDatas), row => At(row.Feature) == "" ? throw new FormatException("A feature is needed.") : ToEnum(row.Feature, default(GeneralFeature)), row => row, sort: pack => pack.ID);

    /// <summary>
    /// Sorted by the Order of the finished record, not by the order of the rows.
    /// </summary>
    public IReadOnlyDictionary<int, List<ChainPackConfig>> GetChainPackData() =>
        Group(OptionalRows(ChainPackRawDatas), row => row.GroupID, row => new ChainPackConfig(ToRewards(At(row.Reward)), row.Level, row.Is_Iap, row.Shop_ID), sort: pack => pack.Order);
}
