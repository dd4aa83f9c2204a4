namespace Game;

/// <summary>How texts are set into their boxes.</summary>
public static class LabelExtensions
{
    /// <summary>Gives what something does a line of its own when the box has room for that; the joke stands below.</summary>
    public static Label Tell(this Label label, string text)
    {
        var broken = Texts.BreakFirst(text);
        label.Text = new Label(broken, label.TextStyle) { MaxWidth = label.Width }.PreferredSize.Y <= label.Height ? broken : text;
        return label;
    }
}
