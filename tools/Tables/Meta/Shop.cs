using static Mislaid.Tables.Meta.MetaFiles;

namespace Mislaid.Tables.Meta;

/// <summary>
/// Everything on the shop's shelves. Gems and gold are prices of the game; products of the store have pretend prices,
/// which the local store keeps by product id.
/// </summary>
internal static class Shop
{
    private const int Lifetime = 36500;
    private const int Month = 30;

    public const int Newbie = 1501;
    public const int WeekBundle = 1400;

    public static void AddTo(ContentFiles files)
    {
        var rows = TopUps(files).Concat(Timed(files)).Concat(Value(files)).Concat(Chapters(files)).Concat(WeekBundles(files))
            .Concat(Newbies(files)).Concat(ChainSteps(files)).Concat(Wishes(files)).Concat(Tracks(files)).Concat(AdvertRemovals(files)).Concat(Privileges(files));
        files.Table("Shop", rows.OrderBy(pack => pack.Id));
    }

    private static IEnumerable<ShopPack> TopUps(ContentFiles files)
    {
        (string Name, int Gems, string Recipe)[] gems =
        [
            ("A Few Gems", 80, "gem-stone"), ("A Pocketful", 260, "gem-stone+sparkles"), ("A Sockful", 550, "socks+gem-stone"),
            ("A Teapot of Gems", 1200, "teapot+gem-stone"), ("A Suitcase of Gems", 2500, "luggage+gem-stone"), ("Somebody's Whole Collection", 6500, "crown+gem-stone"),
        ];
        (string Name, int Gems, int Gold)[] gold = [("A Handful of Gold", 100, 2500), ("A Hatful of Gold", 320, 9000), ("A Bathtub of Gold", 700, 22000)];
        (string Name, int Gems, int Tickets)[] adverts = [("Three Advert Tickets", 60, 3), ("Ten Advert Tickets", 180, 10), ("A Roll of Advert Tickets", 400, 25)];
        string[] goldIcons = ["coin", "top-hat+coin", "bathtub+coin"];

        // A top-up's cell shows the description as its title.
        ShopPack Row(int id, string category, string name, string icon, string recipe) => new(id)
        {
            Name = files.Say($"SHOP/Name_{id}", name),
            Description = $"SHOP/Name_{id}",
            Icon = files.Icon(icon, recipe),
            Category = category,
        };

        return gems.Select((pack, index) => Row(1001 + index, "TopUp", pack.Name, $"gems-{index + 1}", pack.Recipe) with { Reward = Pairs((Currency.Gems, pack.Gems)), IapProductId = $"gems_{pack.Gems}" })
            .Concat(gold.Select((pack, index) => Row(1011 + index, "TopUpGold", pack.Name, $"gold-{index + 1}", goldIcons[index]) with { Reward = Pairs((Currency.Gold, pack.Gold)), IngameCurrencyCost = Pairs((Currency.Gems, pack.Gems)) }))
            .Concat(adverts.Select((pack, index) => Row(1022 + index, "TopUpAds", pack.Name, "admission-tickets", "") with { Reward = Pairs((Currency.AdvertTicket, pack.Tickets)), IngameCurrencyCost = Pairs((Currency.Gems, pack.Gems)) }));
    }

    private static IEnumerable<ShopPack> Timed(ContentFiles files)
    {
        ShopPack Row(int id, string period, string name, string description, string icon, int times, string reward, string cost) => new(id)
        {
            Name = files.Say($"SHOP/Name_{id}", name),
            Description = files.Say($"SHOP/Desc_{id}", description),
            Icon = icon,
            Category = "TimedPack",
            PurchaseMaxInDay = $"{times}",
            IngameCurrencyCost = cost,
            Reward = reward,
            RefreshType = period,
        };

        ShopPack Swap(int id, int pattern, string description) =>
            Row(id, "Daily", "Swap Stall: Silver Key", description, Currencies.IconOf(Currency.SilverKey), 1, Pairs((Currency.SilverKey, 1)), Pairs((pattern, 30))) with { GroupId = 1105 };

        return
        [
            Row(1101, "Daily", "On the House", "A few gems, because you came.", Currencies.IconOf(Currency.Gems), 1, Pairs((Currency.Gems, 20)), ""),
            Row(1102, "Daily", "Pack of Cards", "Ten gear cards. No two games have the same rules.", files.Icon("joker"), 2, Pairs((Bundles.GearCard, 10)), Pairs((Currency.Gems, 80))),
            Row(1103, "Daily", "Tailor's Leftovers", "Fifteen patterns, slightly used.", files.Icon("scroll"), 2, Pairs((Bundles.Pattern, 15)), Pairs((Currency.Gems, 60))),
            Row(1104, "Daily", "Swap Stall: Gold Key", "Too much gold? The stall takes it off your hands.", Currencies.IconOf(Currency.GoldKey), 3, Pairs((Currency.GoldKey, 1)), Pairs((Currency.Gold, 20000))),
            // One place on the shelf: the stall wants another kind of pattern as soon as it has one.
            Swap(1105, Currency.ToolPattern, "They are collecting Tool patterns. They won't say why."),
            Swap(1107, Currency.CoatPattern, "Now they need Coat patterns, too. It is getting serious."),
            Swap(1108, Currency.HatPattern, "Hat patterns. Somebody over there must be very well dressed."),
            Swap(1109, Currency.CharmPattern, "Charm patterns, and then they are really done. For today."),
            Row(1106, "Daily", "Second Sandwich", "Ten energy, no crusts.", Currencies.IconOf(Currency.Energy), 3, Pairs((Currency.Energy, 10)), Pairs((Currency.Gems, 50))),
            Row(1111, "Weekly", "Parcel of the Week", "One Epic Parcel of gear cards.", Currencies.IconOf(Currency.EpicParcel), 1, Pairs((Currency.EpicParcel, 1)), Pairs((Currency.Gems, 250))),
            Row(1112, "Weekly", "Kitchen Basics", "Ten each of Ember, Frost, Sprout and Spark, and five of what comes after.", files.Icon("shopping-bags"), 1,
                Pairs([.. Enum.GetValues<Element>().SelectMany(element => new[] { (Currency.Material(element, 1), 10), (Currency.Material(element, 2), 5) })]), Pairs((Currency.Gems, 150))),
            Row(1113, "Weekly", "Bunch of Keys", "Three Gold Keys on somebody's key ring.", Currencies.IconOf(Currency.GoldKey), 1, Pairs((Currency.GoldKey, 3)), Pairs((Currency.Gems, 600))),
            Row(1121, "Monthly", "Parcel of the Month", "One Legend Parcel of gear cards. It took two to carry.", Currencies.IconOf(Currency.LegendParcel), 1, Pairs((Currency.LegendParcel, 1)), Pairs((Currency.Gems, 900))),
        ];
    }

    private static IEnumerable<ShopPack> Value(ContentFiles files)
    {
        (string Name, string Description, string Icon, string Reward, string Worth)[] packs =
        [
            ("Finder's Starter Kit", "Gems, keys and a firm handshake.", "backpack", Pairs((Currency.Gems, 300), (Currency.GoldKey, 3)), "x3"),
            ("Collector's Crate", "Gems and a parcel that rattles nicely.", "package", Pairs((Currency.Gems, 700), (Currency.EpicParcel, 1)), "x4"),
            ("The Unclaimed Trunk", "Nobody came for it in a hundred years. It would like to go with you.", "luggage", Pairs((Currency.Gems, 1500), (Currency.LegendParcel, 1)), "x5"),
        ];
        return packs.Select((pack, index) => new ShopPack(1201 + index)
        {
            Name = files.Say($"SHOP/Name_{1201 + index}", pack.Name),
            Description = files.Say($"SHOP/Desc_{1201 + index}", pack.Description),
            Icon = files.Icon(pack.Icon),
            Category = "ValuePack",
            Reward = pack.Reward,
            FakeMultipeValue = files.Say($"SHOP/Worth_{pack.Worth}", $"Worth {pack.Worth}"),
            IapProductId = $"value_pack_{index + 1}",
        });
    }

    /// <summary>One for every second chapter, with cards of the gear that this chapter brings.</summary>
    private static IEnumerable<ShopPack> Chapters(ContentFiles files) => Enumerable.Range(1, Economy.Chapters / 2).Select(half =>
    {
        var chapter = 2 * half;
        var gear = GearCards.OpenIn(chapter).Last();
        return new ShopPack(1300 + chapter)
        {
            Name = files.Say($"SHOP/Name_{1300 + chapter}", $"Chapter {chapter} Care Parcel"),
            Description = files.Say($"SHOP/Desc_{1300 + chapter}", "Gold, gems, keys and twenty cards of this chapter's new gear. And a clean handkerchief."),
            // The carousel loads a banner by this name instead of a picture.
            Icon = $"Chapter{chapter}",
            Category = "ChapterPack",
            PurchaseMax = "1",
            Reward = Pairs((Currency.Gold, Economy.Gold(chapter, 60)), (Currency.Gems, 200), (Currency.GoldKey, 2), (Currency.GearCard(gear.Number), 20)),
            UnlockAtChapter = chapter,
            IapProductId = $"chapter_pack_{chapter}",
        };
    });

    private static IEnumerable<ShopPack> WeekBundles(ContentFiles files)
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
        return days.Select((day, index) => new ShopPack(WeekBundle + index + 1)
        {
            Name = files.Say($"SHOP/Name_{WeekBundle + index + 1}", $"Day {index + 1} Bundle"),
            Icon = files.Icon("wrapped-gift"),
            Category = "SevenDayChallengeBundle",
            PurchaseMax = "1",
            IngameCurrencyCost = day.Price > 0 ? Pairs((Currency.Gems, day.Price)) : "",
            Reward = $"{Pairs((WeekEvents.FirstWeekToken, 15))};{day.Reward}",
        });
    }

    /// <summary>These pay over three days, by the newbie table; the packs themselves are empty.</summary>
    private static IEnumerable<ShopPack> Newbies(ContentFiles files) => Offers.NewbieGroups.Select((group, index) => new ShopPack(Newbie + index)
    {
        GroupId = group,
        Name = files.Say($"SHOP/Name_{Newbie + index}", $"Warm Welcome {index + 1}"),
        Icon = files.Icon("wrapped-gift"),
        Category = "NewbiePack",
        PurchaseMax = "1",
        IapProductId = $"newbie_pack_{index + 1}",
    });

    /// <summary>The steps of the chain that are sold. The chain's table pays.</summary>
    private static IEnumerable<ShopPack> ChainSteps(ContentFiles files) => Offers.SoldChainSteps.Select(step => new ShopPack(Offers.ChainPack(step))
    {
        Name = files.Say($"SHOP/Name_{Offers.ChainPack(step)}", $"Paper Chain, Link {step}"),
        Icon = files.Icon("link"),
        Category = "ChainedPack",
        IapProductId = $"chain_pack_{step}",
    });

    private static IEnumerable<ShopPack> Wishes(ContentFiles files)
    {
        (string Name, int Parcel, int Gems)[] wishes = [("A Small Wish", Currency.EpicParcel, 300), ("A Proper Wish", Currency.LegendParcel, 900), ("The Wish You Saved", Currency.MythicParcel, 2400)];
        return wishes.Select((wish, index) => new ShopPack(1701 + index)
        {
            Name = files.Say($"SHOP/Name_{1701 + index}", wish.Name),
            Description = $"SHOP/Name_{1701 + index}",
            Icon = Currencies.IconOf(wish.Parcel),
            Category = "Wish",
            IngameCurrencyCost = Pairs((Currency.Gems, wish.Gems)),
            Reward = Pairs((wish.Parcel, 1)),
        });
    }

    /// <summary>The paid tracks of the season pass. Seasons take turns with them.</summary>
    private static IEnumerable<ShopPack> Tracks(ContentFiles files) => Enumerable.Range(0, 4).Select(index => new ShopPack(1801 + index)
    {
        Name = files.Say($"SHOP/Name_{1801 + index}", index % 2 == 0 ? "Premium Track" : "Luxury Track"),
        Icon = files.Icon("postbox"),
        IapProductId = $"season_{index / 2 + 1}_{(index % 2 == 0 ? "premium" : "luxury")}",
    });

    private static IEnumerable<ShopPack> AdvertRemovals(ContentFiles files)
    {
        string[] products = ["", "_0", "_1", "_2", "_0_nc", "_1_nc", "_2_nc"];
        return products.Select((product, index) => new ShopPack(1901 + index)
        {
            Name = files.Say("SHOP/Name_NoAdverts", "Peace and Quiet"),
            Description = files.Say(index == 0 ? "SHOP/Desc_NoAdverts_Short" : "SHOP/Desc_NoAdverts", index == 0 ? "No adverts for 14 days." : "No adverts between the runs, ever. The adverts understand."),
            Icon = files.Icon("muted-speaker"),
            ProductType = index == 0 ? "" : "NonConsumable",
            IapProductId = $"offer_ad_removal_1{product}",
        });
    }

    /// <summary>
    /// Two passes, for a month or for life. What is offered elsewhere, the discounts and the set of both, shares a group
    /// with a pass, so that the list of passes shows each only once.
    /// </summary>
    private static IEnumerable<ShopPack> Privileges(ContentFiles files)
    {
        const int StaffForLife = 3005, StaffForAMonth = 3006, BagForLife = 3007, BagForAMonth = 3008, Both = 3009, StaffDiscount = 3010, BagDiscount = 3011;

        var staff = new ShopPack(StaffForLife)
        {
            Name = files.Say("SHOP/Name_3005", "Staff Pass for Life"),
            Description = files.Say("SHOP/Desc_3005", "100 gems at once and 40 every day, for as long as there are days."),
            Icon = files.Icon("identification-card"),
            Category = "Privilege",
            Reward = Pairs((Currency.Gems, 100)),
            ProductType = "NonConsumable",
            IapProductId = "staff_pass_life",
            Duration = Lifetime,
            DailyBonus = Pairs((Currency.Gems, 40)),
            SubscriptionIds = "1",
        };
        var bag = staff with
        {
            Id = BagForLife,
            GroupId = BagForLife,
            Name = files.Say("SHOP/Name_3007", "Golden Bag for Life"),
            Description = files.Say("SHOP/Desc_3007", "1,200 gold every day, and a bench and a bin that never tire."),
            Icon = files.Icon("handbag"),
            Reward = "",
            IapProductId = "golden_bag_life",
            DailyBonus = Pairs((Currency.Gold, 1200)),
            SubscriptionIds = "3",
        };
        return
        [
            staff,
            staff with
            {
                Id = StaffForAMonth,
                GroupId = StaffForAMonth,
                Name = files.Say("SHOP/Name_3006", "Staff Pass"),
                Description = files.Say("SHOP/Desc_3006", "100 gems at once, 40 every day, patrols of 24 hours and a free trait reroll in every run."),
                ProductType = "Subscription",
                IapProductId = "staff_pass_month",
                Duration = Month,
                SubscriptionIds = "2",
            },
            bag,
            bag with { Id = BagForAMonth, GroupId = BagForAMonth, Name = files.Say("SHOP/Name_3008", "Golden Bag"), ProductType = "Subscription", IapProductId = "golden_bag_month", Duration = Month, SubscriptionIds = "4" },
            // The profile itself begins both subscriptions, so this one names none.
            new(Both)
            {
                GroupId = StaffForLife,
                Name = files.Say("SHOP/Name_3009", "Pass and Bag for Life"),
                Description = files.Say("SHOP/Desc_3009", "Staff Pass and Golden Bag together. They get along splendidly."),
                Icon = files.Icon("pass-and-bag", "handbag+identification-card"),
                Category = "Privilege",
                ProductType = "NonConsumable",
                IapProductId = "pass_and_bag_life",
            },
            staff with { Id = StaffDiscount, IapProductId = "staff_pass_life_discount" },
            bag with { Id = BagDiscount, IapProductId = "golden_bag_life_discount" },
        ];
    }
}
