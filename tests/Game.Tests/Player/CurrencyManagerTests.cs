/*
 * Checks that energy is refilled for the time the player was away and that the countdown goes on
 * from the remainder.
 */
namespace Game.Tests.Player;

public class CurrencyManagerTests
{
    /// <summary>
    /// One energy takes 300 seconds and refilling stops at 30: 23 minutes give 4 and leave 180
    /// seconds, so 120 are still to go.
    /// </summary>
    [Theory]
    [InlineData(10, 23, 14, 120)]
    [InlineData(29, 60, 30, 300)]
    [InlineData(35, 60, 35, 300)] // bought beyond the limit
    public void Time_away_is_made_good(int owned, int minutes, int after, float countdown)
    {
        using var game = new TestGame();
        var profile = game.Profile;
        // The profile's own refill has no part in this.
        profile.Dispose();
        profile.Energy.Value = owned;
        Preferences.Set($"{ResourceId.Energy}", NetworkTime.TimeNow.AddMinutes(-minutes).ToString(CultureInfo.CurrentCulture));

        var refill = Assert.Single(CurrencyManager.Instance.currencyRefillList);
        Assert.Equal((after, countdown), (profile.Energy.Value, refill.CountDown));

        game.Step();
        // The amount is negative when more than 20 are owned. Each case thus goes on from 20,
        // below the limit, where one full countdown adds one.
        profile.ReceiveResource(ResourceId.Energy, 20 - after, "none");
        CurrencyManager.Instance.UpdateCurrencyRefills(countdown);
        Assert.Equal(21, profile.Energy.Value);
    }
}
