namespace Game.Tests.Combat;

public class BagPlacementTests
{
    [Fact]
    public void Equal_shapes_change_places_unless_the_new_place_touches_the_old_one()
    {
        var table = new FakeTable(1, 5);
        FakeItem a = table.Put(FakeItem.Tall, 0, 0), b = table.Put(FakeItem.Tall, 0, 3);
        table.Move(a, 0, 2);
        Assert.Equal((new(0, 2), new(0, 0)), (table.Cell(a), table.Cell(b)));

        // One step down it meets b, who can't get out of the way: above is a, below nothing.
        table.Move(a, 0, 1);
        Assert.Equal(new(0, 1), table.Cell(a));
        Assert.Equal([b], table.Shelf);
        // What comes from the shelf has no place to offer, so a is pushed.
        table.Move(b, 0, 2);
        Assert.Equal(new(0, 0), table.Cell(a));
    }

    [Theory]
    [InlineData(1, 1, 0, 1)] // all ways free: up
    [InlineData(1, 2, -1, 0)] // none above: left
    [InlineData(0, 2, 0, -1)] // none to the left either: down
    public void Who_is_in_the_way_steps_aside_in_a_fixed_order(int x, int y, int toX, int toY)
    {
        var table = new FakeTable(3, 3);
        var below = table.Put(FakeItem.One, x, y);
        table.Drop(new(FakeItem.One), x, y);
        Assert.Equal(new Vector2Int(x + toX, y + toY), table.Cell(below));
    }

    [Fact]
    public void Nobody_pushes_a_third_one_and_those_who_moved_first_are_in_the_way()
    {
        var table = new FakeTable(3, 1);
        FakeItem left = table.Put(FakeItem.One, 0, 0), middle = table.Put(FakeItem.One, 1, 0);
        table.Drop(new(FakeItem.Wide), 0, 0);
        // The left one is asked first and has no free neighbour; only then the middle one takes the last cell.
        Assert.Equal([left], table.Shelf);
        Assert.Equal(new(2, 0), table.Cell(middle));
    }

    /// <summary>Whatever is dropped wherever: everybody is in one place, fills the cells of its shape, and lies where the preview said.</summary>
    [Fact]
    public void A_player_without_a_plan_never_loses_or_doubles_anything()
    {
        Vector2Int[][] shapes = [FakeItem.One, FakeItem.Tall, FakeItem.Wide, FakeItem.Corner, FakeItem.Square];
        for (var seed = 0; seed < 100; seed++)
        {
            var chance = new Random(seed);
            var table = new FakeTable(2 + seed % 5, 2 + seed % 4);
            for (var i = 0; i < 8; i++) table.Shelf.Add(new(shapes[chance.Next(shapes.Length)]) { Level = chance.Next(1, 3) });
            for (var move = 0; move < 1000; move++)
            {
                table.Placement.OnlyMerge = chance.Next(20) == 0;
                var item = table.All[chance.Next(table.All.Count)];
                if (chance.Next(8) == 0) table.Take(item, toShelf: true);
                else table.Move(item, chance.Next(-1, 7), chance.Next(-1, 6));
                table.Check($"seed {seed}, move {move}");
                if (chance.Next(60) == 0) table.Board.UnlockPosition(new(chance.Next(6), chance.Next(5)));
            }
        }
    }
}
