/*
 * Checks the offers that run for a limited time: chains of packs, beginners' packs and the parcels
 * shown at home. An offer is started on the profile, then claimed directly or paid through
 * StorePurchase.Deliver, while the clock is moved past its end. What is bought must be paid out
 * even when the offer has ended, and a step out of turn must pay nothing. The last test fixes
 * which kind of time each state saves.
 */
namespace Game.Tests.Player;

public class PacksStateTests
{
    [Fact]
    public void A_chain_gives_its_steps_in_order_until_it_ends()
    {
        using var game = new TestGame(storage => storage.ChainPackRawDatas =
        [
            new() { GroupID = 1, Level = 1, Is_Iap = true },
            new() { GroupID = 1, Level = 2 },
            new() { GroupID = 2, Level = 1, Is_Iap = true },
        ]);
        var profile = game.Profile;
        Assert.True(profile.IsChainPackExpired());
        // A length of 0 days means that the chain has no end, which is reported as the highest
        // long.
        profile.ChainPackInitialize(2, 0);
        Assert.Equal(long.MaxValue, profile.ChainPackGetRemainingTime());
        profile.ChainPackInitialize(1, 2);
        profile.ChainPackInitialize(9, 5); // has no steps
        // The shortest time of all chains counts, here two days. The index follows the end and not
        // the order of starting: 1 after two days, 9 after five, 2 without end, and then nothing.
        Assert.Equal(2 * 86400, profile.ChainPackGetRemainingTime());
        Assert.Equal([1, 9, 2, 0], Enumerable.Range(0, 4).Select(i => profile.ChainPackFindByIndex(i, out var group) ? group : 0));

        // Chain 1 still stands at step 1, so a claim of step 2 is ignored. Once step 1 is taken
        // the notice appears, because step 2 costs nothing.
        profile.ChainPackClaimItem(1, 2);
        Assert.Equal((1, false), (profile.GetChainPackLevel(1), profile.IsChainPackEnableNotify()));
        profile.ChainPackClaimItem(1, 1);
        Assert.Equal((2, true), (profile.GetChainPackLevel(1), profile.IsChainPackEnableNotify()));

        game.Restart(TimeSpan.FromDays(2));
        profile = game.Profile;
        // The ended chain is still counted, though it gives no notice, until CheckChainPackExpired
        // takes it off the list.
        Assert.Equal((3, false), (profile.GetChainPackCount(), profile.IsChainPackEnableNotify()));
        profile.CheckChainPackExpired();
        profile.ChainPackClaimItem(1, 2);
        // Chain 1 has left the list but its level is remembered, and the claim after its end
        // didn't raise it.
        Assert.Equal((2, 2, true), (profile.GetChainPackCount(), profile.GetChainPackLevel(1), profile.ChainPackContainsGroup(1)));
        Assert.True(profile.HasUnclaimedChainPack());
        // Chain 2 has only this step. Chain 9 is still listed but has none, so nothing is left to
        // claim.
        profile.ChainPackClaimItem(2, 1);
        Assert.False(profile.HasUnclaimedChainPack());
    }

    [Fact]
    public void A_beginners_pack_pays_day_by_day_once_it_is_bought()
    {
        using var game = new TestGame();
        var profile = game.Profile;
        Assert.True(profile.IsNewbieDone());
        profile.NewbieUnlockGroup(4, 3);
        game.Travel(TimeSpan.FromHours(23));
        // Unlocking again doesn't start the time anew: 72 hours less 23 leave 49.
        profile.NewbieUnlockGroup(4, 3);
        Assert.Equal(49 * 3600, profile.NewbieGetRemainingTime());
        Assert.False(profile.IsNewbieEnableNotify());

        Assert.True(profile.NewbieFindByGroupId(4, out var pack));
        pack.Purchase();
        Assert.True(profile.IsNewbieEnableNotify());
        pack.Claim(0);
        Assert.False(profile.IsNewbieEnableNotify());
        // The second day is due 24 hours after the unlocking. Midnight had already passed when day
        // 0 was claimed, and that brought no notice.
        game.Restart(TimeSpan.FromHours(1));
        profile = game.Profile;
        Assert.True(profile.IsNewbieEnableNotify());
        Assert.False(profile.IsNewbieDone());
        game.Travel(TimeSpan.FromDays(2) + TimeSpan.FromSeconds(1));
        // The last two days are paid for.
        Assert.True(profile.IsNewbieExpired() && !profile.IsNewbieDone());
        // The pack found before the restart belongs to the old profile, so it is looked up again
        // in the new one.
        Assert.True(profile.NewbieFindByGroupId(4, out pack));
        pack.Claim(1);
        pack.Claim(2);
        Assert.True(profile.IsNewbieDone());
    }

    [Fact]
    public void What_the_store_sells_of_an_offer_pays_once_and_only_in_its_turn()
    {
        using var game = new TestGame(storage =>
        {
            storage.ShopRawDatas =
            [
                new() { Active = true, Id = 1501, GroupId = 9, Category = "NewbiePack", IsIap = true, IapProductId = "first" },
                new() { Active = true, Id = 1502, GroupId = 1, Category = "NewbiePack", IsIap = true, IapProductId = "second" },
                new() { Active = true, Id = 1602, GroupId = 1602, Category = "ChainedPack", IsIap = true, IapProductId = "link" },
                new() { Active = true, Id = 1603, GroupId = 1603, Category = "ChainedPack", IsIap = true, IapProductId = "late" },
            ];
            storage.ChainPackRawDatas = [new() { GroupID = 1, Level = 1, Reward = "101|5" }, new() { GroupID = 1, Level = 2, Reward = "101|70", Is_Iap = true, Shop_ID = 1602 }, new() { GroupID = 2, Level = 1, Reward = "101|90", Is_Iap = true, Shop_ID = 1603 }];
        });
        LoadingScreen.AlreadLoadSaveFile = true;
        var profile = game.Profile;
        // The second offer began before the first.
        profile.NewbieUnlockGroup(1, 7);
        profile.NewbieUnlockGroup(9, 7);
        StorePurchase.Deliver("first");
        // The purchase is matched by its group, 9, and not by its place: group 9 is first in the
        // shop but second among the player's offers.
        Assert.Equal([false, true], profile.PlayerNewbieEventData.List.Select(offer => offer.IsPurchased));

        profile.ChainPackInitialize(1, 7);
        // The store delivers step 2 while the chain stands at step 1: neither level nor gold may
        // change.
        StorePurchase.Deliver("link");
        Assert.Equal((1, 0), Chain());
        profile.TakeChainStep(1, 1);
        // The repeated call finds the chain at step 2 already, so the 5 gold come once. The same
        // goes for the repeated delivery below: 5 + 70 = 75.
        profile.TakeChainStep(1, 1);
        Assert.Equal((2, 5), Chain());
        StorePurchase.Deliver("link");
        StorePurchase.Deliver("link");
        Assert.Equal((3, 75), Chain());

        // The store takes its time, and the offer ends meanwhile.
        profile.ChainPackInitialize(2, 7);
        game.Travel(TimeSpan.FromDays(8));
        Assert.False(profile.HasUnclaimedChainPack());
        profile.CheckChainPackExpired();
        // Chain 2 is over and has been cleared away, yet its 90 gold are paid: 75 + 90 = 165. The
        // 3 is still the level of chain 1.
        StorePurchase.Deliver("late");
        Assert.Equal((3, 165), Chain());

        (int, int) Chain()
        {
            // Gives the rewards time to arrive before level and gold are read.
            game.Step(20);
            return (profile.GetChainPackLevel(1), profile.GetOwnedResourceValue(ResourceId.Gold));
        }
    }

    [Fact]
    public void The_home_offers_only_parcels_that_can_be_bought()
    {
        using var game = new TestGame(storage => storage.ShopRawDatas = [Parcel(1, 1), Parcel(2, 2), Parcel(3, 2), Parcel(4, 3)]);
        game.Profile.IncreaseMainCampaignProgress();
        // Chapter 2 is reached, so parcel 4 is still locked. New gives the first parcel of the
        // chapter just reached, Newest the last one unlocked.
        Assert.Equal((2, 3, null), (Find(ChapterPackOfferLogic.New), Find(ChapterPackOfferLogic.Newest), Find(ChapterPackOfferLogic.LowestPrice)));
        game.Profile.IncreaseShopPackClaimCount(2);
        game.Profile.IncreaseShopPackClaimCount(3);
        // One claim sells a parcel out. New doesn't fall back to an older chapter, but Newest goes
        // back to parcel 1.
        Assert.Equal((null, 1), (Find(ChapterPackOfferLogic.New), Find(ChapterPackOfferLogic.Newest)));

        static ExcelShopData Parcel(int id, int chapter) => new() { Active = true, Id = id, GroupId = id, Category = "ChapterPack", PurchaseMax = "1", PurchaseMaxInDay = "1", UnlockAtChapter = chapter, IsIap = true, IapProductId = $"{id}" };
        static int? Find(ChapterPackOfferLogic logic) => ChapterPackOfferService.Find(logic)?.Id;
    }

    [Fact]
    public void Timed_packs_count_unix_seconds_and_all_else_the_local_clock()
    {
        var zone = Environment.GetEnvironmentVariable("TZ");
        Environment.SetEnvironmentVariable("TZ", "Asia/Tokyo");
        // The local zone is cached, so a change of TZ takes effect only once the cache is cleared.
        // The same pair of calls in the finally block gives the other tests their zone back.
        TimeZoneInfo.ClearCachedData();
        try
        {
            using var game = new TestGame();
            // Both are seconds since 1970, but wall reads the local clock as if it were UTC. In
            // Tokyo it is therefore 9 hours ahead of unix, which makes a mix-up visible.
            var wall = (long)(game.Started - DateTime.UnixEpoch).TotalSeconds;
            var unix = new DateTimeOffset(game.Started).ToUnixTimeSeconds();
            if (!OperatingSystem.IsWindows()) Assert.Equal(9 * 3600, wall - unix);

            game.Profile.NewbieUnlockGroup(1, 0);
            game.Profile.AddSubscription(1, TimeSpan.FromDays(1));
            game.Profile.StartNewDailyGiftCycle();

            Assert.True(game.Profile.NewbieFindByIndex(0, out var pack));
            // The comma after the number makes sure that the whole value is compared and not just
            // its beginning.
            Assert.Contains($"\"unlockUnixTime\":{unix},", Newtonsoft.Json.JsonConvert.SerializeObject(pack));
            Assert.Equal((wall, wall), (game.Profile.GetSubscriptionData(1)!.LatestSubscriptionTime, game.Profile.GetDailyGiftSaveData().CycleStartTime));
        }
        finally
        {
            Environment.SetEnvironmentVariable("TZ", zone);
            TimeZoneInfo.ClearCachedData();
        }
    }
}
