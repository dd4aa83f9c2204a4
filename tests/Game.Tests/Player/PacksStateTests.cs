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
        profile.ChainPackInitialize(2, 0);
        Assert.Equal(long.MaxValue, profile.ChainPackGetRemainingTime());
        profile.ChainPackInitialize(1, 2);
        profile.ChainPackInitialize(9, 5); // has no steps
        Assert.Equal(2 * 86400, profile.ChainPackGetRemainingTime());
        Assert.Equal([1, 9, 2, 0], Enumerable.Range(0, 4).Select(i => profile.ChainPackFindByIndex(i, out var group) ? group : 0));

        profile.ChainPackClaimItem(1, 2);
        Assert.Equal((1, false), (profile.GetChainPackLevel(1), profile.IsChainPackEnableNotify()));
        profile.ChainPackClaimItem(1, 1);
        Assert.Equal((2, true), (profile.GetChainPackLevel(1), profile.IsChainPackEnableNotify()));

        game.Restart(TimeSpan.FromDays(2));
        profile = game.Profile;
        Assert.Equal(3, profile.GetChainPackCount());
        profile.CheckChainPackExpired();
        profile.ChainPackClaimItem(1, 2);
        Assert.Equal((2, 2, true), (profile.GetChainPackCount(), profile.GetChainPackLevel(1), profile.ChainPackContainsGroup(1)));
        Assert.True(profile.HasUnclaimedChainPack());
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
        profile.NewbieUnlockGroup(4, 3);
        Assert.Equal(49 * 3600, profile.NewbieGetRemainingTime());
        Assert.False(profile.IsNewbieEnableNotify());

        Assert.True(profile.NewbieFindByGroupId(4, out var pack));
        pack.Purchase();
        Assert.True(profile.IsNewbieEnableNotify());
        pack.Claim(0);
        Assert.False(profile.IsNewbieEnableNotify());
        game.Restart(TimeSpan.FromHours(1));
        profile = game.Profile;
        Assert.True(profile.IsNewbieEnableNotify());
        Assert.False(profile.IsNewbieDone());
        game.Travel(TimeSpan.FromDays(2) + TimeSpan.FromSeconds(1));
        Assert.True(profile.IsNewbieExpired() && profile.IsNewbieDone());
    }

    [Fact]
    public void Timed_packs_count_unix_seconds_and_all_else_the_local_clock()
    {
        var zone = Environment.GetEnvironmentVariable("TZ");
        Environment.SetEnvironmentVariable("TZ", "Asia/Tokyo");
        TimeZoneInfo.ClearCachedData();
        try
        {
            using var game = new TestGame();
            var wall = (long)(game.Started - DateTime.UnixEpoch).TotalSeconds;
            var unix = new DateTimeOffset(game.Started).ToUnixTimeSeconds();
            if (!OperatingSystem.IsWindows()) Assert.Equal(9 * 3600, wall - unix);

            game.Profile.NewbieUnlockGroup(1, 0);
            game.Profile.AddSubscription(1, TimeSpan.FromDays(1));
            game.Profile.StartNewDailyGiftCycle();

            Assert.True(game.Profile.NewbieFindByIndex(0, out var pack));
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
