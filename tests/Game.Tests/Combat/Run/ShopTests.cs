/*
 * Tries the trait shop, the gear chest's rerolls and the offer of gold inside a run, and compares
 * prices and counters with what was saved. The constructor brings a fresh game into the run,
 * closes its popups and gives 250 gems. The tests on traits open the shop directly with chests of
 * a set rarity and tap its buttons through the script. Saved loads the save again at each use, so
 * the assertions see what was stored by then.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

/// <summary>What the shops between two waves take and give.</summary>
public sealed class ShopTests : IDisposable
{
    const int MoreLife = 201;

    readonly HeadlessGame _game = new();
    readonly Script _script;

    public ShopTests()
    {
        _script = new(_game);
        _script.Play("wait 2; adverts Yes; player reach 3; run 3; wait 2");
        new RunHands(_game).ClosePopups();
        Profile.ReceiveResource(ResourceId.Gems, 250, "none");
    }

    static PlayerInfo Profile => Globals.PlayerInfo;
    static int Gems => Profile.GetOwnedResourceValue(ResourceId.Gems);

    public void Dispose()
    {
        Assert.Empty(_game.Errors);
        _game.Dispose();
    }

    /// <summary>
    /// Three chests make three picks. Taking all of the first costs 200 of the 250 gems, so the
    /// second is too dear and one trait is taken singly; an advert pays for all of the third. That
    /// makes 3 + 1 + 3 = 7 traits.
    /// </summary>
    [Fact]
    public void Traits_cost_what_the_buttons_say_and_are_saved_as_soon_as_they_act()
    {
        var shop = Scenes.Find<RewardPhaseTraitShop>(includeInactive: true)!;
        var (epic, common) = (new CombatChestData { EpicRate = 1 }, new CombatChestData { CommonRate = 1 });
        var visit = shop.Open(new([epic, epic, common], [], saveOnGetItem: true));
        _script.Play("wait 2; tap TakeAll; wait 2");
        Assert.Equal((50, 3, 1), (Gems, Saved.SelectedBuffIds!.Count, Saved.BuffTakeAllCount));
        // The next ones are too dear. An advert brings others, once a pick.
        _script.Play("tap TakeAllTooDear; wait 1");
        var first = Offer(shop);
        _script.Play("tap RerollTraits; wait 2");
        Assert.NotEqual(first, Offer(shop));
        Assert.Null(Scenes.FindObject(static o => o.Name == "RerollTraits"));
        var hero = Globals.GetPlayerUnit(1)!.Unit;
        // The hero is hurt first, so that life gained with a higher maximum can be told from a
        // full heal.
        hero.health.TakeDamage(new() { Damage = 100 });
        var (life, most) = (hero.health.CurrentHP, hero.health.MaxHP);
        // Puts a trait known to raise the maximum life in the place of whatever was dealt.
        shop.Items[1].Initialize(Database.AllBuffs[MoreLife], hero);
        shop.Items[1].Take();
        Assert.True(hero.health.MaxHP > most);
        Assert.Equal(life + hero.health.MaxHP - most, Saved.PlayerHp);
        _script.Play("wait 2; tap TakeAllByAdvert; wait 3");
        Assert.True(visit.IsCompletedSuccessfully);
        Assert.Equal((50, 7, 1, 1, 1), (Gems, Saved.SelectedBuffIds!.Count, Saved.BuffTakeAllCount, Saved.BuffTakeAllByAdsCount, Saved.BuffRerollCount));
        Assert.Equal(Saved.SelectedBuffIds.Select(static taken => taken.Id), Globals.GetPassiveManager(1)!.ReceivedBuffs.Select(static buff => buff.Id));
    }

    [Fact]
    public void Gold_for_a_cell_turns_up_once_in_a_run_also_after_a_break()
    {
        _script.Play("run 3 5");
        // The condition also acts: at each poll with traits on offer it takes the first one, until
        // packing begins.
        Assert.True(_game.WaitUntil(() =>
        {
            if (RunHands.Traits is [var trait, ..]) new RunHands(_game).Take(trait);
            return RunHands.IsPacking;
        }, 40));
        // The calls run from left to right, so the first search must bring 100 gold and the second
        // nothing.
        Assert.Equal((100, 0), (Find(), Find()));
        CombatSaveManager.Save();
        Assert.True(CombatSaveManager.Continue());
        Assert.True(_game.WaitUntil(static () => RunHands.IsPacking && !LoadingScreen.Visible, 40));
        Assert.Equal(0, Find());

        // Empties the purse so that NotEnoughGold can be tapped, then takes the gold if its button
        // is there. Without an offer the purse stays empty and the result is 0.
        int Find()
        {
            _game.Wait(3);
            new RunHands(_game).ClosePopups();
            Profile.ReceiveResource(Profile.CombatGold, -Profile.CombatGold.Value, "none");
            _script.Play("wait 1; tap NotEnoughGold; wait 1");
            if (Scenes.FindObject(static found => found is Button { Name: "COINSUPPLY/Take", ActiveInHierarchy: true }) is Button take) take.Click();
            _game.Wait(1);
            return Profile.CombatGold.Value;
        }
    }

    [Fact]
    public void Traits_come_anew_once_a_pick_and_three_times_a_run()
    {
        var shop = Scenes.Find<RewardPhaseTraitShop>(includeInactive: true)!;
        var common = new CombatChestData { CommonRate = 1 };
        // Four chests against three rerolls, so that a fourth pick is left to show the button
        // gone.
        _ = shop.Open(new([common, common, common, common], [], saveOnGetItem: true));
        for (var pick = 1; pick <= 4; pick++)
        {
            _script.Play("wait 2");
            Assert.Equal(pick <= 3, Scenes.FindObject(static o => o.Name == "RerollTraits" && o.ActiveInHierarchy) is not null);
            if (pick > 3) break;
            _script.Play("tap RerollTraits; wait 2");
            // Whoever ends the game now has had it, too.
            Assert.Equal(pick, Saved.BuffRerollCount);
            shop.Items[0].Take();
        }
    }

    [Fact]
    public void Rerolls_are_free_then_dearer_and_dearer()
    {
        var chest = Scenes.Find<RewardPhaseGearChest>()!;
        var hands = new RunHands(_game);
        Profile.CombatGold.Value = 20;
        chest.AddFreeReroll(1);
        var gold = new List<int>();
        for (var i = 0; i < 3; i++)
        {
            hands.Reroll();
            _game.Wait(2);
            hands.ClosePopups();
            gold.Add(Profile.CombatGold.Value);
        }
        int first = Database.RerollPrices.GetPrice(0), second = Database.RerollPrices.GetPrice(1);
        // The free reroll raises RerollCount but neither costs gold nor moves the price index, so
        // three rerolls make two paid ones, at prices 0 and 1.
        Assert.Equal([20, 20 - first, 20 - first - second], gold);
        Assert.Equal((3, 2), (chest.RerollCount, chest.RerollPriceIndex));
    }

    static List<int> Offer(RewardPhaseTraitShop shop) => [.. shop.Items.Where(static item => item.Object.Active).Select(static item => item.BuffData.Id)];
    static CombatSaveData Saved => CombatSaveManager.Load()!;
}
