/*
 * Checks dragging, gliding and clamping of a ScrollArea, and the recycling of views in a
 * RecyclingList. Pointer events go through the helpers of InputTests, and steps between them let
 * the motion play out. Numbers feeds the lists with entries of two heights and counts the views it
 * has to create. Seen turns an entry's place in the content into its place in the window.
 */
using System.Numerics;
using Toybox;

public class ScrollTests
{
    sealed class Numbers(int count) : IListSource
    {
        public int Built;
        public int Count { get; set; } = count;
        public float SizeOf(int index) => index % 10 == 0 ? 150 : 90;

        public UiObject ViewOf(RecyclingList list, int index)
        {
            // The callback runs only when the list has no spare view of that kind, so Built counts
            // creations and not reuses. A reused view still carries its old name, which is why the
            // name is set outside the callback.
            var view = list.Take(index % 10 == 0 ? "head" : "row", () => { Built++; return new UiObject(); });
            view.Name = $"{index}";
            return view;
        }
    }

    [Fact]
    public void A_drag_scrolls_and_a_tap_clicks()
    {
        using var game = new TestEngine();
        var clicks = 0;
        var button = new Button { Size = new(400, 200), OnClick = () => clicks++ };
        var area = new ScrollArea { Rect = new(0, 0, 400, 500), Children = [new Column(spacing: 0) { Children = [button, new UiObject { Size = new(400, 800) }] }] };
        game.Root.Add(new Canvas("canvas") { area });
        game.Step();
        // Content of 200 + 800 in a window of 500 leaves 500 to scroll; the normalized position is
        // 1 at the top and 0 at the end.
        Assert.Equal((500f, 1f), (area.Room, area.NormalizedPosition));

        InputTests.Tap(game, 100, 100);
        Assert.Equal(1, clicks);

        InputTests.Point(game, game.Engine.Input.Press, 100, 150);
        InputTests.Point(game, game.Engine.Input.Move, 100, 100);
        InputTests.Point(game, game.Engine.Input.Move, 100, 50);
        // The content follows the pointer in full, from 150 to 50, with nothing lost to telling a
        // drag from a tap.
        Assert.Equal(100, area.Offset, 1);
        InputTests.Point(game, game.Engine.Input.Release, 100, 20);
        game.Step(100);
        // It glided on, then came to rest between its ends, and the button heard nothing.
        Assert.InRange(area.Offset, 140, 500);
        Assert.Equal((1, 0f), (clicks, area.Velocity));

        // Beyond the end it gives way a little and comes back.
        area.NormalizedPosition = 0;
        InputTests.Point(game, game.Engine.Input.Press, 100, 400);
        InputTests.Point(game, game.Engine.Input.Move, 100, 200);
        InputTests.Point(game, game.Engine.Input.Move, 100, 100);
        // Followed in full, the drag of 300 would reach 800; past the end at 500 the area yields
        // only part of it.
        Assert.InRange(area.Offset, 550, 700);
        InputTests.Point(game, game.Engine.Input.Release, 100, 100);
        game.Step(60);
        Assert.Equal(500, area.Offset, 1);

        // Content that shrinks doesn't leave the window empty.
        ((UiObject)area.Content!.Children[1]).Height = 400;
        game.Step(60);
        Assert.Equal(100, area.Offset, 1);
    }

    [Fact]
    public void A_list_builds_only_what_is_seen()
    {
        using var game = new TestEngine();
        var source = new Numbers(1000);
        var list = new RecyclingList { Rect = new(0, 0, 400, 600), Spacing = 10, Padding = new(0, 20, 0, 40), Source = source };
        game.Root.Add(new Canvas("canvas") { list });
        game.Step();
        // 100 tall entries, 900 low ones, 999 gaps and the padding, less the window's 600.
        Assert.Equal(20 + 100 * 150 + 900 * 90 + 999 * 10 + 40 - 600, list.Room);
        var built = source.Built;
        // Entries 0 to 5 touch the window, the last starting at 580, so six is the least; a few
        // spare views are allowed.
        Assert.InRange(built, 6, 10);

        list.JumpTo(500);
        // The jump leaves the top padding of 20 above the entry.
        Assert.Equal(new UiRect(0, 20, 400, 150), Seen(list, 500));
        for (var offset = list.Offset; offset < 60000; offset += 77)
        {
            list.Offset = offset;
            game.Step();
        }
        Assert.InRange(source.Built, built, built + 4);
        list.NormalizedPosition = 0;
        game.Step();
        // At the end the bottom padding stays visible: 600 - 40 - 90 = 470.
        Assert.Equal(new UiRect(0, 470, 400, 90), Seen(list, 999));

        source.Count = 3;
        // Setting Count raises no event, so the list must be told.
        list.Reload();
        Assert.Equal(["0", "1", "2"], list.Views.Values.Select(v => v.Name));

        var talents = new RecyclingList { Rect = new(0, 0, 400, 600), FromBottom = true, Source = new Numbers(50) };
        game.Root.Add(new Canvas("second") { talents });
        game.Step();
        Assert.Equal(new UiRect(0, 450, 400, 150), Seen(talents, 0));
        Assert.Equal(new UiRect(0, 360, 400, 90), Seen(talents, 1));
        Assert.Empty(game.Errors);
    }

    /// <summary>Where an entry stands in the window.</summary>
    static UiRect Seen(RecyclingList list, int index)
    {
        var r = list.Views[index].Rect;
        // Offsets near 100,000 are floats with steps of 1/128, so the difference is rounded before
        // it is compared exactly.
        return r with { Y = MathF.Round(r.Y - list.Offset, 2) };
    }
}
