/*
 * Runs a player's profile inside a TestGame and checks what it owns, what its listeners hear and
 * how energy refills with time. Every test builds a game of its own and disposes it at the end.
 * The energy tests set the amount or the bonus first, then move the clock with Restart or Travel,
 * and step some frames before they read the result.
 */
namespace Game.Tests.Player;

public class ProfileResourceTests
{
    /// <summary>
    /// The change told is the one that was applied: 30 - 50 stops at 0, so -30 is heard, and
    /// int.MaxValue - 1 plus 5 stops at int.MaxValue, so 1 is heard. A change of 0 is told as well.
    /// </summary>
    [Theory]
    [InlineData(30, -50, 0, -30)]
    [InlineData(30, 0, 30, 0)]
    [InlineData(int.MaxValue - 1, 5, int.MaxValue, 1)]
    public void A_change_is_told_as_it_really_was(int owned, int amount, int left, int change)
    {
        using var game = new TestGame();
        var gold = game.Profile.GetResource(ResourceId.Gold);
        // Set before the listeners are added, so the starting amount isn't among what they hear.
        gold.Value = owned;
        var heard = new List<string>();
        gold.OnValueChanged += value => heard.Add($"value {value}");
        game.Profile.OnResourceChangedEvent += (entity, change) => heard.Add($"change {entity.ResourceId} {change}");
        game.Profile.OnResourceChangedWithPlacementEvent += (_, change, source) => heard.Add($"{source} {change}");

        game.Profile.ReceiveResource(ResourceId.Gold, amount, "campaign");

        Assert.Equal([$"value {left}", $"change 101 {change}", $"campaign {change}"], heard);
    }

    [Fact]
    public void A_currency_begins_with_its_default_and_an_unknown_id_keeps_nothing()
    {
        using var game = new TestGame();
        Assert.Equal(0, game.Profile.GetOwnedResourceValue(ResourceId.Gems));
        // Until this call the gems read as 0; the call brings in their default of 20, which the
        // next read sees. The order of these three lines therefore matters.
        Assert.True(game.Profile.HasResource(ResourceId.Gems, 20));
        Assert.Equal(20, game.Profile.GetOwnedResourceValue(ResourceId.Gems));

        game.Profile.ReceiveResource(4711, 5, "campaign");
        Assert.Equal(0, game.Profile.GetResource(4711).Value);

        Assert.False(game.Profile.TryUsingAdsTicket());
        game.Profile.ReceiveResource(ResourceId.AdsTicket, 2, "shop");
        Assert.True(game.Profile.TryUsingAdsTicket());
        Assert.Equal(1, game.Profile.GetCurrentAdsTicket());
    }

    /// <summary>
    /// A unit takes 300 seconds and refilling stops at 30. 17 minutes are 3 units and 120 seconds:
    /// 10 becomes 13, with 180 seconds to go.
    /// </summary>
    [Theory]
    [InlineData(27, 17, 30, 0)] // 3 units; full, so the clock of the next one stands still
    [InlineData(10, 17, 13, 180)] // 2 minutes of the next unit have passed
    [InlineData(10, 200 * 24 * 60, 30, 0)]
    [InlineData(35, 60, 35, 0)] // more than full is left alone
    [InlineData(10, -60, 10, 300)] // a clock that went back gives nothing, and blocks nothing
    public void Energy_refills_also_while_the_game_is_closed(int energy, int minutesAway, int expected, int secondsToNext)
    {
        using var game = new TestGame();
        game.Profile.Energy.Value = energy;
        game.Profile.SaveResources();

        game.Restart(TimeSpan.FromMinutes(minutesAway));
        game.Step(12, .1);

        Assert.Equal(expected, game.Profile.Energy.Value);
        // The frames stepped after the restart take 1.2 seconds off the clock, hence a range and
        // not an exact value.
        if (secondsToNext > 0) Assert.InRange(game.Profile.GetCurrencyRefillRemainTime(ResourceId.Energy).TotalSeconds, secondsToNext - 4, secondsToNext + 1);
    }

    [Fact]
    public void The_players_bonus_makes_room_for_more_energy()
    {
        using var game = new TestGame();
        game.Profile.GetStat(StatName.MaxEnergyBonus)!.BaseValue = 5;
        game.Step(12, .1);
        game.Travel(TimeSpan.FromHours(2));
        game.Step(12, .1);

        // 30 + 5; two hours would be enough for 24 units, so the limit is what stops it.
        Assert.Equal(35, game.Profile.Energy.Value);
    }
}
