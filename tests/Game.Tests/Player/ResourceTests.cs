
/*
 * Checks the data of rewards and costs without a whole game: reading them from text, multiplying
 * and stacking packs, drawing from a pack, the limits of currencies and the levels of experience.
 * Write turns rewards into text such as "101x50", so that one comparison covers ids, amounts,
 * order and the raised mark. Tests that need a player construct a TestProfile before the call; the
 * tested code finds it without being handed it.
 */
namespace Game.Tests.Player;

public class ResourceTests
{
    /// <summary>
    /// A missing amount means 1, an id of 0 or less is dropped, and an amount of 0 is kept. The
    /// empty entry after a last semicolon is an error, as is a word in place of an id.
    /// </summary>
    [Theory]
    [InlineData("101|50;103", "101x50 103x1")]
    [InlineData("0|5;-3|2;101|7;113|0", "101x7 113x0")]
    [InlineData("", "")]
    [InlineData("101|5;", null)]
    [InlineData("gold|5", null)]
    public void Reads_a_list_of_rewards(string text, string? expected) =>
        Check(expected, () => Write(ResourceRewardDataExtensions.ToRewardPack(text, 0).Rewards));

    /// <summary>
    /// Stricter than rewards about the amount, which has to be there, but more lenient about empty
    /// entries, which are skipped.
    /// </summary>
    [Theory]
    [InlineData("103|100;;0|5", "103x100")]
    [InlineData("", "")]
    [InlineData("103", null)]
    [InlineData("103|", null)]
    public void Reads_a_list_of_costs(string text, string? expected) =>
        Check(expected, () => string.Join(' ', ResourceRequireDataExtensions.ToIngameCost(text).Select(cost => $"{cost.Id}x{cost.Value}")));

    /// <summary>
    /// A single cost without an amount is read as 0 where the list above would throw, and empty
    /// text gives id 0.
    /// </summary>
    [Theory, InlineData("301", 301, 0), InlineData("301|10", 301, 10), InlineData("", 0, 0)]
    public void Reads_a_single_cost(string text, int id, int value)
    {
        var cost = ResourceRequireData.Parse(text);
        Assert.Equal((id, value), (cost.Id, cost.Value));
    }

    /// <summary>
    /// The numbers are taken in pairs of id and amount: (0, 5) lacks an id, (103, 0) an amount, and
    /// 113 a partner, so only (101, 10) is left.
    /// </summary>
    [Fact]
    public void Pairs_with_a_zero_and_an_odd_last_number_are_left_out() =>
        Assert.Equal("101x10", Write(new RewardPack(7, [101, 10, 0, 5, 103, 0, 113]).Rewards));

    [Fact]
    public void A_multiplier_rounds_down_and_marks_what_it_raised()
    {
        var pack = new RewardPack(0, [101, 3]);

        // 3 * 1.5 is 4.5 and becomes 4, more than before and so marked; 3 * .5 becomes 1 and isn't
        // marked. Clone rounds the same way but sets no mark, and the pack itself keeps its 3.
        Assert.Equal("101x4up", Write(pack.ApplyMultiplier(1.5f).Rewards));
        Assert.Equal("101x1", Write(pack.ApplyMultiplier(.5f).Rewards));
        Assert.Equal("101x4", Write(pack.Clone(1.5f).Rewards));
        Assert.Equal("101x3", Write(pack.Rewards));
    }

    [Fact]
    public void Equal_resources_stack_where_they_first_came()
    {
        var pack = new RewardPack(0, new List<ResourceRewardData> { new(101, 5), new(103, 2), new(101, 7, isUp: true) });

        Assert.Equal("101x12 103x2", Write(pack.StackSameId().Rewards));
        // The pack's own method returns a result without the mark, while this one changes the list
        // in place and keeps the mark of the 7 that was merged.
        pack.Rewards.StackSameId();
        Assert.Equal("101x12up 103x2", Write(pack.Rewards));
    }

    [Fact]
    public void A_pack_gives_everything_once_before_anything_twice()
    {
        var profile = new TestProfile();
        var pack = new RewardPack(0, [101, 1, 102, 1]) { ReceivedNumber = 5 };

        var rewards = pack.Reward("test");

        Assert.Equal(5, rewards.Count);
        // Five draws from two rewards are two full rounds and one more, so each id comes two or
        // three times, whichever is drawn last.
        Assert.All([101, 102], id => Assert.InRange(profile.Received.Count(received => received.Id == id), 2, 3));
        Assert.Equal(1, profile.PacksReceived);
    }

    [Fact]
    public void A_pack_without_chance_or_number_gives_nothing()
    {
        var profile = new TestProfile();

        Assert.Empty(new RewardPack(0, [101, 1]) { Chances = 0 }.Reward("test"));
        Assert.Empty(new RewardPack(0, [101, 1]) { ReceivedNumber = 0 }.Reward("test"));
        Assert.Equal((0, 0), (profile.Received.Count, profile.PacksReceived));
    }

    [Fact]
    public void Only_the_limit_of_energy_grows_with_the_players_stat()
    {
        new TestProfile().Stats.Get(StatName.MaxEnergyBonus).BaseValue = 5;

        // 30 + 5 for energy; the gems have the same limit and show that the bonus doesn't reach
        // them.
        Assert.Equal(35, new CurrencyData { Id = ResourceId.Energy, Limit = 30 }.GetLimit());
        Assert.Equal(30, new CurrencyData { Id = ResourceId.Gems, Limit = 30 }.GetLimit());
    }

    /// <summary>
    /// The level is the index of the last threshold reached: 299 lies between 100 and 300 and gives
    /// 1. Below the first it stays 0, beyond the last it stays 2.
    /// </summary>
    [Theory, InlineData(-5, 0), InlineData(99, 0), InlineData(100, 1), InlineData(299, 1), InlineData(300, 2), InlineData(5000, 2)]
    public void Experience_reaches_a_level(int exp, int level) => Assert.Equal(level, new PlayerExpData([0, 100, 300]).GetLevel(exp));

    static string Write(IEnumerable<ResourceRewardData> rewards) =>
        string.Join(' ', rewards.Select(reward => $"{reward.Id}x{reward.Value}{(reward.IsUp ? "up" : "")}"));

    /// <summary>
    /// An expected null stands for a FormatException of exactly that type, as Assert.Throws refuses
    /// derived ones. The reader comes as a delegate so that it throws inside the check.
    /// </summary>
    static void Check(string? expected, Func<string> read)
    {
        if (expected == null) Assert.Throws<FormatException>(read);
        else Assert.Equal(expected, read());
    }
}
