namespace Game;

/// <summary>One figure about the player on a dark strip: an icon, the value, and its name below.</summary>
public class StatFigure : UiObject
{
    public StatFigure(string? icon = null, string name = "", string value = "") : base("StatFigure")
    {
        Size = new(270, 92);
        Icon = new(icon, 64) { Anchor = Anchor.Left };
        Value = new(value, Style.Number with { Size = 42, Align = SKTextAlign.Left }) { Name = "Value", Rect = new(76, 4, 194, 50), Wraps = false };
        StatTitle = new(name, Style.Small with { Color = Palette.Lilac, Align = SKTextAlign.Left }) { Name = "Title", Rect = new(76, 48, 194, 36), Wraps = false };
        Add(Icon);
        Add(Value);
        Add(StatTitle);
    }

    public Image Icon { get; }
    public Label Value { get; }
    public Label StatTitle { get; }
}
