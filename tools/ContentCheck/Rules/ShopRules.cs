/*
 * Checks everything that is sold or drawn: shop packs, subscription cards, chests with their
 * items, the newbie offers and the chained offers. Check calls one method for each of these, and
 * they share the pack table, to which cards, offers and chain steps refer. Many rules tie columns
 * or tables together, because the screens pair rows by group, by place or by category. Must,
 * MustName and their kin take a rule for the rows, while Tell blames one row that a loop has
 * picked out.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>The shelves of the shop, its chests, and the offers of the first days.</summary>
sealed class ShopRules(GameContent game)
{
    /// <summary>
    /// Ids of packs, not of currencies. They must exist, and each must hand out advert tickets.
    /// </summary>
    static readonly int[] AdvertTickets = [1022, 1023, 1024];
    /// <summary>
    /// Store products that need a pack each; the packs are searched by IapProductId, not by Id.
    /// </summary>
    static readonly string[] AdvertRemovals = ["offer_ad_removal_1_0_nc", "offer_ad_removal_1_1_nc", "offer_ad_removal_1_2_nc"];
    /// <summary>
    /// The four cards that must each have a subscription number of their own. The bundle and the
    /// two discounts follow other rules and are left out.
    /// </summary>
    static readonly int[] SubscriptionCards = [GlobalConfigs.PackIdCardLifeTime, GlobalConfigs.PackIdCardMonthly, GlobalConfigs.PackIdMidasLifeTime, GlobalConfigs.PackIdMidasMonthly];

    public void Check()
    {
        CheckPacks();
        CheckCards();
        CheckChests();
        CheckNewbieOffers();
        CheckChains();
    }

    void CheckPacks()
    {
        var packs = game.ShopPacks;
        packs.MustName(pack => pack.Name, game.Titles);
        packs.MayName(pack => pack.Description, game.Sentences);
        packs.MayName(pack => pack.FakeMultipeValue, game.Titles);
        // Icon means two things: for a chapter pack it is the name of a template, for the others
        // that of a sprite. A new category falls under the sprites unless it is added to both
        // lines.
        packs.Where(pack => pack.Category != nameof(ShopCategory.ChapterPack)).MustName(pack => pack.Icon, game.Sprites);
        packs.Where(pack => pack.Category == nameof(ShopCategory.ChapterPack)).MustName(pack => "ShopChapterPack/" + pack.Icon, game.Templates);
        packs.MayName(pack => Pairs.Ids(pack.Reward), game.Resources);
        packs.MayName(pack => Pairs.Ids(pack.DailyBonus), game.Resources);
        packs.MayName(pack => Pairs.Ids(pack.IngameCurrencyCost), game.Currencies.Ids);
        packs.MayName(pack => pack.GachaChestId, game.Chests.Ids);
        packs.MayName(pack => pack.UnlockAtChapter, game.Chapters.Ids);

        packs.MustHave("an advert can be skipped with a ticket from there", AdvertTickets);
        packs.Where(pack => AdvertTickets.Contains(pack.Id)).Must(pack => pack.Reward, pack => Pairs.Ids(pack.Reward).Contains($"{ResourceId.AdsTicket}"), $"must hold advert tickets ({ResourceId.AdsTicket})");
        // Each pack is compared with the first of its group, which always exists because the pack
        // itself belongs to it. In a group with the categories A, B, A only the second pack is
        // reported.
        packs.Must(pack => pack.Category, pack => pack.Category == packs.First(first => first.GroupId == pack.GroupId).Category, "must be the same for all packs of the GroupId: they take each other's place");
        packs.Where(pack => pack.Category == nameof(ShopCategory.TimedPack)).Must(pack => pack.RefreshType, pack => pack.RefreshType != "", "must say when the pack comes back");
        // Whoever buys these is paid by the steps of the chain or by the days.
        packs.Where(pack => pack.Category is nameof(ShopCategory.NewbiePack) or nameof(ShopCategory.ChainedPack)).Must(pack => pack.Reward, pack => pack.Reward == "", "must be empty, or the buyer is paid twice");
        // Only the first id of the reward is looked at, so the order within Reward matters for
        // this category.
        packs.Where(pack => pack.Category == nameof(ShopCategory.Wish)).Must(pack => pack.Reward, pack => game.StarBreaks.Any(parcel => $"{parcel.Currency_ID}" == Pairs.Ids(pack.Reward).First()), "must begin with a Currency_ID of StarBreakConfig");

        // Comparing the two bools catches a product without IsIap as well as IsIap without a
        // product.
        packs.Must(pack => pack.IapProductId, pack => pack.IsIap == (pack.IapProductId != ""), "must name a product of the store if IsIap is set, and only then");
        // Packs without a product are left out first, or their empty cells would count as equal.
        packs.Where(pack => pack.IapProductId != "").MustDiffer(pack => pack.IapProductId, "the store would not know which pack was bought");
        packs.MayName(pack => pack.IapProductId, game.Products);
        // The rule is already known to be broken here, hence the plain false. It is stated once
        // for each missing product.
        foreach (var missing in AdvertRemovals.Where(product => packs.All(pack => pack.IapProductId != product))) packs.Must(false, $"needs a pack with the product {missing}: the game offers it");
    }

    void CheckCards()
    {
        var packs = game.ShopPacks;
        packs.MustHave("the game offers it", [.. SubscriptionCards, GlobalConfigs.PackIdCardNMidasBundle, GlobalConfigs.PackIdCardLifeTimeDiscount, GlobalConfigs.PackIdMidasLifeTimeDiscount]);
        var cards = packs.Where(pack => SubscriptionCards.Contains(pack.Id));
        cards.Must(card => card.SubscriptionIds, card => card.SubscriptionIds != "", "must be the number under which the profile keeps the card");
        cards.MustDiffer(card => card.SubscriptionIds, "one card would take the place of the other");
        // This holds for every pack with a subscription number, so the discounts are covered too.
        // The longest duration that passes is 99999 days.
        packs.Where(pack => pack.SubscriptionIds != "").Must(pack => pack.Duration, pack => pack.Duration is > 0 and < 100000, "must be the days that the card lasts, and leave it a valid last day");
        // Its buyer is given the two cards themselves.
        packs.Where(pack => pack.Id == GlobalConfigs.PackIdCardNMidasBundle).Must(pack => pack.SubscriptionIds, pack => pack is { SubscriptionIds: "", Duration: 0 }, "must be empty, and Duration too: the pack hands out the two lifetime cards");
        // The discount comes first and the full card second. Swapped, the report would blame the
        // card.
        MustSellTheSame(GlobalConfigs.PackIdCardLifeTimeDiscount, GlobalConfigs.PackIdCardLifeTime);
        MustSellTheSame(GlobalConfigs.PackIdMidasLifeTimeDiscount, GlobalConfigs.PackIdMidasLifeTime);

        // Both packs are looked up by id. Without the discount pack there is no row to test, which
        // MustHave above reports; without the card, Any finds nothing and the rule fails.
        void MustSellTheSame(int discount, int card) => packs.Where(pack => pack.Id == discount).Must(pack => pack.SubscriptionIds,
            pack => packs.Any(other => other.Id == card && other.SubscriptionIds == pack.SubscriptionIds && other.Duration == pack.Duration), $"must be that of pack {card}, and Duration too: only the price differs");
    }

    /// <summary>
    /// The last step groups a chest's items by the rarity and rarity level of their equipment row
    /// and compares each weight with the first of its group. With weights of 2, 2 and 3 the third
    /// item is reported. Differences up to 0.0001 are let through, since the weights are fractions.
    /// Items that aren't equipment share the default pair and so form a group of their own.
    /// </summary>
    void CheckChests()
    {
        var chests = game.Chests;
        chests.MustHave("the game opens it", [.. GlobalConfigs.BlueChestIds, .. GlobalConfigs.PurpleChestIds, .. GlobalConfigs.YelloChestIds, GlobalConfigs.GachaFixId]);
        chests.MustName(chest => chest.Chest_Name, game.Titles);
        chests.MustName(chest => chest.Chest_Description, game.Sentences);
        chests.MayName(chest => chest.Banner, game.Templates);
        chests.MustName(chest => chest.Pity_Description_1, game.Sentences);
        chests.MayName(chest => chest.Pity_Description_2, game.Sentences);
        // The slot is sought in the text itself, not in its key. An empty key passes here, as this
        // rule is only about texts that are given.
        chests.Must(chest => chest.Pity_Description_1, chest => chest.Pity_Description_1 == "" || Texts.Get(chest.Pity_Description_1).Contains("{[0]}"), "must have the slot {[0]} for the draws that are left");
        chests.Must(chest => chest.Pity_Description_2, chest => chest.Pity_Description_2 == "" || Texts.Get(chest.Pity_Description_2).Contains("{[0]}"), "must have the slot {[0]} for the draws that are left");
        // With Pity_Attempt_1 at 0 the group isn't looked at. Otherwise the group must have an
        // item in this very chest.
        chests.Must(chest => chest.Pity_Eqm_GroupID_1, chest => chest.Pity_Attempt_1 == 0 || HasItems(chest, chest.Pity_Eqm_GroupID_1), "must be a Group_ID of the chest's items in GachaChestConfig, or the promise cannot be kept");
        chests.Must(chest => chest.Pity_Eqm_GroupID_2, chest => chest.Pity_Attempt_2 == 0 || HasItems(chest, chest.Pity_Eqm_GroupID_2), "must be a Group_ID of the chest's items in GachaChestConfig, or the promise cannot be kept");
        // The bar matters: "7|1" passes, while "7|10" and "7|11" are refused.
        chests.Must(chest => chest.Key_Cost, chest => chest.Key_Cost.EndsWith("|1"), "must be one key: the number of keys is shown as the number of draws");
        chests.MustName(chest => Pairs.Ids(chest.Key_Cost), game.Currencies.Ids);
        chests.MustName(chest => Pairs.Ids(chest.Currency_Cost), game.Currencies.Ids);
        chests.MustName(chest => Pairs.Ids(chest.Currency_Cost_2), game.Currencies.Ids);
        // Chests with StartTime 0 are left out, so their EndTime isn't tested.
        chests.Where(chest => chest.StartTime > 0).Must(chest => chest.EndTime, chest => chest.EndTime > chest.StartTime, "must be later than StartTime, or the chest is never open");
        chests.Must(chests.Count(chest => chest.Chest_Type == (int)ChestType.ShopBanner) >= 2, "needs at least two chests of type 1: the banners take turns");

        var items = game.ChestItems;
        items.MustName(item => item.Chest_ID, chests.Ids);
        items.MustName(item => item.Item_ID, game.Resources);
        items.Must(item => item.Quantity, item => item.Quantity > 0, "must be above 0, or the draw gives nothing");
        items.Must(item => item.Weight, item => item.Weight > 0, "must be above 0, or the item is listed and never drawn");
        // The screen shows one chance for each rank.
        foreach (var rank in items.GroupBy(item => (item.Chest_ID, Rank: game.Equipment.Where(row => row.Id == item.Item_ID).Select(row => (row.Rarity, row.RarityLevel)).FirstOrDefault())))
            foreach (var odd in rank.Where(item => Math.Abs(item.Weight - rank.First().Weight) > 1e-4f)) items.Tell(odd, odd.Weight, "must be the same for all items of one rarity in the chest, or the shown chances are wrong");
    }

    void CheckNewbieOffers()
    {
        var offers = game.Offers;
        offers.MustName(offer => offer.Name, game.Titles);
        offers.MustName(offer => offer.Description, game.Sentences);
        offers.MustName(offer => offer.Unlock_Chapter, game.Chapters.Ids);
        offers.Must(offer => offer.Duration, offer => offer.Duration > 0, "must be above 0: the offer lasts so many days");

        // Days are counted for each Pack_ID. Together with the next rule, which wants three rows,
        // this leaves only the days 1, 2 and 3.
        game.NewbieDays.MustCountUp(day => day.Day, day => day.Pack_ID);
        game.NewbieDays.Must(day => day.Pack_ID, day => game.NewbieDays.Count(other => other.Pack_ID == day.Pack_ID) == 3, "must have exactly the days 1, 2 and 3");

        // The screen pairs the n-th row of the one table with the n-th group of the other.
        var rows = offers.Where(offer => offer.Feature == nameof(GeneralFeature.NewbiePack)).OrderBy(offer => offer.ID).ToList();
        // The Pack_IDs are sorted as numbers before they are replaced by their GroupIds. Days with
        // the Pack_IDs 30, 10 and 20 give the groups of 10, 20 and 30 in that order, and sorting
        // the groups themselves could give another one.
        var groups = game.NewbieDays.Select(day => day.Pack_ID).Distinct().Order().Select(id => game.ShopPacks.First(pack => pack.Id == id).GroupId).ToList();
        offers.Must(rows.Count <= 3, "must have at most three rows for NewbiePack: there are three tabs");
        // SequenceEqual also fails when one list is longer, so an offer without days and days
        // without an offer are both found.
        offers.Must(rows.Select(offer => offer.GroupID).SequenceEqual(groups), $"must name the groups {string.Join(", ", groups)} for NewbiePack in this order: it is that of the Pack_IDs in NewbiePackConfig");
        // Zip with the list shifted by one gives neighbours: A, B, C become (A, B) and (B, C).
        // With one row or none there is no pair and nothing to report. Equal chapters pass.
        foreach (var (before, offer) in rows.Zip(rows.Skip(1)))
            if (offer.Unlock_Chapter < before.Unlock_Chapter) offers.Tell(offer, offer.Unlock_Chapter, "must not be below that of the offer before: they come one after another");
    }

    void CheckChains()
    {
        var steps = game.ChainSteps;
        steps.MustCountUp(step => step.Level, step => step.GroupID);
        steps.MustName(step => Pairs.Ids(step.Reward), game.Resources);
        steps.MayName(step => step.Shop_ID, game.ShopPacks.Ids);
        // As with the packs, the comparison works both ways: a step that is sold needs a pack, and
        // one that isn't must have 0.
        steps.Must(step => step.Shop_ID, step => step.Is_Iap == (step.Shop_ID != 0), "must name the pack of ShopConfig that sells the step if Is_Iap is set, and only then");
        // Looks at the length of the chain alone: 4, 5 and 6 steps pass, 7 is reported at the
        // chain's last row.
        foreach (var chain in steps.GroupBy(step => step.GroupID))
            if (chain.Count() % 4 == 3) steps.Tell(chain.Last(), chain.Last().Level, "must not be the last one: a chain of 3, 7, 11 ... steps ends on the wrong side of its connector");
        game.Offers.Where(offer => offer.Feature == nameof(GeneralFeature.ChainPack)).MustName(offer => offer.GroupID, steps.Ids);
    }

    /// <summary>
    /// Group 0 counts as no group. The same Group_ID in another chest doesn't help, since a draw
    /// takes from its own chest.
    /// </summary>
    bool HasItems(ExcelGachaData chest, int group) => group != 0 && game.ChestItems.Any(item => item.Chest_ID == chest.Chest_ID && item.Group_ID == group);
}
