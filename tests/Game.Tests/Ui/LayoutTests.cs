/*
 * Checks the layout parts on a bare Canvas: a group that folds, a list that reuses its rows and a
 * grid. The tests change items or scroll, step the engine so that the layout can follow, and
 * compare positions and heights worked out by hand. Group builds the folding column with its
 * buttons and returns it once it has started. Paddings are given as left, top, right, bottom.
 */
namespace Game.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    readonly TestEngine _game = new();
    readonly Canvas _canvas = new("Canvas");

    public LayoutTests() => _game.Root.Add(_canvas);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_folded_group_shows_its_first_items_and_tells_of_the_others()
    {
        var (group, items) = Group(count: 5);
        Assert.Equal([true, true, false, false, false], items.Select(item => item.IsInteractable));
        Assert.Equal([false, false, true, true, true], items.Select(item => item.IsCollapsed));
        Assert.Equal((true, false), (group._expandButton!.Active, group._collapseButton!.Active));
        Assert.Equal(10 + 100 + 5 + 100, Height(group)); // without the lower padding
        // The mark sits on a folded item, so the group must show it in its place; once open, the
        // group's own mark goes out.
        items[3].SetHasNotification(true);
        Assert.True(group._collapsedNotification!.Active);

        // A hidden item can ask its group to open, for instance when something wants to point at
        // it.
        items[4].CheckExpandableGroupToSeeThis();
        Assert.True(group.IsExpanded);
        // The height grows over several frames, so it is compared after they have passed: 10 + 500
        // + 20 + 20 = 550.
        _game.Step(20);
        Assert.Equal(10 + 5 * 100 + 4 * 5 + 20, Height(group), .01);
        Assert.Equal((false, true), (group._expandButton.Active, group._collapseButton.Active));
        Assert.False(group._collapsedNotification.Active);
    }

    [Fact]
    public void Items_that_come_and_go_leave_no_gap()
    {
        var (group, items) = Group(count: 3);
        var told = new List<string>();
        group.OnHasActiveItemEvent += () => told.Add("some");
        group.OnNoActiveItemEvent += () => told.Add("none");
        // Two of three items remain, as many as a folded group shows, so nothing is hidden and the
        // expand button goes.
        items[0].SetCustomActive(false);
        _game.Step();
        Assert.Equal([true, true], items.Skip(1).Select(item => item.IsInteractable)); // the third moved up
        // The second item now has the first place: its middle lies 10 of padding and half of its
        // 100 below the top.
        Assert.Equal(-10 - 50, items[1].Object.Y);
        Assert.False(group._expandButton!.Active);
        items[0].SetCustomActive(true);
        _game.Step();
        Assert.True(items[2].IsCollapsed);
        foreach (var item in items) item.Object.Active = false;
        _game.Step(3);
        items[1].Object.Active = true;
        _game.Step(3);
        // Each event comes once when the group becomes empty or stops being so. The earlier
        // changes left an active item and raised neither.
        Assert.Equal(["none", "some"], told);
    }

    [Fact]
    public void A_recycled_list_shows_the_rows_at_its_window_from_the_bottom_up()
    {
        var built = 0;
        var list = new RecyclingVerticalView
        {
            Anchor = Anchor.BottomLeft, Size = new(300, 500), Padding = 50, Spacing = 10, Buffer = 0, InitialItemCount = 3,
            ItemTemplate = () => { built++; return new UiObject { Height = 90 }; },
        };
        var filled = new List<int>();
        list.OnItemCreatedEvent += row => filled.Add(row.Index);
        _canvas.Add(list);
        list.Initialize(100);
        list.Initialize(5); // a warning
        _game.Step();
        Assert.Equal([0, 1, 2, 3, 4], list.ItemList.Select(row => row.Index));
        Assert.Equal([0, 1, 2, 3, 4], filled.Order());
        Assert.Equal(50, list.ItemList[0].Item.CanvasBounds.Top, .01);
        // The height still fits 100 rows, so the second Initialize was ignored.
        Assert.Equal(100 * 100 - 10, list.TotalItemHeight);
        list.NormalizedPosition = .5f; // far past all of them
        _game.Step();
        // Halfway the window spans roughly 4800 to 5300. Row 47 ends at 4840 and row 52 begins at
        // 5250, so both are touched and six rows are needed.
        Assert.Equal(Enumerable.Range(47, 6), list.ItemList.Select(row => row.Index));
        // Eleven different rows were shown with at most seven objects, so rows that left the
        // window were filled again.
        Assert.InRange(built, 5, 7);
    }

    [Fact]
    public void A_grid_fills_its_columns_and_skips_who_is_out()
    {
        var grid = new CustomGridLayout(columns: 2, new(100, 80), new(10, 20)) { Anchor = Anchor.TopLeft, Padding = new(0, 15, 0, 5) };
        // Child 1 is inactive and child 3 stays out of the layout, so five cells fill three rows.
        // Columns are 100 + 10 = 110 apart, rows 80 + 20 = 100.
        for (var i = 0; i < 7; i++) grid.Add(new UiObject { Active = i != 1, IgnoresLayout = i == 3 });
        _canvas.Add(grid);
        grid.RefreshLayout();
        Assert.Equal(15 + 3 * 80 + 2 * 20 + 5, grid.Height);
        Assert.Equal([(0, 15), (110, 15), (0, 115), (110, 115), (0, 215)], grid.Children.Cast<UiObject>().Where(cell => cell is { Active: true, IgnoresLayout: false }).Select(cell => (cell.Rect.X, cell.Rect.Y)));
    }

    float Height(ExpandableGroupVertical group) => ((UiObject)group.Object).Height;

    (ExpandableGroupVertical, ExpandableGroupItem[]) Group(int count)
    {
        var group = new ExpandableGroupVertical { _autoAcquireChildrenOnStart = true, _expandButton = new(Tone.Sky), _collapseButton = new(Tone.Sky), _collapsedNotification = new UiObject() };
        ExpandableGroupItem[] items = [.. Enumerable.Range(0, count).Select(_ => new ExpandableGroupItem())];
        _canvas.Add(new Column(spacing: 5)
        {
            Anchor = Anchor.TopLeft, Padding = new(0, 10, 0, 20), Components = [group],
            Children = [.. items.Select(item => new UiObject { Size = new(100), Components = [item] })],
        });
        // The buttons lie beside the column, not in it, so they add nothing to the height under
        // test.
        _canvas.Add(group._expandButton);
        _canvas.Add(group._collapseButton);
        // The group collects its items when it starts, so it is of no use before this step.
        _game.Step();
        return (group, items);
    }
}
