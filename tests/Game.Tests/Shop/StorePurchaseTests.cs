/*
 * Buys a pack from a screen that is destroyed before the store answers, and checks that the claim
 * is still counted once.
 */
using Mislaid.Desktop.Services;
using Mislaid.Shots;

namespace Game.Tests.Shop;

public class StorePurchaseTests
{
    [Fact]
    public void What_is_paid_for_comes_also_when_the_screen_is_closed_meanwhile()
    {
        using var game = new HeadlessGame();
        game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 30);
        game.Services.Settings = game.Services.Settings with { Store = new(ServiceAnswer.Yes, Delay: 1) };
        var pack = Database.AllShopPacks.Values.First(static pack => pack is { IsIap: true, Category: ShopCategory.TopUp });
        var screen = new PointerEvents();
        var owner = new SceneObject("Screen") { screen };
        Scenes.Active.Add(owner);
        screen.Run(() => StorePurchase.Buy(pack));
        // One frame starts the purchase. The store answers only after a second, so the screen is
        // gone by then, and the two seconds below leave time for the answer.
        game.Step();
        owner.Destroy();
        game.Wait(2);
        Assert.Equal(1, Globals.PlayerInfo.GetShopPackTotalClaimCount(pack.Id));
    }
}
