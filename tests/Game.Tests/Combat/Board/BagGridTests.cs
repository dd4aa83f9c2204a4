/*
 * Checks three parts of the board: the map that knows which item holds which cell, the grid that
 * finds the cells below a dragged footprint, and the service that moves an item in the map and in
 * the scene. Fake items supply the shapes, and Open supplies a map whose cells are unlocked,
 * without which there would be nowhere to place them.
 */
namespace Game.Tests.Combat;

public class BagGridTests
{
    [Fact]
    public void An_item_written_over_another_keeps_the_shared_cell_when_the_other_leaves()
    {
        var map = Open(3, 1);
        // They share one cell: below covers (0,0) and (1,0), above covers (1,0) and (2,0).
        FakeItem below = new FakeItem(FakeItem.Wide).At(0, 0), above = new FakeItem(FakeItem.Wide).At(1, 0);
        map.PlaceItem(below);
        Assert.Equal([below], map.GetOverlappingItems(above));
        map.PlaceItem(above);
        // The map now names above in the shared cell, yet the list of below still has it. Removing
        // below must therefore empty only the cells that still hold it.
        Assert.Contains(new(1, 0), map.GetPositions(below));
        map.RemoveItem(below);
        Assert.Null(map.Map[new(0, 0)]);
        Assert.Same(above, map.Map[new(1, 0)]);

        map.UnlockPosition(new(1, 0));
        Assert.True(map.TryGetItemAt(new(1, 0), out _), "opening an open cell must not empty it");
        Assert.False(map.TryGetItemAt(new(9, 9), out _));
    }

    [Fact]
    public void A_footprint_tells_which_cells_below_it_may_be_used()
    {
        using var game = new TestEngine();
        var container = new SceneObject("Cells") { Position = new(10, 0), Scale = new(2) };
        var grid = new Game.Combat.Grids.Grid { Container = container };
        grid.Valids.UnionWith([new(1, 0), new(2, 0)]);
        // In the container's own measure this is (13.2 - 10) / 2 = 1.6 and .4 / 2 = .2.
        var item = new SceneObject("Item") { Position = new(13.2f, .4f) };
        var found = new List<Vector2Int>();
        // Just one of the two cells is valid, so the answer is false, but the list still receives
        // the usable one.
        Assert.False(grid.Hover(item, [new(0, 0), new(-1, 0)], new(-1, 0), found));
        Assert.Equal([new(1, 0)], found);
        grid.Push(found);
        Assert.True(grid.Contains(new(1, 0)) && !grid.Contains(new(2, 0)));
        grid.Clear();
        Assert.True(!grid.Contains(new(1, 0)) && grid.Valids.Count == 0);
    }

    [Fact]
    public void A_copied_board_changes_alone()
    {
        var (map, copy) = (Open(2, 2), new BagGridMap());
        var item = new FakeItem(FakeItem.Tall).At(0, 0);
        map.PlaceItem(item);
        copy.Copy(map);
        copy.RemoveItem(item);
        Assert.Equal([new(0, 0), new(0, 1)], map.GetPositions(item));
        // Copying again must bring back the item that the copy has lost, and replace what was
        // there.
        copy.Copy(map);
        map.RemoveItem(item);
        Assert.Same(item, copy.Map[new(0, 1)]);
        Assert.Equal(2, copy.GetPositions(item).Count);
    }

    [Fact]
    public void A_moved_item_has_its_cells_at_once_and_arrives_later()
    {
        using var game = new TestEngine();
        var container = new SceneObject("Gears") { Position = new(2, 1), Scale = new(2) };
        game.Root.Add(container);
        var map = Open(3, 3);
        var positions = new BagPositionService(container, map);
        // Hooked up before PlaceItem, whose event tells the service about the item.
        map.OnItemAddedEvent += positions.SaveItem;
        var item = new FakeItem(FakeItem.Wide).At(0, 0);
        container.Add(item.Transform);
        map.PlaceItem(item);
        item.Transform.Position = BagPositionService.GetDropLocalPosition(item, item.DraggingGridPoints);
        Assert.Equal(new(.5f, 0), item.Transform.Position);

        // The map has the new cells (0,1) and (1,1) at once, while the item is still under way.
        // Their middle is (.5,1), which the container turns into (.5 * 2 + 2, 1 * 2 + 1) = (3,3).
        positions.MoveItemBy(item, new(0, 1), BagPositionService.MoveType.Tween);
        Assert.Same(item, map.Map[new(1, 1)]);
        Assert.True(positions.TryGetWorldPositionOfItemInBag(item, out var rest));
        Assert.Equal(new(3, 3), rest);
        Assert.Equal((1, 0), (item.MovesBegun, item.MovesEnded));
        game.Step(15);
        Assert.Equal(rest, item.Transform.WorldPosition);
        Assert.Equal(1, item.MovesEnded);
        Assert.Equal(new(0, 1), item.GetAnchorIn(container));
    }

    internal static BagGridMap Open(int width, int height)
    {
        var map = new BagGridMap();
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++) map.UnlockPosition(new(x, y));
        return map;
    }
}
