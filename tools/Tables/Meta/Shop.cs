/*
 * Builds the rows of the shop table, one method for each kind of pack. AddTo gathers them all,
 * fills in the columns that follow from others and writes them sorted by id. While the rows are
 * built, they also hand their texts, pictures and store products to the content files and keep the
 * keys and product ids that come back. Each kind has its own range of ids, and other tables point
 * at some of them: the season pass at the tracks, for one. Rewards and gem or gold prices are
 * strings made by Pairs.
 */
using Game.Data;
using static Mislaid.Tables.Meta.MetaFiles;

namespace Mislaid.Tables.Meta;

/// <summary>
/// Everything on the shop's shelves. Some is paid in gems or gold, some is a product of the store. Store prices are
/// pretend prices.
/// </summary>
internal static class Shop
{
    /// <summary>
    /// Length of a pass for life: a hundred years of 365 days. Such a pass has a Duration like the
    /// monthly one, only a very long one.
    /// </summary>
    const int Lifetime = 36500;
    const int Month = 30;

    /// <summary>
    /// Id of the first welcome pack itself. The others follow in the order of Offers.NewbieGroups,
    /// and each costs 1.00 more than the one before, from 0.99 on.
    /// </summary>
    public const int Newbie = 1501;
    /// <summary>
    /// One below the first bundle, so that adding the day gives the pack: day 1 is 1401 and day 7
    /// is 1407.
    /// </summary>
    public const int WeekBundle = 1400;

    public static void AddTo(ContentFiles files)
    {
        // The rows have to be in an array before the loop changes them. The methods return lazy
        // queries, and running one a second time would build new rows without those changes.
        ExcelShopData[] packs =
        [
            .. TopUps(files), .. Timed(files), .. Value(files), .. Chapters(files), .. WeekBundles(files), .. Newbies(files),
            .. ChainSteps(files), .. Wishes(files), .. Tracks(files), .. AdvertRemovals(files), .. Passes(files),
        ];
        foreach (var pack in packs)
        {
            pack.Active = true;
            // The product id alone decides this. A pack with no product and no cost, like the
            // daily \"On the House\", is therefore free and not a store purchase.
            pack.IsIap = pack.IapProductId != "";
            // Packs of one group take each other's place; most stand alone.
            if (pack.GroupId == 0) pack.GroupId = pack.Id;
        }

        // Sorting by id means that the order of the lists above has no effect on the table. Second
        // Sandwich, 1106, is written after the swaps but lands between the first and the second of
        // them.
        files.Table("Shop", packs.OrderBy(pack => pack.Id));
    }

    /// <summary>
    /// Three shelves in one: gems for store money, then gold and advert tickets for gems. Ids
    /// follow the place in each list from 1001, 1011 and 1022 on, so an entry put in the middle
    /// moves the ids and texts of those after it.
    /// </summary>
    static IEnumerable<ExcelShopData> TopUps(ContentFiles files)
    {
        (string Name, int Gems, double Price, string Recipe)[] gems =
        [
            ("A Few Gems", 80, 0.99, "gem-stone"), ("A Pocketful", 260, 2.99, "gem-stone+sparkles"), ("A Sockful", 550, 5.99, "socks+gem-stone"),
            ("A Teapot of Gems", 1200, 11.99, "teapot+gem-stone"), ("A Suitcase of Gems", 2500, 22.99, "luggage+gem-stone"), ("Somebody's Whole Collection", 6500, 49.99, "crown+gem-stone"),
        ];
        (string Name, int Gems, int Gold)[] gold = [("A Handful of Gold", 100, 2500), ("A Hatful of Gold", 320, 9000), ("A Bathtub of Gold", 700, 22000)];
        (string Name, int Gems, int Tickets)[] adverts = [("Three Advert Tickets", 60, 3), ("Ten Advert Tickets", 180, 10), ("A Roll of Advert Tickets", 400, 25)];
        // Goes by the place of the gold packs: a fourth one needs a fourth picture here, or the
        // index runs out of range.
        string[] goldIcons = ["coin", "top-hat+coin", "bathtub+coin"];

        // Only the gem packs name a product, and they leave the gem cost at 0, which becomes an
        // empty string. The product id holds the amount, as in gems_80, so changing the amount
        // also changes the product that is sold.
        return gems.Select((pack, index) => TopUp(files, 1001 + index, "TopUp", pack.Name, files.Card($"gems-{index + 1}", pack.Recipe), (Currency.Gems, pack.Gems), product: files.Sell($"gems_{pack.Gems}", pack.Price)))
            .Concat(gold.Select((pack, index) => TopUp(files, 1011 + index, "TopUpGold", pack.Name, files.Card($"gold-{index + 1}", goldIcons[index]), (Currency.Gold, pack.Gold), pack.Gems)))
            .Concat(adverts.Select((pack, index) => TopUp(files, 1022 + index, "TopUpAds", pack.Name, Currencies.IconOf(Currency.AdvertTicket), (Currency.AdvertTicket, pack.Tickets), pack.Gems)));
    }

    // A top-up's cell shows the description as its title.
    static ExcelShopData TopUp(ContentFiles files, int id, string category, string name, string icon, (int, int) reward, int gems = 0, string product = "") => new()
    {
        Id = id,
        Name = files.Say($"SHOP/Name_{id}", name),
        Description = $"SHOP/Name_{id}",
        Icon = icon,
        Category = category,
        IngameCurrencyCost = gems > 0 ? Pairs((Currency.Gems, gems)) : "",
        Reward = Pairs(reward),
        IapProductId = product,
    };

    /// <summary>
    /// Packs that come back daily, weekly or monthly. All are paid in gems, gold or patterns or
    /// cost nothing; none is a store product.
    /// </summary>
    static IEnumerable<ExcelShopData> Timed(ContentFiles files)
    {
        // A group left at 0 becomes the pack's own id in AddTo, so a pack stands alone unless it
        // asks otherwise. The limit goes into PurchaseMaxInDay for weekly and monthly packs as
        // well, and RefreshType holds the period.
        ExcelShopData Row(int id, string period, string name, string description, string icon, int times, string reward, string cost, int group = 0) => new()
        {
            Id = id,
            GroupId = group,
            Name = files.Say($"SHOP/Name_{id}", name),
            Description = files.Say($"SHOP/Desc_{id}", description),
            Icon = icon,
            Category = "TimedPack",
            PurchaseMaxInDay = $"{times}",
            IngameCurrencyCost = cost,
            Reward = reward,
            RefreshType = period,
        };

        // The four swaps differ only in the pattern they take and in their description: 30
        // patterns for one Silver Key, once. The shared group is the id of the first swap, which
        // must keep it for the group to have its name.
        ExcelShopData Swap(int id, int pattern, string description) =>
            Row(id, "Daily", "Swap Stall: Silver Key", description, Currencies.IconOf(Currency.SilverKey), 1, Pairs((Currency.SilverKey, 1)), Pairs((pattern, 30)), group: 1105);

        // Kitchen Basics builds its reward from the Element enum, ten of the first material and
        // five of the second for each value. A new element would join the pack by itself, but the
        // description names its four by hand.
        return
        [
            Row(1101, "Daily", "On the House", "A few gems, because you came.", Currencies.IconOf(Currency.Gems), 1, Pairs((Currency.Gems, 20)), ""),
            Row(1102, "Daily", "Pack of Cards", "Ten gear cards. No two games have the same rules.", files.Card("joker"), 2, Pairs((Bundles.GearCard, 10)), Pairs((Currency.Gems, 80))),
            Row(1103, "Daily", "Tailor's Leftovers", "Fifteen patterns, slightly used.", files.Card("scroll"), 2, Pairs((Bundles.Pattern, 15)), Pairs((Currency.Gems, 60))),
            Row(1104, "Daily", "Swap Stall: Gold Key", "Too much gold? The stall takes it off your hands.", Currencies.IconOf(Currency.GoldKey), 3, Pairs((Currency.GoldKey, 1)), Pairs((Currency.Gold, 20000))),
            // One place on the shelf: the stall wants another kind of pattern as soon as it has one.
            Swap(1105, Currency.ToolPattern, "They are collecting Tool patterns. They won't say why."),
            Swap(1107, Currency.CoatPattern, "Now they need Coat patterns, too. It is getting serious."),
            Swap(1108, Currency.HatPattern, "Hat patterns. Somebody over there must be very well dressed."),
            Swap(1109, Currency.CharmPattern, "Charm patterns, and then they are really done. For today."),
            Row(1106, "Daily", "Second Sandwich", "Ten energy, no crusts.", Currencies.IconOf(Currency.Energy), 3, Pairs((Currency.Energy, 10)), Pairs((Currency.Gems, 50))),
            Row(1111, "Weekly", "Parcel of the Week", "One Epic Parcel of gear cards.", Currencies.IconOf(Currency.EpicParcel), 1, Pairs((Currency.EpicParcel, 1)), Pairs((Currency.Gems, 250))),
            Row(1112, "Weekly", "Kitchen Basics", "Ten each of Ember, Frost, Sprout and Spark, and five of what comes after.", files.Card("shopping-bags"), 1,
                Pairs([.. Enum.GetValues<Element>().SelectMany(element => new[] { (Currency.Material(element, 1), 10), (Currency.Material(element, 2), 5) })]), Pairs((Currency.Gems, 150))),
            Row(1113, "Weekly", "Bunch of Keys", "Three Gold Keys on somebody's key ring.", Currencies.IconOf(Currency.GoldKey), 1, Pairs((Currency.GoldKey, 3)), Pairs((Currency.Gems, 600))),
            Row(1121, "Monthly", "Parcel of the Month", "One Legend Parcel of gear cards. It took two to carry.", Currencies.IconOf(Currency.LegendParcel), 1, Pairs((Currency.LegendParcel, 1)), Pairs((Currency.Gems, 900))),
        ];
    }

    /// <summary>
    /// Packs of gems with keys or a parcel, sold for store money. No purchase limit is set on them.
    /// </summary>
    static IEnumerable<ExcelShopData> Value(ContentFiles files)
    {
        // The worth is what the content would cost as gems, by the price of the pack.
        (string Name, string Description, string Icon, string Reward, string Worth, double Price)[] packs =
        [
            ("Finder's Starter Kit", "Gems, keys and a firm handshake.", "backpack", Pairs((Currency.Gems, 300), (Currency.GoldKey, 3)), "x3", 2.99),
            ("Collector's Crate", "Gems and a parcel that rattles nicely.", "package", Pairs((Currency.Gems, 700), (Currency.EpicParcel, 1)), "x2", 4.99),
            ("The Unclaimed Trunk", "Nobody came for it in a hundred years. It would like to go with you.", "luggage", Pairs((Currency.Gems, 1500), (Currency.LegendParcel, 1)), "x2", 9.99),
        ];
        // Worth is typed in, so check it when a price or a reward changes. For the Starter Kit,
        // 300 gems and three Gold Keys, at the 600 gems of Bunch of Keys, make 900. As a top-up
        // 2.99 buys 260 gems, so the kit is worth a little over three times its price. Two packs
        // share x2 and with it one text key.
        return packs.Select((pack, index) => new ExcelShopData
        {
            Id = 1201 + index,
            Name = files.Say($"SHOP/Name_{1201 + index}", pack.Name),
            Description = files.Say($"SHOP/Desc_{1201 + index}", pack.Description),
            Icon = files.Card(pack.Icon),
            Category = "ValuePack",
            Reward = pack.Reward,
            FakeMultipeValue = files.Say($"SHOP/Worth_{pack.Worth}", $"Worth {pack.Worth}"),
            IapProductId = files.Sell($"value_pack_{index + 1}", pack.Price),
        });
    }

    /// <summary>One for every second chapter, with cards of the gear that this chapter brings.</summary>
    static IEnumerable<ExcelShopData> Chapters(ContentFiles files) => Enumerable.Range(1, Economy.Chapters / 2).Select(half =>
    {
        // The first pack is for chapter 2, with id 1302 and a price of 1.99; the third is for
        // chapter 6, with id 1306 and 3.99. Halving the number of chapters rounds down, so an odd
        // last chapter would get no pack.
        var chapter = 2 * half;
        // Last throws on an empty list, so every even chapter must open at least one gear. Where
        // there are several, the pack holds cards of the last one.
        var gear = GearCards.OpenIn(chapter).Last();
        return new ExcelShopData
        {
            Id = 1300 + chapter,
            Name = files.Say($"SHOP/Name_{1300 + chapter}", $"Chapter {chapter} Care Parcel"),
            Description = files.Say($"SHOP/Desc_{1300 + chapter}", "Gold, gems, keys and twenty cards of this chapter's new gear. And a clean handkerchief."),
            // The carousel loads a banner by this name instead of a picture.
            Icon = $"Chapter{chapter}",
            Category = "ChapterPack",
            PurchaseMax = "1",
            Reward = Pairs((Currency.Gold, Economy.Gold(chapter, 60)), (Currency.Gems, 200), (Currency.GoldKey, 2), (Currency.GearCard(gear.Number), 20)),
            UnlockAtChapter = chapter,
            IapProductId = files.Sell($"chapter_pack_{chapter}", half + 0.99),
        };
    });

    /// <summary>
    /// The place in the list is the day. All seven together cost 700 gems.
    /// </summary>
    static IEnumerable<ExcelShopData> WeekBundles(ContentFiles files)
    {
        (int Price, string Reward)[] days =
        [
            (0, Pairs((Currency.Gold, 1000))),
            (40, Pairs((Currency.SilverKey, 1))),
            (70, Pairs((Bundles.Pattern, 20))),
            (100, Pairs((Bundles.GearCard, 15))),
            (130, Pairs((Currency.Energy, 30))),
            (160, Pairs((Currency.GoldKey, 1))),
            (200, Pairs((Currency.EpicParcel, 1), (Currency.Gold, 3000))),
        ];
        // A price of 0 leaves the cost empty, which makes day 1 free. Each bundle puts 15 tokens
        // of the first week before its own reward, 105 over the seven days. The semicolon joins
        // two lists of pairs, so a day's own reward must not be empty.
        return days.Select((day, index) => new ExcelShopData
        {
            Id = WeekBundle + index + 1,
            Name = files.Say($"SHOP/Name_{WeekBundle + index + 1}", $"Day {index + 1} Bundle"),
            Icon = files.Card("wrapped-gift"),
            Category = "SevenDayChallengeBundle",
            PurchaseMax = "1",
            IngameCurrencyCost = day.Price > 0 ? Pairs((Currency.Gems, day.Price)) : "",
            Reward = $"{Pairs((WeekEvents.FirstWeekToken, 15))};{day.Reward}",
        });
    }

    /// <summary>These pay over three days, by the newbie table; the packs themselves are empty.</summary>
    static IEnumerable<ExcelShopData> Newbies(ContentFiles files) => Offers.NewbieGroups.Select((group, index) => new ExcelShopData
    {
        Id = Newbie + index,
        GroupId = group,
        Name = files.Say($"SHOP/Name_{Newbie + index}", $"Warm Welcome {index + 1}"),
        Icon = files.Card("wrapped-gift"),
        Category = "NewbiePack",
        PurchaseMax = "1",
        IapProductId = files.Sell($"newbie_pack_{index + 1}", index + 0.99),
    });

    /// <summary>The steps of the chain that are sold. The chain's table pays.</summary>
    static IEnumerable<ExcelShopData> ChainSteps(ContentFiles files) => Offers.SoldChainSteps.Select(step => new ExcelShopData
    {
        Id = Offers.ChainPack(step),
        Name = files.Say($"SHOP/Name_{Offers.ChainPack(step)}", $"Paper Chain, Link {step}"),
        Icon = files.Card("link"),
        Category = "ChainedPack",
        IapProductId = files.Sell($"chain_pack_{step}", step < 5 ? 0.99 : 1.99),
    });

    /// <summary>
    /// Parcels of gear cards for gems, one of each tier.
    /// </summary>
    static IEnumerable<ExcelShopData> Wishes(ContentFiles files)
    {
        (string Name, int Parcel, int Gems)[] wishes = [("A Small Wish", Currency.EpicParcel, 300), ("A Proper Wish", Currency.LegendParcel, 900), ("The Wish You Saved", Currency.MythicParcel, 2400)];
        // Goes through TopUp for its layout, with the name shown as the description too. No
        // product is passed, so a wish is paid in gems and doesn't count as a store purchase.
        return wishes.Select((wish, index) => TopUp(files, 1701 + index, "Wish", wish.Name, Currencies.IconOf(wish.Parcel), (wish.Parcel, 1), wish.Gems));
    }

    /// <summary>The paid tracks of the season pass. Seasons take turns with them.</summary>
    static IEnumerable<ExcelShopData> Tracks(ContentFiles files) => Enumerable.Range(0, 4).Select(index => new ExcelShopData
    {
        Id = 1801 + index,
        Name = files.Say($"SHOP/Name_{1801 + index}", index % 2 == 0 ? "Premium Track" : "Luxury Track"),
        Icon = files.Card("postbox"),
        IapProductId = index % 2 == 0 ? files.Sell($"season_{index / 2 + 1}_premium", 4.99) : files.Sell($"season_{index / 2 + 1}_luxury", 9.99),
    });

    /// <summary>
    /// Seven store products for the same thing at different prices. Their ids, 1901 to 1907, follow
    /// the place in the list.
    /// </summary>
    static IEnumerable<ExcelShopData> AdvertRemovals(ContentFiles files)
    {
        (string Ending, double Price)[] products = [("", 2.99), ("_0", 6.99), ("_1", 4.99), ("_2", 2.99), ("_0_nc", 6.99), ("_1_nc", 4.99), ("_2_nc", 2.99)];
        // The first entry is the odd one out: it lasts 14 days, has its own description and no
        // product type. The other six are permanent and share one description. Since the choice
        // goes by index 0, the short one must stay at the front.
        return products.Select((product, index) => new ExcelShopData
        {
            Id = 1901 + index,
            Name = files.Say("SHOP/Name_NoAdverts", "Peace and Quiet"),
            Description = files.Say(index == 0 ? "SHOP/Desc_NoAdverts_Short" : "SHOP/Desc_NoAdverts", index == 0 ? "No adverts for 14 days." : "No adverts between the runs, ever. The adverts understand."),
            Icon = files.Card("muted-speaker"),
            ProductType = index == 0 ? "" : "NonConsumable",
            IapProductId = files.Sell($"offer_ad_removal_1{product.Ending}", product.Price),
        });
    }

    /// <summary>
    /// Two passes, for a month or for life. What is offered elsewhere, the discounts and the set of both, shares a group
    /// with a pass, so that the list of passes shows each only once.
    /// </summary>
    static IEnumerable<ExcelShopData> Passes(ContentFiles files)
    {
        // Three ids share the group of the Staff Pass for Life: 3005 itself, the set 3009 and the
        // discount 3010. The Golden Bag for Life, 3007, shares its group with the discount 3011.
        // The monthly passes, 3006 and 3008, each stand alone.
        const int StaffForLife = 3005, StaffForAMonth = 3006, BagForLife = 3007, BagForAMonth = 3008, Both = 3009, StaffDiscount = 3010, BagDiscount = 3011;

        // A discount sells the same subscription, so it goes by the texts of the pass itself.
        ExcelShopData Staff(int id, bool forLife, int subscription, string product, int texts) => new()
        {
            Id = id,
            GroupId = texts,
            Name = $"SHOP/Name_{texts}",
            Description = $"SHOP/Desc_{texts}",
            Icon = files.Card("identification-card"),
            Category = "Privilege",
            Reward = Pairs((Currency.Gems, 100)),
            ProductType = forLife ? "NonConsumable" : "Subscription",
            IapProductId = product,
            Duration = forLife ? Lifetime : Month,
            DailyBonus = Pairs((Currency.Gems, 40)),
            SubscriptionIds = $"{subscription}",
        };

        // Starts as a Staff Pass and changes only what differs, so type, duration, group and text
        // keys follow the same rules. Whatever is added to Staff shows up here too, unless it is
        // overwritten below.
        ExcelShopData Bag(int id, bool forLife, int subscription, string product, int texts)
        {
            // Staff builds a new row on each call, so the changes below touch no other pass.
            var pack = Staff(id, forLife, subscription, product, texts);
            pack.Icon = files.Card("handbag");
            // The bag gives nothing at once, only gold by the day.
            pack.Reward = "";
            pack.DailyBonus = Pairs((Currency.Gold, 1200));
            return pack;
        }

        // Texts are registered apart from the rows, because a pass and its discount point to the
        // same keys. The rows only spell the keys out, so each id passed as texts needs a call
        // here.
        void Texts(int id, string name, string description)
        {
            files.Say($"SHOP/Name_{id}", name);
            files.Say($"SHOP/Desc_{id}", description);
        }

        // The amounts in these sentences are written by hand: 100 and 40 gems must match Staff,
        // and 1,200 gold must match Bag. Change both together.
        Texts(StaffForLife, "Staff Pass for Life", "100 gems at once and 40 every day, for as long as there are days.");
        Texts(StaffForAMonth, "Staff Pass", "100 gems at once, triple speed in fights, patrols of 24 hours and a free trait reroll in every run.");
        Texts(BagForLife, "Golden Bag for Life", "1,200 gold every day, and a bench and a bin that never tire.");
        Texts(BagForAMonth, "Golden Bag", "A month of 1,200 gold every day, and a bench and a bin that never tire.");
        Texts(Both, "Pass and Bag for Life", "Staff Pass and Golden Bag together. They get along splendidly.");
        // A discount repeats the subscription number of its pass, 1 for Staff and 3 for the Bag,
        // under a product of its own. Bought singly the two passes for life cost 39.98; the set
        // costs 29.99.
        return
        [
            Staff(StaffForLife, forLife: true, 1, files.Sell("staff_pass_life", 19.99), StaffForLife),
            Staff(StaffForAMonth, forLife: false, 2, files.Sell("staff_pass_month", 4.99), StaffForAMonth),
            Bag(BagForLife, forLife: true, 3, files.Sell("golden_bag_life", 19.99), BagForLife),
            Bag(BagForAMonth, forLife: false, 4, files.Sell("golden_bag_month", 4.99), BagForAMonth),
            // The profile itself begins both subscriptions, so this one names none.
            new()
            {
                Id = Both,
                GroupId = StaffForLife,
                Name = $"SHOP/Name_{Both}",
                Description = $"SHOP/Desc_{Both}",
                Icon = files.Card("pass-and-bag", "handbag+identification-card"),
                Category = "Privilege",
                // What the Staff Pass promises at once.
                Reward = Pairs((Currency.Gems, 100)),
                ProductType = "NonConsumable",
                IapProductId = files.Sell("pass_and_bag_life", 29.99),
            },
            Staff(StaffDiscount, forLife: true, 1, files.Sell("staff_pass_life_discount", 13.99), StaffForLife),
            Bag(BagDiscount, forLife: true, 3, files.Sell("golden_bag_life_discount", 13.99), BagForLife),
        ];
    }
}
