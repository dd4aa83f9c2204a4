/*
 * Feeds TraitShopBuffSpawnService with small made-up tables and checks what it deals, without a
 * running game. The service keeps state between calls: Initialize() fills it, PromoteGroup() moves
 * a group past a taken trait, BeginOpen() begins a new pick, and GetRandomBuffs() deals. A second
 * deal without BeginOpen() in between stands for a reroll. xUnit makes a new service for each
 * test.
 */
using Game.Combat;

namespace Game.Tests.Combat.Run;

/// <summary>Which traits are offered, and that there is always a way on.</summary>
public sealed class TraitOfferTests
{
    readonly TraitShopBuffSpawnService _service = new();

    [Fact]
    public void A_trait_comes_back_at_its_next_level_until_it_has_none_left()
    {
        Fill(Row(11, 1, 0), Row(12, 1, 1), Row(21, 2, 0));
        // Three are asked for, but a group offers only its current level, so two come.
        Assert.Equal([11, 21], Offer(Rarity.Common).Order());
        _service.PromoteGroup(Row(11, 1, 0));
        Assert.Equal([12, 21], Offer(Rarity.Common).Order());
        _service.PromoteGroup(Row(12, 1, 1));
        Assert.Equal([21], Offer(Rarity.Common));
    }

    [Fact]
    public void A_reroll_shows_others_first()
    {
        Fill([.. Enumerable.Range(1, 5).Select(group => Row(10 * group, group, 0))]);
        _service.BeginOpen();
        var first = Offer(Rarity.Common);
        var second = Offer(Rarity.Common);
        // Two of the five groups were not shown yet, so the second deal must hold both and one
        // repeat: 3 different ones, 5 in all.
        Assert.Equal(3, second.Distinct().Count());
        Assert.Equal(5, first.Union(second).Count());
    }

    [Fact]
    public void The_same_three_never_come_twice_running()
    {
        // Four groups allow only four sets of three, so a service that dealt blindly would almost
        // certainly repeat one within 40 picks.
        Fill([.. Enumerable.Range(1, 4).Select(group => Row(10 * group, group, 0))]);
        List<int> last = [];
        for (var pick = 0; pick < 40; pick++)
        {
            _service.BeginOpen();
            var offer = Offer(Rarity.Common);
            // The left argument is read before the right one assigns, so the former offer is
            // compared with the new one. Both are sorted, as another order alone would not make
            // another offer.
            Assert.NotEqual(last, last = [.. offer.Order()]);
        }
    }

    [Fact]
    public void Before_the_last_wave_nothing_is_offered_that_pays_after_it()
    {
        SkillData later = new() { PassiveOptions = new(["endwave"]) };
        // Nine against three: dealt blindly, just the three plain ones would come once in 220
        // times.
        BuffData[] paying = [.. Enumerable.Range(1, 9).Select(group => new BuffData { Id = 10 * group, GroupId = group, Weight = 10, SkillDatas = [later] })];
        Fill([.. paying, .. Enumerable.Range(20, 3).Select(group => Row(10 * group, group, 0))]);
        // There is no run here, so no wave follows either.
        Assert.Equal([200, 210, 220], Offer(Rarity.Common).Order());
    }

    [Fact]
    public void Wanted_traits_come_first_unless_their_level_was_taken()
    {
        BuffData[] rows = [Row(11, 1, 0), Row(12, 1, 1), Row(21, 2, 0), Row(31, 3, 0, Rarity.Epic), Row(41, 4, 0), Row(51, 5, 0)];
        Fill(rows);
        _service.PromoteGroup(rows[0]);
        // 11 drops out because its level was taken, and 12 does not step in for it. 31 comes
        // although it is Epic, and 51 is one too many.
        var offer = _service.GetRandomBuffs(Rarity.Common, [rows[0], rows[3], rows[2], rows[4], rows[5]], 3).ConvertAll(static buff => buff.Id);
        Assert.Equal([31, 21, 41], offer);
    }

    [Theory]
    [InlineData(Rarity.Rare, Rarity.Rare)]
    [InlineData(Rarity.Epic, Rarity.Rare)] // used up
    [InlineData(Rarity.Mystic, Rarity.Rare)]
    [InlineData(Rarity.Common, Rarity.Common)]
    [InlineData(Rarity.Uncommon, Rarity.Common)] // the lower one of two
    public void A_rarity_without_traits_is_replaced_by_the_nearest(Rarity drawn, Rarity offered)
    {
        var epic = Row(31, 3, 0, Rarity.Epic);
        // With the Epic group used up only Common and Rare are left, and Uncommon lies equally
        // near to both.
        Fill(Row(11, 1, 0), Row(21, 2, 0, Rarity.Rare), epic);
        _service.PromoteGroup(epic);
        Assert.Equal(offered, _service.FindOfferableRarity(drawn));
    }

    [Fact]
    public void Nothing_left_is_said_so_also_when_a_group_mixes_rarities()
    {
        var (common, rare) = (Row(11, 1, 0), Row(12, 1, 1, Rarity.Rare));
        Fill(common, rare);
        _service.PromoteGroup(common);
        _service.PromoteGroup(rare);
        Assert.Null(_service.FindOfferableRarity(Rarity.Rare));
        Assert.Empty(Offer(Rarity.Common));
    }

    void Fill(params BuffData[] rows) => _service.Initialize(rows);
    List<int> Offer(Rarity rarity) => _service.GetRandomBuffs(rarity, 3).ConvertAll(static buff => buff.Id);
    static BuffData Row(int id, int group, int level, Rarity rarity = Rarity.Common) => new() { Id = id, GroupId = group, Level = level, Rarity = rarity, Weight = 10 };
}
