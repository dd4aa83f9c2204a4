/*
 * Checks chest draws: the order in which promised rewards come, what the ways of paying take, the
 * fixed first draws of one chest, the days of a banner and the odds. Start builds a TestGame with
 * two small chests, and ServiceOf wraps the row of one of them, so Start has to run first to fill
 * the static Database. The test of the odds uses the tables of a HeadlessGame instead and compares
 * counted finds with the stated chances.
 */
using Game.Shop;
using Mislaid.Shots;

namespace Game.Tests.Shop;

public class GachaTests
{
    const int Chest = 301, Fixed = 302, Key = 113;

    static TestGame Start() => new(storage =>
    {
        storage.CurrencyRawDatas = [.. storage.CurrencyRawDatas!, new() { Id = Key, Limit = -1 }];
        storage.GachaRawDatas =
        [
            new() { Chest_ID = Chest, Free_Purchase_Cooldown = 24, Ads_Purchase_Per_Day = 2, Key_Cost = "113|1", Currency_Cost = "103|80", Currency_Cost_2 = "103|700", Pity_Attempt_1 = 4, Pity_Eqm_GroupID_1 = 1, Pity_Attempt_2 = 8, Pity_Eqm_GroupID_2 = 2 },
            new() { Chest_ID = Fixed, Key_Cost = "113|1", Currency_Cost = "103|80", Currency_Cost_2 = "103|700", Pity_Attempt_1 = 10, Pity_Eqm_GroupID_1 = 1 },
        ];
        // Against a weight of 1,000,000 the two rewards of .0001 practically never come by luck,
        // so a 103 or 300 in a result shows that the promise for group 1 or 2 was kept.
        storage.GachaChestRawDatas = [.. new[] { Chest, Fixed }.SelectMany(static chest => new ExcelGachaChestData[] { new() { Chest_ID = chest, Item_ID = 101, Quantity = 1, Weight = 1_000_000 }, new() { Chest_ID = chest, Item_ID = 103, Quantity = 2, Weight = .0001f, Group_ID = 1 }, new() { Chest_ID = chest, Item_ID = 300, Quantity = 3, Weight = .0001f, Group_ID = 2 } })];
    });

    static GachaChestService ServiceOf(int chest) => new(Database.GachaDatas.First(data => data.ChestId == chest));

    [Fact]
    public void Promises_are_kept_the_better_one_first()
    {
        using var game = Start();
        var chest = ServiceOf(Chest);

        // Group 1 is owed at the fourth draw without it, group 2 at the eighth. The late 103 of
        // draw 9 restarts its count, so the next comes at 13; 300 returns at 16, and 103 is due
        // again at 17.
        var drawn = Enumerable.Range(0, 17).Select(_ => chest.Gacha(1).Rewards.Single().Id);

        // The eighth draw owes both; the smaller promise follows with the next.
        Assert.Equal([101, 101, 101, 103, 101, 101, 101, 300, 103, 101, 101, 101, 103, 101, 101, 300, 103], drawn);
    }

    [Fact]
    public void Draws_are_paid_once_and_only_when_they_can_be()
    {
        using var game = Start();
        var chest = ServiceOf(Chest);
        var draws = 0;
        chest.OnGachaPerformedEvent += pack => draws += pack.Rewards.Count;

        Assert.Equal((true, false), (chest.DrawFree(), chest.DrawFree()));
        Assert.Equal((true, true, false), (chest.DrawForAdvert(), chest.DrawForAdvert(), chest.DrawForAdvert()));
        // No key is owned yet, and the 20 gems of a new profile don't reach the 80 of a single
        // draw.
        Assert.Equal((false, false), (chest.DrawForKeys(), chest.DrawForGems(isTen: false)));
        game.Profile.ReceiveResource(Key, 13, "");
        game.Profile.ReceiveResource(ResourceId.Gems, 700, "");
        Assert.True(chest.DrawForKeys() && chest.DrawForGems(isTen: true));

        // 1 free, 2 for adverts, 10 for keys and 10 for gems make 23. Ten of the 13 keys are gone,
        // and 20 + 700 - 700 gems remain.
        Assert.Equal((23, 3, 20), (draws, chest.GetOwnedKeys(), game.Profile.GetOwnedResourceValue(ResourceId.Gems)));
        game.Travel(TimeSpan.FromDays(1));
        Assert.Equal((true, 2), (chest.HasFreeDrawAvailable(), chest.GetRemainingAdsDraws()));
    }

    [Fact]
    public void The_first_ten_of_one_chest_are_no_matter_of_luck()
    {
        using var game = Start();
        var chest = ServiceOf(Fixed);

        // The place in the fixed list has to carry over from the call for seven to the call for
        // five.
        Assert.Equal(GlobalConfigs.GachaFix, chest.Gacha(7).Rewards.Concat(chest.Gacha(5).Rewards).Take(10).Select(reward => reward.Id));
    }

    [Theory]
    [InlineData(ChestType.Standard, -1, true)]
    [InlineData(ChestType.ShopBanner, -1, false)]
    [InlineData(ChestType.ShopBanner, 0, true)]
    [InlineData(ChestType.ShopBanner, 7, false)]
    [InlineData(ChestType.ShopBanner, 28, true)]
    [InlineData(ChestType.ShopBanner, 34, true)]
    [InlineData(ChestType.ShopBanner, 35, false)]
    public void A_banner_has_its_week_in_each_round(ChestType type, int daysSinceStart, bool expected)
    {
        using var game = new TestGame();
        var start = NetworkTime.TimeNow.AddDays(-daysSinceStart);

        // Days 28 and 34 are days 0 and 6 of the second round, and 35 is its day 7. The clock
        // stands still, so day 7 falls exactly on EndTime, which is already outside.
        Assert.Equal(expected, new GachaData { Type = type, StartTime = start, EndTime = start.AddDays(7), LoopInDay = 28 }.InTime());
    }

    [Fact]
    public void Chances_are_those_that_are_shown()
    {
        using var game = new HeadlessGame();
        game.Wait(2);
        const int draws = 100_000;
        foreach (var chest in Database.GachaDatas)
        {
            var service = new GachaChestService(chest);

            var counts = Enumerable.Range(0, draws / 10).SelectMany(_ => service.Gacha(10).Rewards).CountBy(static find => find.Id).ToDictionary();

            Assert.Equal(1, chest.Chances.Values.Sum(), 1e-6);
            Assert.All(chest.Chances, entry =>
            {
                // A chance of .01 expects 1000 finds and allows about 160 either way. The 2 leaves
                // room where the root is close to zero, and a reward that was never drawn counts
                // as 0.
                var (expected, find) = (draws * entry.Value, entry.Key.RewardPack.Rewards[0].Id);
                // The first ten of one chest are chosen by hand.
                Assert.Equal(expected, counts.GetValueOrDefault(find), 5 * Math.Sqrt(expected) + 2);
            });
        }
    }
}
