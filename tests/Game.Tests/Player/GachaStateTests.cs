/*
 * Checks that the shop banners keep one common set of pity counts while a chest of another type
 * keeps its own. Loading the profile merges what the banners had saved, and later
 * SyncAllShopBannerPityFrom copies one banner's counts to the others. The change event tells which
 * chest was really altered.
 */
namespace Game.Tests.Player;

public class GachaStateTests
{
    [Fact]
    public void All_banners_share_their_progress()
    {
        using var game = new TestGame(storage =>
        {
            storage.GachaChestRawDatas = [new() { Chest_ID = 301 }, new() { Chest_ID = 303 }, new() { Chest_ID = 304 }];
            storage.GachaRawDatas =
            [
                new() { Chest_ID = 301 },
                new() { Chest_ID = 303, Chest_Type = (int)ChestType.ShopBanner },
                new() { Chest_ID = 304, Chest_Type = (int)ChestType.ShopBanner },
            ];
        });
        game.Profile.GetOrAddGachaHistory(303).PityCounts = [4, 7];
        game.Profile.GetOrAddGachaHistory(304).PityCounts = [2, 9, 1];
        game.Profile.IncreaseGachaPityCount(301, 3);
        // Looks the history up through game.Profile at each call, so it also reads the new profile
        // after the restart.
        List<int> PityOf(int chest) => game.Profile.GetOrAddGachaHistory(chest).PityCounts;

        game.Restart();
        // The merge takes the higher count at each place: [4, 7] and [2, 9, 1] give [4, 9, 1].
        Assert.Equal([4, 9, 1], PityOf(303));
        Assert.Equal([4, 9, 1], PityOf(304));
        Assert.Equal([0, 0, 0, 1], PityOf(301));

        List<int> changed = [];
        game.Profile.OnGachaPityChangeEvent += changed.Add;
        game.Profile.IncreaseGachaPityCount(303, 0);
        game.Profile.ResetGachaPityCount(303, 1);
        // Place 5 doesn't exist, so nothing is reset and no event is raised. The second sync finds
        // nothing to change, and 301 is no shop banner, so they are silent too.
        game.Profile.ResetGachaPityCount(303, 5);
        game.Profile.SyncAllShopBannerPityFrom(303);
        game.Profile.SyncAllShopBannerPityFrom(303);
        game.Profile.SyncAllShopBannerPityFrom(301);
        Assert.Equal([5, 0, 1], PityOf(304));
        Assert.Equal([303, 303, 304], changed);

        PityOf(304).Add(6);
        game.Profile.SyncAllShopBannerPityFrom(303);
        // The place that 303 lacks is set to 0 and not removed.
        Assert.Equal([5, 0, 1, 0], PityOf(304));
    }
}
