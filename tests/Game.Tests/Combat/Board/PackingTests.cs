/*
 * Plays the packing scene with a simulated hand and checks where the gears end up. PackingTable
 * starts the game with the given gears on the shelf; the tests press, move and release the
 * pointer, give the motion time to finish, and let Check compare bag, shelf and bench with what
 * the gears say of themselves. Upgrading or merging leaves a new gear at the end of Gear.AllGears,
 * so tests look it up there instead of using the old reference. The tests that act by chance have
 * fixed seeds and repeat the same moves.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat;

public class PackingTests
{
    [Fact]
    public void A_gear_comes_back_when_the_hand_is_lost()
    {
        using var table = new PackingTable(38, 12);
        var gear = table.Shelf.GetAllGears()[0];
        table.Move(gear, table.Over(gear, 1, 0));
        Assert.Equal(new(1, 0), table.Content.GearPlacementPoints[gear][0]);

        table.Hold(gear, table.Over(gear, 2, 1));
        // The grid map shows the held gear where it would fall: with its anchor on (2,1) it
        // reaches (3,2).
        Assert.True(table.Content.TryGetGearAt(new(3, 2), out _), "the preview has it there already");
        // Escape ends the drag while the button is still down. The gear must be back before LetGo,
        // and that late release must not drop it anew.
        table.Input.Key("Escape", down: true);
        table.Wait(.5);
        Assert.Equal(new(1, 0), table.Content.GearPlacementPoints[gear][0]);
        table.Input.Key("Escape", down: false);
        table.LetGo();

        // Over the bin of all places.
        table.Hold(gear, BoardLayout.Bin);
        // The pointer is lost here without a release, so the bin below it must not take the gear.
        table.Input.LetGo();
        table.Wait(.5);
        Assert.Equal(new(1, 0), table.Content.GearPlacementPoints[gear][0]);
        Assert.True(Vector2.Distance(gear.Object.WorldPosition, table.Over(gear, 1, 0)) < .001f);
        table.Check("at the end");
    }

    [Fact]
    public void A_gear_lies_where_a_hasty_hand_or_a_slow_machine_has_dropped_it()
    {
        using var table = new PackingTable(12);
        var gear = table.Shelf.GetAllGears()[0];
        // Press, throw and release are one frame apart, without the frames in which Hold lets the
        // gear slide below the finger. The cell has to follow from the finger, not from where the
        // gear is drawn.
        table.Press(gear.Object.WorldPosition);
        table.Step();
        table.Throw(table.Over(gear, 2, 1));
        table.Step();
        table.LetGo();
        table.Wait(.4);
        Assert.Equal(new(2, 1), table.Content.GearPlacementPoints[gear][0]);
    }

    [Fact]
    public void The_bench_costs_a_charge_only_for_a_gear_that_is_new_there_when_a_battle_begins()
    {
        using var table = new PackingTable(12, 38);
        var (bench, shelf) = (table.Bench, table.Shelf);
        Gear cup = shelf.GetAllGears()[0], teddy = shelf.GetAllGears()[1];
        table.Move(cup, BoardLayout.Bench);
        // Teddy takes the bench and cup goes back to the shelf. Neither move costs anything yet.
        table.Move(teddy, BoardLayout.Bench);
        Assert.True(teddy.InBench && cup.InCounter);
        Assert.Equal(2, bench.Charges);
        PlayerActionEvent.Trigger(PlayerActionEventType.StartBattle);
        // The second start finds the same gear on the bench, so the charges go from 2 to 1 and not
        // to 0.
        PlayerActionEvent.Trigger(PlayerActionEventType.StartBattle);
        Assert.Equal(1, bench.Charges);
        // The two change places and change back before the next battle; only who is there at the
        // start counts.
        table.Move(cup, BoardLayout.Bench);
        table.Move(teddy, BoardLayout.Bench);
        PlayerActionEvent.Trigger(PlayerActionEventType.StartBattle);
        Assert.True(teddy.InBench && bench.Charges == 1, "the same waits there as before");

        bench.SetCharges(0);
        table.Move(cup, BoardLayout.Bench);
        Assert.True(cup.InCounter, "there is no charge for it");
        // Both holds belong to one drag, as nothing is released between them. Teddy may return
        // without a charge because the bench is where it came from.
        table.Hold(teddy, BoardLayout.Shelf);
        table.Hold(teddy, BoardLayout.Bench);
        table.LetGo();
        table.Wait(.4);
        Assert.True(teddy.InBench, "it only comes back");
    }

    [Fact]
    public void A_bag_that_is_turned_out_onto_the_shelf_hides_no_gear()
    {
        using var table = new PackingTable(146, 6, 41, 16, 36, 1, 71, 11);
        table.Wait(1);
        // The edges of each gear in the world: its middle, less and plus half its width times its
        // scale.
        var row = table.Shelf.GetAllGears().ConvertAll(gear => (Left: gear.Object.WorldPosition.X - gear.GetWidth() / 2 * gear.Object.WorldScale.X, Right: gear.Object.WorldPosition.X + gear.GetWidth() / 2 * gear.Object.WorldScale.X));
        // Tuples compare by their first value, here the left edge, so neighbours in the list are
        // neighbours on the shelf.
        row.Sort();
        Assert.Equal(8, row.Count);
        for (var i = 1; i < row.Count; i++) Assert.True(row[i - 1].Right <= row[i].Left + .01f, $"gears {i} and {i + 1} overlap");
        Assert.InRange(row[^1].Right - row[0].Left, 0, BoardLayout.Bin.X - BoardLayout.Bench.X - BoardLayout.BenchCell);
    }

    [Theory]
    [InlineData("Satchel"), InlineData("Suitcase"), InlineData("Hatbox")]
    public void Every_layout_can_be_bought_until_the_bag_is_complete(string layout)
    {
        using var table = new PackingTable();
        // The scene draws a layout by chance; this one is laid beside it.
        var cells = Templates.Instantiate(layout);
        var open = cells.GetAllInChildren<Square>().Select(square => square.Object.Position.ToVector2Int()).ToHashSet();
        Assert.Equal(12, open.Count);
        Assert.Contains(Vector2Int.Zero, open);
        // Add returns false for a cell that is already there, so this fails when a tile lies on an
        // open cell or in two slots. The 12 open cells and the tiles for sale must make 30.
        foreach (var tile in cells.GetAllInChildren<NewSlot>().SelectMany(slot => slot.Tiles)) Assert.True(open.Add(tile.Position.ToVector2Int()));
        Assert.Equal(30, open.Count);

        var slots = Scenes.Find<BagNewSlotManager>()!;
        var gold = Globals.PlayerInfo.CombatGold;
        gold.Value = 7;
        table.Step(2);
        Assert.False(slots.BuySlot());
        gold.Value = 5000;
        table.Step(2);
        for (var paid = 0; !slots.IsMax(); paid++)
        {
            // Read before buying, since the purchase changes all three.
            var (count, before, price) = (table.Bag.Squares.Count, gold.Value, slots.GetLowestSlotPrice());
            Assert.True(slots.BuySlot());
            Assert.Equal(before - price, gold.Value);
            // A slot may have several tiles, so the number of new cells isn't fixed.
            Assert.True(table.Bag.Squares.Count > count);
            table.Step();
        }
        Assert.Equal(30, table.Bag.Squares.Count);
        Assert.False(slots.BuySlot());
    }

    /// <summary>Taken, thrown and caught again before anything has come to rest.</summary>
    [Fact]
    public void A_hasty_hand_breaks_nothing()
    {
        using var table = new PackingTable(146, 146, 38, 7, 12, 12);
        var chance = new Random(3);
        Vector2[] places = [BoardLayout.Bench, BoardLayout.Bench, BoardLayout.Shelf, BoardLayout.CellsCentre, BoardLayout.CellsCentre + new Vector2(1.2f, 0), BoardLayout.CellsCentre - new Vector2(1.2f, 1.2f), BoardLayout.Bin];
        for (var round = 0; round < 60; round++)
        {
            while (Gear.AllGears.Count < 9) table.Ground.Offer(new[] { 146, 146, 11, 11, 36, 41, 16, 48 }[chance.Next(8)]);
            for (var touch = 0; touch < 8 && Gear.AllGears.Count > 0; touch++)
            {
                table.Press(Gear.AllGears[chance.Next(Gear.AllGears.Count)].Object.WorldPosition);
                // May be no frame at all, so that press, throw and release fall together.
                table.Step(chance.Next(0, 9));
                if (chance.Next(3) > 0) table.Throw(places[chance.Next(places.Length)]);
                table.Step(chance.Next(0, 3));
                table.LetGo(chance.Next(0, 4));
                // As a reroll with the right trait does, and the next one is taken at once.
                if (touch == 3) table.Content.Gears.ForEach(static gear => gear.Upgrade(1));
            }
            // Check demands an empty hand and one place for each gear, so everything must have
            // come to rest first.
            table.Wait(1.5);
            table.Check($"round {round}");
            Assert.All(Gear.AllGears, static gear => Assert.True(gear.Draggable.Interactable, $"{gear.Object.Name} can't be taken any more"));
        }
    }

    [Theory]
    [InlineData(5000, 0, true)]
    [InlineData(0, 0, false)]
    // From here on an advert helps out.
    [InlineData(0, 6, true)]
    public void Cells_look_open_while_the_luggage_tag_sells_them(int gold, int wave, bool expected)
    {
        using var table = new PackingTable();
        Globals.SetCampaign(Database.AllCampaigns[5], wave, isContinuing: false);
        Globals.PlayerInfo.CombatGold.Value = gold;
        Scenes.Find<BuySlotView>()!.Refresh();
        table.Step(2);
        Assert.Equal(expected, Scenes.FindAll<NewSlot>().Exists(static slot => slot.IsNext));
        // Holds in each of the three cases: even with plenty of gold, some slots must not look
        // open.
        Assert.Contains(Scenes.FindAll<NewSlot>(), static slot => !slot.IsNext);
    }

    [Fact]
    public void Cells_are_cheaper_while_a_purse_lies_in_the_bag()
    {
        using var table = new PackingTable(48);
        var (purse, slots) = (table.Shelf.GetAllGears()[0], Scenes.Find<BagNewSlotManager>()!);
        var full = slots.GetLowestSlotPrice();
        table.Move(purse, table.Over(purse, 0, 0));
        Assert.True(purse.InBag);
        // The discount is 3 and lasts just as long as the purse lies in the bag; back on the
        // shelf, the full price returns.
        Assert.Equal(full - 3, slots.GetLowestSlotPrice());
        table.Move(purse, BoardLayout.Shelf);
        Assert.Equal(full, slots.GetLowestSlotPrice());
    }

    [Fact]
    public void The_kingdom_sells_three_buildings_for_a_hundred_gold()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => LoadingScreen.AlreadLoadSaveFile));
        var gold = Globals.PlayerInfo.GetResource(ResourceId.Gold);
        // One short of two purchases. The first tap leaves 99, and the second, on the same spot,
        // must change neither the gold nor the three buildings.
        gold.Value = 199;
        new Script(game).Play("scene Kingdom; wait 1; tap 210,1780; wait 1; tap 210,1780; wait .2");
        Assert.Equal(99, gold.Value);
        Assert.Equal(3, CounterDropArea.Instance!.Items.Count(item => item.Get<Building>() is { Data: not null }));
        Assert.Equal(12, Scenes.Find<Bag>()!.Squares.Count);
    }

    [Theory]
    [InlineData("Satchel"), InlineData("Suitcase"), InlineData("Hatbox")]
    public void Nothing_is_lost_or_doubled_whatever_the_hand_does(string layout)
    {
        using var table = new PackingTable(147, 147, 38, 7, 12, 12).WithLayout(layout);
        var chance = new Random(5);
        var gold = Globals.PlayerInfo.CombatGold;
        // Count how often a gear was really held and a preview really compared, so that the test
        // can't pass by doing nothing.
        var (comparisons, held) = (0, 0);
        for (var move = 0; move < 250; move++)
        {
            if (Gear.AllGears.Count < 12) table.Ground.Offer(new[] { 146, 146, 11, 11, 6, 36, 41, 16 }[chance.Next(8)]);
            if (chance.Next(25) == 0) table.Bench.SetCharges(chance.Next(3));
            if (chance.Next(12) == 0)
            {
                gold.Value = 200;
                table.Step(2);
                Scenes.Find<BagNewSlotManager>()!.BuySlot();
            }
            var gear = Gear.AllGears[chance.Next(Gear.AllGears.Count)];
            // Seven times in ten it aims at the bag, with anchors from (-2,-2) to (5,4), so some
            // lie beyond its edge.
            Vector2 to = chance.Next(10) switch
            {
                0 => BoardLayout.Bench,
                1 => BoardLayout.Bin,
                2 => BoardLayout.Shelf + new Vector2(chance.Next(-3, 4), .5f),
                _ => table.Over(gear, chance.Next(-2, 6), chance.Next(-2, 5)),
            };
            table.Hold(gear, to);
            if (Gear.DraggingGear is not null) held++;
            // Taken while the gear is still in the hand, and only when it would be placed without
            // merging, since a merge changes the gears themselves.
            var preview = Gear.DraggingGear is { Placeable: true, MergeableGear: null } ? table.Content.GridMap.ToArray() : null;
            // Includes the held gear as if it lay there, so the worth can be compared after the
            // drop.
            var promised = PackingTable.Worth(table.Content.GetGears(includeTestMode: true));
            var trouble = chance.Next(12);
            // Three times in twelve something goes wrong in mid-drag: the pointer is lost, the
            // gear is destroyed, or it is upgraded in the hand.
            if (trouble == 0) table.Input.LetGo();
            else if (trouble == 1) gear.Object.Destroy();
            else if (trouble == 2) Gear.DraggingGear?.Upgrade(1);
            else if (preview is not null && table.Hovers(table.Content))
            {
                table.LetGo();
                Assert.Equal(preview, table.Content.GridMap.ToArray());
                Assert.Equal(promised, PackingTable.Worth(table.Content.Gears));
                comparisons++;
            }
            // Ends the touch in the branches that haven't released it, so that Check finds an
            // empty hand.
            table.LetGo();
            table.Step(chance.Next(1, 25));
            table.Check($"move {move}, {gear.Object.Name} to {to}");
        }
        Assert.True(held > 200 && comparisons > 50, $"Only {held} were held, {comparisons} compared");
    }

    [Fact]
    public void A_gear_that_is_upgraded_takes_just_the_cells_that_it_had()
    {
        using var table = new PackingTable(38, 12);
        var gear = table.Shelf.GetAllGears()[0];
        // Held almost a row too low, it snaps up into the bag.
        table.Hold(gear, table.Over(gear, 0, 0) - new Vector2(0, .95f * BoardLayout.Cell));
        // Only one frame, so the upgrade comes while the gear may still be sliding. Its cells must
        // be taken from the map, not from where it is drawn.
        table.LetGo(1);
        Assert.True(gear.InBag);
        var cells = table.Content.GearPlacementPoints[gear].ToArray();
        gear.Upgrade(1);
        table.Wait(1);
        Assert.Equal(cells, table.Content.GearPlacementPoints[Gear.AllGears[^1]]);
        // The upgrade must neither close nor open a cell of the bag.
        Assert.Equal(table.Bag.Squares.Count, table.Content.GetUnlockedPositions().Count);
        table.Check("after the upgrade");

        // Another one in the hand would push it out of them.
        table.Hold(table.Shelf.GetAllGears()[0], table.Over(gear, cells[0].X, cells[0].Y));
        // The preview has pushed the gear aside at this moment. Once the other one has gone to the
        // shelf, the new gear must lie on the real cells, not on those of the preview.
        Gear.AllGears[^1].Upgrade(1);
        table.Step(2);
        table.Throw(BoardLayout.Shelf);
        table.Step(20);
        table.LetGo();
        table.Wait(1);
        Assert.Equal(cells, table.Content.GearPlacementPoints[Gear.AllGears[^1]]);
        table.Check("after the second upgrade");
    }

    [Fact]
    public void Gears_that_merge_while_one_of_them_changes_places_take_its_new_cells()
    {
        using var table = new PackingTable(12, 12, 1);
        // Taken before the first move, because the order on the shelf changes when gears leave it.
        Gear gear = table.Shelf.GetAllGears()[0], twin = table.Shelf.GetAllGears()[1], guest = table.Shelf.GetAllGears()[2];
        table.Move(gear, table.Over(gear, 0, 0));
        table.Move(guest, table.Over(guest, 3, 0));
        table.Hold(guest, table.Over(guest, 0, 0));
        table.LetGo(1);
        // After one frame the map already has the new cells, though the gear may still be on its
        // way to them.
        var cells = table.Content.GearPlacementPoints[gear].ToArray();
        table.Press(twin.Object.WorldPosition);
        table.Step();
        table.Throw(table.Over(gear, cells[0].X, cells[0].Y));
        table.Step(6);
        // Dropped on the gear only a few frames after it was displaced. The merged gear must
        // appear on the new cells.
        table.LetGo(1);
        Assert.True(gear.IsDestroyed);
        table.Wait(1);
        Assert.Equal(cells, table.Content.GearPlacementPoints[Gear.AllGears[^1]]);
        table.Check("after the merge");
    }

    [Fact]
    public void A_fight_that_ends_during_a_look_into_the_bag_leaves_its_button_whole()
    {
        using var table = new PackingTable(38, 12);
        var ui = WorldUI.Instance!;
        Fight();
        var button = ui.ViewBagButton!;
        var at = Engine.Current.Screen.ToPixels(button.Middle);
        table.Input.Press(at.X, at.Y);
        // Holding the button for half a second starts the look into the bag, and the button fades
        // meanwhile.
        table.Wait(.5);
        Assert.True(button.Alpha < .5f);
        // The bag opens while the finger is still down, and the release comes only later. The
        // button must still be active and fully visible in the next fight.
        ui.OpenBag(null);
        table.Wait(1.5);
        table.Input.Release(at.X, at.Y);
        Fight();
        Assert.True(button.Active && button.Alpha == 1);

        void Fight()
        {
            ui.CloseBagCounter();
            ui.CloseBag(null);
            table.Wait(1.5);
        }
    }
}
