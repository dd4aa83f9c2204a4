namespace Game;

/// <summary>For testers: the stats of a gear, a unit or anybody else in a list.</summary>
public class StatHolderViewDebug : Component
{
    // What comes later in the enumeration belongs to the player alone.
    const StatName Last = StatName.Range;

    readonly List<SceneObject> _statItems;

    /// <param name="firstItem">The row from which the others are copied. Its second child shows the name, its third the value.</param>
    public StatHolderViewDebug(SceneObject firstItem) => _statItems = [firstItem];

    public static UiObject Build()
    {
        var first = SceneObject.Build(BuildRow);
        var list = new ScrollArea("StatHolderViewDebug") { new Column(spacing: 4) { first } };
        list.Add(new StatHolderViewDebug(first));
        return list;
    }

    public void UpdateInfo(IStatHolder statHolder)
    {
        foreach (var item in _statItems) item.Active = false;
        for (var name = StatName.Attack; name <= Last; name++)
        {
            var item = _statItems.Find(item => !item.Active);
            if (item is null) _statItems.Add(item = _statItems[0].Copy());
            item.Active = true;
            ((Label)item.Children[1]).Text = name.ToString();
            ((Label)item.Children[2]).Text = statHolder.Get(name).Value.ToString(CultureInfo.CurrentCulture);
        }
    }

    static UiObject BuildRow() => new("Stat")
    {
        Anchor = Anchor.StretchTop,
        Height = 48,
        Children =
        [
            new UiObject("Line", static (c, box) => { using var line = Paints.Fill(Palette.CreamShade); c.DrawRect(0, box.Bottom - 2, box.Width, 2, line); }) { Anchor = Anchor.Stretch },
            new Label("", Style.Small with { Align = SKTextAlign.Left }) { Name = "Name", Anchor = Anchor.Stretch, Margin = new(12, 0, 160, 0), Wraps = false },
            new Label("", Style.Number with { Size = 32, Color = Palette.Plum, Align = SKTextAlign.Right }) { Name = "Value", Anchor = Anchor.StretchRight, Width = 150, X = -12, Wraps = false },
        ],
    };
}
