/*
 * Builds the bottom bar from the NavigationTabs table, one tab for each row in the table's order,
 * all in one toggle group, and paints the ground behind them.
 */
namespace Game;

/// <summary>The bottom bar of the home: one tab for each sheet.</summary>
public sealed class NavigationBar : UiObject
{
    public const float BarHeight = 168;

    public NavigationBar() : base("NavigatorButtons", Ground)
    {
        (Anchor, Height, TakesHits) = (Anchor.StretchBottom, BarHeight, true);
        var group = new ToggleGroup();
        var row = new Row("Tabs") { Anchor = Anchor.Stretch };
        foreach (var tab in TableText.ReadResource<NavigationTabData>("NavigationTabs")) row.Add(new NavigationTab(tab) { Group = group });
        Add(row);
    }

    /// <summary>
    /// The order matters, as each layer covers the one before: shadow, dark rim, body, light edge.
    /// The first two start above zero, at -10 and -6, and so show over the bar's top.
    /// </summary>
    static void Ground(SKCanvas canvas, SKRect box)
    {
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.5f), 16)) canvas.DrawRect(new(box.Left, -10, box.Right, 50), soft);
        using (var ink = Paints.Fill(Palette.Plum)) canvas.DrawRect(new(box.Left, -6, box.Right, box.Bottom), ink);
        using (var body = Paints.Vertical(0, box.Bottom, Tone.Plum.Light.Mix(Palette.Lilac, .12f), Tone.Plum.Body)) canvas.DrawRect(box, body);
        using var edge = Paints.Fill(SKColors.White.Fade(.22f));
        canvas.DrawRect(new(box.Left, 0, box.Right, 5), edge);
    }
}
