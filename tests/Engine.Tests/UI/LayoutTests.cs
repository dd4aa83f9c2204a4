/*
 * Checks the rectangles that Column, Grid and Row give their children, and that layout work stops
 * once nothing changes. Each test hangs its groups under a Canvas, steps a TestEngine so that
 * layout runs, then reads sizes, rectangles or counters. Rectangles count from the parent's top
 * left, with y downwards.
 */
using System.Numerics;
using Toybox;

public class LayoutTests
{
    static UiObject Box(float width, float height) => new() { Size = new(width, height) };

    [Fact]
    public void Groups_place_their_children()
    {
        using var game = new TestEngine();
        UiObject a = Box(100, 40), off = Box(300, 300), b = Box(60, 20), ignored = Box(10, 10), filling = new() { Anchor = Anchor.StretchMiddle, Height = 30 };
        off.Active = false;
        (ignored.IgnoresLayout, ignored.Anchor) = (true, Anchor.BottomRight);
        var column = new Column(spacing: 5) { Padding = new(10, 20, 30, 40), Children = [a, off, b, ignored, filling] };
        var grid = new Grid(2, new(50, 40), new(10, 20)) { Children = [.. Enumerable.Range(0, 5).Select(_ => new UiObject())] };
        UiObject first = Box(50, 20), spring = new() { Anchor = Anchor.StretchMiddle, Height = 10 }, last = Box(30, 60);
        var row = new Row(spacing: 10) { Size = new(400, 100), Children = [first, spring, last] };
        game.Root.Add(new Canvas("canvas") { column, grid, row });
        game.Step();

        // Width is 10 + 100 + 30, height 20 + 40 + 5 + 20 + 5 + 30 + 40: the inactive and the
        // ignored child add neither size nor gap.
        Assert.Equal(new Vector2(140, 160), column.Size);
        Assert.Equal(new UiRect(10, 20, 100, 40), a.Rect);
        Assert.Equal(new UiRect(30, 65, 60, 20), b.Rect);
        Assert.Equal(new UiRect(10, 90, 100, 30), filling.Rect);
        Assert.Equal(new UiRect(130, 150, 10, 10), ignored.Rect);

        // Five children in two columns need three rows: 2 * 50 + 10 wide, 3 * 40 + 2 * 20 high.
        Assert.Equal(new Vector2(110, 160), grid.Size);
        Assert.Equal(new UiRect(60, 60, 50, 40), ((UiObject)grid.Children[3]).Rect);
        Assert.Equal(new UiRect(0, 120, 50, 40), ((UiObject)grid.Children[4]).Rect);

        // The stretched child takes what the others leave: 400 - 50 - 30 - 2 * 10 = 300.
        Assert.Equal(new UiRect(60, 45, 300, 10), spring.Rect);
        Assert.Equal(new UiRect(370, 20, 30, 60), last.Rect);

        // A change deep inside reaches the groups around it in the same frame.
        var inner = new Column(spacing: 0) { Children = [Box(10, 10)] };
        column.Add(inner);
        game.Step();
        inner.Add(Box(10, 100));
        off.Active = true;
        game.Step();
        // Five children now count, hence four gaps; 110 is the inner column after its second box.
        Assert.Equal(new Vector2(340, 60 + 40 + 300 + 20 + 30 + 110 + 4 * 5), column.Size);
    }

    [Fact]
    public void A_still_screen_costs_no_layout_and_no_memory()
    {
        using var game = new TestEngine();
        var page = new Column(spacing: 4) { Children = [.. Enumerable.Range(0, 40).Select(_ => new Row(spacing: 4) { Children = [Box(20, 20), Box(20, 20), Box(20, 20)] })] };
        game.Root.Add(new Canvas("canvas") { page });
        // The first frames may lay out and allocate, so the counters are read only after them.
        game.Step(3);
        var (count, bytes) = (game.Engine.Interface.LayoutCount, GC.GetAllocatedBytesForCurrentThread());
        game.Step(50);
        Assert.Equal(bytes, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(count, game.Engine.Interface.LayoutCount);

        ((UiObject)page.Children[3].Children[1]).Width = 30;
        game.Step();
        Assert.True(game.Engine.Interface.LayoutCount > count);
    }
}
