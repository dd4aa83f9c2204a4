/*
 * Plays the whole game without a window and clicks real places on the screen to see how often a
 * purchase is paid. Each test waits for the home screen, provides enough currency, taps three
 * times at one spot, and counts the losses reported by OnResourceChangedEvent. The pause between
 * taps decides whether they are one hasty purchase or several intended ones.
 */
using Mislaid.Shots;

namespace Game.Tests.Shop;

public class DoubleClickTests
{
    /// <summary>Whatever is bought makes room for the next thing at the same place.</summary>
    [Theory]
    [InlineData(UINameType.Sheet_Shop, "TopUpGold", "Pack1011", 100)]
    [InlineData(UINameType.Sheet_Talent, "", "Learn", 300)]
    public void A_double_click_pays_once(UINameType sheet, string section, string button, int price)
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 30));
        var (player, currency) = (Globals.PlayerInfo, sheet == UINameType.Sheet_Talent ? ResourceId.Gold : ResourceId.Gems);
        player.ReceiveResource(currency, 50_000, "test");
        Assert.True(game.WaitUntil(() => UINagivator.Instance!.Push(sheet)));
        game.Wait(1);
        if (section != "") Frame.Run(() => Globals.GoToShop(section));
        game.Wait(1);
        // The slash makes the whole name match, not just its ending. The place is kept because the
        // button may change or move after the first purchase, while a player's finger stays.
        var place = ((UiObject)Scenes.FindObject(found => found.Active && found.Path.EndsWith("/" + button))!).Middle;
        var (before, spent) = (player.GetOwnedResourceValue(currency), 0);
        player.OnResourceChangedEvent += (resource, change) => spent += resource.ResourceId == currency && change < 0 ? 1 : 0;

        for (var click = 0; click < 3; click++)
        {
            // The height is turned over: Middle counts from the bottom, Tap from the top.
            game.Tap(place.X, game.Engine.Screen.Height - place.Y);
            game.Wait(.12);
        }

        Assert.Equal((1, before - price), (spent, player.GetOwnedResourceValue(currency)));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_double_click_buys_one_piece_of_the_bag_and_steady_clicks_one_each()
    {
        using var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 30));
        var hands = new RunHands(game);
        hands.Begin(2, wave: 3);
        hands.Take(RunHands.Traits[0]);
        Assert.True(game.WaitUntil(static () => RunHands.IsPacking, 20));
        // Enough for one, and then for several.
        foreach (var (gold, pause, pieces) in new[] { ((int)Scenes.Find<BagNewSlotManager>()!.GetLowestSlotPrice(), .25, 1), (5000, .12, 1), (5000, .4, 3) })
        {
            // Declared anew in each round, so handlers left over from earlier rounds count into
            // their own variable and don't disturb this one.
            var (purse, spent) = (Globals.PlayerInfo.CombatGold, 0);
            // Gives the difference, which may be negative, so the purse holds exactly the wanted
            // gold: from 120 to 5000 it adds 4880. It comes before the handler so that it isn't
            // counted as spending.
            Globals.PlayerInfo.ReceiveResource(purse, gold - purse.Value, "test");
            game.Wait(1);
            Globals.PlayerInfo.OnResourceChangedEvent += (_, change) => spent += change < 0 ? 1 : 0;
            for (var click = 0; click < 3; click++)
            {
                game.Tap(994, 1282);
                game.Wait(pause);
            }
            game.Wait(1);
            Assert.Equal(pieces, spent);
            Assert.False(RunHands.IsPopupOpen);
        }
    }
}
