/*
 * Packs real gears on a table, activates traits on the hero and compares stats before and after.
 * The hero first gets a StatusManager, which PackedGears doesn't leave to be assumed. The first
 * test learns several traits in turn on the same Bag, so its order matters: each comparison starts
 * from the figures the earlier traits have left.
 */
using Game.Combat;

namespace Game.Tests.Combat.Gears;

/// <summary>Traits that look at what lies in the Bag, or change it.</summary>
public sealed class BuildTraitsTests
{
    const int Boomerang = 6, Pepper = 16, Sword = 146, Pen = 1, WarmKitchen = 4101, KnifeThrower = 4201, EmployeeOfTheWave = 4001, CutleryDrawer = 4601, HomeComforts = 4701;

    [Fact]
    public void A_build_is_worth_more_as_soon_as_its_trait_is_learnt()
    {
        using var table = new PackedGears(Boomerang, Pepper, Sword);
        var hero = Globals.GetPlayerUnit(1)!.Unit;
        hero.Object.Add(new StatusManager());
        var (boomerang, pepper, sword) = (Find(Boomerang), Find(Pepper), Find(Sword));
        table.Put(boomerang, 0, 0);
        table.Put(pepper, 0, -1);
        // Measured with the pepper already beside it, so that the later rise comes from the trait
        // and not from the packing.
        var alone = Attack(boomerang);

        Learn(WarmKitchen);
        Assert.True(Attack(boomerang) > alone, "A pepper beside the boomerang counts as cosy now");
        var speed = hero.StatHolder.GetValue(StatName.AttackSpeed);
        Learn(HomeComforts);
        // The speed was read after the trait before, so the factor of 1.03 belongs to this one
        // alone.
        Assert.Equal(speed * 1.03f, hero.StatHolder.GetValue(StatName.AttackSpeed), .001f);

        Learn(KnifeThrower);
        Assert.False(sword.ActiveSkill!.Data.IsMelee());
        Assert.True(sword.ActiveSkill.Range > 5);

        // The pen is only offered here, not yet packed, and the sword's attack is taken before the
        // next trait is learnt.
        var (plain, pen) = (Attack(sword), table.Offer(Pen));
        Learn(CutleryDrawer);
        table.Put(sword, 2, 0);
        // Boomerang and pepper still lie in the Bag, so the trait gives the sword nothing.
        Assert.Equal(plain, Attack(sword));
        // Both have to be out before the pen comes in, which also frees the cell (0, 0) it is put
        // on.
        foreach (var blunt in (Gear[])[boomerang, pepper]) table.Content.Remove(blunt.Draggable);
        table.Wait(.2);
        table.Put(pen, 0, 0);
        Assert.True(sword.InBag && pen.InBag && Attack(sword) >= 1.25f * plain, "Sword and pen are all that is left");
        Assert.Empty(table.Errors);

        Gear Find(int id) => Gear.AllGears.First(gear => gear.Id == id);
        float Attack(Gear gear) => gear.StatHolder.GetValue(StatName.Attack);
        void Learn(int trait)
        {
            // Activating the trait is not the whole of it: the passive skills are fetched again
            // and get .2 seconds before anything is measured.
            Database.AllBuffs[trait].Activate(hero);
            // As the next shop does.
            table.Content.FetchPassiveSkills();
            table.Wait(.2);
        }
    }

    [Fact]
    public void Whom_a_shop_praises_counts_and_wears_the_trophy_at_once()
    {
        using var table = new PackedGears(Sword);
        var hero = Globals.GetPlayerUnit(1)!.Unit;
        hero.Object.Add(new StatusManager());
        var pill = BagGeneralStats.Build();
        var figures = pill.GetInChildren<BagGeneralStats>()!;
        // The figures are connected before the sword is put down, so that the packing already
        // counts in them.
        table.Content.BagGeneralStats = figures;
        var sword = Gear.AllGears.First(static gear => gear.Id == Sword);
        table.Put(sword, 0, 0);
        var plain = figures.PlayerCp;

        Database.AllBuffs[EmployeeOfTheWave].Activate(hero);
        // Entering the shop sets off the praise. No time passes before the checks, so power and
        // mark have to change within the event itself.
        PlayerActionEvent.Trigger(PlayerActionEventType.EnterShop);
        Assert.Equal(2.5f * plain, figures.PlayerCp, .02f * plain);
        Assert.NotNull(sword.Look.Body.Find("Mark"));
        Assert.Empty(table.Errors);
    }
}
