/*
 * Tests the rules of gears at the packing table: merging, upgrading, help between neighbours,
 * power numbers and locking. PackedGears supplies the running game and the drag gestures, while
 * the state is read from Gear.AllGears and the table's Content. Several tests hold a gear over a
 * cell, note the number that is shown as a promise, let go and compare it with the result. The
 * last test does this for sixty random moves and checks after each one that places, skills and
 * buffs still agree.
 */
using Game.Combat;

namespace Game.Tests.Combat.Gears;

public sealed class GearTests
{
    const int Knife = 146, Opener = 147, Sword = 148, Red = 150, Socks = 42, Cuppa = 12, Teddy = 38, Pen = 3;

    [Fact]
    public void What_comes_out_of_a_merge_keeps_what_both_had()
    {
        using var table = new PackedGears(Opener, Opener);
        var (first, second) = (Gear.AllGears[0], Gear.AllGears[1]);
        // Only the first opener is packed, so the merge joins a gear in the bag with one from the
        // counter.
        table.Put(first, 1, 1);
        Assert.Equal((GearState.InBag, GearState.InCounter), (first.State, second.State));
        first.StatHolder.Get(StatName.Luck).AddModifier(new(.2f, ModificationType.Flat, this, canTransfered: true));
        second.StatHolder.Get(StatName.Luck).AddModifier(new(.1f, ModificationType.Flat, this, canTransfered: true));
        // This one lacks canTransfered and must be left behind: the sword's luck becomes .2 + .1 =
        // .3, not 5.3.
        second.StatHolder.Get(StatName.Luck).AddModifier(new(5, ModificationType.Flat, this));
        // The sums are merged although their types differ: 40 of damage and 25 of heal give 65.
        first.Object.Require<GearLog>().Log(40, GearLogType.Damage);
        second.Object.Require<GearLog>().Log(25, GearLogType.Heal);
        var told = new List<Gear>();
        // The cast expects that nothing but merges is told while the test listens.
        using var listening = PlayerActionEvent.PlayerActionObserver.Subscribe(happened => told.Add(((GearMergeEventData)happened).NewGear));

        // Held over its partner but not dropped, the second opener already shows the power of the
        // sword to come, which is compared with the real one below.
        table.Hold(second, 1, 1);
        var stats = second.Object.Require<GearStats>();
        stats.Calculate();
        var promised = stats.Power;
        table.LetGo();

        var sword = Assert.Single(Gear.AllGears);
        Assert.Equal([sword], told);
        Assert.Equal((Sword, GearState.InBag, false), (sword.Id, sword.State, sword.JustMerged));
        // The sword covers two cells, starting from the one where the first opener lay.
        Assert.Equal([new(1, 1), new(1, 2)], sword.DraggingGridPoints);
        Assert.Equal(.3f, sword.StatHolder.GetValue(StatName.Luck), .0001f);
        Assert.Equal(65, sword.Object.Require<GearLog>().Value);
        Assert.Null(Gear.DraggingGear);
        Assert.Equal([Sword], table.Content.Gears.Select(static gear => gear.Id));
        // The hand was told what would come.
        stats = sword.Object.Require<GearStats>();
        stats.Calculate();
        Assert.True(promised > 0);
        Assert.Equal(promised, stats.Power, .001f);
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void What_traits_give_to_new_gears_counts_at_once()
    {
        using var table = new PackedGears(Opener, Opener);
        var figures = BagGeneralStats.Build();
        Scenes.Active.Add(figures);
        table.Content.BagGeneralStats = figures.Require<BagGeneralStats>();
        // The subscription starts after the openers have been put on the table and stands for a
        // trait that reaches the merged sword as it appears. Attack 1 with 50 percent added gives
        // 1.5.
        using var trait = Gear.OnNewGearAppear.Subscribe(gear => gear.StatHolder.Get(StatName.Attack).AddModifier(new(.5f, ModificationType.PercentAdd, this)));
        table.Put(Gear.AllGears[0], 1, 1);
        table.Put(Gear.AllGears[1], 1, 1);
        var sword = Assert.Single(Gear.AllGears);
        Assert.Equal(1.5f, sword.StatHolder.GetValue(StatName.Attack));
        // Calculate isn't called here, so the sword's power and the bag's total must both have
        // taken in the trait by themselves.
        Assert.Equal(sword.Object.Require<GearStats>().Power, table.Content.BagGeneralStats.PlayerCp);
    }

    /// <summary>The compass of the game: what doesn't change a gear's fight doesn't change its number, and what does shows in it.</summary>
    [Fact]
    public void The_power_grows_by_what_a_trait_really_does()
    {
        using var table = new PackedGears(Sword, Pen, Cuppa);
        var (sword, pen, cup) = (Gear.AllGears[0], Gear.AllGears[1], Gear.AllGears[2]);
        var hero = sword.Owner!.StatHolder;
        // A row holds a stat of the hero, the amount added to it, and the expected factor on the
        // power of the sword and of the pen. One more pierce, for example, leaves the sword at 1
        // and lifts the pen to 1.5.
        foreach (var (stat, value, ofSword, ofPen) in ((StatName, float, float, float)[])
                 [(StatName.MaxBounce, 1, 1, 1), (StatName.MaxPierce, 1, 1, 1.5f), (StatName.MaxConsecutiveProjectileNumber, 1, 1, 2), (StatName.MaxSpreadProjectileNumber, 1, 1, 2),
                  (StatName.PhysicalDamageScaleBonus, .12f, 1.12f, 1.12f), (StatName.FireDamageScaleBonus, .25f, 1, 1), (StatName.CritDamage, 1, 1, 1)])
        {
            var before = (Power(sword), Power(pen));
            var change = new StatModifier(value, ModificationType.Flat, this);
            hero.Get(stat).AddModifier(change);
            // Rounding the factors to three decimals lets the pairs be compared exactly.
            Assert.Equal((ofSword, ofPen), (MathF.Round(Power(sword) / before.Item1, 3), MathF.Round(Power(pen) / before.Item2, 3)));
            // Without taking the change back, the next row would be measured on top of this one.
            hero.Get(stat).RemoveModifier(change);
        }
        // Critical damage is set before the usual power is taken, so that only the rate differs
        // afterwards: 1 + .5 × 1 = 1.5.
        hero.Get(StatName.CritDamage).BaseValue = 1;
        var usual = Power(sword);
        hero.Get(StatName.CritRate).BaseValue = .5f;
        Assert.Equal(1.5f, Power(sword) / usual, .001f);

        // So do the traits' cards, which count the gears that they help.
        foreach (var (group, helped) in ((int, Gear[])[])[(1, [sword, pen]), (5, [sword, pen]), (10, []), (12, [cup]), (17, []), (18, [pen]), (19, []), (24, [sword]), (38, []), (41, []), (46, [])])
            Assert.Equal(helped, HelpedBy(group));
        // Group 46 helped nobody while the gears were outside the bag; packed in neighbouring
        // columns, both are helped.
        foreach (var (gear, x) in (ReadOnlySpan<(Gear, int)>)[(sword, 0), (pen, 1)]) table.Put(gear, x, 0);
        Assert.Equal([sword, pen], HelpedBy(46));
        // Group 5 was expected to help the sword while the critical rate was .5. At a rate of 0
        // that help is gone.
        hero.Get(StatName.CritRate).BaseValue = 0;
        Assert.False(sword.IsHelpedBy(Database.AllBuffs.Values.First(static buff => buff.GroupId == 5)));

        // The result follows the order of Gear.AllGears, so the expected arrays have to be written
        // in that order.
        static IEnumerable<Gear> HelpedBy(int group) => Gear.AllGears.Where(gear => gear.IsHelpedBy(Database.AllBuffs.Values.First(buff => buff.GroupId == group)));
        // Calculates afresh before reading, so that a modifier added a moment ago is counted.
        static float Power(Gear gear)
        {
            var stats = gear.Object.Require<GearStats>();
            stats.Calculate();
            return stats.Power;
        }
    }

    [Fact]
    public void Only_equals_with_a_future_merge()
    {
        using var table = new PackedGears(Knife, Knife, Opener, Red, Red);
        // The copy keeps the indices steady when a gear is set to Destroyed below.
        var gears = Gear.AllGears.ToArray();
        Assert.True(gears[0].CanMerged(gears[1]));
        Assert.False(gears[0].CanMerged(gears[2]));
        // Two equal gears are still refused when, like Red, they have nothing to merge into.
        Assert.False(gears[3].CanMerged(gears[4]));
        Assert.False(gears[0].CanMerged(null));
        gears[1].SetState(GearState.Destroyed);
        Assert.False(gears[0].CanMerged(gears[1]));
    }

    [Fact]
    public void A_gear_grows_where_it_lies()
    {
        using var table = new PackedGears(Opener);
        var opener = Gear.AllGears[0];
        table.Put(opener, 2, 0);
        opener.Upgrade(1);
        // The upgrade isn't finished when the call returns; the new gear is looked for after some
        // game time.
        table.Wait(.3);
        var sword = Assert.Single(Gear.AllGears);
        Assert.Equal((Sword, GearState.InBag), (sword.Id, sword.State));
        Assert.Equal([new(2, 0), new(2, 1)], sword.DraggingGridPoints);

        var red = table.Offer(Red);
        // Red has no next level, so the call must leave it in place and raise no error.
        red.Upgrade(1);
        table.Wait(.3);
        Assert.False(red.IsDestroyed);
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void Who_helps_whom_is_shown_before_the_drop_and_holds_after_it()
    {
        using var table = new PackedGears(Sword, Pen, Socks);
        var (sword, pen, socks) = (Gear.AllGears[0], Gear.AllGears[1], Gear.AllGears[2]);
        table.Put(sword, 0, 0);
        // Column 1 stays free between the sword and the pen, so that the socks can touch both of
        // them there.
        table.Put(pen, 2, 0);
        var attack = Attack(sword);

        table.Hold(socks, 1, 0);
        var stars = socks.Object.Require<GearSynercyStars>();
        Assert.True(stars.InSynercy(sword) && stars.InSynercy(pen));
        Assert.Equal(2, stars.BuffDatas.Count(static star => star.IsActive));
        // The socks are only held here, yet the sword's attack has already risen. The same value
        // must come back after the real drop.
        var promised = Attack(sword);
        Assert.True(promised > attack);
        // Beside nobody the promise is taken back.
        table.Hold(socks, 0, 2);
        table.LetGo();
        table.Put(socks, 3, 2);
        Assert.Equal(attack, Attack(sword));

        table.Put(socks, 1, 0);
        Assert.Equal(promised, Attack(sword));
        // Sorting by the receiver's id puts the pen (3) before the sword (148), whatever order the
        // links are found in.
        Assert.Equal([(socks, pen), (socks, sword)], table.Content.GetSynercyDatas().Where(link => link.ItemGiven == socks).Select(static link => ((Gear)link.ItemGiven, (Gear)link.ItemReceived)).OrderBy(static link => link.Item2.Id));
        Assert.Empty(table.Errors);

        static float Attack(Gear gear) => gear.StatHolder.GetValue(StatName.Attack);
    }

    [Fact]
    public void Whoever_locks_all_gears_unlocks_them()
    {
        using var table = new PackedGears(Knife);
        var knife = Gear.AllGears[0];
        Gear.InvokeGearInteraction.OnNext(false);
        // Locks are counted: two calls with false need two with true. After the first true one
        // lock is left, and both gears stay shut.
        Gear.InvokeGearInteraction.OnNext(false);
        // A gear that arrives during a lock is locked too, although it missed the calls.
        var late = table.Offer(Pen);
        // Unlocking a single gear must not get round the common lock.
        knife.SetInteractable(true);
        Gear.InvokeGearInteraction.OnNext(true);
        Assert.False(knife.Draggable.Interactable || late.Draggable.Interactable);
        Gear.InvokeGearInteraction.OnNext(true);
        Assert.True(knife.Draggable.Interactable && late.Draggable.Interactable);
    }

    /// <summary>Whatever the player does, each gear is in one place and worth what the neighbours make it worth now.</summary>
    [Fact]
    public void Nothing_is_lost_or_left_behind_by_many_moves()
    {
        using var table = new PackedGears(Opener, Opener, Opener, Socks, Socks, Cuppa, Cuppa, Pen, Pen, Teddy);
        int[] supply = [Opener, Socks, Cuppa, Pen, Teddy, 7, 17, 22, 27, 47, 52, 62, 72];
        var figures = BagGeneralStats.Build().Require<BagGeneralStats>();
        Scenes.Active.Add(figures.Object);
        table.Content.BagGeneralStats = figures;
        // The fixed seed gives the same moves on each run, so a failure can be repeated by its
        // move number.
        var random = new Random(11);
        for (var move = 0; move < 60; move++)
        {
            // Merges use gears up; below nine a new one is offered, so the moves don't run dry.
            if (Gear.AllGears.Count < 9) table.Offer(supply[random.Next(supply.Length)]);
            // An open modal gets three seconds of game time, since the next move picks only among
            // gears that can be dragged.
            if (UINagivator.Instance!.ModalContainer.Modals.Count > 0) table.Wait(3);
            var gears = Gear.AllGears.Where(static gear => gear.Draggable.Interactable).ToArray();
            var gear = gears[random.Next(gears.Length)];
            var before = figures.PlayerCp;
            // The upper bound of Next is exclusive: x runs from -1 to 4 and y from -1 to 3, so
            // that holds beside the bag are tried as well.
            table.Hold(gear, random.Next(-1, 5), random.Next(-1, 4));
            Assert.Equal(BagGeneralStats.Sub(figures.PlayerCp, before), figures.Gain);
            // About one move in three changes its target while the gear is in the hand, so the
            // first promise has to be replaced by a second.
            if (random.Next(3) == 0) table.Hold(gear, random.Next(0, 4), random.Next(0, 3));
            var promised = figures.PlayerCp;
            table.LetGo();
            Assert.True(MathF.Abs(promised - figures.PlayerCp) < .01f, $"The hand was promised {promised}, and it became {figures.PlayerCp} after move {move} of {gear.Object.Name}");
            Check($"after move {move}");
        }
        Assert.Empty(table.Errors);

        void Check(string when)
        {
            var inBag = table.Content.Gears;
            foreach (var gear in Gear.AllGears)
            {
                Assert.True(gear.State is GearState.InBag or GearState.InCounter or GearState.InBench, $"{gear.Object.Name} is nowhere {when}");
                Assert.Equal(gear.InBag, inBag.Contains(gear));
                // The active skill has no child object, the others have one each. A skill object
                // left over from an earlier state would make the count too high.
                Assert.Equal(gear.Skills.Count - (gear.ActiveSkill is null ? 0 : 1), gear.Object.Children.Count(static child => child.Exists() && child.Get<SimpleSkill>() is not null));
                if (!gear.InBag) continue;
                // The covered cells must be the gear's shape moved as a whole. With shape points
                // (0, 0) and (0, 1) and a first cell of (2, 1), the cells are (2, 1) and (2, 2).
                Assert.Equal(gear.PlacementPoints.Select(cell => cell + gear.DraggingGridPoints[0] - gear.PlacementPoints[0]), gear.DraggingGridPoints);
            }
            // Bag, counter and bench together must give the full number, so a gear that is missing
            // or counted twice shows up.
            Assert.Equal(Gear.AllGears.Count, inBag.Count + CounterDropArea.Instance!.GetAllGears().Count + Gear.AllGears.Count(static gear => gear.InBench));
            var worth = Worth();
            // Fetching the passive skills again must change nothing. A difference would mean that
            // a buff was stale, missing or applied twice.
            table.Content.FetchPassiveSkills();
            Assert.Equal(worth, Worth());

            // Puts the name, the buff received, attack and attack speed of the gears into one
            // text, with up to three decimals, so that two moments can be compared at once.
            static string Worth() => string.Join(" ", Gear.AllGears.Select(static gear => $"{gear.Object.Name}:{gear.BuffReceived}:{gear.StatHolder.GetValue(StatName.Attack):0.###}:{gear.StatHolder.GetValue(StatName.AttackSpeed):0.###}"));
        }
    }
}
